/*
 * Holds the grid being edited and turns touches and presses into painted cells. Both ways end in
 * paint, which updates a ref for the next step and state for the drawing.
 */
import { useRef, useState } from "react";
import type { TouchPoint, TouchTracker } from "@/platform/touchTracking";
import { type Bit, type Cell, cellAt, cellsOnTheWay, type Grid, getHalvedGrid, paintCells } from "./grid";

/** The grid that a page edits, and the finger that paints on it. */
export function useZonePainting(initialGrid: Grid) {
  const [grid, setGrid] = useState(initialGrid);
  const [isChanged, setChanged] = useState(false);
  // What a finger does between two drawings builds on this.
  const latest = useRef(grid);
  // Stands in until the first layout is measured, and avoids a division by zero.
  const size = useRef({ width: 1, height: 1 });

  const paint = (cells: readonly Cell[], value: Bit) => {
    latest.current = paintCells(latest.current, cells, value);
    setGrid(latest.current);
    setChanged(true);
  };
  const opposite = ({ column, row }: Cell): Bit =>
    getHalvedGrid(latest.current)[row]?.[column] === 1 ? 0 : 1;

  // Created once, so it keeps the first render's paint and opposite. They work from refs and state
  // setters, never from the rendered grid, which would be stale here.
  const [tracker] = useState((): TouchTracker => {
    /** The first cell decides for all that the finger enters. */
    let stroke: { cell: Cell; value: Bit } | undefined;
    const enter = (point: TouchPoint) => {
      const cell = cellAt(point, size.current);
      // Leaving the picture doesn't end the stroke; on return the cells between are filled in.
      if (!cell) return;
      if (!stroke) {
        stroke = { cell, value: opposite(cell) };
        paint([cell], stroke.value);
        return;
      }
      const entered = cellsOnTheWay(stroke.cell, cell);
      // Still in the same cell, so no redraw is needed.
      if (entered.length === 0) return;
      stroke.cell = cell;
      paint(entered, stroke.value);
    };
    let isDown = false;
    const lift = () => {
      isDown = false;
    };
    return {
      begin: (point) => {
        isDown = true;
        stroke = undefined;
        enter(point);
      },
      move: (point) => {
        if (isDown) enter(point);
      },
      end: lift,
      cancel: lift,
      isHolding: () => true,
    };
  });

  return {
    grid,
    isChanged,
    tracker,
    onCellPress: (cell: Cell) => paint([cell], opposite(cell)),
    setSize: (measured: { width: number; height: number }) => {
      size.current = measured;
    },
  };
}
