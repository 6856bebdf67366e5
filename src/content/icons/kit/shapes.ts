import { type Contour, cut, endOf, mapPoints, type Point, pointAt, type Segment } from "./geometry";
import { ellipseArc, parsePath } from "./pathData";

/**
 * A filled area. In a `union` shape every outline adds area, however they overlap; in a `holes` shape an outline
 * inside another one cuts a hole.
 */
export interface Shape {
  readonly contours: readonly Contour[];
  readonly fill: "union" | "holes";
}

export type Ends = "round" | "flat";

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Outlines are worked out when an icon is first drawn: the app starts with hundreds of shapes that it may never show. */
function outlined(fill: Shape["fill"], draw: () => readonly Contour[]): Shape {
  let contours: readonly Contour[] | undefined;
  return {
    fill,
    get contours() {
      contours ??= draw();
      return contours;
    },
  };
}

const union = (draw: () => readonly Contour[]): Shape => outlined("union", draw);

const polygon = (points: readonly Point[]): Contour => ({
  start: points[0],
  segments: points.slice(1).map((point): Segment => [point]),
});

export const oval = (x: number, y: number, radiusX: number, radiusY: number): Shape =>
  union(() => [
    { start: [x + radiusX, y], segments: ellipseArc([x, y], [radiusX, radiusY], 0, 2 * Math.PI) },
  ]);

export const disc = (x: number, y: number, radius: number): Shape => oval(x, y, radius, radius);

/** Corner radii: one for all, or top left, top right, bottom right, bottom left. */
export type Corners = number | readonly [number, number, number, number];

export const box = (x1: number, y1: number, x2: number, y2: number, corners: Corners = 0): Shape =>
  union(() => [boxOutline(x1, y1, x2, y2, corners)]);

function boxOutline(x1: number, y1: number, x2: number, y2: number, corners: Corners): Contour {
  const radii = typeof corners === "number" ? [corners, corners, corners, corners] : corners;
  const most = Math.min(x2 - x1, y2 - y1) / 2;
  const [topLeft, topRight, bottomRight, bottomLeft] = radii.map((radius) =>
    Math.max(0, Math.min(radius, most)),
  );
  const corner = (x: number, y: number, radius: number, from: number): Segment[] =>
    radius > 0 ? ellipseArc([x, y], [radius, radius], radians(from), radians(from + 90)) : [];
  const segments: Segment[] = [
    [[x2 - topRight, y1]],
    ...corner(x2 - topRight, y1 + topRight, topRight, -90),
    [[x2, y2 - bottomRight]],
    ...corner(x2 - bottomRight, y2 - bottomRight, bottomRight, 0),
    [[x1 + bottomLeft, y2]],
    ...corner(x1 + bottomLeft, y2 - bottomLeft, bottomLeft, 90),
    [[x1, y1 + topLeft]],
    ...corner(x1 + topLeft, y1 + topLeft, topLeft, 180),
  ];
  return { start: [x1 + topLeft, y1], segments };
}

export const poly = (...points: Point[]): Shape => union(() => [polygon(points)]);

/** Path data as an area; `holes` when its inner outlines cut holes. */
export const path = (data: string, fill: Shape["fill"] = "union"): Shape =>
  outlined(fill, () => parsePath(data));

/** The first shape with the others cut out of it. The others must lie inside it. */
export const without = (whole: Shape, ...holes: Shape[]): Shape =>
  outlined("holes", () => [whole, ...holes].flatMap((shape) => shape.contours));

/** Several `union` shapes as one. */
export const together = (...shapes: Shape[]): Shape => union(() => shapes.flatMap((shape) => shape.contours));

export const ring = (x: number, y: number, outer: number, inner: number): Shape =>
  without(disc(x, y, outer), disc(x, y, inner));

/** The outline of a box, drawn inwards. */
export function frame(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  wall: number,
  corners: Corners = 0,
): Shape {
  const inner: Corners =
    typeof corners === "number"
      ? corners - wall
      : [corners[0] - wall, corners[1] - wall, corners[2] - wall, corners[3] - wall];
  return without(box(x1, y1, x2, y2, corners), box(x1 + wall, y1 + wall, x2 - wall, y2 - wall, inner));
}

/** A straight line of some width. Round ends reach beyond the two points by half the width. */
export const bar = (
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  width: number,
  ends: Ends = "round",
): Shape => union(() => [barOutline([x1, y1], [x2, y2], width, ends)]);

function barOutline([x1, y1]: Point, [x2, y2]: Point, width: number, ends: Ends): Contour {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  const [acrossX, acrossY] = [((y2 - y1) / length) * (width / 2), ((x1 - x2) / length) * (width / 2)];
  const angle = Math.atan2(acrossY, acrossX);
  const cap = (x: number, y: number, from: number): Segment[] =>
    ends === "round" ? ellipseArc([x, y], [width / 2, width / 2], from, from + Math.PI) : [];
  return {
    start: [x1 + acrossX, y1 + acrossY],
    segments: [
      [[x2 + acrossX, y2 + acrossY]],
      ...cap(x2, y2, angle),
      [[x2 - acrossX, y2 - acrossY]],
      [[x1 - acrossX, y1 - acrossY]],
      ...cap(x1, y1, angle + Math.PI),
    ],
  };
}

/** A bent line with round joints: ticks, chevrons, arrows. */
export function line(points: readonly Point[], width: number, ends: Ends = "round"): Shape {
  const pieces = points
    .slice(1)
    .map((point, index) => bar(points[index][0], points[index][1], point[0], point[1], width, "flat"));
  const joints = ends === "round" ? points : points.slice(1, -1);
  return together(...pieces, ...joints.map(([x, y]) => disc(x, y, width / 2)));
}

/** Part of a ring. Degrees run clockwise from three o'clock; `from` is smaller than `to`. */
export const arc = (
  x: number,
  y: number,
  outer: number,
  inner: number,
  from: number,
  to: number,
  ends: Ends = "round",
): Shape => union(() => [arcOutline([x, y], [outer, inner], [radians(from), radians(to)], ends)]);

function arcOutline([x, y]: Point, [outer, inner]: Point, [a, b]: Point, ends: Ends): Contour {
  const at = (radius: number, angle: number): Point => [
    x + radius * Math.cos(angle),
    y + radius * Math.sin(angle),
  ];
  const middle = (outer + inner) / 2;
  const half = (outer - inner) / 2;
  const cap = (angle: number, direction: number): Segment[] =>
    ends === "round" ? ellipseArc(at(middle, angle), [half, half], direction, direction + Math.PI) : [];
  return {
    start: at(outer, a),
    segments: [
      ...ellipseArc([x, y], [outer, outer], a, b),
      ...cap(b, b),
      [at(inner, b)],
      ...ellipseArc([x, y], [inner, inner], b, a),
      ...cap(a, a + Math.PI),
    ],
  };
}

/** A place on a line, with the direction in which the line goes on. */
interface Station {
  readonly at: Point;
  readonly ahead: Point;
}

/** A curved line of some width along path data; the data's outlines stay open unless they end where they began. */
export const stroke = (data: string, width: number, ends: Ends = "round"): Shape =>
  union(() =>
    parsePath(data).flatMap((line) => {
      const runs = runsOf(line);
      const dots = runs.map(([{ at }]) => at);
      const [lastStation] = runs[runs.length - 1].slice(-1);
      const joints = ends === "round" ? [...dots, lastStation.at] : dots.slice(1);
      return [
        ...runs.map((run) => ribbon(run, width / 2)),
        ...joints.flatMap(([x, y]) => disc(x, y, width / 2).contours),
      ];
    }),
  );

/** Cuts a line where it turns sharply. */
function runsOf({ start, segments }: Contour): Station[][] {
  const runs: Station[][] = [];
  let from = start;
  for (const segment of segments) {
    const [first, ...others] = stationsOn(from, segment);
    const run = runs[runs.length - 1];
    const before = run?.[run.length - 1].ahead;
    if (before && before[0] * first.ahead[0] + before[1] * first.ahead[1] > 0.9995) run.push(...others);
    else runs.push([first, ...others]);
    from = endOf(segment);
  }
  return runs;
}

const directionOf = ([x1, y1]: Point, [x2, y2]: Point): Point => {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  return [(x2 - x1) / length, (y2 - y1) / length];
};

/** How far the handles of a curve reach that runs like an arc from station to station. */
function reachBetween(a: Station, b: Station): number {
  const bend = Math.acos(Math.min(1, Math.max(-1, a.ahead[0] * b.ahead[0] + a.ahead[1] * b.ahead[1])));
  return Math.hypot(b.at[0] - a.at[0], b.at[1] - a.at[1]) / (3 * Math.cos(bend / 4) ** 2);
}

function stationsOn(start: Point, segment: Segment): Station[] {
  const end = endOf(segment);
  const station = (at: Point, from: Point, to: Point): Station => ({ at, ahead: directionOf(from, to) });
  if (segment.length === 1) return [station(start, start, end), station(end, start, end)];
  const [control1, control2] = segment;
  const first = station(start, start, control1);
  const last = station(end, control2, end);
  const reach = reachBetween(first, last);
  const isArc = [
    Math.hypot(control1[0] - start[0], control1[1] - start[1]),
    Math.hypot(end[0] - control2[0], end[1] - control2[1]),
  ].every((length) => Math.abs(length - reach) < reach / 50);
  if (isArc) return [first, last];
  return [0, 0.25, 0.5, 0.75, 1].map((t) =>
    station(pointAt(start, segment, t), pointAt(start, segment, t - 1e-4), pointAt(start, segment, t + 1e-4)),
  );
}

/** The area around a line: along one side there, along the other one back. */
function ribbon(run: readonly Station[], distance: number): Contour {
  const wayBack = run.map(({ at, ahead }): Station => ({ at, ahead: [-ahead[0], -ahead[1]] })).reverse();
  const there = beside(run, distance);
  const back = beside(wayBack, distance);
  return { start: there.start, segments: [...there.segments, [back.start], ...back.segments] };
}

function beside(run: readonly Station[], distance: number): Contour {
  const stations = run.map(
    ({ at, ahead }): Station => ({ at: [at[0] - ahead[1] * distance, at[1] + ahead[0] * distance], ahead }),
  );
  const segments = stations.slice(1).map((to, index): Segment => {
    const from = stations[index];
    if (isStraight(from, to)) return [to.at];
    const reach = reachBetween(from, to);
    return [
      [from.at[0] + from.ahead[0] * reach, from.at[1] + from.ahead[1] * reach],
      [to.at[0] - to.ahead[0] * reach, to.at[1] - to.ahead[1] * reach],
      to.at,
    ];
  });
  return { start: stations[0].at, segments };
}

const isStraight = (a: Station, b: Station): boolean => {
  const [x, y] = directionOf(a.at, b.at);
  return [a, b].every(({ ahead }) => Math.abs(ahead[0] * y - ahead[1] * x) < 1e-3);
};

const mapped = (shape: Shape, place: (point: Point) => Point): Shape =>
  outlined(shape.fill, () => shape.contours.map((contour) => mapPoints(contour, place)));

export const move = (shape: Shape, dx: number, dy: number): Shape =>
  mapped(shape, ([x, y]) => [x + dx, y + dy]);

export const scale = (shape: Shape, factorX: number, factorY = factorX): Shape =>
  mapped(shape, ([x, y]) => [x * factorX, y * factorY]);

/** Turns clockwise around a point. */
export function rotate(shape: Shape, degrees: number, [x0, y0]: Point): Shape {
  const [cos, sin] = [Math.cos(radians(degrees)), Math.sin(radians(degrees))];
  return mapped(shape, ([x, y]) => [
    x0 + (x - x0) * cos - (y - y0) * sin,
    y0 + (x - x0) * sin + (y - y0) * cos,
  ]);
}

/** Swaps left and right around an upright line. */
export const mirror = (shape: Shape, x0: number): Shape => mapped(shape, ([x, y]) => [2 * x0 - x, y]);

/** Swaps top and bottom around a level line. */
export const flip = (shape: Shape, y0: number): Shape => mapped(shape, ([x, y]) => [x, 2 * y0 - y]);

/** Keeps the part of a shape to the left of the line from one point to another, as seen when walking along it. */
export function leftOf(shape: Shape, [x1, y1]: Point, [x2, y2]: Point): Shape {
  const side = ([x, y]: Point) => (y2 - y1) * (x - x1) - (x2 - x1) * (y - y1);
  const along = ([x, y]: Point) => (x2 - x1) * (x - x1) + (y2 - y1) * (y - y1);
  return outlined(shape.fill, () =>
    shape.fill === "holes"
      ? cut(shape.contours, side, along)
      : shape.contours.flatMap((contour) => cut([contour], side, along)),
  );
}
