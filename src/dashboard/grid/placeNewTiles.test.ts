/*
 * Checks where new tiles land when some options name another location and the starting page
 * varies. Tiles already placed count only in their own location.
 */
import { tilesOf } from "@tests/support/dashboardTiles";
import { getConfigTileScene } from "../tiles/tileOptions";
import type { TileOption } from "../types";
import { placePendingTiles } from "./placeNewTiles";

const config = {
  type: "scene",
  rows: 1,
  icon_active: "",
  icon_inactive: "",
  background_color: "",
  background_color_active: "",
  dashboard_default: false,
  display_type: "",
};

const optionOf = (id: string, columns: number, targetLocationId?: string): TileOption => ({
  ...getConfigTileScene({ ...config, columns }, id),
  targetLocationId,
});

test("new tiles come where the user looks, and on the first page of an empty dashboard", () => {
  const grid = { tileCount: { x: 3, y: 2 } };
  const tiles = tilesOf("AA. C..", "B.. ...");
  const options = [
    optionOf("wide", 2),
    optionOf("small", 1),
    optionOf("first", 2, "cabin"),
    optionOf("second", 1, "cabin"),
  ];
  const places = (page: number) =>
    placePendingTiles(options, tiles, "home", page, grid).map(
      ({ id, x, y, page: placed, locationId }) => `${locationId} ${id} ${x} ${y} ${placed}`,
    );
  // No two cells side by side are free in the top row, so the wide tile goes below and the small
  // one fills 2 0.
  expect(places(0)).toEqual([
    "home scene_wide 1 1 0",
    "home scene_small 2 0 0",
    "cabin scene_first 0 0 0",
    "cabin scene_second 2 0 0",
  ]);
  // The empty cabin begins on page 0 despite the start page 1; once it holds a tile, the next
  // search does start on page 1.
  expect(places(1)).toEqual([
    "home scene_wide 1 0 1",
    "home scene_small 0 1 1",
    "cabin scene_first 0 0 0",
    "cabin scene_second 0 0 1",
  ]);
});
