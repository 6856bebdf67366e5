/*
 * A camera keeps its motion zones as one number for each row of a grid over its picture, with one bit for each column,
 * the leftmost first. The user sees cells of two by two.
 */

export const GRID_COLS = 22;
export const GRID_ROWS = 18;
export const GRID_TO_DISPLAY_GRID_RATIO = 2;

/** Of the grid that the user sees. */
const DISPLAY_COLS = GRID_COLS / GRID_TO_DISPLAY_GRID_RATIO;
const DISPLAY_ROWS = GRID_ROWS / GRID_TO_DISPLAY_GRID_RATIO;

export type Bit = 0 | 1;
export type Grid = readonly (readonly Bit[])[];

/** Counted in the grid that the user sees. */
export interface Cell {
  column: number;
  row: number;
}

const bitOf = (digit: string): Bit => (digit === "1" ? 1 : 0);

export const generateGrid = (stored: readonly number[] = []): Grid =>
  stored.map((row) =>
    Array.from(Math.abs(row).toString(2).padStart(GRID_COLS, "0").slice(-GRID_COLS), bitOf),
  );

export const parseGridToSave = (grid: Grid): number[] => grid.map((row) => Number.parseInt(row.join(""), 2));

const isShown = (_line: unknown, index: number) => index % GRID_TO_DISPLAY_GRID_RATIO === 0;

/** A cell that the user sees looks like the upper left of its four. */
export const getHalvedGrid = (grid: Grid): Grid => grid.filter(isShown).map((row) => row.filter(isShown));

export function paintCells(grid: Grid, cells: readonly Cell[], value: Bit): Grid {
  const painted = new Set(cells.map(({ column, row }) => row * GRID_COLS + column));
  const half = (index: number) => Math.floor(index / GRID_TO_DISPLAY_GRID_RATIO);
  return grid.map((line, row) =>
    line.map((bit, column) => (painted.has(half(row) * GRID_COLS + half(column)) ? value : bit)),
  );
}

/** Where a touch is, given the size of the picture; undefined beside it. */
export function cellAt(
  { x, y }: { x: number; y: number },
  { width, height }: { width: number; height: number },
): Cell | undefined {
  const column = Math.floor((x / width) * DISPLAY_COLS);
  const row = Math.floor((y / height) * DISPLAY_ROWS);
  return column >= 0 && column < DISPLAY_COLS && row >= 0 && row < DISPLAY_ROWS ? { column, row } : undefined;
}

/** The cells that a finger enters on its way: a fast one isn't heard of in each. */
export function cellsOnTheWay(from: Cell, to: Cell): Cell[] {
  const steps = Math.max(Math.abs(to.column - from.column), Math.abs(to.row - from.row));
  return Array.from({ length: steps }, (_, index) => {
    const part = (index + 1) / steps;
    return {
      column: Math.round(from.column + (to.column - from.column) * part),
      row: Math.round(from.row + (to.row - from.row) * part),
    };
  });
}
