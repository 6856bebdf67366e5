import { type Contour, CURVE } from "@/content/icons/kit/geometry";
import type { Shape } from "@/content/icons/kit/shapes";
import type { Layer } from "@/content/illustrations/drawing";

/** Writes frame animations in the JSON format that the players of all platforms read. */

export const FRAME_RATE = 30;

type Numbers = number | readonly number[];

/** A value at a time in frames, reached smoothly, evenly, or in a jump that this frame makes. */
export interface Key<Value> {
  readonly at: number;
  readonly value: Value;
  readonly pace?: "smooth" | "even" | "jump";
  /** How a moving point leaves this key and arrives at the next one, as seen from either. */
  readonly bend?: readonly [leaving: readonly number[], arriving: readonly number[]];
}
type Animated<Value> = Value | readonly Key<Value>[];

const round = (value: number) => Math.round(value * 100) / 100;
const rounded = (value: Numbers) => (typeof value === "number" ? round(value) : value.map(round));

const isAnimated = <Value>(value: Animated<Value>): value is readonly Key<Value>[] =>
  Array.isArray(value) && typeof value[0] === "object" && "at" in value[0];

const PACES = {
  smooth: { o: { x: 0.45, y: 0 }, i: { x: 0.4, y: 1 } },
  even: { o: { x: 0.167, y: 0.167 }, i: { x: 0.833, y: 0.833 } },
  jump: { h: 1 },
};

function property<Value>(value: Animated<Value>, write: (value: Value) => unknown) {
  if (!isAnimated(value)) return { a: 0, k: write(value) };
  return {
    a: 1,
    k: value.map(({ at, value: reached, pace = "smooth", bend }, index) => {
      const written = write(reached);
      return {
        t: at,
        s: Array.isArray(written) ? written : [written],
        ...(index < value.length - 1 ? PACES[pace] : {}),
        ...(bend ? { to: rounded(bend[0]), ti: rounded(bend[1]) } : {}),
      };
    }),
  };
}
const numbers = (value: Animated<Numbers>) => property(value, rounded);

export interface Curve {
  readonly points: readonly (readonly [number, number])[];
  readonly leaving?: readonly (readonly [number, number])[];
  readonly arriving?: readonly (readonly [number, number])[];
  readonly closed?: boolean;
}

const writeCurve = ({ points, leaving, arriving, closed = false }: Curve) => {
  const still = points.map(() => [0, 0] as const);
  return {
    c: closed,
    v: points.map(rounded),
    o: (leaving ?? still).map(rounded),
    i: (arriving ?? still).map(rounded),
  };
};

function curveOf(contour: Contour): Curve {
  const points: [number, number][] = [[contour[0], contour[1]]];
  const leaving: [number, number][] = [];
  const arriving: [number, number][] = [[0, 0]];
  for (let index = 2; index < contour.length; index += CURVE) {
    const [x1, y1, c1x, c1y, c2x, c2y, x2, y2] = contour.slice(index - 2, index + CURVE);
    points.push([x2, y2]);
    leaving.push([c1x - x1, c1y - y1]);
    arriving.push([c2x - x2, c2y - y2]);
  }
  return { points, leaving: [...leaving, [0, 0]], arriving, closed: true };
}

const NAMED: Record<string, string> = { white: "#FFFFFF" };
const channels = (color: string) =>
  [1, 3, 5].map((from) => round(Number.parseInt((NAMED[color] ?? color).slice(from, from + 2), 16) / 255));

interface Transform {
  /** Where the shapes' origin lies. */
  position?: Animated<Numbers>;
  scale?: Animated<Numbers>;
  turn?: Animated<Numbers>;
  opacity?: Animated<Numbers>;
}

const writeTransform = ({ position = [0, 0], scale = [100, 100], turn = 0, opacity = 100 }: Transform) => ({
  p: numbers(position),
  a: { a: 0, k: [0, 0] },
  s: numbers(scale),
  r: numbers(turn),
  o: numbers(opacity),
});

/** Shapes that move together within their layer. */
export const group = (transform: Transform, ...shapes: object[]): object => ({
  ty: "gr",
  it: [...shapes, { ty: "tr", ...writeTransform(transform) }],
});

const writeShapes = (shapes: readonly Shape[]): object[] =>
  shapes
    .flatMap(({ contours }) => contours)
    .map((contour) => ({ ty: "sh", ks: { a: 0, k: writeCurve(curveOf(contour)) } }));

const pen = (color: string, width: number): object => ({
  ty: "st",
  c: { a: 0, k: [...channels(color), 1] },
  o: { a: 0, k: 100 },
  w: { a: 0, k: width },
  lc: 2,
  lj: 2,
});

/** An area of one colour. */
export const fill = (color: string, ...shapes: Shape[]): object =>
  group({}, ...writeShapes(shapes), {
    ty: "fl",
    c: { a: 0, k: [...channels(color), 1] },
    o: { a: 0, k: 100 },
    r: 1,
  });

/** A line around areas, half of it inside. */
export const rim = (color: string, width: number, ...shapes: Shape[]): object =>
  group({}, ...writeShapes(shapes), pen(color, width));

export interface LineForm {
  color: string;
  width: number;
  /** Which part of the line shows, in hundredths of its length. */
  from?: Animated<Numbers>;
  to?: Animated<Numbers>;
}

/** A line with round ends, which may change its course. */
export const drawLine = (course: Animated<Curve>, { color, width, from, to }: LineForm): object =>
  group(
    {},
    { ty: "sh", ks: property(course, writeCurve) },
    ...(from === undefined && to === undefined
      ? []
      : [{ ty: "tm", s: numbers(from ?? 0), e: numbers(to ?? 100), o: { a: 0, k: 0 }, m: 1 }]),
    pen(color, width),
  );

/** A drawing of flat colours, as it stands in the pictures. */
export const picture = (layers: readonly Layer[]): object[] =>
  layers.flatMap((layer) => {
    if (!("shapes" in layer) || typeof layer.paint !== "string")
      throw new Error("Only flat colours can move");
    return fill(layer.paint, ...layer.shapes);
  });

export interface Moving extends Transform {
  name: string;
  /** In the order in which they are painted. */
  shapes: readonly object[];
}

export interface Clip {
  size: readonly [width: number, height: number];
  frames: number;
  layers: readonly Moving[];
}

export function writeClip(name: string, { size, frames, layers }: Clip): object {
  const written = layers.map(({ name: layerName, shapes, ...transform }) => ({
    ty: 4,
    nm: layerName,
    ddd: 0,
    sr: 1,
    ao: 0,
    bm: 0,
    ip: 0,
    op: frames,
    st: 0,
    ks: writeTransform(transform),
    shapes: [...shapes].reverse(),
  }));
  return {
    v: "5.7.0",
    nm: name,
    fr: FRAME_RATE,
    ip: 0,
    op: frames,
    w: size[0],
    h: size[1],
    ddd: 0,
    assets: [],
    // The first layer lies on top.
    layers: written.reverse().map((layer, index) => ({ ...layer, ind: index + 1 })),
  };
}
