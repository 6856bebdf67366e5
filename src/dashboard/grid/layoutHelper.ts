import type { Cell, GridLayout, Size } from "./placement";

export interface Container {
  readonly width: number;
  readonly height: number;
}

/** In pixels of a page. */
export interface Frame extends Container {
  readonly x: number;
  readonly y: number;
}

/** One direction of the grid, in pixels. */
interface Axis {
  readonly cell: number;
  /** Of a tile of one, two, three... cells, up to one more than there are. */
  readonly sizes: readonly number[];
  readonly positions: readonly number[];
}

function measureAxis(length: number, count: number, margin: number): Axis {
  const cell = (length - margin * (count + 1)) / count;
  return {
    cell,
    sizes: Array.from({ length: count + 1 }, (_, index) => (index + 1) * cell + index * margin),
    positions: Array.from({ length: count }, (_, index) => index * (cell + margin) + margin),
  };
}

/** Knows the grid in pixels, once it has been told how many cells there are and what room they have. */
export class LayoutHelper implements GridLayout {
  private count: Cell | undefined;
  private container: Container = { width: 0, height: 0 };
  private margin = 0;
  private axes: { readonly x: Axis; readonly y: Axis } | undefined;

  get tileCount(): Cell {
    if (!this.count) throw new Error("LayoutHelper: tileCount has not been set");
    return this.count;
  }

  setTileCount({ x, y }: Cell): void {
    if (this.count?.x === x && this.count.y === y) return;
    this.count = { x, y };
    this.axes = undefined;
  }

  /** `margin` is the gap between the cells and around them. */
  setLayoutMetrics(container: Container, margin: number): void {
    if (!this.count) return;
    this.container = container;
    this.margin = margin;
    this.axes = undefined;
  }

  get isReady(): boolean {
    return this.count !== undefined && this.container.width > 0;
  }

  get tileSize(): Size {
    return { w: this.metrics.x.cell, h: this.metrics.y.cell };
  }

  get allowedTileWidths(): readonly number[] {
    return this.metrics.x.sizes;
  }

  get allowedTileHeights(): readonly number[] {
    return this.metrics.y.sizes;
  }

  get allowedTilePositionsX(): readonly number[] {
    return this.metrics.x.positions;
  }

  get allowedTilePositionsY(): readonly number[] {
    return this.metrics.y.positions;
  }

  frameOf({ x, y, w, h }: Cell & Size): Frame {
    return {
      x: this.allowedTilePositionsX[x] ?? 0,
      y: this.allowedTilePositionsY[y] ?? 0,
      width: this.allowedTileWidths[w - 1] ?? 0,
      height: this.allowedTileHeights[h - 1] ?? 0,
    };
  }

  private get metrics() {
    const { tileCount, container, margin } = this;
    this.axes ??= {
      x: measureAxis(container.width, tileCount.x, margin),
      y: measureAxis(container.height, tileCount.y, margin),
    };
    return this.axes;
  }
}
