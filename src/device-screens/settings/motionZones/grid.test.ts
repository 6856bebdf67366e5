/*
 * Checks the way from stored numbers to shown cells and back, and how touches turn into cells.
 */
import { cellAt, cellsOnTheWay, generateGrid, getHalvedGrid, paintCells, parseGridToSave } from "./grid";

const nothing = Array.from({ length: 18 }, () => 0);

test("a cell that the user marks stands for four of the camera's", () => {
  const painted = paintCells(generateGrid(nothing), [{ column: 0, row: 0 }], 1);
  // The leftmost of 22 columns is bit 21, so the first shown cell sets bits 21 and 20 in the first
  // two rows.
  expect(parseGridToSave(painted)).toEqual([2 ** 21 + 2 ** 20, 2 ** 21 + 2 ** 20, ...nothing.slice(2)]);
  expect(parseGridToSave(paintCells(painted, [{ column: 0, row: 0 }], 0))).toEqual(nothing);
});

test.each([
  { case: "the last two columns", stored: 3, shown: [10] },
  { case: "the second column alone, which the user doesn't see", stored: 2 ** 20, shown: [] },
  { case: "a negative number", stored: -5, shown: [] },
  { case: "every column", stored: 2 ** 22 - 1, shown: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10] },
])("reads $case", ({ stored, shown }) => {
  const grid = generateGrid([stored, 0]);
  // Bits that the halved view hides must survive a round trip; a sign is dropped.
  expect(parseGridToSave(grid)).toEqual([Math.abs(stored), 0]);
  const [line = []] = getHalvedGrid(grid);
  expect(line.flatMap((bit, column) => (bit ? [column] : []))).toEqual(shown);
});

test("a finger marks nothing beside the picture, and no gaps in it", () => {
  const size = { width: 110, height: 90 };
  // 109 / 110 * 11 is 10.9, which falls in column 10, while x = 110 gives 11, one past the last.
  expect(cellAt({ x: 109, y: 89 }, size)).toEqual({ column: 10, row: 8 });
  for (const point of [
    { x: 110, y: 5 },
    { x: 5, y: 90 },
    { x: -1, y: 5 },
  ])
    expect(cellAt(point, size)).toBeUndefined();
  // The starting cell is left out, as it was painted before.
  expect(cellsOnTheWay({ column: 1, row: 1 }, { column: 4, row: 1 })).toEqual(
    [2, 3, 4].map((column) => ({ column, row: 1 })),
  );
});
