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

function layerMarkup({ tone, shapes }: Layer): string {
  if (tone === "full") return pathElements(shapes, "").join("");
  if (tone === "accent") return pathElements(shapes, ' fill="{accent}"').join("");
  if (tone !== "half") return pathElements(shapes, ` fill="${tone.fixed}"`).join("");
  const elements = pathElements(shapes, "");
  return elements.length === 1
    ? elements[0].replace("/>", ' opacity="0.5"/>')
    : `<g opacity="0.5">${elements.join("")}</g>`;
}

/** Makes a generator of a picture. The outlines are worked out once, at the first use. */
export function compile(name: string, draw: () => Picture): IconGenerator {
  let parts: { viewBox: string; shapes: string } | undefined;
  const generators = {
    [name]: ({ width, height, color, accent = color }: IconParameters): string => {
      if (!parts) {
        const { grid, layers } = draw();
        parts = { viewBox: `0 0 ${grid[0]} ${grid[1]}`, shapes: layers.map(layerMarkup).join("") };
      }
      const shapes = parts.shapes.replaceAll("{accent}", () => attribute(accent));
      return `<svg width="${attribute(width)}" height="${attribute(height)}" viewBox="${parts.viewBox}" fill="${attribute(color)}" xmlns="http://www.w3.org/2000/svg">${shapes}</svg>`;
    },
  };
  return generators[name];
}
