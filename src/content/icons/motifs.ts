import {
  arc,
  bar,
  box,
  disc,
  line,
  move,
  path,
  poly,
  ring,
  rotate,
  type Shape,
  scale,
  stroke,
  together,
  without,
} from "./kit/shapes";

/** Motifs that several icons share, each drawn once and placed by moving and scaling. */

/** Drawn on the 24 grid from (3, 2) to (21, 22). */
export const shield = (): Shape =>
  stroke(
    "M12 2.8L19.3 5.3C19.9 5.5 20.25 5.9 20.25 6.5V11C20.25 15.9 16.9 19.6 12 21.2C7.1 19.6 3.75 15.9 3.75 11V6.5C3.75 5.9 4.1 5.5 4.7 5.3L12 2.8",
    1.5,
  );

export const plus = (x: number, y: number, length: number, width: number): Shape =>
  together(
    box(x - length / 2, y - width / 2, x + length / 2, y + width / 2),
    box(x - width / 2, y - length / 2, x + width / 2, y + length / 2),
  );

export const star = (x: number, y: number, outer: number, inner = outer * 0.42): Shape =>
  poly(
    ...Array.from({ length: 10 }, (_, index) => {
      const radius = index % 2 === 0 ? outer : inner;
      const angle = (index * Math.PI) / 5 - Math.PI / 2;
      return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)] as const;
    }),
  );

const teeth = (x: number, y: number, radius: number) =>
  Array.from({ length: 8 }, (_, tooth) =>
    [-13, -9, 9, 13].map((offset, corner) => {
      const distance = corner === 0 || corner === 3 ? radius * 0.74 : radius;
      const angle = ((tooth * 45 + offset) * Math.PI) / 180;
      return [x + distance * Math.cos(angle), y + distance * Math.sin(angle)] as const;
    }),
  ).flat();

/** The outline of a cogwheel with eight teeth. */
export const cog = (x: number, y: number, radius: number, width: number): Shape => {
  const points = teeth(x, y, radius - width / 2);
  return line([...points, points[0]], width);
};

/** A solid cogwheel around a hole. */
export const solidCog = (x: number, y: number, radius: number, hole: number): Shape =>
  without(poly(...teeth(x, y, radius)), disc(x, y, hole));

/** A ring that gives way to something round: it ends where it would come closer than `clear` to that thing's centre. */
export function ringBeside(
  [x, y]: readonly [number, number],
  [outer, inner]: readonly [number, number],
  [otherX, otherY]: readonly [number, number],
  clear: number,
): Shape {
  const radius = (outer + inner) / 2;
  const distance = Math.hypot(otherX - x, otherY - y);
  const towards = Math.atan2(otherY - y, otherX - x);
  const reach = Math.acos((distance ** 2 + radius ** 2 - clear ** 2) / (2 * distance * radius));
  const degrees = (angle: number) => (angle * 180) / Math.PI;
  return arc(x, y, outer, inner, degrees(towards + reach), degrees(towards - reach) + 360, "flat");
}

/** The roof over a garage, on the 24 grid: without it the door looks like a tablet, or a box once it moves. */
export const garageRoof = (): Shape =>
  path("M11.7 0.6C11.9 0.5 12.1 0.5 12.3 0.6L22.4 3.5C23 3.7 22.9 4.4 22.3 4.4H1.7C1.1 4.4 1 3.7 1.6 3.5Z");

/** A flame with a smaller tongue at its left, 8 wide and 11 high from (0, 0). */
export const flame = (): Shape =>
  path(
    "M4.4 0C4.7 2 5.7 3 6.6 4.1C7.4 5.1 8 6.1 8 7.4C8 9.7 6.3 11 4.1 11C1.8 11 0 9.6 0 7.4C0 6.2 0.6 5.1 1.4 4.3C1.5 5 1.8 5.6 2.4 5.9C2.4 3.5 3 1.4 4.4 0Z",
  );

/** A water drop with its tip at the top. */
export const drop = (x: number, top: number, bottom: number, width = ((bottom - top) * 2) / 3): Shape => {
  const shape = path("M5 0C5.8 2.6 10 6.4 10 10A5 5 0 0 1 0 10C0 6.4 4.2 2.6 5 0Z");
  return move(scale(shape, width / 10, (bottom - top) / 15), x - width / 2, top);
};

/** The outline of a drop, drawn inwards. */
export const dropOutline = (x: number, top: number, bottom: number, width: number): Shape =>
  without(drop(x, top, bottom), drop(x, top + width * 2, bottom - width));

/** A tall heap of round lumps on a flat base, 37.3 wide and 18.7 high from (0, 0). */
export const heap = (): Shape =>
  path(
    "M1.6 18.67C0.6 18.67 0 18.1 0 17.2C0 13.9 2.3 11.4 5.5 11.2C5.7 8.1 7.9 5.9 10.9 5.6C11.6 2.3 14.2 0 17.4 0C20.6 0 23.3 2.3 23.9 5.6C27.4 5.6 30.2 8 30.7 11.2C34.4 11.2 37.33 13.8 37.33 17.2C37.33 18.1 36.7 18.67 35.7 18.67Z",
  );

/** What is left of the heap: 32 wide and 8 high from (0, 0). */
export const lowHeap = (): Shape =>
  path(
    "M1.9 8C0.7 8 0 7.33 0 6.33C0 4.13 2 2.63 4.3 2.83C5.5 1.03 7.6 0 10 0C12.4 0 14.5 0.93 15.7 2.53C17 1.63 18.6 1.23 20.2 1.43C22.2 1.63 24 2.63 25 4.13C25.6 3.83 26.4 3.73 27.2 3.73C30 3.73 32 4.93 32 6.53C32 7.43 31.3 8 30.3 8Z",
  );

/** Vapour that rises from one height to another, swaying a little. */
export function wisp(x: number, top: number, bottom: number, width = 4): Shape {
  const count = Math.max(2, Math.round((bottom - top) / 12));
  const step = (bottom - top) / count;
  const sway = Math.min(5, step * 0.42);
  const sways = Array.from({ length: count }, (_, index) => {
    const side = x + (index % 2 === 0 ? -sway : sway);
    const y = bottom - index * step;
    return `C${side} ${y - step / 3} ${side} ${y - (step * 2) / 3} ${x} ${y - step}`;
  });
  return stroke(`M${x} ${bottom}${sways.join("")}`, width);
}

/** Shaft and open head of an arrow that points to the right. */
export const arrow = (from: number, tip: number, y: number): Shape =>
  together(
    box(from, y - 0.75, tip - 1, y + 0.75, [0.75, 0, 0, 0.75]),
    line(
      [
        [tip - 4.2, y - 3.4],
        [tip - 1, y],
        [tip - 4.2, y + 3.4],
      ],
      1.5,
    ),
  );

/** Bar and dot of an exclamation mark, centred on `x`, from `top` to `bottom`. */
export const exclamation = (
  x: number,
  top: number,
  bottom: number,
  width: number,
  radius = 0,
  dot = width,
): Shape[] => [
  box(x - width / 2, top, x + width / 2, bottom - dot - width / 2, radius),
  box(x - width / 2, bottom - dot, x + width / 2, bottom, radius),
];

export const dots = (points: readonly (readonly [number, number])[], radius: number): Shape[] =>
  points.map(([x, y]) => disc(x, y, radius));

/** A solid arrow that points up: its head is 10.67 high, its shaft 8 wide. */
export const blockArrow = (x: number, tip: number, end: number): Shape => {
  const neck = tip + 10.67;
  return path(
    `M${x - 0.8} ${tip + 0.5}C${x - 0.4} ${tip - 0.1} ${x + 0.4} ${tip - 0.1} ${x + 0.8} ${tip + 0.5}L${x + 8.2} ${neck - 1.2}C${x + 8.6} ${neck - 0.6} ${x + 8.3} ${neck} ${x + 7.5} ${neck}H${x + 4}V${end}H${x - 4}V${neck}H${x - 7.5}C${x - 8.3} ${neck} ${x - 8.6} ${neck - 0.6} ${x - 8.2} ${neck - 1.2}Z`,
  );
};

/** Four blades at right angles around an empty hub, reaching 11 units from the middle. */
export const pinwheel = (x: number, y: number): Shape[] => {
  const blade = path(
    "M0 -5V-9.8C0 -10.6 0.5 -11 1.2 -11C5.2 -10.8 8 -8.6 8.7 -5.7C8.9 -4.9 8.4 -4.4 7.7 -4.2C5.1 -3.5 2.9 -3.6 0.8 -4.2C0.3 -4.3 0 -4.6 0 -5Z",
  );
  return [0, 90, 180, 270].map((degrees) => move(rotate(blade, degrees, [0, 0]), x, y));
};

/** An eye on the 32 grid: its outline and the ring of the iris. */
export const eye = (): Shape[] => [
  stroke("M4 16C7 9.8 11 6 16 6C21 6 25 9.8 28 16C25 22.2 21 26 16 26C11 26 7 22.2 4 16", 2),
  ring(16, 16, 6, 4),
];

/** Waves to both sides of the head of a sensor at (12, 5.5), on the 24 grid. */
export const radioWaves = (): Shape[] => [
  arc(12, 5.75, 6, 4.5, 158, 202),
  arc(12, 5.75, 6, 4.5, -22, 22),
  arc(12, 5.5, 10, 8.5, 161, 199),
  arc(12, 5.5, 10, 8.5, -19, 19),
];

/** The arrow of electricity beside an outlet, on the 24 grid. */
export const outletBolt = (): Shape => path("M19 14H22L21.2 16.6H22L20 22L19.7 18.4H18Z");

/** A bowl with food on it, in the lower right of the 24 grid. */
export const smallMeal = (): Shape[] => [
  stroke("M11 16.6H21L21.4 20.4C21.4 21 21 21.4 20.4 21.4H11.6C11 21.4 10.6 21 10.6 20.4L11 16.6", 1.2),
  path("M12 15C12 13.4 13 12.9 13.8 13C14 11.6 14.9 11 16 11C17.1 11 18 11.6 18.2 13C19 12.9 20 13.4 20 15Z"),
];

/** Printed beside the track of a dimmer, on the 64 grid, it tells what the slider changes. */
export const sunBeside = (y: number): Shape[] => [
  disc(41.7, y, 2.6),
  ...Array.from({ length: 8 }, (_, ray) => rotate(bar(46.3, y, 47.4, y, 1.8), ray * 45, [41.7, y])),
];

/** A mirror ball under its cap, on the 24 grid. */
export const mirrorBall = (): Shape[] => [
  ring(12, 13, 9, 7.6),
  box(11.5, 4.6, 12.5, 21.4),
  stroke("M12 4.6C7.4 8.6 7.4 17.4 12 21.4M12 4.6C16.6 8.6 16.6 17.4 12 21.4", 1),
  box(3.6, 12.5, 20.4, 13.5),
  box(4.6, 8.7, 19.4, 9.7),
  box(4.6, 16.3, 19.4, 17.3),
  box(10, 2, 14, 4.8, [0.6, 0.6, 0, 0]),
];
export const sparkles = (): Shape[] => [plus(20.5, 4.5, 3, 1), plus(3.5, 20.5, 3, 1)];
