/*
 * Exercises the dashboard: switching and dimming from tiles, a dashboard for each home, and
 * arranging tiles by drag. The tests fill it through `openHome`, act with the mouse at points
 * measured from the tiles, and read back texts or positions. Positions are compared as grid cells
 * or as rounded edges, and both depend on a window 390 pixels wide. Where something has to last,
 * the page is reloaded before it is read again.
 */
import { expect, type Page, test } from "@playwright/test";
import { collectComplaints, press, pressGrave, readAndPress } from "./support";
import { addTiles, chooseLocation, openHome, rearrange, tile } from "./tiles";

/**
 * An exact name is needed, because the slider of a tile has a name that begins with the device's,
 * as in "Living room lamp, Brightness".
 */
const icon = (page: Page, name: string) => page.getByRole("switch", { name, exact: true });

interface Point {
  x: number;
  y: number;
}

async function cornerOf(page: Page, name: string, corner: "first" | "middle" | "last"): Promise<Point> {
  const box = await tile(page, name).boundingBox();
  if (!box) throw new Error(`No tile "${name}" in view`);
  // Shares of both width and height, so the corners stay inside the tile. For a tile 125 wide at x
  // = 4, "last" lies at 4 + 0.93 * 125 = 120.25, near the lower right corner, where its size is
  // changed.
  const share = { first: 0.1, middle: 0.5, last: 0.93 }[corner];
  return { x: box.x + share * box.width, y: box.y + share * box.height };
}

/** Where a tile lies on a grid of 3 x 5 cells, seen from its first page. */
function cellsOf({ x, y, width, height }: Point & { width: number; height: number }): string {
  // Holds for a window of 390 x 844. A tile at x = 652, y = 198 is on page 2, as 652 / 390 = 1.67;
  // 262 / 129 = 2.03 makes it column 3, and 142 / 138 = 1.03 row 2.
  const [cellWidth, cellHeight, top] = [129, 138, 56];
  const page = Math.floor(x / 390);
  const column = Math.floor((x - 390 * page) / cellWidth);
  const row = Math.floor((y - top) / cellHeight);
  // Rounded rather than cut off, since tiles are a little smaller than their cells: 125 / 129 =
  // 0.97 still counts as 1.
  const size = `${Math.round(width / cellWidth)} x ${Math.round(height / cellHeight)}`;
  return `page ${page + 1}, column ${column + 1}, row ${row + 1}, ${size}`;
}

/** Holds still before it drags, and before it lets go. */
async function drag(page: Page, from: Point, to: Point, restMs = 700): Promise<void> {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.waitForTimeout(300);
  await page.mouse.move(to.x, to.y, { steps: 12 });
  await page.waitForTimeout(restMs);
  await page.mouse.up();
}

test("a touch on a tile acts on the home", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openHome(page, "Coffee maker", "Living room lamp", "Leaving home", "Upstairs siren");

  await icon(page, "Coffee maker").click();
  await expect(tile(page, "Coffee maker")).toContainText("Off");
  // A press of its button that comes before the user's change has gone out is undone by it.
  await expect(async () => {
    await page.evaluate(() => demoCloud.change("Coffee maker", "powerStateOn", 1));
    await expect(tile(page, "Coffee maker")).toContainText("On", { timeout: 500 });
  }).toPass();

  await expect(tile(page, "Living room lamp")).toContainText("80%");
  const middle = await cornerOf(page, "Living room lamp", "middle");
  // No rest before letting go. The 40 pixels down take the level from 80% to somewhere in the
  // forties or fifties, as the exact value depends on the height of the tile.
  await drag(page, middle, { ...middle, y: middle.y + 40 }, 0);
  await expect(tile(page, "Living room lamp")).toContainText(/[45]\d%/);
  await page.getByRole("slider", { name: "Living room lamp, Brightness" }).press("ArrowUp");
  // The key goes to the next full ten: 47 would become 50, and 53 would become 60.
  await expect(tile(page, "Living room lamp")).toContainText(/[56]0%/);

  await press(page, "Leaving home");
  await expect(tile(page, "Coffee maker")).toContainText("Off");
  await expect(icon(page, "Living room lamp")).not.toBeChecked();

  await press(page, "Upstairs siren");
  // Turning the siren on asks for a confirmation, turning it off doesn't, so "Yes" is pressed just
  // once.
  await pressGrave(page, "Yes");
  await expect(tile(page, "Upstairs siren")).toContainText("Siren on");
  await press(page, "Upstairs siren");
  await expect(tile(page, "Upstairs siren")).toContainText("Siren off");
  expect(complaints).toEqual([]);
});

test("a level that couldn't be sent, as the connection went under the finger, is as before", async ({
  context,
  page,
}) => {
  await openHome(page, "Living room lamp");
  const lamp = tile(page, "Living room lamp");
  const { x, y } = await cornerOf(page, "Living room lamp", "middle");
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.waitForTimeout(300);
  await page.mouse.move(x, y + 40, { steps: 12 });
  await expect(lamp).toContainText(/[45]\d%/);
  await context.setOffline(true);
  // The app must have noticed the loss before the finger lifts. Released earlier, the level might
  // still go out, and the return to 80% would prove nothing.
  await expect(page.getByText("No internet connection")).toBeVisible();
  await page.mouse.up();
  await expect(lamp).toContainText("80%");
});

test("each home has a dashboard of its own, and the chosen one is there again", async ({ page }) => {
  await openHome(page, "Coffee maker");
  await chooseLocation(page, "Lake Cabin");
  await expect(tile(page, "Coffee maker")).toHaveCount(0);
  await addTiles(page, "Boathouse door");

  await expect(tile(page, "Boathouse door")).toContainText("Closed");
  await readAndPress(icon(page, "Boathouse door"));
  await expect(tile(page, "Boathouse door")).toContainText("Opening");
  // The end of the text is part of the pattern, because "Opening" begins with "Open" too. The door
  // is given 20 seconds to travel.
  await expect(tile(page, "Boathouse door")).toContainText(/Open$/, { timeout: 20_000 });
  await readAndPress(icon(page, "Boathouse door"));
  await expect(tile(page, "Boathouse door")).toContainText("Closing");

  await page.reload();
  await expect(tile(page, "Boathouse door")).toBeVisible();
  await chooseLocation(page, "Maple Street");
  await expect(tile(page, "Coffee maker")).toBeVisible();
});

test("the user arranges the tiles, and finds them so the next time", async ({ page }) => {
  const names = ["Coffee maker", "Dining room", "Stairs", "Hub"];
  await openHome(page, ...names);
  const places = async () => {
    const found = names.map(async (name) => {
      // Counts first, because `boundingBox` would wait for a tile that doesn't exist. Zero tiles
      // and a tile without a box both end up as "removed".
      const box = (await tile(page, name).count()) > 0 && (await tile(page, name).boundingBox());
      return [name, box ? cellsOf(box) : "removed"];
    });
    return Object.fromEntries(await Promise.all(found));
  };
  const atFirst = await places();

  await rearrange(page);
  // Drops the tile in another cell, column 1 and row 4, so that "Cancel" has a real change to
  // discard.
  await drag(page, await cornerOf(page, "Stairs", "middle"), { x: 60, y: 600 });
  await press(page, "Cancel");
  await pressGrave(page, "Okay");
  await expect.poll(places).toEqual(atFirst);

  await rearrange(page);
  const held = await cornerOf(page, "Stairs", "middle");
  await page.mouse.move(held.x, held.y);
  await page.mouse.down();
  await page.mouse.move(held.x, held.y + 70, { steps: 4 });
  // Leaves the arranging while the tile is still held. The button is released only after the
  // normal dashboard is back, and that late release must not move anything.
  await page.goBack();
  await expect(page.getByRole("button", { name: "Home manager" })).toBeVisible();
  await page.mouse.up();
  await expect.poll(places).toEqual(atFirst);

  await rearrange(page);
  const mark = await cornerOf(page, "Coffee maker", "last");
  // 130 pixels are about one cell of 129, so the tile grows from one column to two.
  await drag(page, mark, { ...mark, x: mark.x + 130 });
  await pressGrave(page, "Remove Hub, Status");
  // Held for 1500 ms at the right edge, the tile moves on to the second page. The point itself
  // gives the cell expected below: 384 / 129 = 2.98 is column 3, and (300 - 56) / 138 = 1.77 is
  // row 2.
  await drag(page, await cornerOf(page, "Stairs", "middle"), { x: 384, y: 300 }, 1500);
  await press(page, "Done");
  await expect(page.getByRole("button", { name: "Home manager" })).toBeVisible();

  await page.reload();
  // The second page is drawn after the first.
  await expect.poll(places).toEqual({
    "Coffee maker": "page 1, column 1, row 1, 2 x 1",
    "Dining room": "page 1, column 3, row 1, 1 x 1",
    Stairs: "page 2, column 3, row 2, 1 x 1",
    Hub: "removed",
  });
});

test("a tile makes room also at the edge of the first page, and all fit a window that changed meanwhile", async ({
  page,
}) => {
  await openHome(page, "Coffee maker", "Dining room");
  const placeOf = async (name: string) => {
    const { x = 0, width = 0 } = (await tile(page, name).boundingBox()) ?? {};
    // Left and right edge in whole pixels, which shows place and width at once. A tile without a
    // box gives [0, 0], so polling goes on.
    return [x, x + width].map(Math.round);
  };
  await rearrange(page);
  const { x, y } = await cornerOf(page, "Dining room", "middle");
  // Grabs the tile 40 pixels left of its middle and takes it one column of 129 to the left. For a
  // middle at 195 the mouse goes from 155 to 26, close to the edge of the first page.
  await drag(page, { x: x - 40, y }, { x: x - 40 - 129, y }, 1000);
  await press(page, "Done");
  await expect.poll(() => placeOf("Dining room")).toEqual([4, 129]);
  await expect.poll(() => placeOf("Coffee maker")).toEqual([133, 257]);

  await page.getByRole("tab", { name: "Devices" }).click();
  // The window changes while another tab is in front, so the dashboard has to take up the new
  // width on return. A third of it is now about 147 instead of 130, and the second column starts
  // at 149 instead of 133.
  await page.setViewportSize({ width: 440, height: 844 });
  await page.getByRole("tab", { name: "Home" }).click();
  await expect.poll(() => placeOf("Coffee maker")).toEqual([149, 291]);
});
