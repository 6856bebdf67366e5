export type Point = readonly [x: number, y: number];

/**
 * A closed outline: where it starts, then for each curve its two control points and its end, x before y. The control
 * points of a straight line lie at its ends. Hundreds of outlines are worked out when a screen opens, and a single list
 * of numbers is several times cheaper to make than a list of points.
 */
export type Contour = readonly number[];

/** How many numbers a curve adds. */
export const CURVE = 6;

export const lineTo = (outline: number[], x: number, y: number): void => {
  outline.push(outline[outline.length - 2], outline[outline.length - 1], x, y, x, y);
};

/** Whether the curve whose first control point stands at `index` is a straight line. */
export const isLine = (outline: Contour, index: number): boolean =>
  outline[index] === outline[index - 2] &&
  outline[index + 1] === outline[index - 1] &&
  outline[index + 2] === outline[index + 4] &&
  outline[index + 3] === outline[index + 5];

export function reverse(contour: Contour): Contour {
  const reversed: number[] = [];
  for (let index = contour.length - 2; index >= 0; index -= 2)
    reversed.push(contour[index], contour[index + 1]);
  return reversed;
}

/** Where a point comes to lie: (a x + c y + e, b x + d y + f). */
export type Transform = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

export function transform(contour: Contour, [a, b, c, d, e, f]: Transform): Contour {
  const placed: number[] = [];
  for (let index = 0; index < contour.length; index += 2) {
    const x = contour[index];
    const y = contour[index + 1];
    placed.push(a * x + c * y + e, b * x + d * y + f);
  }
  const isMirrored = a * d < b * c;
  return isMirrored ? reverse(placed) : placed;
}

/** Positive when the outline runs clockwise on the screen. Control points stand in for the curves. */
export function turn(contour: Contour): number {
  let sum = 0;
  let x = contour[contour.length - 2];
  let y = contour[contour.length - 1];
  for (let index = 0; index < contour.length; index += 2) {
    sum += x * contour[index + 1] - contour[index] * y;
    x = contour[index];
    y = contour[index + 1];
  }
  return sum;
}

export const area = (contour: Contour): number => Math.abs(turn(contour)) / 2;

/** A place on the curve whose first control point stands at `index`, from 0 at its start to 1 at its end. */
export function pointAt(outline: Contour, index: number, t: number): Point {
  const u = 1 - t;
  const along = (start: number) =>
    u * u * u * outline[start] +
    3 * u * u * t * outline[start + 2] +
    3 * u * t * t * outline[start + 4] +
    t * t * t * outline[start + 6];
  return [along(index - 2), along(index - 1)];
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

function pointsOn(contour: Contour): Point[] {
  const points: Point[] = [];
  for (let index = 2; index < contour.length; index += CURVE)
    for (const t of [0, 0.25, 0.5, 0.75]) points.push(pointAt(contour, index, t));
  return points;
}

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
    // Outlines may touch, also along an edge: the middles of most curves decide.
    const middles = points[index].filter((_, place) => place % 4 === 2);
    const depth = points.filter(
      (outer, other) =>
        other !== index && middles.filter((point) => contains(outer, point)).length > middles.length / 2,
    ).length;
    return turn(contour) > 0 === (depth % 2 === 0) ? contour : reverse(contour);
  });
}

/** A function that grows evenly in one direction. */
type Linear = (x: number, y: number) => number;

/** The two parts of a curve, each a list of its start, its control points and its end. */
function split(curve: Contour, t: number): [Contour, Contour] {
  const near = [curve[0], curve[1]];
  const far = [curve[6], curve[7]];
  let points = curve;
  while (points.length > 2) {
    const between: number[] = [];
    for (let index = 0; index < points.length - 2; index++)
      between.push(points[index] + (points[index + 2] - points[index]) * t);
    near.push(between[0], between[1]);
    far.unshift(between[between.length - 2], between[between.length - 1]);
    points = between;
  }
  return [near, far];
}

/** Where a curve crosses the line on which `side` is zero, in order, ends left out. */
function crossings(curve: Contour, side: Linear): number[] {
  // Along a curve the function takes the same course as the curve itself, with its values at the control points.
  const from = side(curve[0], curve[1]);
  const control1 = side(curve[2], curve[3]);
  const control2 = side(curve[4], curve[5]);
  const to = side(curve[6], curve[7]);
  if (Math.min(from, control1, control2, to) >= 0 || Math.max(from, control1, control2, to) <= 0) return [];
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

/** The parts into which the line on which `side` is zero cuts a curve. */
function partsOf(curve: Contour, side: Linear): Contour[] {
  if (isLine(curve, 2)) {
    const [x1, y1, , , , , x2, y2] = curve;
    const from = side(x1, y1);
    const to = side(x2, y2);
    if (from * to >= 0) return [curve];
    const t = from / (from - to);
    const [x, y] = [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t];
    return [
      [x1, y1, x1, y1, x, y, x, y],
      [x, y, x, y, x2, y2, x2, y2],
    ];
  }
  const parts: Contour[] = [];
  let rest = curve;
  let done = 0;
  for (const t of crossings(curve, side)) {
    const [part, after] = split(rest, (t - done) / (1 - done));
    parts.push(part);
    rest = after;
    done = t;
  }
  return [...parts, rest];
}

/** The parts of a closed outline where `side` is not negative, as open chains from cut to cut. */
function keptChains(contour: Contour, side: Linear): number[][] {
  const closed = [...contour];
  lineTo(closed, contour[0], contour[1]);
  const chains: number[][] = [];
  let open: number[] | undefined;
  for (let index = 2; index < closed.length; index += CURVE) {
    for (const part of partsOf(closed.slice(index - 2, index + CURVE), side)) {
      if (side(...pointAt(part, 2, 0.5)) < 0) open = undefined;
      else if (open) open.push(...part.slice(2));
      else {
        open = [...part];
        chains.push(open);
      }
    }
  }
  // The outline began in the middle of a part that stays: its two ends belong together.
  const [first] = chains;
  if (chains.length > 1 && open && first[0] === contour[0] && first[1] === contour[1]) {
    open.push(...first.slice(2));
    chains.shift();
  }
  return chains;
}

/**
 * Cuts an area along the line where `side` is zero and keeps the part where it is positive. The cut edges are drawn
 * only where there is area, so that no hairline shows along the cut.
 */
export function cut(contours: readonly Contour[], side: Linear, along: Linear): Contour[] {
  const closed: Contour[] = [];
  const open: Contour[] = [];
  for (const contour of contours) {
    // A curve stays within its control points: most outlines need no closer look.
    let least = Number.POSITIVE_INFINITY;
    let most = Number.NEGATIVE_INFINITY;
    for (let index = 0; index < contour.length; index += 2) {
      const value = side(contour[index], contour[index + 1]);
      least = Math.min(least, value);
      most = Math.max(most, value);
    }
    if (least >= 0) closed.push(contour);
    else if (most > 0) open.push(...keptChains(contour, side));
  }

  const ends = open
    .flatMap((chain) => [
      { chain, atStart: true, place: along(chain[0], chain[1]) },
      { chain, atStart: false, place: along(chain[chain.length - 2], chain[chain.length - 1]) },
    ])
    .sort((a, b) => a.place - b.place);
  const used = new Set<Contour>();
  for (const chain of open) {
    if (used.has(chain)) continue;
    const joined: number[] = [];
    let next: (typeof ends)[number] | undefined = { chain, atStart: true, place: 0 };
    while (next && !used.has(next.chain)) {
      const { chain: current, atStart } = next;
      used.add(current);
      const walked = atStart ? current : reverse(current);
      if (joined.length > 0) lineTo(joined, walked[0], walked[1]);
      joined.push(...(joined.length > 0 ? walked.slice(2) : walked));
      const index = ends.findIndex((end) => end.chain === current && end.atStart !== atStart);
      next = ends[index % 2 === 0 ? index + 1 : index - 1];
    }
    closed.push(joined);
  }
  return closed;
}
