/*
 * Exercises the editor of a tile arrangement, first with random sequences of actions and then with
 * small drawn grids. Most checks compare the tiles' places as text, in list order. Time is faked,
 * because a held tile makes others give way only after a pause of 500 ms. Each call of `open`
 * builds a fresh editor, so the tests share no arrangement.
 */
import { tilesOf } from "@tests/support/dashboardTiles";
import type { PlacedTile } from "../types";
import { GridEditor } from "./gridEditor";
import { fitTiles, getGridPositions } from "./placement";

jest.useFakeTimers();

/** The same numbers at every run. */
function randomFrom(seed: number) {
  let state = seed;
  return (limit: number) => {
    // `>>> 0` keeps the state an unsigned 32-bit number, so the quotient stays below 1 and the
    // result runs from 0 to `limit - 1`.
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * limit);
  };
}

function open(tiles: readonly PlacedTile[], x = 3, y = 4): GridEditor {
  const editor = new GridEditor({ tileCount: { x, y } });
  editor.start(tiles);
  return editor;
}

const placesOf = ({ tiles = [] }: GridEditor) =>
  tiles.map(({ id, x, y, page }) => `${id} ${x} ${y} ${page}`).join(", ");

function get({ tiles = [] }: GridEditor, id: string): PlacedTile {
  const tile = tiles.find((candidate) => candidate.id === id);
  if (!tile) throw new Error(`No tile ${id}`);
  return tile;
}

/** One line for each cell that a tile covers. */
const cellsOf = (tiles: readonly PlacedTile[]) =>
  tiles.flatMap((tile) => getGridPositions(tile).map(({ x, y }) => `page ${tile.page}: ${x} ${y}`));

test("no sequence of drags, resizes and removals loses a tile or puts two on one cell", () => {
  // The seed settles each choice below, so the seed in an error message is enough to repeat a
  // failed run.
  for (let seed = 1; seed <= 300; seed++) {
    const random = randomFrom(seed);
    // Two to four columns and three to five rows, so the tiles of at most 2 by 2 below fit in each
    // of these grids.
    const [columns, rows] = [2 + random(3), 3 + random(3)];
    const editor = open([], columns, rows);
    const ids = new Set(Array.from({ length: 3 + random(10) }, (_, index) => `tile ${index}`));
    // All on one cell, as damaged storage may have them.
    const [first] = tilesOf("A");
    // The editor's list is still the one it started with, so the stored tiles replace it and
    // `fitTiles` spreads them over free cells.
    editor.followStore(
      [...ids].flatMap((id) => first && { ...first, id, w: 1 + random(2), h: 1 + random(2) }),
    );

    for (let step = 0; step < 50; step++) {
      // Once the last tile is removed, index 0 finds nothing and the run ends early.
      const tile = editor.tiles?.[random(ids.size)];
      if (!tile) break;
      // Of 20 values, 0 removes a tile, 1 to 4 resize it and the other 15 drag it.
      const action = random(20);
      if (action === 0) {
        editor.remove(tile);
        ids.delete(tile.id);
      } else {
        const isResize = action < 5;
        editor.hold(tile);
        for (let moves = 1 + random(3); moves > 0; moves--) {
          // `moveTo` doesn't check the edges, so the target is chosen to keep the whole tile
          // inside. `resizeTo` refuses what doesn't fit, so sizes need no such care.
          if (isResize) editor.resizeTo({ w: 1 + random(2), h: 1 + random(3) });
          else editor.moveTo({ x: random(columns - tile.w + 1), y: random(rows - tile.h + 1) }, random(2));
          // Three times out of four the others get time to make room; otherwise the next move or
          // the release overtakes the timer.
          if (random(4) > 0) jest.advanceTimersByTime(500);
        }
        editor.release(isResize);
      }

      const { tiles = [] } = editor;
      const cells = cellsOf(tiles);
      // A lost tile shows in the count, and a cell covered twice makes the set smaller than the
      // list.
      const isSound =
        tiles.length === ids.size &&
        tiles.every(
          ({ id, x, y, w, h }) => ids.has(id) && x >= 0 && y >= 0 && x + w <= columns && y + h <= rows,
        ) &&
        new Set(cells).size === cells.length;
      if (!isSound) throw new Error(`Seed ${seed}, step ${step}: ${JSON.stringify(tiles)}`);
    }
  }
});

test("others make room for a tile that is held over them; dropped sooner, it goes back", () => {
  const editor = open(tilesOf("AB.", "C.."));
  editor.hold(get(editor, "A"));
  editor.moveTo({ x: 1, y: 0 }, 0);
  jest.advanceTimersByTime(499);
  expect(placesOf(editor)).toBe("A 0 0 0, B 1 0 0, C 0 1 0");
  // The 500th millisecond fires the timer, and the two tiles of equal size swap.
  jest.advanceTimersByTime(1);
  expect(placesOf(editor)).toBe("A 1 0 0, B 0 0 0, C 0 1 0");
  editor.moveTo({ x: 0, y: 1 }, 0);
  // Released over C before the timer fires, A may not push it, so it returns to 1 0, where it last
  // settled, not to where the test began.
  editor.release(false);
  expect(placesOf(editor)).toBe("A 1 0 0, B 0 0 0, C 0 1 0");

  editor.hold(get(editor, "A"));
  editor.moveTo({ x: 2, y: 3 }, 1);
  // The target cell is free, so the strict release takes it without any pause.
  editor.release(false);
  expect(placesOf(editor)).toBe("A 2 3 1, B 0 0 0, C 0 1 0");
});

test("a resized tile keeps the last size that fits", () => {
  const editor = open(tilesOf("A.B", "..."));
  editor.hold(get(editor, "A"));
  expect(editor.resizeTo({ w: 3, h: 2 })).toBe(true);
  // Column 0 plus 4 cells exceeds the 3 columns. The refused size isn't stored, so the release
  // still applies 3 by 2.
  expect(editor.resizeTo({ w: 4, h: 2 })).toBe(false);
  editor.release(true);
  expect(get(editor, "A")).toMatchObject({ x: 0, y: 0, w: 3, h: 2 });
  expect(get(editor, "B")).toMatchObject({ x: 0, y: 2, page: 0 });
});

test("without a drag, a tile goes step by step, over the edge to the next page", () => {
  // One page of tiles gives a page count of 2, so page 1 can be reached although it is empty.
  const editor = open(tilesOf("..A", "..."));
  const go = (x: number, y: number) => editor.moveBy(get(editor, "A"), { x, y });
  expect([go(0, -1), placesOf(editor)]).toEqual([0, "A 2 0 0"]);
  // From column 2, a step right would end at column 4 of 3, so the tile enters page 1 at column 0.
  // The step left below enters page 0 at the last column.
  expect([go(1, 0), placesOf(editor)]).toEqual([1, "A 0 0 1"]);
  expect([go(0, 1), placesOf(editor)]).toEqual([1, "A 0 1 1"]);
  expect([go(-1, 0), placesOf(editor)]).toEqual([0, "A 2 1 0"]);
});

test("what comes and goes elsewhere does so in the arrangement under way, too", () => {
  const stored = tilesOf("ABC", "D..");
  const editor = open(stored);
  // Only the editor forgets D; the stored list still has it.
  editor.remove(get(editor, "D"));
  editor.moveBy(get(editor, "A"), { x: 0, y: 1 });

  const [added] = tilesOf(".X.");
  // D is in both the old and the new stored list, so it isn't taken for an addition and stays
  // removed. B is gone from the new one, and X is new.
  editor.followStore([...stored.filter(({ id }) => id !== "B"), ...(added ? [added] : [])]);
  expect(placesOf(editor)).toBe("A 0 1 0, C 2 0 0, X 1 0 0");
});

test("no page goes away under the user's hands", () => {
  const [first, second] = tilesOf("AB.");
  const editor = open([first, { ...second, page: 1 }]);
  // Two pages with tiles and an empty one. The count may grow but doesn't shrink until the editor
  // stops or starts again.
  expect(editor.pageCount).toBe(3);
  editor.followStore([first]);
  expect(editor.pageCount).toBe(3);
});

test("in another grid, an arrangement under way is fitted to it, and one that is untouched is as stored", () => {
  const stored = tilesOf("ABC", "DE.");
  const grid = { tileCount: { x: 3, y: 2 } };
  const editor = new GridEditor(grid);
  editor.start(stored);
  const resize = (x: number) => {
    // The editor holds this same `grid` object, so it sees the new column count when it follows
    // the store.
    grid.tileCount = { x, y: 2 };
    editor.followStore(fitTiles(stored, grid));
    return placesOf(editor);
  };
  expect(resize(1)).toBe("A 0 0 0, B 0 0 1, C 0 1 1, D 0 1 0, E 0 0 2");
  expect(editor.pageCount).toBe(3);
  // Nothing was moved by hand, so the editor takes the stored places again rather than widening
  // the narrow arrangement.
  expect(resize(3)).toBe("A 0 0 0, B 1 0 0, C 2 0 0, D 0 1 0, E 1 1 0");

  editor.moveBy(get(editor, "E"), { x: 1, y: 0 });
  // E was moved to column 2, which no longer exists, so it goes to page 1. From the stored places,
  // E would have stayed at 1 1 and C would have gone there.
  expect(resize(2)).toBe("A 0 0 0, B 1 0 0, C 1 1 0, D 0 1 0, E 0 0 1");
});
