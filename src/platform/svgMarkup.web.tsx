import { cloneElement, createElement, type ReactElement, type ReactNode, useId, useMemo } from "react";
import type { SvgMarkupProps } from "./svgMarkup";

interface Drawing {
  element: ReactElement<Record<string, unknown>>;
  hasIds: boolean;
}

const MAX_KEPT = 500;
const drawings = new Map<string, Drawing>();

/** What a drawing may hold. Anything else in the markup is left out, scripts and links among it. */
const ELEMENTS: ReadonlySet<string> = new Set([
  "svg",
  "g",
  "path",
  "circle",
  "ellipse",
  "rect",
  "line",
  "polyline",
  "polygon",
  "text",
  "tspan",
  "defs",
  "use",
  "symbol",
  "clipPath",
  "mask",
  "pattern",
  "linearGradient",
  "radialGradient",
  "stop",
  "filter",
  "feBlend",
  "feColorMatrix",
  "feComposite",
  "feFlood",
  "feGaussianBlur",
  "feMerge",
  "feMergeNode",
  "feOffset",
]);

const camelCase = (name: string) =>
  name.replace(/[:-]([a-z])/g, (_match, letter: string) => letter.toUpperCase());

function styleOf(text: string): Record<string, string> {
  const declarations = text.split(";").map((part) => part.split(":"));
  return Object.fromEntries(
    declarations.flatMap(([name, value]) => (value ? [[camelCase(name.trim()), value.trim()]] : [])),
  );
}

const withPrefix = (value: string, prefix: string) =>
  value.replace(/url\(#([^)]+)\)/g, `url(#${prefix}$1)`).replace(/^#(?=[\w-]+$)/, `#${prefix}`);

function propsOf(element: Element, idPrefix: string): Record<string, unknown> {
  const props: Record<string, unknown> = {};
  for (const { name, value } of element.attributes) {
    if (name === "xmlns" || name.startsWith("xmlns:") || name.startsWith("on")) continue;
    if (name === "style") props.style = styleOf(value);
    else if (name === "class") props.className = value;
    else if (name === "id") props.id = idPrefix + value;
    else if (name === "href" || name === "xlink:href") {
      if (value.startsWith("#")) props.href = withPrefix(value, idPrefix);
    } else props[camelCase(name)] = value.includes("url(#") ? withPrefix(value, idPrefix) : value;
  }
  return props;
}

function toReact(node: Node, idPrefix: string, key?: number): ReactNode {
  if (node.nodeType === Node.TEXT_NODE) return node.nodeValue?.trim() ? node.nodeValue : null;
  if (!(node instanceof Element) || !ELEMENTS.has(node.localName)) return null;
  const children = Array.from(node.childNodes, (child, index) => toReact(child, idPrefix, index));
  return createElement(
    node.localName,
    { ...propsOf(node, idPrefix), key },
    ...children.filter((child) => child !== null),
  );
}

/** A page that is never shown: what is read in it loads and runs nothing. One for all is far faster than one each. */
let readingRoom: HTMLElement | undefined;

function rootOf(xml: string): Element | null {
  readingRoom ??= document.implementation.createHTMLDocument("").body;
  readingRoom.innerHTML = xml;
  return readingRoom.querySelector("svg");
}

function read(xml: string, idPrefix = ""): Drawing {
  const root = rootOf(xml);
  const props = root ? propsOf(root, idPrefix) : {};
  const children = Array.from(root?.childNodes ?? [], (child, index) => toReact(child, idPrefix, index));
  return {
    element: createElement<Record<string, unknown>>("svg", props, ...children),
    hasIds: /\sid=/.test(xml),
  };
}

function readOnce(xml: string): Drawing {
  const known = drawings.get(xml);
  if (known) return known;
  // Colours come from wheels too: without a bound, every shade ever shown would stay.
  if (drawings.size >= MAX_KEPT) drawings.clear();
  const drawing = read(xml);
  drawings.set(xml, drawing);
  return drawing;
}

const OUTER_STYLE = { display: "block", flexShrink: 0 };

export function SvgMarkup({ xml, width, testID }: SvgMarkupProps): ReactElement {
  const instance = useId();
  return useMemo(() => {
    const shared = readOnce(xml);
    // Two drawings in one page must not share the names of their gradients and masks.
    const { element } = shared.hasIds ? read(xml, `${instance.replace(/\W/g, "")}-`) : shared;
    return cloneElement(element, {
      ...(width === undefined ? {} : { width }),
      "data-testid": testID,
      "aria-hidden": true,
      focusable: false,
      style: OUTER_STYLE,
    });
  }, [xml, width, testID, instance]);
}
