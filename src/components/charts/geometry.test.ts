/*
 * Pins down the chart geometry with worked numbers: where points, bars, labels and tooltips land
 * on a plot 340 units wide. The step of 68 is derived once and shared by the tests, so the
 * expected paths depend on both SIDE and the count of five values.
 */
import {
  areaPaths,
  barsPath,
  canvas2graph,
  cellAt,
  placeLabels,
  SVG_DEFAULT_SIZE,
  stepBetween,
  tooltipOffset,
} from "./geometry";

// The window of the tests is wide enough for the largest plot.
const SIDE = 340;
const range = { min: 0, max: 100 };
const data = [0, 25, 50, 75, 100].map((y) => ({ y }));
const step = stepBetween(SIDE, data.length, 6);

test("the plot measures 340 with a step of 68 between six positions", () => {
  expect(SVG_DEFAULT_SIZE).toBe(SIDE);
  expect(step).toBe(68);
});

test.each([
  ["at the plot's left edge", 0, 0],
  ["inside the second cell", 100, 1],
  ["in the last cell", 339, 4],
  ["left of the plot", -1, undefined],
  ["right of the plot", 341, undefined],
])("a touch %s", (_case, canvasX, cell) => {
  // The canvas begins 9 left of the plot, -((408 - 340) / 2 - 25), and is 1.2 times as wide; this
  // undoes cellAt's conversion.
  expect(cellAt((canvasX + 9) / 1.2, SIDE, step)).toBe(cell);
});

test.each([
  [10, 3, [0, 4, 8]],
  [11, 3, [0, 5, 10]],
  [6, 4, [0, 1, 2, 3]],
  [6, 1, [0]],
])("on %i positions, %i labels stand at %j", (positions, count, places) => {
  const labels = Array.from({ length: count }, (_, index) => `label ${index}`);
  expect(placeLabels(labels, positions).map(({ position }) => position)).toEqual(places);
});

test("an area runs on behind its last value", () => {
  // 75 of 100 lies at 340 - 255 = 85, and two cells of 68 end at 136.
  const { outline, area } = areaPaths(data.slice(3), step, range);
  expect(outline).toBe("M0, 85 L68, 0 H136");
  expect(area).toBe("M0, 85 L68, 0 H136 V340 H0");
  expect(areaPaths([], step, range).area).toBe("");
});

test("bars stand in the middle of their cells, below zero when their value is", () => {
  expect(barsPath([{ y: 50 }, { y: -50 }], step, { min: -100, max: 100 })).toBe(
    "M8.5, 170 V85 H59.5 V170 Z M76.5, 170 V255 H127.5 V170 Z",
  );
  expect(barsPath([{ y: 100 }], step, range, 20)).toBe("M24, 340 V0 H44 V340 Z");
});

test("an axis of one value draws without failing", () => {
  expect(canvas2graph(0, 7, 7, 7)).toEqual({ x: 0, y: SIDE });
});

test.each([
  [20, -9],
  [170, 100.5],
  [330, 260],
])("a tooltip at %i begins at %i", (xValue, left) => {
  // The box is held between -9 and 399: centred on 330 it would end at 399.5, so it begins at 399
  // - 139 = 260.
  expect(xValue + tooltipOffset(xValue, 139, SIDE)).toBe(left);
});
