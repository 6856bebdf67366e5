import { writePath } from "./pathData";
import type { Layer, Picture } from "./picture";
import type { Shape } from "./shapes";

export interface IconParameters {
  width?: number | string;
  height?: number | string;
  color?: string;
  accent?: string;
  opacity?: number;
}

/** Gives an icon's markup. */
export type IconGenerator = (parameters: IconParameters) => string;

const ESCAPES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };

/** Colours may come from a cloud document: none of them may break out of its attribute. */
export const attribute = (value: number | string | undefined): string =>
  String(value).replace(/[&<>"]/g, (sign) => ESCAPES[sign]);

function pathElements(shapes: readonly Shape[], attributes: string): string[] {
  // Areas that add up go into one path: where they overlap, a translucent colour must not show twice.
  const merged = shapes.filter((shape) => shape.fill === "union").flatMap((shape) => shape.contours);
  const element = (data: string, rule: string) => `<path d="${data}"${rule}${attributes}/>`;
  return [
    ...(merged.length > 0 ? [element(writePath(merged), "")] : []),
    ...shapes
      .filter((shape) => shape.fill === "holes")
      .map((shape) => element(writePath(shape.contours), ' fill-rule="evenodd" clip-rule="evenodd"')),
  ];
}

const HALF = ' opacity="0.5"';

function layerMarkup({ tone, shapes }: Layer, ownFills = false): string {
  if (typeof tone === "object") return pathElements(shapes, ` fill="${tone.fixed}"`).join("");
  const isAccent = tone === "accent" || tone === "backdrop" || tone === "halfAccent";
  const fill = isAccent ? ' fill="{accent}"' : ownFills ? ' fill="{color}"' : "";
  const strength = tone === "half" || tone === "halfAccent" ? HALF : tone === "backdrop" ? "{veil}" : "";
  const elements = pathElements(shapes, fill);
  return strength === "" || elements.length === 1
    ? elements.map((element) => element.replace("/>", `${strength}/>`)).join("")
    : `<g${strength}>${elements.join("")}</g>`;
}

type Attributes = Readonly<Record<string, string | number | undefined>>;

const write = (attributes: Attributes): string =>
  Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${attribute(value)}"`)
    .join("");

/** The shapes as markup, all with the same attributes. */
export const markup = (shapes: readonly Shape[], attributes: Attributes = {}): string =>
  pathElements(shapes, write(attributes)).join("");

/** The document around the shapes. */
export const svg = ({ width, height }: IconParameters, attributes: Attributes, content: string): string =>
  `<svg${write({ width, height, ...attributes, xmlns: "http://www.w3.org/2000/svg" })}>${content}</svg>`;

/** Gives a generator the name under which it is registered. */
export const named = (name: string, generator: IconGenerator): IconGenerator =>
  Object.defineProperty(generator, "name", { value: name });

/** Makes a generator of a picture. The outlines are worked out once, at the first use. */
export function compile(draw: () => Picture): IconGenerator {
  let parts: { viewBox: string; rootFill?: "none"; content: string } | undefined;
  return (parameters) => {
    if (!parts) {
      const { grid, layers, rootFill } = draw();
      const content = layers.map((layer) => layerMarkup(layer, rootFill === "none")).join("");
      parts = { viewBox: `0 0 ${grid[0]} ${grid[1]}`, rootFill, content };
    }
    const color = attribute(parameters.color);
    const accent = parameters.accent === undefined ? color : attribute(parameters.accent);
    const content = parts.content
      .replaceAll("{color}", () => color)
      .replaceAll("{accent}", () => accent)
      .replaceAll("{veil}", parameters.accent === undefined ? HALF : "");
    return svg(parameters, { viewBox: parts.viewBox, fill: parts.rootFill ?? parameters.color }, content);
  };
}
