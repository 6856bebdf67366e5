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

const union = (contours: readonly Contour[]): Shape => ({ contours, fill: "union" });

const polygon = (points: readonly Point[]): Contour => ({
  start: points[0],
  segments: points.slice(1).map((point): Segment => [point]),
});

export const oval = (x: number, y: number, radiusX: number, radiusY: number): Shape =>
  union([{ start: [x + radiusX, y], segments: ellipseArc([x, y], [radiusX, radiusY], 0, 2 * Math.PI) }]);

export const disc = (x: number, y: number, radius: number): Shape => oval(x, y, radius, radius);

/** Corner radii: one for all, or top left, top right, bottom right, bottom left. */
export type Corners = number | readonly [number, number, number, number];

export function box(x1: number, y1: number, x2: number, y2: number, corners: Corners = 0): Shape {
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
  return union([{ start: [x1 + topLeft, y1], segments }]);
}

export const poly = (...points: Point[]): Shape => union([polygon(points)]);

/** Path data as an area; `holes` when its inner outlines cut holes. */
export const path = (data: string, fill: Shape["fill"] = "union"): Shape =>
  fill === "union" ? union(parsePath(data)) : { contours: parsePath(data), fill };

/** The first shape with the others cut out of it. The others must lie inside it. */
export const without = (whole: Shape, ...holes: Shape[]): Shape => ({
  contours: [whole, ...holes].flatMap((shape) => shape.contours),
  fill: "holes",
});

/** Several `union` shapes as one. */
export const together = (...shapes: Shape[]): Shape => union(shapes.flatMap((shape) => shape.contours));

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
export function bar(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  width: number,
  ends: Ends = "round",
): Shape {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  const [acrossX, acrossY] = [((y2 - y1) / length) * (width / 2), ((x1 - x2) / length) * (width / 2)];
  const angle = Math.atan2(acrossY, acrossX);
  const cap = (x: number, y: number, from: number): Segment[] =>
    ends === "round" ? ellipseArc([x, y], [width / 2, width / 2], from, from + Math.PI) : [];
  return union([
    {
      start: [x1 + acrossX, y1 + acrossY],
      segments: [
        [[x2 + acrossX, y2 + acrossY]],
        ...cap(x2, y2, angle),
        [[x2 - acrossX, y2 - acrossY]],
        [[x1 - acrossX, y1 - acrossY]],
        ...cap(x1, y1, angle + Math.PI),
      ],
    },
  ]);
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
export function arc(
  x: number,
  y: number,
  outer: number,
  inner: number,
  from: number,
  to: number,
  ends: Ends = "round",
): Shape {
  const [a, b] = [radians(from), radians(to)];
  const at = (radius: number, angle: number): Point => [
    x + radius * Math.cos(angle),
    y + radius * Math.sin(angle),
  ];
  const middle = (outer + inner) / 2;
  const half = (outer - inner) / 2;
  const cap = (angle: number, direction: number): Segment[] =>
    ends === "round" ? ellipseArc(at(middle, angle), [half, half], direction, direction + Math.PI) : [];
  return union([
    {
      start: at(outer, a),
      segments: [
        ...ellipseArc([x, y], [outer, outer], a, b),
        ...cap(b, b),
        [at(inner, b)],
        ...ellipseArc([x, y], [inner, inner], b, a),
        ...cap(a, a + Math.PI),
      ],
    },
  ]);
}

/** A curved line of some width along path data; the data's outlines stay open unless they end where they began. */
export function stroke(data: string, width: number, ends: Ends = "round"): Shape {
  const parts: Shape[] = [];
  const dot = ([x, y]: Point) => parts.push(disc(x, y, width / 2));
  for (const { start, segments } of parsePath(data)) {
    let at = start;
    segments.forEach((segment, index) => {
      parts.push(ribbon(at, segment, width));
      at = endOf(segment);
      if (index < segments.length - 1) dot(at);
    });
    if (ends === "round") {
      dot(start);
      dot(at);
    }
  }
  return together(...parts);
}

/** One segment as an area: one side there, the other side back. */
function ribbon(start: Point, segment: Segment, width: number): Shape {
  if (segment.length === 1) return bar(start[0], start[1], segment[0][0], segment[0][1], width, "flat");
  const pieces = 4;
  const places = Array.from({ length: pieces + 1 }, (_, index) => {
    const t = index / pieces;
    const [before, after] = [pointAt(start, segment, t - 1e-4), pointAt(start, segment, t + 1e-4)];
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]) || 1;
    return {
      at: pointAt(start, segment, t),
      ahead: [(after[0] - before[0]) / length, (after[1] - before[1]) / length] as const,
    };
  });
  const side = (list: typeof places, distance: number, direction: 1 | -1): Contour => {
    const beside = list.map(
      ({ at, ahead }): Point => [at[0] - ahead[1] * distance, at[1] + ahead[0] * distance],
    );
    return {
      start: beside[0],
      segments: beside.slice(1).map((end, index): Segment => {
        const from = beside[index];
        const [a, b] = [list[index].ahead, list[index + 1].ahead];
        // The handles of a curve that leaves and arrives in given directions, as long as those of an arc.
        const bend = Math.acos(Math.min(1, Math.max(-1, a[0] * b[0] + a[1] * b[1])));
        const chord = Math.hypot(end[0] - from[0], end[1] - from[1]);
        const reach = (direction * chord) / (3 * Math.cos(bend / 4) ** 2);
        return [
          [from[0] + a[0] * reach, from[1] + a[1] * reach],
          [end[0] - b[0] * reach, end[1] - b[1] * reach],
          end,
        ];
      }),
    };
  };
  const there = side(places, width / 2, 1);
  const back = side([...places].reverse(), -width / 2, -1);
  return union([{ start: there.start, segments: [...there.segments, [back.start], ...back.segments] }]);
}

const mapped = (shape: Shape, place: (point: Point) => Point): Shape => ({
  contours: shape.contours.map((contour) => mapPoints(contour, place)),
  fill: shape.fill,
});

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
  const contours =
    shape.fill === "holes"
      ? cut(shape.contours, side, along)
      : shape.contours.flatMap((contour) => cut([contour], side, along));
  return { contours, fill: shape.fill };
}
