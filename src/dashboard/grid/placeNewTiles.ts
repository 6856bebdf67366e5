import { getTileStorageData } from "../tiles/tileOptions";
import type { PlacedTile, TileOption } from "../types";
import { findFirstAvailablePosition, fitTiles, type Grid } from "./placement";

/**
 * Makes tiles of the options, at the first free cells beside the tiles of their location. The search starts at
 * `startPage`, where the user sees them come, or on the first page of an empty dashboard.
 */
export function placeOptions(
  options: readonly TileOption[],
  tiles: readonly PlacedTile[],
  locationId: string,
  startPage: number,
  grid: Grid,
): PlacedTile[] {
  const occupied = [...fitTiles(tiles, grid)];
  return options.map(({ id, data, config }) => {
    const size = { w: config.columns, h: config.rows };
    const page = occupied.length === 0 ? 0 : startPage;
    const position = findFirstAvailablePosition(occupied, page, size, grid);
    const tile = { id, ...position, ...size, data: getTileStorageData(data, config), locationId };
    occupied.push(tile);
    return tile;
  });
}

/** The same for options that go to several locations; those that name none go to `locationId`. */
export function placePendingTiles(
  options: readonly TileOption[],
  tiles: readonly PlacedTile[],
  locationId: string,
  startPage: number,
  grid: Grid,
): PlacedTile[] {
  const targetOf = ({ targetLocationId = locationId }: TileOption) => targetLocationId;
  return [...new Set(options.map(targetOf))].flatMap((target) =>
    placeOptions(
      options.filter((option) => targetOf(option) === target),
      tiles.filter((tile) => tile.locationId === target),
      target,
      startPage,
      grid,
    ),
  );
}
