export type Point = readonly [x: number, y: number];

/** A straight line to a point, or a cubic curve (two control points and the end). */
export type Segment = readonly [end: Point] | readonly [control1: Point, control2: Point, end: Point];

/** A closed outline. */
export interface Contour {
  readonly start: Point;
  readonly segments: readonly Segment[];
}

export const endOf = (segment: Segment): Point => (segment.length === 1 ? segment[0] : segment[2]);

/** Where a point comes to lie: (a x + c y + e, b x + d y + f). */
export type Transform = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

// Hundreds of outlines are worked out when a screen opens, by code that has hardly run before. Taking points apart by
// index is several times faster there than by pattern.

export function transform(contour: Contour, by: Transform): Contour {
  const place = (point: Point): Point => [
    by[0] * point[0] + by[2] * point[1] + by[4],
    by[1] * point[0] + by[3] * point[1] + by[5],
  ];
  const placed: Contour = {
    start: place(contour.start),
    segments: contour.segments.map((segment) =>
      segment.length === 1 ? [place(segment[0])] : [place(segment[0]), place(segment[1]), place(segment[2])],
    ),
  };
  const isMirrored = by[0] * by[3] < by[1] * by[2];
  return isMirrored ? reverse(placed) : placed;
}

export function reverse(contour: Contour): Contour {
  const starts = [contour.start, ...contour.segments.map(endOf)];
  const segments = contour.segments.map(
    (segment, index): Segment =>
      segment.length === 1 ? [starts[index]] : [segment[1], segment[0], starts[index]],
  );
  return { start: starts[starts.length - 1], segments: segments.reverse() };
}

/** Positive when the outline runs clockwise on the screen. Control points stand in for the curves. */
export function turn({ start, segments }: Contour): number {
  let sum = 0;
  let last = start;
  const walk = (next: Point) => {
    sum += last[0] * next[1] - next[0] * last[1];
    last = next;
  };
  for (const segment of segments) segment.forEach(walk);
  walk(start);
  return sum;
}

export const area = (contour: Contour): number => Math.abs(turn(contour)) / 2;

const between = (a: Point, b: Point, t: number): Point => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
];

export function pointAt(start: Point, segment: Segment, t: number): Point {
  if (segment.length === 1) return between(start, segment[0], t);
  const u = 1 - t;
  const [from, near, far, to] = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t];
  const along = (axis: 0 | 1) =>
    from * start[axis] + near * segment[0][axis] + far * segment[1][axis] + to * segment[2][axis];
  return [along(0), along(1)];
}

function contains(outer: readonly Point[], point: Point): boolean {
  let inside = false;
  let a = outer[outer.length - 1];
  for (const b of outer) {
    const isLevel = a[1] > point[1] !== b[1] > point[1];
    if (isLevel && point[0] < a[0] + ((point[1] - a[1]) / (b[1] - a[1])) * (b[0] - a[0])) inside = !inside;
    a = b;
  }
  return inside;
}

const pointsOn = ({ start, segments }: Contour): Point[] =>
  segments.flatMap((segment, index) => {
    const from = index === 0 ? start : endOf(segments[index - 1]);
    return [0, 0.25, 0.5, 0.75].map((t) => pointAt(from, segment, t));
  });

/** Turns all outlines the same way, so that overlapping ones add up instead of cancelling each other. */
export const align = (contours: readonly Contour[]): Contour[] =>
  contours.map((contour) => (turn(contour) < 0 ? reverse(contour) : contour));

/**
 * Turns the outlines so that each one runs against the one around it: however other areas lie over them, what was cut
 * out stays open and what adds up is filled once.
 */
export function alternate(contours: readonly Contour[]): Contour[] {
  if (contours.length < 2) return align(contours);
  const points = contours.map(pointsOn);
  return contours.map((contour, index) => {
    // Outlines may touch, also along an edge: the middles of most segments decide.
    const middles = points[index].filter((_, place) => place % 4 === 2);
    const depth = points.filter(
      (outer, other) =>
        other !== index && middles.filter((point) => contains(outer, point)).length > middles.length / 2,
    ).length;
    return turn(contour) > 0 === (depth % 2 === 0) ? contour : reverse(contour);
  });
}

function splitAt(start: Point, segment: Segment, t: number): [Segment, Segment] {
  if (segment.length === 1) return [[between(start, segment[0], t)], segment];
  const [c1, c2, end] = segment;
  const a = between(start, c1, t);
  const b = between(c1, c2, t);
  const c = between(c2, end, t);
  const d = between(a, b, t);
  const e = between(b, c, t);
  const middle = between(d, e, t);
  return [
    [a, d, middle],
    [e, c, end],
  ];
}

/** Where a segment crosses the line on which `side` (a linear function) is zero, in order, ends left out. */
function crossings(start: Point, segment: Segment, side: (point: Point) => number): number[] {
  // Along a curve the function takes the same course as the curve itself, with its values at the control points.
  const [from, ...others] = [start, ...segment].map(side);
  if ([from, ...others].every((value) => value >= 0) || [from, ...others].every((value) => value <= 0))
    return [];
  if (others.length === 1) return [from / (from - others[0])];
  const [control1, control2, to] = others;
  const valueAt = (t: number) => {
    const u = 1 - t;
    return u * u * u * from + 3 * u * u * t * control1 + 3 * u * t * t * control2 + t * t * t * to;
  };
  const steps = 16;
  const found: number[] = [];
  for (let step = 0; step < steps; step++) {
    let low = step / steps;
    let high = (step + 1) / steps;
    const before = valueAt(low);
    if (before * valueAt(high) >= 0) continue;
    for (let round = 0; round < 24; round++) {
      const middle = (low + high) / 2;
      if (valueAt(middle) * before > 0) low = middle;
      else high = middle;
    }
    found.push(low);
  }
  return found;
}

type Chain = { start: Point; segments: Segment[] };

const endOfChain = (chain: Chain): Point => endOf(chain.segments[chain.segments.length - 1]);

/** The parts of a closed outline where `side` is not negative: itself, or open chains from cut to cut. */
function keptChains(contour: Contour, side: (point: Point) => number): { whole: boolean; chains: Chain[] } {
  const chains: Chain[] = [];
  let open: Chain | undefined;
  let isCut = false;
  let start = contour.start;
  for (const segment of [...contour.segments, [contour.start] as const]) {
    let rest: Segment = segment;
    let done = 0;
    for (const t of [...crossings(start, segment, side), 1]) {
      const [piece, after] = t === 1 ? [rest, rest] : splitAt(start, rest, (t - done) / (1 - done));
      if (side(pointAt(start, piece, 0.5)) >= 0) {
        if (!open) {
          open = { start, segments: [] };
          chains.push(open);
        }
        open.segments.push(piece);
      } else {
        open = undefined;
        isCut = true;
      }
      start = endOf(piece);
      rest = after;
      done = t;
    }
  }
  const [first] = chains;
  const last = chains[chains.length - 1];
  // The outline began in the middle of a part that stays: its two ends belong together.
  if (isCut && chains.length > 1 && open === last && first.start === contour.start) {
    last.segments.push(...first.segments);
    chains.shift();
  }
  return { whole: !isCut, chains };
}

/**
 * Cuts an area along the line where `side` (a linear function) is zero and keeps the part where it is positive.
 * The cut edges are drawn only where there is area, so that no hairline shows along the cut.
 */
export function cut(
  contours: readonly Contour[],
  side: (point: Point) => number,
  along: (point: Point) => number,
): Contour[] {
  const closed: Contour[] = [];
  const open: Chain[] = [];
  for (const contour of contours) {
    // A curve stays within its control points: most outlines need no closer look.
    const sides = [contour.start, ...contour.segments.flat()].map(side);
    if (sides.every((value) => value >= 0)) closed.push(contour);
    else if (sides.some((value) => value > 0)) {
      const { whole, chains } = keptChains(contour, side);
      (whole ? closed : open).push(...chains);
    }
  }

  const ends = open
    .flatMap((chain) => [
      { chain, atStart: true, place: along(chain.start) },
      { chain, atStart: false, place: along(endOfChain(chain)) },
    ])
    .sort((a, b) => a.place - b.place);
  const used = new Set<Chain>();
  for (const chain of open) {
    if (used.has(chain)) continue;
    const joined: Chain = { start: chain.start, segments: [] };
    let next: (typeof ends)[number] | undefined = { chain, atStart: true, place: 0 };
    while (next && !used.has(next.chain)) {
      const { chain: current, atStart } = next;
      used.add(current);
      const walked = atStart ? current : reverse(current);
      if (joined.segments.length > 0) joined.segments.push([walked.start]);
      joined.segments.push(...walked.segments);
      const index = ends.findIndex((end) => end.chain === current && end.atStart !== atStart);
      next = ends[index % 2 === 0 ? index + 1 : index - 1];
    }
    closed.push(joined);
  }
  return closed;
}
