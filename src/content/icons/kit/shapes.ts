import {
  align,
  alternate,
  type Contour,
  cut,
  lineTo,
  type Point,
  reverse,
  type Transform,
  transform,
} from "./geometry";
import { ellipseArc, parsePath } from "./pathData";
import { type Ends, parallel, thicken } from "./thicken";

/**
 * A filled area. In a `union` shape every outline adds area, however they overlap; in a `holes` shape an outline
 * inside another one cuts a hole. Outlines run clockwise around area and against the clock around holes: shapes laid
 * together are filled once where they overlap, and what was cut out of one stays open.
 */
export interface Shape {
  readonly contours: readonly Contour[];
  readonly fill: "union" | "holes";
}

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

function polygon([first, ...others]: readonly Point[]): Contour {
  const outline = [...first];
  for (const [x, y] of others) lineTo(outline, x, y);
  return outline;
}

export const oval = (x: number, y: number, radiusX: number, radiusY: number): Shape =>
  union(() => {
    const outline = [x + radiusX, y];
    ellipseArc(outline, [x, y], [radiusX, radiusY], 0, 2 * Math.PI);
    return [outline];
  });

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
  const outline = [x1 + topLeft, y1];
  const corner = (x: number, y: number, radius: number, from: number) => {
    if (radius > 0) ellipseArc(outline, [x, y], [radius, radius], radians(from), radians(from + 90));
  };
  lineTo(outline, x2 - topRight, y1);
  corner(x2 - topRight, y1 + topRight, topRight, -90);
  lineTo(outline, x2, y2 - bottomRight);
  corner(x2 - bottomRight, y2 - bottomRight, bottomRight, 0);
  lineTo(outline, x1 + bottomLeft, y2);
  corner(x1 + bottomLeft, y2 - bottomLeft, bottomLeft, 90);
  lineTo(outline, x1, y1 + topLeft);
  corner(x1 + topLeft, y1 + topLeft, topLeft, 180);
  return outline;
}

export const poly = (...points: Point[]): Shape => union(() => align([polygon(points)]));

/** Path data as an area; `holes` when its inner outlines cut holes. */
export const path = (data: string, fill: Shape["fill"] = "union"): Shape =>
  outlined(fill, () => (fill === "holes" ? alternate : align)(parsePath(data)));

/** The first shape with the others cut out of it. The others must lie inside it. */
export const without = (whole: Shape, ...holes: Shape[]): Shape =>
  outlined("holes", () => [...whole.contours, ...holes.flatMap((hole) => hole.contours.map(reverse))]);

/** Several `union` shapes as one. */
export const together = (...shapes: Shape[]): Shape => union(() => shapes.flatMap((shape) => shape.contours));

export const ring = (x: number, y: number, outer: number, inner: number): Shape =>
  without(disc(x, y, outer), disc(x, y, inner));

/** The shape without its rim of some width. A negative width adds a rim, such as the margin that a part needs. */
export const inset = (shape: Shape, width: number): Shape =>
  outlined(shape.fill, () => shape.contours.map((contour) => parallel(contour, width)));

/** The outline of a shape, drawn inwards: it is as large as the shape. */
export const rim = (shape: Shape, width: number): Shape => without(shape, inset(shape, width));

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
): Shape =>
  line(
    [
      [x1, y1],
      [x2, y2],
    ],
    width,
    ends,
  );

/** A bent line with round joints: ticks, chevrons, arrows. */
export const line = (points: readonly Point[], width: number, ends: Ends = "round"): Shape =>
  union(() => align(thicken(polygon(points), width, ends)));

/** A curved line of some width along path data; the data's outlines stay open unless they end where they began. */
export const stroke = (data: string, width: number, ends: Ends = "round"): Shape =>
  union(() => align(parsePath(data).flatMap((course) => thicken(course, width, ends))));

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
  const half = (outer - inner) / 2;
  const outline = [...at(outer, a)];
  const cap = (angle: number, direction: number) => {
    if (ends === "round")
      ellipseArc(outline, at(inner + half, angle), [half, half], direction, direction + Math.PI);
  };
  ellipseArc(outline, [x, y], [outer, outer], a, b);
  cap(b, b);
  lineTo(outline, ...at(inner, b));
  ellipseArc(outline, [x, y], [inner, inner], b, a);
  cap(a, a + Math.PI);
  return outline;
}

const placed = (shape: Shape, by: Transform): Shape =>
  outlined(shape.fill, () => shape.contours.map((contour) => transform(contour, by)));

export const move = (shape: Shape, dx: number, dy: number): Shape => placed(shape, [1, 0, 0, 1, dx, dy]);

export const scale = (shape: Shape, factorX: number, factorY = factorX): Shape =>
  placed(shape, [factorX, 0, 0, factorY, 0, 0]);

/** Turns clockwise around a point. */
export function rotate(shape: Shape, degrees: number, [x, y]: Point): Shape {
  const [cos, sin] = [Math.cos(radians(degrees)), Math.sin(radians(degrees))];
  return placed(shape, [cos, sin, -sin, cos, x - x * cos + y * sin, y - x * sin - y * cos]);
}

/** Swaps left and right around an upright line. */
export const mirror = (shape: Shape, x: number): Shape => placed(shape, [-1, 0, 0, 1, 2 * x, 0]);

/** Swaps top and bottom around a level line. */
export const flip = (shape: Shape, y: number): Shape => placed(shape, [1, 0, 0, -1, 0, 2 * y]);

/** Keeps the part of a shape to the left of the line from one point to another, as seen when walking along it. */
export function leftOf(shape: Shape, [x1, y1]: Point, [x2, y2]: Point): Shape {
  const side = (x: number, y: number) => (y2 - y1) * (x - x1) - (x2 - x1) * (y - y1);
  const along = (x: number, y: number) => (x2 - x1) * (x - x1) + (y2 - y1) * (y - y1);
  return outlined(shape.fill, () =>
    shape.fill === "holes"
      ? cut(shape.contours, side, along)
      : shape.contours.flatMap((contour) => cut([contour], side, along)),
  );
}
