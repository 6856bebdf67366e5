import { align, alternate } from "./geometry";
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

type Attributes = Readonly<Record<string, string | number | undefined>>;

const write = (attributes: Attributes): string =>
  Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${attribute(value)}"`)
    .join("");

/** The shapes as one path: where they overlap, a translucent colour must not show twice. */
export const markup = (shapes: readonly Shape[], attributes: Attributes = {}): string => {
  const contours = shapes.flatMap((shape) =>
    shape.fill === "holes" ? alternate(shape.contours) : align(shape.contours),
  );
  return `<path d="${writePath(contours)}"${write(attributes)}/>`;
};

const HALF = 0.5;
const VEIL = "{veil}";

const isHalf = (tone: Layer["tone"]) => tone === "half" || tone === "halfAccent";

function fillOf(tone: Layer["tone"]): string | undefined {
  if (typeof tone === "object") return "fixed" in tone ? tone.fixed : `{accent:${tone.accentOr}}`;
  return tone === "full" || tone === "half" ? undefined : "{accent}";
}

function layerMarkup({ tone, shapes, strength = 1 }: Layer, ownFills: boolean): string {
  const opacity = strength * (isHalf(tone) ? HALF : 1);
  return markup(shapes, {
    fill: fillOf(tone) ?? (ownFills ? "{color}" : undefined),
    opacity: tone === "backdrop" ? VEIL : opacity === 1 ? undefined : opacity,
  });
}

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
    const accent = parameters.accent === undefined ? undefined : attribute(parameters.accent);
    const content = parts.content
      .replaceAll("{color}", () => color)
      .replaceAll(/\{accent:?([^}]*)\}/g, (_place, own: string) => accent ?? (own || color))
      .replaceAll(VEIL, accent === undefined ? String(HALF) : "1");
    return svg(parameters, { viewBox: parts.viewBox, fill: parts.rootFill ?? parameters.color }, content);
  };
}
