import { logger } from "@/core/logger";
import { TileType } from "@/devices/models/tileConfig";
import type { PlacedTile } from "../types";

/** Columns, rows and pages count from 0. */
export interface Cell {
  readonly x: number;
  readonly y: number;
}

export interface GridPosition extends Cell {
  readonly page: number;
}

export interface Size {
  readonly w: number;
  readonly h: number;
}

/** The columns (`x`) and rows (`y`) of every page. */
export interface Grid {
  readonly tileCount: Cell;
}

/** The grid in pixels. */
export interface GridLayout extends Grid {
  /** Of one cell. */
  readonly tileSize: Size;
  /** Of a tile that is one, two, three... cells wide. */
  readonly allowedTileWidths: readonly number[];
  readonly allowedTileHeights: readonly number[];
  /** Of each column and row. */
  readonly allowedTilePositionsX: readonly number[];
  readonly allowedTilePositionsY: readonly number[];
}

/** How a resize began, in pixels. */
export interface ResizeStart {
  readonly dragStartX: number;
  readonly dragStartY: number;
  readonly startW: number;
  readonly startH: number;
}

/** A copy of a tile, which may be given other cells. */
export type MovableTile = { -readonly [Field in keyof PlacedTile]: PlacedTile[Field] };

type Block = GridPosition & Size;

const FIRST_CELL: Cell = { x: 0, y: 0 };

export const copyTiles = (tiles: readonly PlacedTile[]): MovableTile[] => tiles.map((tile) => ({ ...tile }));

const overlap = (a: Block, b: Block) =>
  a.page === b.page && a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

const isInside = ({ x, y, w, h }: Block, { tileCount }: Grid) =>
  x >= 0 && y >= 0 && x + w <= tileCount.x && y + h <= tileCount.y;

/** The cells that a tile covers, row by row. */
export function getGridPositions({ x, y, w, h }: Cell & Size): Cell[] {
  return Array.from({ length: w * h }, (_, index) => ({ x: x + (index % w), y: y + Math.floor(index / w) }));
}

/** By page, row and column: the id of the tile there, or nothing. */
export function getGridMap(tiles: readonly PlacedTile[], columns: number, rows: number): string[][][] {
  const map: string[][][] = [];
  for (const tile of tiles) {
    while (map.length <= tile.page) map.push(Array.from({ length: rows }, () => Array(columns).fill("")));
    for (const position of getGridPositions(tile)) {
      const row = map[tile.page]?.[position.y];
      if (row && position.x >= 0 && position.x < columns) {
        row[position.x] = tile.id;
        continue;
      }
      const { x, y, w, h, page } = tile;
      logger.warn("[Dashboard] Tile position out of bounds:", {
        tileId: tile.id,
        position,
        gridSize: { x: columns, y: rows },
        tile: { x, y, w, h, page },
      });
    }
  }
  return map;
}

function isPositionAvailable(map: string[][][], { x, y, page }: GridPosition, size: Size): boolean {
  const rows = map[page];
  return !rows || getGridPositions({ x, y, ...size }).every((cell) => rows[cell.y]?.[cell.x] === "");
}

/** Sorts the list itself into reading order, whatever the pages. Of tiles on one cell the first one listed stays first. */
export function sortTilesByPosition<Tile extends Cell>(tiles: Tile[]): Tile[] {
  return tiles.sort((a, b) => a.y - b.y || a.x - b.x);
}

export function getTilesForPage<Tile extends PlacedTile>(tiles: readonly Tile[], page: number): Tile[] {
  return tiles.filter((tile) => tile.page === page);
}

export function getPageCount(tiles: readonly PlacedTile[]): number {
  return tiles.reduce((count, { page }) => Math.max(count, page + 1), 1);
}

/** The ids of the tiles that lie under one of `probes`, in the order in which its cells meet them. */
export function getOverlappingTileIds(probes: readonly PlacedTile[], tiles: readonly PlacedTile[]): string[] {
  const covered = probes.flatMap(({ page, ...probe }) =>
    getGridPositions(probe).flatMap((cell) =>
      tiles.filter((tile) => overlap(tile, { ...cell, page, w: 1, h: 1 })).map(({ id }) => id),
    ),
  );
  return [...new Set(covered)];
}

/** Looks from `startPage` on; a tile that fits nowhere gets a page of its own. */
export function findFirstAvailablePosition(
  tiles: readonly PlacedTile[],
  startPage: number,
  size: Size,
  { tileCount }: Grid,
): GridPosition {
  const pageCount = getPageCount(tiles);
  const map = getGridMap(tiles, tileCount.x, tileCount.y);
  for (let page = startPage; page < pageCount; page++) {
    for (let y = 0; y + size.h <= tileCount.y; y++) {
      for (let x = 0; x + size.w <= tileCount.x; x++) {
        if (isPositionAvailable(map, { x, y, page }, size)) return { x, y, page };
      }
    }
  }
  return { ...FIRST_CELL, page: Math.max(startPage, pageCount) };
}

/**
 * The tiles with each inside the grid and none on another. Who comes first in the list keeps its place; a tile for which
 * there is no room goes to the first free cells from its page on, and shrinks if it is larger than the grid.
 */
export function fitTiles<Tile extends PlacedTile>(tiles: readonly Tile[], grid: Grid): readonly Tile[] {
  const { tileCount } = grid;
  const settled = new Map<number, Tile[]>();
  const homeless = tiles.filter((tile) => {
    const neighbours = settled.get(tile.page) ?? [];
    if (!isInside(tile, grid) || neighbours.some((other) => overlap(other, tile))) return true;
    settled.set(tile.page, [...neighbours, tile]);
    return false;
  });
  if (homeless.length === 0) return tiles;

  const placed = [...settled.values()].flat();
  const replaced = new Map<string, Tile>();
  for (const tile of homeless) {
    const size = { w: Math.min(tile.w, tileCount.x), h: Math.min(tile.h, tileCount.y) };
    const moved = { ...tile, ...size, ...findFirstAvailablePosition(placed, tile.page, size, grid) };
    placed.push(moved);
    replaced.set(tile.id, moved);
  }
  return tiles.map((tile) => replaced.get(tile.id) ?? tile);
}

/**
 * Moves each tile back, in reading order, until something is in its way. Those that come later in that order are not, so
 * a tile may end on top of one of them. Tells whether any has moved.
 */
export function shiftTilesUpIfPossible(
  tiles: MovableTile[],
  placed: readonly PlacedTile[],
  { tileCount }: Grid,
): boolean {
  const stepBack = ({ x, y, w }: PlacedTile): Cell | undefined => {
    if (x > 0) return { x: x - 1, y };
    return y > 0 ? { x: Math.max(tileCount.x - w, 0), y: y - 1 } : undefined;
  };
  const obstacles = [...placed];
  let hasMoved = false;
  for (const tile of sortTilesByPosition(tiles)) {
    let target = stepBack(tile);
    while (target) {
      const block = { ...tile, ...target };
      if (obstacles.some((other) => overlap(other, block))) break;
      Object.assign(tile, target);
      hasMoved = true;
      target = stepBack(tile);
    }
    obstacles.push(tile);
  }
  return hasMoved;
}

/**
 * Moves the first tile one step on, in reading order, and the others as far as they must to lie free of it, of each other
 * and of the fixed ones. Those that reach the end of the page leave the list for the top of the next page, whose own
 * tiles make room.
 */
export function shiftTilesDown(
  tiles: MovableTile[],
  fixed: readonly PlacedTile[] | undefined,
  allTiles: readonly MovableTile[],
  grid: Grid,
): void {
  const { tileCount } = grid;
  const stayed: MovableTile[] = [];
  const overflowing: MovableTile[] = [];
  for (const tile of sortTilesByPosition(tiles)) {
    const isInTheWay = (other: PlacedTile) => overlap(other, tile);
    const fits = () => tile.y + tile.h <= tileCount.y;
    let mustStep = stayed.length === 0;
    while (fits() && (mustStep || fixed?.some(isInTheWay) || stayed.some(isInTheWay))) {
      mustStep = false;
      const hasRoomRight = tile.x + tile.w < tileCount.x;
      Object.assign(tile, hasRoomRight ? { x: tile.x + 1 } : { x: 0, y: tile.y + 1 });
    }
    (fits() ? stayed : overflowing).push(tile);
  }
  tiles.splice(0, tiles.length, ...stayed);

  // The last one first, so that they arrive at the top of the next page in their order.
  for (const tile of overflowing.reverse()) {
    const nextTiles = getTilesForPage(allTiles, tile.page + 1);
    shiftTilesUpIfPossible(nextTiles, [], grid);
    Object.assign(tile, FIRST_CELL, { page: tile.page + 1 });
    shiftTilesDown(nextTiles, [tile], allTiles, grid);
  }
}

/** Moves the tiles that lie under `tile` out of its way, and others after them where they must. */
function makeRoom(tile: PlacedTile, others: MovableTile[], allTiles: readonly MovableTile[], grid: Grid) {
  const isUnderTile = (other: PlacedTile) => overlap(other, tile);
  const later = new Set<PlacedTile>(allTiles.slice(allTiles.indexOf(tile)));
  shiftTilesUpIfPossible(others, [], grid);
  if (!others.some(isUnderTile)) return;

  const pushed = others.filter((other) => later.has(other) || isUnderTile(other));
  const kept = others.filter((other) => !pushed.includes(other));
  do shiftTilesDown(pushed, kept, allTiles, grid);
  while (pushed.some(isUnderTile));
}

/**
 * Arranges the tiles around `moved`, one of them, which has its new place and size already; `previous` is where it was.
 * Answers false, and moves none, when it lies on others and `strict` forbids to move them.
 */
export function recalculatePositions(
  tiles: readonly MovableTile[],
  moved: PlacedTile | undefined,
  strict: boolean,
  previous: GridPosition,
  grid: Grid,
): boolean {
  const copies = sortTilesByPosition(copyTiles(tiles));
  const tile = copies.find(({ id }) => id === moved?.id);
  if (!tile) return false;
  const others = getTilesForPage(copies, tile.page).filter((other) => other !== tile);
  const [covered, ...furtherCovered] = others.filter((other) => overlap(other, tile));
  if (!covered) return true;
  if (strict) return false;

  const isExactlyCovered =
    furtherCovered.length === 0 &&
    covered.x === tile.x &&
    covered.y === tile.y &&
    covered.w === tile.w &&
    covered.h === tile.h;
  if (isExactlyCovered && tile.page === previous.page) {
    Object.assign(covered, { x: previous.x, y: previous.y });
  } else {
    makeRoom(tile, others, copies, grid);
  }

  // Moving back can leave a tile on one that comes after it.
  const arranged = fitTiles([tile, ...copies.filter((copy) => copy !== tile)], grid);
  const positions = new Map(arranged.map(({ id, x, y, page }) => [id, { x, y, page }]));
  for (const listed of tiles) Object.assign(listed, positions.get(listed.id));
  return true;
}

function nearestIndex(values: readonly number[], value: number): number {
  const distances = values.map((candidate) => Math.abs(candidate - value));
  return distances.indexOf(Math.min(...distances));
}

/** From pixels to cells. */
export function snapToNearestSize({ w, h }: Size, layout: GridLayout): Size {
  return {
    w: 1 + nearestIndex(layout.allowedTileWidths, w),
    h: 1 + nearestIndex(layout.allowedTileHeights, h),
  };
}

/** The cell for a tile whose top left corner is at that pixel. */
export function calculateDropPosition({ w, h }: Size, x: number, y: number, layout: GridLayout): Cell {
  const { tileCount, allowedTilePositionsX, allowedTilePositionsY } = layout;
  return {
    x: Math.max(0, Math.min(nearestIndex(allowedTilePositionsX, x), tileCount.x - w)),
    y: Math.max(0, Math.min(nearestIndex(allowedTilePositionsY, y), tileCount.y - h)),
  };
}

/** In pixels, for a pointer that has travelled by `x` and `y`. */
export function calculateResizeDimensions(
  x: number,
  y: number,
  { dragStartX, dragStartY, startW, startH }: ResizeStart,
  { tileSize }: GridLayout,
): Size {
  return {
    w: Math.max(tileSize.w, startW + x - dragStartX),
    h: Math.max(tileSize.h, startH + y - dragStartY),
  };
}

/** The tiles without this one and what goes with it; a page that is empty then is closed. */
export function removeTile(tile: PlacedTile, tiles: readonly PlacedTile[]): PlacedTile[] {
  const bell =
    tile.data.type === TileType.LIVE_VIEW
      ? tiles.find(({ id, data }) => data.id === tile.data.id && id.includes(TileType.DO_NOT_DISTURB))
      : undefined;
  const remaining = copyTiles(tiles).filter(({ id }) => id !== tile.id && id !== bell?.id);
  for (let page = 0; page <= getPageCount(tiles); page++) {
    if (getTilesForPage(remaining, page).length > 0) continue;
    for (const next of getTilesForPage(remaining, page + 1)) next.page = page;
  }
  return remaining;
}
