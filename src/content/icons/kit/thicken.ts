import { type Contour, endOf, type Point, pointAt, type Segment } from "./geometry";
import { ellipseArc } from "./pathData";

export type Ends = "round" | "flat";

/** A place on a line, with the direction in which the line goes on. */
interface Station {
  readonly at: Point;
  readonly ahead: Point;
}

/** The area that a line of some width covers. Where it turns sharply, its joints are round. */
export function thicken(course: Contour, width: number, ends: Ends): Contour[] {
  const radius = width / 2;
  const runs = smoothRuns(course);
  const joints = runs.slice(1).map(
    ([{ at }]): Contour => ({
      start: [at[0] + radius, at[1]],
      segments: ellipseArc(at, [radius, radius], 0, 2 * Math.PI),
    }),
  );
  const ribbons = runs.map((run, index) => {
    const [first, last] = [run[0], run[run.length - 1]];
    const there = beside(run, radius);
    const back = beside(run.map(turnAround).reverse(), radius);
    const isOpen = (end: number) => ends === "flat" || index !== end;
    return {
      start: there.start,
      segments: [
        ...there.segments,
        ...(isOpen(runs.length - 1) ? [[back.start] as const] : cap(last, radius)),
        ...back.segments,
        ...(isOpen(0) ? [] : cap(turnAround(first), radius)),
      ],
    };
  });
  return [...ribbons, ...joints];
}

const turnAround = ({ at, ahead }: Station): Station => ({ at, ahead: [-ahead[0], -ahead[1]] });

/** Half a circle around the end of a line, from the side that \`beside\` follows to the other one. */
function cap({ at, ahead }: Station, radius: number): Segment[] {
  const angle = Math.atan2(ahead[1], ahead[0]);
  return ellipseArc(at, [radius, radius], angle + Math.PI / 2, angle - Math.PI / 2);
}

function smoothRuns({ start, segments }: Contour): Station[][] {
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

const distance = (a: Point, b: Point) => Math.sqrt((b[0] - a[0]) ** 2 + (b[1] - a[1]) ** 2);

const direction = (from: Point, to: Point): Point => {
  const length = distance(from, to) || 1;
  return [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
};

/** How far the handles of a curve reach that runs like an arc from station to station. */
function reachBetween(a: Station, b: Station): number {
  const bend = Math.acos(Math.min(1, Math.max(-1, a.ahead[0] * b.ahead[0] + a.ahead[1] * b.ahead[1])));
  return distance(a.at, b.at) / (3 * Math.cos(bend / 4) ** 2);
}

/** Both ends of a segment, and so many places between them that arcs from one to the next follow it closely. */
function stationsOn(start: Point, segment: Segment): Station[] {
  const end = endOf(segment);
  if (segment.length === 1) {
    const ahead = direction(start, end);
    return [
      { at: start, ahead },
      { at: end, ahead },
    ];
  }
  const [control1, control2] = segment;
  const first = { at: start, ahead: direction(start, control1) };
  const last = { at: end, ahead: direction(control2, end) };
  const reach = reachBetween(first, last);
  const isArc = [distance(start, control1), distance(control2, end)].every(
    (length) => Math.abs(length - reach) < reach / 50,
  );
  if (isArc) return [first, last];
  return [0, 0.25, 0.5, 0.75, 1].map((t) => ({
    at: pointAt(start, segment, t),
    ahead: direction(pointAt(start, segment, t - 1e-4), pointAt(start, segment, t + 1e-4)),
  }));
}

/** A line that keeps its distance from the stations, at their right as seen on the way. */
function beside(run: readonly Station[], aside: number): Contour {
  const stations = run.map(
    ({ at, ahead }): Station => ({ at: [at[0] - ahead[1] * aside, at[1] + ahead[0] * aside], ahead }),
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
  const [x, y] = direction(a.at, b.at);
  return [a, b].every(({ ahead }) => Math.abs(ahead[0] * y - ahead[1] * x) < 1e-3);
};
