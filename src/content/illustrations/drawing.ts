import { markup, svg } from "../icons/kit/compile";
import { short } from "../icons/kit/pathData";
import { disc, type Shape } from "../icons/kit/shapes";

/** A colour whose strength changes from one height to another. */
export interface Fade {
  readonly color: string;
  readonly from: number;
  readonly to: number;
  readonly stops: readonly (readonly [offset: number, opacity: number])[];
}

interface Painted {
  readonly paint: string | Fade;
  readonly shapes: readonly Shape[];
}

export interface Group {
  readonly layers: readonly Layer[];
  readonly opacity?: number;
  /** Only what lies within shows. */
  readonly mask?: Shape;
  readonly transform?: string;
}

/** Layers are painted in their order, later ones over earlier ones. */
export type Layer = Painted | Group;

export const paint = (color: string | Fade, ...shapes: Shape[]): Layer => ({ paint: color, shapes });

export const translucent = (opacity: number, ...layers: Layer[]): Layer => ({ layers, opacity });

export const within = (mask: Shape, ...layers: Layer[]): Layer => ({ layers, mask });

export interface Place {
  /** Where the origin of the layers comes to lie. */
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  /** Degrees clockwise around the origin. */
  readonly turn?: number;
}

export const placed = ({ x = 0, y = 0, scale = 1, turn = 0 }: Place, ...layers: Layer[]): Layer => ({
  layers,
  transform: [
    `translate(${short(x)} ${short(y)})`,
    turn && `rotate(${short(turn)})`,
    scale !== 1 && `scale(${scale})`,
  ]
    .filter(Boolean)
    .join(" "),
});

/** Light that is strongest at its source and gone at two thirds of its length. */
export const glow = (from: number, to: number): Fade => ({
  color: "white",
  from,
  to,
  stops: [
    [0, 1],
    [0.67, 0],
  ],
});

/** Steam, mist and air: clear at the top, white at the device. */
export const vapour = (top: number, device: number): Fade => ({
  color: "white",
  from: top,
  to: device,
  stops: [
    [0, 0],
    [1, 1],
  ],
});

function boundsOf({ contours }: Shape) {
  const numbers = contours.flat();
  const [xs, ys] = [0, 1].map((axis) => numbers.filter((_, index) => index % 2 === axis));
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return `x="${short(x)}" y="${short(y)}" width="${short(Math.max(...xs) - x)}" height="${short(Math.max(...ys) - y)}"`;
}

function writeGradient({ color, from, to, stops }: Fade, id: string): string {
  const steps = stops.map(
    ([offset, opacity]) =>
      `<stop offset="${offset}" stop-color="${color}"${opacity === 1 ? "" : ` stop-opacity="${opacity}"`}/>`,
  );
  return `<linearGradient id="${id}" x1="0" y1="${short(from)}" x2="0" y2="${short(to)}" gradientUnits="userSpaceOnUse">${steps.join("")}</linearGradient>`;
}

export interface Drawing {
  /** Width and height of the grid on which the layers are drawn. */
  readonly grid: readonly [width: number, height: number];
  readonly layers: readonly Layer[];
  /** What shows of the layers; all that lies on the grid without one. */
  readonly clip?: Shape;
}

/** Writes a drawing. Its gradients, masks and clip are named after `name`, which no other drawing has. */
export function writeDrawing(
  name: string,
  { grid, layers, clip }: Drawing,
): (size: { width?: number | string; height?: number | string }) => string {
  const gradients: string[] = [];
  let masks = 0;

  const write = (layer: Layer): string => {
    if ("shapes" in layer) {
      if (typeof layer.paint === "string") return markup(layer.shapes, { fill: layer.paint });
      const id = `${name}Fade${gradients.length}`;
      gradients.push(writeGradient(layer.paint, id));
      return markup(layer.shapes, { fill: `url(#${id})` });
    }
    const { opacity, mask, transform } = layer;
    const id = mask && `${name}Mask${masks++}`;
    const attributes = [
      opacity !== undefined && ` opacity="${opacity}"`,
      id && ` mask="url(#${id})"`,
      transform && ` transform="${transform}"`,
    ];
    const cover =
      mask &&
      `<mask id="${id}" style="mask-type:alpha" maskUnits="userSpaceOnUse" ${boundsOf(mask)}>${markup([mask], { fill: "white" })}</mask>`;
    return `${cover ?? ""}<g${attributes.filter(Boolean).join("")}>${layer.layers.map(write).join("")}</g>`;
  };

  const content = layers.map(write).join("");
  const clipId = `${name}Clip`;
  const defs = [
    ...gradients,
    ...(clip ? [`<clipPath id="${clipId}">${markup([clip], { fill: "white" })}</clipPath>`] : []),
  ];
  const body =
    (clip ? `<g clip-path="url(#${clipId})">${content}</g>` : content) +
    (defs.length > 0 ? `<defs>${defs.join("")}</defs>` : "");
  return (size) => svg(size, { viewBox: `0 0 ${grid[0]} ${grid[1]}`, fill: "none" }, body);
}

/** The ground of an illustration fills its square from edge to edge. */
export const ground = disc(120, 120, 120);
