import { type Contour, endOf, type Point, type Segment } from "./geometry";

/** Two decimals: a hundredth of a unit is invisible at any size in which icons are drawn. */
export const short = (value: number): string => String(Math.round(value * 100) / 100 || 0);

/** The arc of an ellipse as cubic curves, from angle to angle in radians. */
export function ellipseArc(center: Point, radii: Point, from: number, to: number, rotation = 0): Segment[] {
  const count = Math.max(1, Math.ceil(Math.abs(to - from) / (Math.PI / 2) - 1e-9));
  const step = (to - from) / count;
  const reach = (4 / 3) * Math.tan(step / 4);
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const place = (u: number, v: number): Point => [
    center[0] + radii[0] * u * cos - radii[1] * v * sin,
    center[1] + radii[0] * u * sin + radii[1] * v * cos,
  ];
  const segments: Segment[] = [];
  let u = Math.cos(from);
  let v = Math.sin(from);
  for (let index = 1; index <= count; index++) {
    const [u1, v1] = [u, v];
    u = Math.cos(from + index * step);
    v = Math.sin(from + index * step);
    segments.push([
      place(u1 - reach * v1, v1 + reach * u1),
      place(u + reach * v, v - reach * u),
      place(u, v),
    ]);
  }
  return segments;
}

/** The arc command of path data: from its end points to a centre and two angles. */
function arcTo(
  from: Point,
  radii: Point,
  degrees: number,
  large: boolean,
  sweep: boolean,
  to: Point,
): Segment[] {
  if (from[0] === to[0] && from[1] === to[1]) return [];
  if (radii[0] === 0 || radii[1] === 0) return [[to]];
  const rotation = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];
  const half: Point = [(from[0] - to[0]) / 2, (from[1] - to[1]) / 2];
  const u = cos * half[0] + sin * half[1];
  const v = -sin * half[0] + cos * half[1];
  const stretch = Math.max(1, Math.sqrt((u / radii[0]) ** 2 + (v / radii[1]) ** 2));
  const [rx, ry] = [radii[0] * stretch, radii[1] * stretch];
  const spare = (rx * ry) ** 2 / ((rx * v) ** 2 + (ry * u) ** 2) - 1;
  const lean = (large === sweep ? -1 : 1) * Math.sqrt(Math.max(0, spare));
  const [cu, cv] = [(lean * rx * v) / ry, (-lean * ry * u) / rx];
  const centre: Point = [
    cos * cu - sin * cv + (from[0] + to[0]) / 2,
    sin * cu + cos * cv + (from[1] + to[1]) / 2,
  ];
  const start = Math.atan2((v - cv) / ry, (u - cu) / rx);
  let end = Math.atan2((-v - cv) / ry, (-u - cu) / rx);
  if (sweep && end < start) end += 2 * Math.PI;
  if (!sweep && end > start) end -= 2 * Math.PI;
  return ellipseArc(centre, [rx, ry], start, end, rotation);
}

/** Reads path data (all commands, absolute and relative). Open ends count as closed. */
export function parsePath(data: string): Contour[] {
  const contours: { start: Point; segments: Segment[] }[] = [];
  const tokens = data.match(/[a-zA-Z]|-?(?:\d*\.\d+|\d+\.?)(?:e[-+]?\d+)?/g) ?? [];
  let index = 0;
  let command = "";
  let at: Point = [0, 0];
  let control: Point | undefined;

  const number = () => Number(tokens[index++]);
  while (index < tokens.length) {
    if (/[a-zA-Z]/.test(tokens[index])) command = tokens[index++];
    const relative = command === command.toLowerCase();
    const origin: Point = relative ? at : [0, 0];
    const point = (): Point => [origin[0] + number(), origin[1] + number()];
    const mirrored = (): Point => (control ? [2 * at[0] - control[0], 2 * at[1] - control[1]] : at);
    const current = contours[contours.length - 1];
    const draw = (segments: Segment[], nextControl?: Point) => {
      current.segments.push(...segments);
      const last = segments[segments.length - 1];
      if (last) at = endOf(last);
      control = nextControl;
    };
    const quadratic = (middle: Point, end: Point) =>
      draw(
        [
          [
            [at[0] + ((middle[0] - at[0]) * 2) / 3, at[1] + ((middle[1] - at[1]) * 2) / 3],
            [end[0] + ((middle[0] - end[0]) * 2) / 3, end[1] + ((middle[1] - end[1]) * 2) / 3],
            end,
          ],
        ],
        middle,
      );

    switch (command.toUpperCase()) {
      case "M":
        at = point();
        contours.push({ start: at, segments: [] });
        control = undefined;
        command = relative ? "l" : "L";
        break;
      case "Z":
        at = current.start;
        control = undefined;
        break;
      case "L":
        draw([[point()]]);
        break;
      case "H":
        draw([[[origin[0] + number(), at[1]]]]);
        break;
      case "V":
        draw([[[at[0], origin[1] + number()]]]);
        break;
      case "C": {
        const [c1, c2, end] = [point(), point(), point()];
        draw([[c1, c2, end]], c2);
        break;
      }
      case "S": {
        const c1 = mirrored();
        const [c2, end] = [point(), point()];
        draw([[c1, c2, end]], c2);
        break;
      }
      case "Q":
        quadratic(point(), point());
        break;
      case "T":
        quadratic(mirrored(), point());
        break;
      case "A": {
        const radii: Point = [number(), number()];
        const [rotation, large, sweep] = [number(), number() !== 0, number() !== 0];
        draw(arcTo(at, radii, rotation, large, sweep, point()));
        break;
      }
      default:
        throw new Error(`Unknown command "${command}" in path data`);
    }
  }
  return contours;
}

/** Relative commands, which make the shortest text. */
export function writePath(contours: readonly Contour[]): string {
  let data = "";
  // Where the last command ended, in whole hundredths, so that no rounding adds up.
  let x = 0;
  let y = 0;
  const step = (to: Point) => `${(Math.round(to[0] * 100) - x) / 100} ${(Math.round(to[1] * 100) - y) / 100}`;
  const arrive = (at: Point) => {
    x = Math.round(at[0] * 100);
    y = Math.round(at[1] * 100);
  };
  for (const { start, segments } of contours) {
    data += `M${short(start[0])} ${short(start[1])}`;
    arrive(start);
    for (const segment of segments) {
      if (segment.length === 3) data += `c${step(segment[0])} ${step(segment[1])} ${step(segment[2])}`;
      else if (step(segment[0]) !== "0 0") data += `l${step(segment[0])}`;
      arrive(endOf(segment));
    }
    data += "z";
  }
  return data;
}
