/*
 * Checks the placement functions on grids drawn as text, where a letter is a tile and a dot a free
 * cell. `tilesOf` turns a drawing into tiles and `draw` turns tiles back, so that expected results
 * can be read as pictures. `move` joins the two for rearrangements, which change the tiles they
 * are given. The last test works in pixels instead.
 */
import { layout, tilesOf } from "@tests/support/dashboardTiles";
import type { PlacedTile } from "../types";
import {
  calculateDropPosition,
  calculateResizeDimensions,
  copyTiles,
  findFirstAvailablePosition,
  fitTiles,
  getGridMap,
  getPageCount,
  recalculatePositions,
  removeTile,
  snapToNearestSize,
} from "./placement";

const grid = { tileCount: { x: 3, y: 4 } };

/** As it is drawn: the pages from left to right, a dot for a free cell. */
function draw(tiles: readonly PlacedTile[]): string[] {
  const pages = getGridMap(tiles, 3, 4);
  // Each string is one row across all pages, so "NAB L.." is the top row of pages 0 and 1.
  return [0, 1, 2, 3].map((y) => pages.map((rows) => rows[y]?.map((id) => id || ".").join("")).join(" "));
}

function move(tiles: readonly PlacedTile[], id: string, to: Partial<PlacedTile>, strict = false) {
  // Copies, because the rearrangement writes new places into the tiles.
  const copies = copyTiles(tiles);
  const moved = copies.find((tile) => tile.id === id);
  if (!moved) throw new Error(`No tile ${id}`);
  // Read before the assignment below: `recalculatePositions` wants the tile already at its target,
  // and its former place separately.
  const { x, y, page } = moved;
  Object.assign(moved, to);
  const isArranged = recalculatePositions(copies, moved, strict, { x, y, page }, grid);
  return { isArranged, drawn: draw(copies) };
}

test("a new tile goes to the first free cells from its page on, else to a page of its own", () => {
  const tiles = tilesOf("AAB", "AA.", "CCC", "CCC");
  const find = (page: number, w: number, h = 1) => findFirstAvailablePosition(tiles, page, { w, h }, grid);

  expect(find(0, 1)).toEqual({ x: 2, y: 1, page: 0 });
  // Page 0 has only the cell 2 1 free, so a width of 2 goes to the next page.
  expect(find(0, 2)).toEqual({ x: 0, y: 0, page: 1 });
  // Wider than the grid, it fits nowhere, yet the search ends with a page of its own.
  expect(find(0, 4)).toEqual({ x: 0, y: 0, page: 1 });
  expect(find(1, 1)).toEqual({ x: 0, y: 0, page: 1 });
  expect(findFirstAvailablePosition([], 0, { w: 2, h: 1 }, grid)).toEqual({ x: 0, y: 0, page: 0 });
  expect(getPageCount([])).toBe(1);
  // The empty page in the middle counts, since the last page with a tile decides.
  expect(getPageCount(tilesOf("A.. ... B..", "... ... ...", "... ... ...", "... ... ..."))).toBe(3);
});

test.each([
  {
    name: "two tiles of one size swap",
    before: ["AB.", "...", "...", "..."],
    move: ["A", { x: 1 }] as const,
    after: ["BA.", "...", "...", "..."],
  },
  {
    name: "a tile from another page pushes the others on, the last one to the next page",
    before: ["ABC N..", "DEF ...", "GHI ...", "JKL ..."],
    move: ["N", { page: 0 }] as const,
    after: ["NAB L..", "CDE ...", "FGH ...", "IJK ..."],
  },
  {
    name: "others close up first and are pushed then",
    before: ["AAB", "CDE", "F..", "..."],
    move: ["A", { y: 1 }] as const,
    after: ["B..", "AAC", "DEF", "..."],
  },
  {
    name: "what lies under the tile is pushed past its end",
    before: ["ABC", "...", "DD.", "..."],
    move: ["D", { x: 1, y: 0 }] as const,
    after: ["ADD", "BC.", "...", "..."],
  },
  {
    name: "a tile on which a larger one closes up goes to a free cell",
    before: ["ACC", "BBD", "BB.", "..."],
    move: ["C", { x: 1, y: 2 }] as const,
    after: ["ABB", "DBB", ".CC", "..."],
  },
])("$name", ({ before, move: [id, to], after }) => {
  // `strict` is false here, so tiles in the way give way. In the second case page 0 is full: N
  // takes 0 0, A to L each go one cell on, and L ends in the cell that N left.
  expect(move(tilesOf(...before), id, to)).toEqual({ isArranged: true, drawn: after });
});

test("of two tiles that begin on one cell, the one listed first counts as the earlier", () => {
  const [moved, ...others] = tilesOf("AAB", "CDE", "F..", "...");
  if (!moved) throw new Error("No tile");

  // A now begins on C's cell. Listed last, it lets C count as earlier and close up beside B;
  // listed first, as in the case above, it keeps C behind it.
  expect(move([...others, moved], "A", { y: 1 }).drawn).toEqual(["BC.", "AAD", "EF.", "..."]);
});

test("a strict move on another tile is refused and moves nothing", () => {
  const tiles = copyTiles(tilesOf("AB.", "...", "...", "..."));
  const [moved] = tiles;
  if (!moved) throw new Error("No tile");
  moved.x = 1;

  expect(recalculatePositions(tiles, moved, true, { x: 0, y: 0, page: 0 }, grid)).toBe(false);
  // The refused tile is left lying on B. Putting it back is up to the caller, as `GridEditor` does
  // with its previous metrics.
  expect(tiles.map(({ x }) => x)).toEqual([1, 1]);
});

test("tiles outside the grid or on others go to free cells, and the rest stay", () => {
  const tiles = tilesOf("AAB", "C..", "DDD", "...");
  // With two columns, B's column 2 is gone, so it moves to the free cell 1 1. D is three wide and
  // is cut to 2.
  const narrow = fitTiles(tiles, { tileCount: { x: 2, y: 4 } });

  expect(narrow.map(({ id, x, y, page, w }) => [id, x, y, page, w])).toEqual([
    ["A", 0, 0, 0, 2],
    ["B", 1, 1, 0, 1],
    ["C", 0, 1, 0, 1],
    ["D", 0, 2, 0, 2],
  ]);
  // The same array, not an equal one: `GridEditor.followStore` compares arrays by identity to tell
  // an untouched arrangement.
  expect(fitTiles(tiles, grid)).toBe(tiles);
  const [first, second] = tiles;
  if (!first || !second) throw new Error("No tiles");
  // A covers columns 0 and 1, so B at 1 overlaps it and moves to the first free cell, 2 0.
  expect(draw(fitTiles([first, { ...second, x: 1 }], grid))).toEqual(["AAB", "...", "...", "..."]);
});

test("removing a tile closes its page when it was the last one there", () => {
  const remove = (id: string, ...rows: string[]) => {
    const tiles = tilesOf(...rows);
    const tile = tiles.find((candidate) => candidate.id === id);
    // The tiles here lie in the top row, so the first string shows them all.
    return tile && draw(removeTile(tile, tiles))[0];
  };
  expect(remove("B", "A.. B.. C..")).toBe("A.. C..");
  // Only the page that B leaves empty closes. The one that was empty before stays, and C moves
  // from page 3 to 2.
  expect(remove("B", "A.. B.. ... C..")).toBe("A.. ... C..");
  // B keeps the page open and doesn't close up to the freed cell.
  expect(remove("A", "AB.")).toBe(".B.");
});

test("the live view of a doorbell takes the switch of its bell along, not the other way round", () => {
  // The first two share the data id "1", which ties the bell to its camera; the third has "2" and
  // must stay.
  const [camera, bell, other] = tilesOf("ABC").map((tile, index) => ({
    ...tile,
    id: ["liveview_1", "do_not_disturb_1", "do_not_disturb_2"][index] ?? "",
    data: { ...tile.data, id: index < 2 ? "1" : "2", type: index === 0 ? "liveview" : "do_not_disturb" },
  }));
  if (!camera || !bell || !other) throw new Error("No tiles");

  expect(removeTile(camera, [camera, bell, other])).toEqual([other]);
  expect(removeTile(bell, [camera, bell, other])).toEqual([camera, other]);
});

test("pixels become the nearest cells and sizes, inside the grid", () => {
  expect(snapToNearestSize({ w: 182, h: 160 }, layout)).toEqual({ w: 1, h: 1 });
  expect(snapToNearestSize({ w: 183, h: 400 }, layout)).toEqual({ w: 2, h: 2 });
  // A top of 9999 pixels lies far below the grid and is held to row 3.
  expect(calculateDropPosition({ w: 2, h: 1 }, 250, 9999, layout)).toEqual({ x: 1, y: 3 });
  const start = { dragStartX: 0, dragStartY: 0, startW: 244, startH: 160 };
  // The result is still in pixels: the width is 244 + 10, and the height stops at 160, where 160 -
  // 500 would be negative.
  expect(calculateResizeDimensions(10, -500, start, layout)).toEqual({ w: 254, h: 160 });
});
