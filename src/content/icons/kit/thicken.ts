import { type Contour, CURVE, isLine, lineTo, type Point, pointAt } from "./geometry";
import { ellipseArc } from "./pathData";

export type Ends = "round" | "flat";

/** A place on a line, with the direction in which the line goes on. */
interface Station {
  readonly x: number;
  readonly y: number;
  readonly aheadX: number;
  readonly aheadY: number;
}

/** The area that a line of some width covers. Where it turns sharply, its joints are round. */
export function thicken(course: Contour, width: number, ends: Ends): Contour[] {
  const radius = width / 2;
  const runs = smoothRuns(course);
  const joints = runs.slice(1).map(([{ x, y }]) => {
    const joint = [x + radius, y];
    ellipseArc(joint, [x, y], [radius, radius], 0, 2 * Math.PI);
    return joint;
  });
  const ribbons = runs.map((run, index) => {
    const [first, last] = [run[0], run[run.length - 1]];
    const back = run.map(turnAround).reverse();
    const isOpen = (end: number) => ends === "flat" || index !== end;
    const ribbon = [...beside(first, radius)];
    follow(ribbon, run, radius);
    if (isOpen(runs.length - 1)) lineTo(ribbon, ...beside(back[0], radius));
    else addCap(ribbon, last, radius);
    follow(ribbon, back, radius);
    if (!isOpen(0)) addCap(ribbon, turnAround(first), radius);
    return ribbon;
  });
  return [...ribbons, ...joints];
}

/**
 * A closed outline at the same distance inside of another one, or outside with a negative distance. Where a curve meets
 * a corner it may cross itself there; the crossing turns the other way round, so that what is cut out by it stays right.
 */
export function parallel(contour: Contour, distance: number): Contour {
  const closed = [...contour];
  if (contour[0] !== contour[contour.length - 2] || contour[1] !== contour[contour.length - 1])
    lineTo(closed, contour[0], contour[1]);
  const runs = smoothRuns(closed);
  const outline = [...beside(runs[0][0], distance)];
  for (const [index, run] of runs.entries()) {
    follow(outline, run, distance);
    const end = run[run.length - 1];
    const next = runs[(index + 1) % runs.length][0];
    const cos = end.aheadX * next.aheadX + end.aheadY * next.aheadY;
    const bend = Math.atan2(end.aheadX * next.aheadY - end.aheadY * next.aheadX, cos);
    const last = outline.length - CURVE;
    if (bend * distance < 0) {
      const radius = Math.abs(distance);
      const from = Math.atan2(end.aheadY, end.aheadX) + (Math.PI / 2) * Math.sign(distance);
      ellipseArc(outline, [end.x, end.y], [radius, radius], from, from + bend);
    } else if (cos > -0.99 && isLine(outline, last)) {
      // The two sides meet where they would cross.
      const reach = distance / (1 + cos);
      const x = end.x - (end.aheadY + next.aheadY) * reach;
      const y = end.y + (end.aheadX + next.aheadX) * reach;
      outline.splice(last + 2, 4, x, y, x, y);
      if (index === runs.length - 1) {
        if (isLine(outline, 2)) outline.splice(2, 2, x, y);
        outline.splice(0, 2, x, y);
      }
    } else lineTo(outline, ...beside(next, distance));
  }
  return outline;
}

const turnAround = ({ x, y, aheadX, aheadY }: Station): Station => ({
  x,
  y,
  aheadX: -aheadX,
  aheadY: -aheadY,
});

/** Half a circle around the end of a line, from the side that `follow` takes to the other one. */
function addCap(outline: number[], { x, y, aheadX, aheadY }: Station, radius: number): void {
  const angle = Math.atan2(aheadY, aheadX);
  ellipseArc(outline, [x, y], [radius, radius], angle + Math.PI / 2, angle - Math.PI / 2);
}

function smoothRuns(course: Contour): Station[][] {
  const runs: Station[][] = [];
  for (let index = 2; index < course.length; index += CURVE) {
    const [first, ...others] = stationsOn(course, index);
    const run = runs[runs.length - 1];
    const before = run?.[run.length - 1];
    const goesOn = before && before.aheadX * first.aheadX + before.aheadY * first.aheadY > 0.9995;
    if (goesOn) run.push(...others);
    else runs.push([first, ...others]);
  }
  return runs;
}

const distance = (x1: number, y1: number, x2: number, y2: number) =>
  Math.sqrt((x2 - x1) ** 2 + (y2 - y1) ** 2);

const station = (x: number, y: number, [fromX, fromY]: Point, [toX, toY]: Point): Station => {
  const length = distance(fromX, fromY, toX, toY) || 1;
  return { x, y, aheadX: (toX - fromX) / length, aheadY: (toY - fromY) / length };
};

/** How far the handles of a curve reach that runs like an arc from station to station. */
function reachBetween(a: Station, b: Station): number {
  const cos = a.aheadX * b.aheadX + a.aheadY * b.aheadY;
  const bend = Math.acos(Math.min(1, Math.max(-1, cos)));
  return distance(a.x, a.y, b.x, b.y) / (3 * Math.cos(bend / 4) ** 2);
}

/** Both ends of a curve, and so many places between them that arcs from one to the next follow it closely. */
function stationsOn(course: Contour, index: number): Station[] {
  const [x1, y1, c1x, c1y, c2x, c2y, x2, y2] = course.slice(index - 2, index + CURVE);
  if (isLine(course, index)) {
    const first = station(x1, y1, [x1, y1], [x2, y2]);
    return [first, { ...first, x: x2, y: y2 }];
  }
  const first = station(x1, y1, [x1, y1], [c1x, c1y]);
  const last = station(x2, y2, [c2x, c2y], [x2, y2]);
  const reach = reachBetween(first, last);
  const isArc = [distance(x1, y1, c1x, c1y), distance(c2x, c2y, x2, y2)].every(
    (length) => Math.abs(length - reach) < reach / 50,
  );
  if (isArc) return [first, last];
  return [0, 0.25, 0.5, 0.75, 1].map((t) =>
    station(...pointAt(course, index, t), pointAt(course, index, t - 1e-4), pointAt(course, index, t + 1e-4)),
  );
}

/** The place at the right of a station, as seen on the way. */
const beside = ({ x, y, aheadX, aheadY }: Station, aside: number): Point => [
  x - aheadY * aside,
  y + aheadX * aside,
];

/** Goes on at the right of the stations, always at the same distance. */
function follow(outline: number[], run: readonly Station[], aside: number): void {
  for (let index = 1; index < run.length; index++) {
    const [a, b] = [run[index - 1], run[index]];
    const [x1, y1] = beside(a, aside);
    const [x2, y2] = beside(b, aside);
    const from = { ...a, x: x1, y: y1 };
    const to = { ...b, x: x2, y: y2 };
    if (isStraight(from, to)) {
      lineTo(outline, x2, y2);
      continue;
    }
    const reach = reachBetween(from, to);
    outline.push(x1 + a.aheadX * reach, y1 + a.aheadY * reach);
    outline.push(x2 - b.aheadX * reach, y2 - b.aheadY * reach, x2, y2);
  }
}

function isStraight(a: Station, b: Station): boolean {
  const { aheadX, aheadY } = station(a.x, a.y, [a.x, a.y], [b.x, b.y]);
  const leans = (way: Station) => Math.abs(way.aheadX * aheadY - way.aheadY * aheadX) >= 1e-3;
  return !leans(a) && !leans(b);
}
