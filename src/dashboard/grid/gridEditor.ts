import { action, makeObservable, observableRef } from "mobx";
import type { PlacedTile } from "../types";
import { DropHelper } from "./dropHelper";
import {
  type Cell,
  copyTiles,
  fitTiles,
  type Grid,
  getPageCount,
  recalculatePositions,
  removeTile,
  type Size,
} from "./placement";

/** How long a tile is held still over others before they make room. */
const SETTLE_TIME = 500;

const haveEqualPlaces = (a: PlacedTile, b: PlacedTile) =>
  a.x === b.x && a.y === b.y && a.w === b.w && a.h === b.h && a.page === b.page;

/** The arranged tiles without those that were removed since, and with those that were added. */
function follow(tiles: readonly PlacedTile[], before: readonly PlacedTile[], now: readonly PlacedTile[]) {
  const known = new Set(before.map(({ id }) => id));
  const present = new Set(now.map(({ id }) => id));
  return [...tiles.filter(({ id }) => present.has(id)), ...now.filter(({ id }) => !known.has(id))];
}

/** The tiles of one location while the user rearranges them, until they are saved or dropped. */
export class GridEditor {
  /** Nothing outside edit mode. A tile that stays as it is stays the same object. */
  tiles: readonly PlacedTile[] | undefined = undefined;
  /** The tile in the user's hand. */
  heldId: string | undefined = undefined;
  /** The one that was in it last, to be drawn above the others. */
  topId: string | undefined = undefined;
  /** Those at the start, and an empty one to move tiles to. */
  pageCount = 0;

  private stored: readonly PlacedTile[] = [];
  private readonly drop = new DropHelper();
  private settleTimeout: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly grid: Grid) {
    makeObservable<GridEditor, "rearrange">(this, {
      tiles: observableRef,
      heldId: observableRef,
      topId: observableRef,
      pageCount: observableRef,
      start: action,
      stop: action,
      followStore: action,
      hold: action,
      letGo: action,
      moveBy: action,
      resizeBy: action,
      remove: action,
      rearrange: action,
    });
  }

  get heldTile(): PlacedTile | undefined {
    return this.tiles?.find(({ id }) => id === this.heldId);
  }

  start(stored: readonly PlacedTile[]): void {
    this.letGo();
    this.tiles = stored;
    this.stored = stored;
    this.pageCount = getPageCount(stored) + 1;
  }

  stop(): void {
    this.letGo();
    this.tiles = undefined;
    this.pageCount = 0;
  }

  /** Tiles came or went elsewhere while the user rearranges these, or the grid has other cells. */
  followStore(stored: readonly PlacedTile[]): void {
    if (!this.tiles) return;
    const before = this.stored;
    this.stored = stored;
    const hasLostTiles = stored.length < this.tiles.length;
    if (hasLostTiles) this.letGo();
    const isReplaced = hasLostTiles || this.tiles === before;
    this.tiles = fitTiles(isReplaced ? stored : follow(this.tiles, before, stored), this.grid);
    this.pageCount = Math.max(this.pageCount, getPageCount(this.tiles));
  }

  hold(tile: PlacedTile): void {
    this.heldId = tile.id;
    this.topId = tile.id;
    this.drop.setDropPosition(tile);
    this.drop.setDropSize(tile);
  }

  /** The held tile hovers over this cell. */
  moveTo({ x, y }: Cell, page: number): void {
    const { dropPositionInUnits: known } = this.drop;
    if (x !== known.x || y !== known.y || page !== known.page) this.drop.setDropPosition({ x, y, page });
    this.settleSoon();
  }

  /** Gives the held tile another size, if that fits, and tells whether it has done so. */
  resizeTo({ w, h }: Size): boolean {
    const { dropPositionInUnits: position, dropSizeInUnits: known } = this.drop;
    const { tileCount } = this.grid;
    const fits = position.x + w <= tileCount.x && position.y + h <= tileCount.y;
    const isNew = fits && (w !== known.w || h !== known.h);
    if (isNew) this.drop.setDropSize({ w, h });
    this.settleSoon();
    return isNew;
  }

  /** The held tile is on its way to another page, so the others stay where they are. */
  leavePage(): void {
    clearTimeout(this.settleTimeout);
  }

  /** Puts the held tile down: where it hovers, or where it last was if others lie there and may not be moved. */
  release(mayMoveOthers: boolean): void {
    this.rearrange(!mayMoveOthers);
    this.letGo();
  }

  /** Moves a tile by so many cells, over the edge to the page beside. Answers with its page. */
  moveBy(tile: PlacedTile, { x: columns, y: rows }: Cell): number {
    const { tileCount } = this.grid;
    const target = { x: tile.x + columns, y: tile.y + rows, page: tile.page };
    if (target.x < 0) Object.assign(target, { x: tileCount.x - tile.w, page: tile.page - 1 });
    if (target.x + tile.w > tileCount.x) Object.assign(target, { x: 0, page: tile.page + 1 });
    const isInside = target.y >= 0 && target.y + tile.h <= tileCount.y;
    if (!isInside || target.page < 0 || target.page >= this.pageCount) return tile.page;
    this.hold(tile);
    this.moveTo(target, target.page);
    this.release(true);
    return target.page;
  }

  /** Makes a tile larger or smaller by so many cells, if that fits, and tells whether it has done so. */
  resizeBy(tile: PlacedTile, { w, h }: Size): boolean {
    const size = { w: tile.w + w, h: tile.h + h };
    if (size.w < 1 || size.h < 1) return false;
    this.hold(tile);
    const hasChanged = this.resizeTo(size);
    this.release(true);
    return hasChanged;
  }

  remove(tile: PlacedTile): void {
    if (!this.tiles) return;
    this.letGo();
    this.show(removeTile(tile, this.tiles));
  }

  letGo(): void {
    clearTimeout(this.settleTimeout);
    this.heldId = undefined;
  }

  private settleSoon(): void {
    clearTimeout(this.settleTimeout);
    if (this.drop.didRunRecalculateForDropPosition) return;
    this.settleTimeout = setTimeout(() => this.rearrange(false), SETTLE_TIME);
  }

  private rearrange(strict: boolean): void {
    clearTimeout(this.settleTimeout);
    const before = this.tiles;
    if (!before) return;
    const tiles = copyTiles(before);
    const held = tiles.find(({ id }) => id === this.heldId);
    if (!held) return;
    this.drop.setPreviousMetricsFromTile(held);
    this.drop.setTileToCurrentMetrics(held);
    if (!recalculatePositions(tiles, held, strict, this.drop.prevPositionInUnits, this.grid))
      this.drop.setTileToPreviousMetrics(held);
    this.drop.didRunRecalculateForDropPosition = true;
    this.show(tiles);
  }

  private show(tiles: readonly PlacedTile[]): void {
    const known = new Map(this.tiles?.map((tile) => [tile.id, tile]));
    this.tiles = tiles.map((tile) => {
      const before = known.get(tile.id);
      return before && haveEqualPlaces(before, tile) ? before : tile;
    });
  }
}
