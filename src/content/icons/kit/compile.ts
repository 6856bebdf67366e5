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
const outline = (shapes: readonly Shape[]): string => writePath(shapes.flatMap(({ contours }) => contours));

export const markup = (shapes: readonly Shape[], attributes: Attributes = {}): string =>
  `<path d="${outline(shapes)}"${write(attributes)}/>`;

type Outlined = Omit<Layer, "shapes"> & { readonly outline: string };

const outlined = ({ tone, strength, shapes }: Layer): Outlined => ({
  tone,
  strength,
  outline: outline(shapes),
});

const HALF = 0.5;

function fillOf(tone: Layer["tone"], color: string | undefined, accent: string | undefined) {
  if (tone === "full" || tone === "half") return color;
  if (typeof tone !== "object") return accent ?? color;
  return "fixed" in tone ? tone.fixed : (accent ?? tone.accentOr);
}

function opacityOf({ tone, strength = 1 }: Outlined, hasAccent: boolean): number | undefined {
  if (tone === "backdrop") return hasAccent ? undefined : HALF;
  const opacity = tone === "half" || tone === "halfAccent" ? strength * HALF : strength;
  return opacity === 1 ? undefined : opacity;
}

/** The document around the shapes. */
export const svg = ({ width, height }: IconParameters, attributes: Attributes, content: string): string =>
  `<svg${write({ width, height, ...attributes, xmlns: "http://www.w3.org/2000/svg" })}>${content}</svg>`;

/** Gives a generator the name under which it is registered. */
export const named = (name: string, generator: IconGenerator): IconGenerator =>
  Object.defineProperty(generator, "name", { value: name });

interface Outlines {
  readonly viewBox: string;
  readonly rootFill?: "none";
  readonly layers: readonly Outlined[];
}

const outlinesOf = ({ grid, layers, rootFill }: Picture): Outlines => ({
  viewBox: `0 0 ${grid[0]} ${grid[1]}`,
  rootFill,
  layers: layers.map(outlined),
});

function paint({ viewBox, rootFill, layers }: Outlines, parameters: IconParameters): string {
  const { color, accent } = parameters;
  const paths = layers.map((layer) => {
    const isInherited = !rootFill && (layer.tone === "full" || layer.tone === "half");
    const fill = isInherited ? undefined : fillOf(layer.tone, color, accent);
    const opacity = opacityOf(layer, accent !== undefined);
    return `<path d="${layer.outline}"${write({ fill, opacity })}/>`;
  });
  return svg(parameters, { viewBox, fill: rootFill ?? color }, paths.join(""));
}

/**
 * Makes a generator of a picture. The outlines are worked out once, at the first use. The last text is kept as well:
 * most icons are drawn again and again in the same size and colours.
 */
export function compile(draw: () => Picture): IconGenerator {
  let outlines: Outlines | undefined;
  let last: { look: string; text: string } | undefined;
  return (parameters) => {
    const { width, height, color, accent } = parameters;
    const look = `${width} ${height} ${color} ${accent}`;
    if (last?.look !== look) {
      outlines ??= outlinesOf(draw());
      last = { look, text: paint(outlines, parameters) };
    }
    return last.text;
  };
}

/** One generator for each name. A drawing is made when it is first needed. */
export function iconsOf<Drawn extends string, Written extends string>(
  drawings: Readonly<Record<Drawn, () => Picture>>,
  generators: Readonly<Record<Written, IconGenerator>>,
): Readonly<Record<Drawn | Written, IconGenerator>> {
  return Object.assign(
    // No prototype: a name from data such as "constructor" must find nothing.
    Object.create(null),
    Object.fromEntries([
      ...Object.entries<() => Picture>(drawings).map(([name, draw]) => [name, named(name, compile(draw))]),
      ...Object.entries<IconGenerator>(generators).map(([name, generate]) => [name, named(name, generate)]),
    ]),
  );
}
