import { box, move, type Shape, together } from "./kit/shapes";

/** The strokes of a figure 6 wide and 10 high: from left, top to right, bottom. */
const STROKES = {
  top: [0, 0, 6, 2],
  flag: [2, 0, 6, 2],
  middle: [0, 4, 6, 6],
  bottom: [0, 8, 6, 10],
  upperLeft: [0, 0, 2, 6],
  upperRight: [4, 0, 6, 6],
  lowerLeft: [0, 4, 2, 10],
  lowerRight: [4, 4, 6, 10],
} as const;
type Stroke = keyof typeof STROKES;

const DIGITS: readonly (readonly Stroke[])[] = [
  ["top", "upperLeft", "upperRight", "lowerLeft", "lowerRight", "bottom"],
  ["flag", "upperRight", "lowerRight"],
  ["top", "upperRight", "middle", "lowerLeft", "bottom"],
  ["top", "upperRight", "middle", "lowerRight", "bottom"],
  ["upperLeft", "upperRight", "middle", "lowerRight"],
  ["top", "upperLeft", "middle", "lowerRight", "bottom"],
  ["top", "upperLeft", "middle", "lowerLeft", "lowerRight", "bottom"],
  ["top", "upperRight", "lowerRight"],
  ["top", "upperLeft", "upperRight", "middle", "lowerLeft", "lowerRight", "bottom"],
  ["top", "upperLeft", "upperRight", "middle", "lowerRight", "bottom"],
];

const CORNERS = [
  [0, 0],
  [6, 0],
  [6, 10],
  [0, 10],
] as const;

/** A blocky digit, 6 wide and 10 high. Where its line turns at an outer corner, the corner is round. */
export function digit(number: number, x: number, y: number): Shape {
  const strokes = DIGITS[number].map((name) => STROKES[name]);
  const [topLeft, topRight, bottomRight, bottomLeft] = CORNERS.map(([cornerX, cornerY]) => {
    const touching = strokes.filter(
      ([x1, y1, x2, y2]) => (x1 === cornerX || x2 === cornerX) && (y1 === cornerY || y2 === cornerY),
    );
    return touching.length > 1 ? 1 : 0;
  });
  return move(
    together(
      ...strokes.map(([x1, y1, x2, y2]) =>
        box(x1, y1, x2, y2, [
          x1 === 0 && y1 === 0 ? topLeft : 0,
          x2 === 6 && y1 === 0 ? topRight : 0,
          x2 === 6 && y2 === 10 ? bottomRight : 0,
          x1 === 0 && y2 === 10 ? bottomLeft : 0,
        ]),
      ),
    ),
    x,
    y,
  );
}
