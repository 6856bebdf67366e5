import { cloneElement, createElement, type ReactElement, useId, useMemo } from "react";
import type { SvgMarkupProps } from "./svgMarkup";

type Drawing = ReactElement<Record<string, unknown>>;

const MAX_KEPT = 500;
const drawings = new Map<string, Drawing>();

const camelCase = (name: string) =>
  name.replace(/[:-]([a-z])/g, (_match, letter: string) => letter.toUpperCase());

const styleOf = (text: string): Record<string, string> =>
  Object.fromEntries(
    text.split(";").map((declaration) => {
      const [name, value = ""] = declaration.split(":");
      return [camelCase(name.trim()), value.trim()];
    }),
  );

function propsOf(attributes: string, idPrefix: string): Record<string, unknown> {
  const props: Record<string, unknown> = {};
  for (const [, name, value] of attributes.matchAll(/([\w:-]+)="([^"]*)"/g)) {
    if (name === "style") props.style = styleOf(value);
    else if (name === "id") props.id = idPrefix + value;
    else props[camelCase(name)] = value.replace("url(#", `url(#${idPrefix}`);
  }
  return props;
}

/**
 * Makes elements of markup as the app's own drawings have it: without text, and with every value in double quotes.
 * The browser's own reader takes several times as long for so many small documents.
 */
function read(xml: string, idPrefix = ""): Drawing {
  const open: { name: string; props: Record<string, unknown>; children: Drawing[] }[] = [];
  for (const [, closes, name, attributes] of xml.matchAll(/<(\/?)(\w+)([^>]*)>/g)) {
    if (!closes) open.push({ name, props: propsOf(attributes, idPrefix), children: [] });
    if (!closes && !attributes.endsWith("/")) continue;
    const done = open.pop();
    if (!done) break;
    const element = createElement<Record<string, unknown>>(done.name, done.props, ...done.children);
    if (open.length === 0) return element;
    open[open.length - 1].children.push(element);
  }
  return createElement<Record<string, unknown>>("svg");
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
    // Two drawings in one page must not share the names of their gradients and masks.
    const drawing = xml.includes(' id="') ? read(xml, `${instance}-`) : readOnce(xml);
    return cloneElement(drawing, {
      ...(width === undefined ? {} : { width }),
      "data-testid": testID,
      "aria-hidden": true,
      focusable: false,
      style: OUTER_STYLE,
    });
  }, [xml, width, testID, instance]);
}
