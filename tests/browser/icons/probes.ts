/**
 * For each icon, points of its grid at which it can be told from others: parts that must be there, gaps that must stay
 * open. "full 12,7; clear 12,16" asks for full strength of the icon's colour at (12, 7) and for nothing at (12, 16).
 * What may show: `full`, `half` and `quarter` strength of the colour, `accent` and `halfAccent` for the second colour, `clear`, or
 * a colour that stays the same.
 */
export type Probes = Readonly<Record<string, string>>;

export const readProbes = (text: string) =>
  text.split("; ").flatMap((part) => {
    const [tone, ...points] = part.split(" ");
    return points.map((point) => {
      const [x, y] = point.split(",").map(Number);
      return { tone, point: [x, y] as const };
    });
  });
