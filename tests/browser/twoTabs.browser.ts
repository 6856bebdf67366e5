/*
 * Opens the demo home in two tabs of one browser context, changes it from both, and expects the
 * changes of each to last. The tabs share the browser's storage, where the demo cloud keeps its
 * state, so a tab that wrote back an outdated copy would undo the other's work. Reloading then
 * shows what was really kept, not just what a tab had in memory.
 */
import { expect, test } from "@playwright/test";
import { collectComplaints, expectHome, press, signIn } from "./support";
import { chooseLocation, openHome, rearrange, tile } from "./tiles";

test("two tabs are two phones of one home, and neither undoes what the other changes", async ({
  context,
  page,
}) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  const other = await context.newPage();
  // No second sign-in: a page of the same context finds what the first one stored.
  await other.goto("/");
  await expectHome(other);

  await page.getByRole("switch", { name: "Coffee maker", exact: true }).click();
  await expect(tile(other, "Coffee maker")).toContainText("Off");

  // Started together, so neither tab can count on having seen the other's change before making its
  // own.
  await Promise.all([
    page.evaluate(() => demoCloud.change("Porch light", "powerStateOn", 0)),
    other.evaluate(() => demoCloud.change("Living room lamp", "light.stateOn", 0)),
  ]);
  for (const tab of [page, other])
    for (const name of ["Porch light", "Living room lamp"])
      await expect(tile(tab, name)).toContainText("Off");
  for (const tab of [page, other]) {
    await tab.reload();
    for (const name of ["Coffee maker", "Porch light", "Living room lamp"])
      await expect(tile(tab, name)).toContainText("Off");
  }
  expect(complaints).toEqual([]);
});

test("tiles that one tab removes stay away when the other looks at another home", async ({
  context,
  page,
}) => {
  await openHome(page, "Coffee maker", "Dining room", "Stairs");
  const other = await context.newPage();
  await other.goto("/");
  await expect(tile(other, "Coffee maker")).toBeVisible();

  await rearrange(page);
  for (const name of ["Coffee maker", "Stairs"])
    await page.getByRole("button", { name: new RegExp(`^Remove ${name}`) }).click();
  await press(page, "Done");
  await expect(tile(page, "Coffee maker")).toHaveCount(0);
  await chooseLocation(other, "Lake Cabin");

  await page.reload();
  await expect(page.getByRole("heading", { name: "Lake Cabin" })).toBeVisible();
  await chooseLocation(page, "Maple Street");
  // A tile that stays has to show first, or the counts of zero would pass on a dashboard not drawn
  // yet.
  await expect(tile(page, "Dining room")).toBeVisible();
  for (const name of ["Coffee maker", "Stairs"]) await expect(tile(page, name)).toHaveCount(0);
});
