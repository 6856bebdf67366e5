import type { GridPosition, MovableTile, Size } from "./placement";

/** Where the tile in the user's hand would land, and where it was before it was last put somewhere; in cells. */
export class DropHelper {
  dropPositionInUnits: GridPosition = { x: 0, y: 0, page: 0 };
  dropSizeInUnits: Size = { w: 0, h: 0 };
  prevPositionInUnits: GridPosition = { x: 0, y: 0, page: 0 };
  prevSizeInUnits: Size = { w: 0, h: 0 };
  /** The others have made room for it there. */
  didRunRecalculateForDropPosition = false;

  setDropPosition({ x, y, page }: GridPosition): void {
    this.dropPositionInUnits = { x, y, page };
    this.didRunRecalculateForDropPosition = false;
  }

  setDropSize({ w, h }: Size): void {
    this.dropSizeInUnits = { w, h };
    this.didRunRecalculateForDropPosition = false;
  }

  setPreviousMetricsFromTile({ x, y, page, w, h }: GridPosition & Size): void {
    this.prevPositionInUnits = { x, y, page };
    this.prevSizeInUnits = { w, h };
  }

  setTileToCurrentMetrics(tile: MovableTile): void {
    Object.assign(tile, this.dropPositionInUnits, this.dropSizeInUnits);
  }

  setTileToPreviousMetrics(tile: MovableTile): void {
    Object.assign(tile, this.prevPositionInUnits, this.prevSizeInUnits);
  }
}
