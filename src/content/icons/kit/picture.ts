import { area } from "./geometry";
import { bar, leftOf, type Shape, scale } from "./shapes";

/**
 * Full and half strength of the icon's colour, its second colour, or a colour of its own. Without a second colour the
 * first takes its place, unless the tone names another; a `backdrop` then fades to half strength, so that what lies on
 * it can still be seen.
 */
export type Tone =
  | "full"
  | "half"
  | "accent"
  | "halfAccent"
  | "backdrop"
  | { readonly fixed: string }
  | { readonly accentOr: string };

export interface Layer {
  readonly tone: Tone;
  readonly shapes: readonly Shape[];
  /** Makes the layer weaker than its tone says. */
  readonly strength?: number;
}

export interface Picture {
  /** Width and height of the grid on which the picture is drawn. */
  readonly grid: readonly [width: number, height: number];
  readonly layers: readonly Layer[];
  /** "none" when every shape names its own colour instead of taking that of the document. */
  readonly rootFill?: "none";
}

const layer =
  (tone: Tone) =>
  (...shapes: Shape[]): Layer => ({ tone, shapes });

export const full = layer("full");
export const half = layer("half");
export const accent = layer("accent");
export const halfAccent = layer("halfAccent");
export const backdrop = layer("backdrop");
export const accentOr = (color: string, ...shapes: Shape[]): Layer => ({ tone: { accentOr: color }, shapes });
export const fixed = (color: string, ...shapes: Shape[]): Layer => ({ tone: { fixed: color }, shapes });

export const onGrid =
  (width: number, height = width) =>
  (...layers: Layer[]): Picture => ({ grid: [width, height], layers });

export const withOwnFills = (picture: Picture): Picture => ({ ...picture, rootFill: "none" });

export const icon14 = onGrid(14);
export const icon24 = onGrid(24);
export const icon32 = onGrid(32);
export const icon48 = onGrid(48);
export const icon64 = onGrid(64);

/** The same picture on a larger or smaller grid. */
export const resize = ({ grid, layers, ...rest }: Picture, factor: number): Picture => ({
  ...rest,
  grid: [grid[0] * factor, grid[1] * factor],
  layers: layers.map((each) => ({ ...each, shapes: each.shapes.map((shape) => scale(shape, factor)) })),
});

/** All parts of a picture, larger or smaller, for use in another one. */
export const partsOf = (picture: Picture, factor = 1): Shape[] =>
  resize(picture, factor).layers.flatMap(({ shapes }) => shapes);

/** The whole picture at half its strength. */
export const fade = (picture: Picture): Picture => ({
  ...picture,
  layers: picture.layers.map((each) => ({ ...each, strength: 0.5 })),
});

export interface SlashForm {
  /** Width of the bar, and the centres of its round ends on both axes. */
  width: number;
  from: number;
  to: number;
  /** What stays clear on each side of the bar. */
  gap: number;
  /** What the cut leaves of an outline is left out when its area is smaller than this. */
  smallest: number;
}

const SLASH_24 = { width: 1.54, from: 3.77, to: 20.23, gap: 1.5, smallest: 1.2 };

/**
 * The crossed form of a picture: all of it in one tone, cut back along a bar from corner to corner. What the cut leaves
 * of small parts would look like dirt and goes with them.
 */
export function slash(picture: Picture, form: Partial<SlashForm> = {}, rest: Tone = "half"): Picture {
  const unit = picture.grid[0] / 24;
  const { width, from, to, gap, smallest } = {
    width: SLASH_24.width * unit,
    from: SLASH_24.from * unit,
    to: SLASH_24.to * unit,
    gap: SLASH_24.gap * unit,
    smallest: SLASH_24.smallest * unit ** 2,
    ...form,
  };
  const clear = (width / 2 + gap) * Math.SQRT2;
  const sides = (shape: Shape): Shape[] =>
    [leftOf(shape, [clear, 0], [clear + 1, 1]), leftOf(shape, [1, clear + 1], [0, clear])].map((part) => ({
      fill: part.fill,
      contours: part.contours.filter(
        (contour) => shape.contours.includes(contour) || area(contour) >= smallest,
      ),
    }));
  return {
    ...picture,
    layers: [
      full(bar(from, from, to, to, width)),
      { tone: rest, shapes: picture.layers.flatMap(({ shapes }) => shapes).flatMap(sides) },
    ],
  };
}
