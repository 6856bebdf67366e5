import { type Contour, CURVE, isLine, lineTo } from "./geometry";

/** Two decimals: a hundredth of a unit is invisible at any size in which icons are drawn. */
export const short = (value: number): string => String(Math.round(value * 100) / 100 || 0);

/** Goes on along the arc of an ellipse, from angle to angle in radians. */
export function ellipseArc(
  outline: number[],
  [x, y]: readonly [number, number],
  [radiusX, radiusY]: readonly [number, number],
  from: number,
  to: number,
  rotation = 0,
): void {
  const count = Math.max(1, Math.ceil(Math.abs(to - from) / (Math.PI / 2) - 1e-9));
  const step = (to - from) / count;
  const reach = (4 / 3) * Math.tan(step / 4);
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const add = (u: number, v: number) =>
    outline.push(x + radiusX * u * cos - radiusY * v * sin, y + radiusX * u * sin + radiusY * v * cos);
  let u = Math.cos(from);
  let v = Math.sin(from);
  for (let index = 1; index <= count; index++) {
    add(u - reach * v, v + reach * u);
    u = Math.cos(from + index * step);
    v = Math.sin(from + index * step);
    add(u + reach * v, v - reach * u);
    add(u, v);
  }
}

/** The arc command of path data: from its end points to a centre and two angles. */
function arcTo(
  outline: number[],
  radii: readonly [number, number],
  degrees: number,
  large: boolean,
  sweep: boolean,
  to: readonly [number, number],
): void {
  const [x, y] = outline.slice(-2);
  if (x === to[0] && y === to[1]) return;
  if (radii[0] === 0 || radii[1] === 0) {
    lineTo(outline, to[0], to[1]);
    return;
  }
  const rotation = (degrees * Math.PI) / 180;
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const halfX = (x - to[0]) / 2;
  const halfY = (y - to[1]) / 2;
  const u = cos * halfX + sin * halfY;
  const v = -sin * halfX + cos * halfY;
  const stretch = Math.max(1, Math.sqrt((u / radii[0]) ** 2 + (v / radii[1]) ** 2));
  const rx = radii[0] * stretch;
  const ry = radii[1] * stretch;
  const spare = (rx * ry) ** 2 / ((rx * v) ** 2 + (ry * u) ** 2) - 1;
  const lean = (large === sweep ? -1 : 1) * Math.sqrt(Math.max(0, spare));
  const cu = (lean * rx * v) / ry;
  const cv = (-lean * ry * u) / rx;
  const start = Math.atan2((v - cv) / ry, (u - cu) / rx);
  let end = Math.atan2((-v - cv) / ry, (-u - cu) / rx);
  if (sweep && end < start) end += 2 * Math.PI;
  if (!sweep && end > start) end -= 2 * Math.PI;
  const center = [cos * cu - sin * cv + (x + to[0]) / 2, sin * cu + cos * cv + (y + to[1]) / 2] as const;
  ellipseArc(outline, center, [rx, ry], start, end, rotation);
}

/** Reads path data (all commands, absolute and relative). Open ends count as closed. */
export function parsePath(data: string): Contour[] {
  const contours: number[][] = [];
  const tokens = data.match(/[a-zA-Z]|-?(?:\d*\.\d+|\d+\.?)(?:e[-+]?\d+)?/g) ?? [];
  let index = 0;
  let command = "";
  let outline: number[] = [];
  let x = 0;
  let y = 0;
  /** The last control point, which the short forms of curves mirror. */
  let control: readonly [number, number] | undefined;

  const number = () => Number(tokens[index++]);
  while (index < tokens.length) {
    if (/[a-zA-Z]/.test(tokens[index])) command = tokens[index++];
    const relative = command === command.toLowerCase();
    const originX = relative ? x : 0;
    const originY = relative ? y : 0;
    const point = () => [originX + number(), originY + number()] as const;
    const mirrored = (): readonly [number, number] =>
      control ? [2 * x - control[0], 2 * y - control[1]] : [x, y];
    const quadratic = (middle: readonly [number, number]) => {
      const end = point();
      const towards = (from: number, axis: 0 | 1) => from + ((middle[axis] - from) * 2) / 3;
      outline.push(towards(x, 0), towards(y, 1), towards(end[0], 0), towards(end[1], 1), ...end);
      control = middle;
    };
    const kind = command.toUpperCase();
    if (!"SCQT".includes(kind)) control = undefined;

    switch (kind) {
      case "M":
        outline = [...point()];
        contours.push(outline);
        command = relative ? "l" : "L";
        break;
      case "Z":
        [x, y] = outline;
        continue;
      case "L":
        lineTo(outline, ...point());
        break;
      case "H":
        lineTo(outline, originX + number(), y);
        break;
      case "V":
        lineTo(outline, x, originY + number());
        break;
      case "C":
      case "S": {
        const first = kind === "C" ? point() : mirrored();
        control = point();
        outline.push(...first, ...control, ...point());
        break;
      }
      case "Q":
        quadratic(point());
        break;
      case "T":
        quadratic(mirrored());
        break;
      case "A": {
        const radii = [number(), number()] as const;
        const [rotation, large, sweep] = [number(), number() !== 0, number() !== 0];
        arcTo(outline, radii, rotation, large, sweep, point());
        break;
      }
      default:
        throw new Error(`Unknown command "${command}" in path data`);
    }
    x = outline[outline.length - 2];
    y = outline[outline.length - 1];
  }
  return contours;
}

/**
 * Relative commands, which make the shortest text. They are joined at the end: a text that grows piece by piece keeps all
 * its pieces, in several times the memory.
 */
export function writePath(contours: readonly Contour[]): string {
  const data: string[] = [];
  for (const contour of contours) {
    data.push(`M${short(contour[0])} ${short(contour[1])}`);
    // Where the last command ended, in whole hundredths, so that no rounding adds up.
    let x = Math.round(contour[0] * 100);
    let y = Math.round(contour[1] * 100);
    const step = (index: number) =>
      `${(Math.round(contour[index] * 100) - x) / 100} ${(Math.round(contour[index + 1] * 100) - y) / 100}`;
    for (let index = 2; index < contour.length; index += CURVE) {
      const end = step(index + 4);
      if (!isLine(contour, index)) data.push(`c${step(index)} ${step(index + 2)} ${end}`);
      else if (end !== "0 0") data.push(`l${end}`);
      x = Math.round(contour[index + 4] * 100);
      y = Math.round(contour[index + 5] * 100);
    }
    data.push("z");
  }
  return data.join("");
}
