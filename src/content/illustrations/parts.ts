import {
  bar,
  box,
  disc,
  move,
  oval,
  path,
  ring,
  rotate,
  type Shape,
  scale,
  together,
} from "../icons/kit/shapes";
import { type Layer, paint, translucent } from "./drawing";
import { palette } from "./palette";

/** Parts that several devices share. */

type Point = readonly [number, number];

/** A polygon with softened corners. */
export function softPoly(radius: number, ...points: Point[]): Shape {
  const towards = ([x, y]: Point, [toX, toY]: Point): Point => {
    const length = Math.hypot(toX - x, toY - y);
    const share = Math.min(radius / length, 0.5);
    return [x + (toX - x) * share, y + (toY - y) * share];
  };
  const corners = points.map((corner, index) => {
    const before = towards(corner, points[(index + points.length - 1) % points.length]);
    const after = towards(corner, points[(index + 1) % points.length]);
    return `${index === 0 ? "M" : "L"}${before.join(" ")}Q${corner.join(" ")} ${after.join(" ")}`;
  });
  return path(`${corners.join("")}Z`);
}

export const light = (x: number, y: number, radius: number, color: string): Layer =>
  paint(color, disc(x, y, radius));

/** A tilted white spot on glass. `turn` is the angle of its long axis, clockwise from level. */
export const gloss = (
  x: number,
  y: number,
  radii: readonly [number, number],
  turn = 0,
  { opacity = 0.4, color = palette.highlight as string } = {},
): Layer => translucent(opacity, paint(color, rotate(oval(x, y, radii[0], radii[1]), turn, [x, y])));

interface LensForm {
  /** Radii of the outer ring, the lens, its iris and its pupil. */
  radii: readonly [outer: number | undefined, lens: number, iris: number, pupil: number];
  gloss: { dx: number; dy: number; radius: number; color?: string };
}

export function lens(
  x: number,
  y: number,
  { radii: [outer, body, iris, pupil], gloss: spot }: LensForm,
): Layer[] {
  return [
    ...(outer === undefined ? [] : [paint(palette.disc, disc(x, y, outer))]),
    paint(palette.lens, disc(x, y, body)),
    paint(palette.accent, disc(x, y, iris)),
    paint(palette.lens, disc(x, y, pupil)),
    gloss(x + spot.dx, y + spot.dy, [spot.radius, spot.radius], 0, { color: spot.color }),
  ];
}

/** Two slots above a ground hole, 37 wide; the slots' middle lies at the given point. */
export const socket = (x: number, y: number, size = 1): Shape =>
  move(
    scale(
      together(
        box(-18.5, -11, -12.5, 11, 1.75),
        box(12.5, -9, 18.5, 9, 1.75),
        box(-7, 19, 7, 33, [7, 7, 0, 0]),
      ),
      size,
    ),
    x,
    y,
  );

/** The print of a paw; the point is the middle of its pad, which is 23 wide. */
export const paw = (x: number, y: number, size = 1): Shape =>
  move(
    scale(
      together(
        path(
          "M0 -8.2C5.5 -8.2 11.5 0.4 11.5 4.6C11.5 7.4 9.4 8.3 7 8.3C4.4 8.3 3 7 0 7C-3 7 -4.4 8.3 -7 8.3C-9.4 8.3 -11.5 7.4 -11.5 4.6C-11.5 0.4 -5.5 -8.2 0 -8.2Z",
        ),
        oval(-4.75, -14.3, 4.7, 5.4),
        oval(4.75, -14.3, 4.7, 5.4),
        rotate(oval(-11.1, -7.4, 4.9, 5.6), -20, [-11.1, -7.4]),
        rotate(oval(11.1, -7.4, 4.9, 5.6), 20, [11.1, -7.4]),
      ),
      size,
    ),
    x,
    y,
  );

/** Rays around a small ring, 13 across. */
export const sun = (x: number, y: number): Shape => {
  const rays = Array.from({ length: 8 }, (_, index) => {
    const [cos, sin] = [Math.cos((index * Math.PI) / 4), Math.sin((index * Math.PI) / 4)];
    return bar(x + 4.9 * cos, y + 4.9 * sin, x + 5.8 * cos, y + 5.8 * sin, 1.5);
  });
  return {
    contours: [...ring(x, y, 3.3, 1.8).contours, ...rays.flatMap(({ contours }) => contours)],
    fill: "holes",
  };
};
