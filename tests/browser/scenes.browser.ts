/*
 * Follows one scene named "Tea time" from creation to deletion, moving between the Rules tab,
 * where it is edited, and the Home tab, where its tile shows whether it is active. The helpers
 * each expect a certain screen to be open and leave another, so the test's calls have to keep
 * their order. Complaints are gathered from before sign-in and must still be none at the end.
 */
import { expect, type Page, test } from "@playwright/test";
import { touchRing } from "./gestures";
import { collectComplaints, press, pressGrave, readAndPress, signIn } from "./support";

const LAMP = "Living room lamp";

/** The devices stand in a long list, of which only the part around the window is there. */
async function choose(page: Page, name: string): Promise<void> {
  const box = page.getByRole("checkbox", { name });
  await page.mouse.move(195, 500);
  await expect(async () => {
    if (!(await box.isVisible())) await page.mouse.wheel(0, 200);
    // check leaves a ticked box as it is, so a repeated try cannot undo the choice.
    await box.check({ timeout: 500 });
  }).toPass();
}

/**
 * The dot demands some text after the name: "Tea time Active" matches, a bare "Tea time" does not.
 */
const tile = (page: Page) => page.getByRole("button", { name: /^Tea time ./ });
const open = (page: Page, tab: string) => page.getByRole("tab", { name: tab, exact: true }).click();

async function make(page: Page): Promise<void> {
  await press(page, "Add");
  await page.getByRole("button", { name: /^Scene/ }).click();
  for (const name of ["Coffee maker", LAMP, "TV backlight"]) await choose(page, name);
  await press(page, "Next");
  for (const place of [1, 2, 3]) {
    // Waiting for the count keeps two presses of Next from falling on the same step.
    await expect(page.getByText(`Set up device ${place} of 3`)).toBeVisible();
    await press(page, "Next");
  }
  // Three devices but two such lines: the lamp and the strip have a colour, the plug has none.
  await expect(page.getByText("Light on • Color • 100% brightness")).toHaveCount(2);
  await press(page, "Next");
  await page.getByRole("textbox", { name: "Name your Scene" }).fill("Tea time");
  await press(page, "Save");
  await expect(page.getByText("New Scene created")).toBeVisible();
}

const openDetails = (page: Page) => page.getByRole("button", { name: /^Tea time 3 devices/ }).click();

async function colourLamp(page: Page): Promise<void> {
  await press(page, `Edit, ${LAMP}`);
  await press(page, "Edit");
  await touchRing(page, "Colors", 270);
  await press(page, "Apply");
  await press(page, "Update");
  // Both screens have an Update button. Seeing the heading first makes sure that the second press
  // saves the scene and not the device again.
  await expect(page.getByRole("heading", { name: "Scene details" })).toBeVisible();
  await press(page, "Update");
}

test("a scene of a lamp, a strip and a plug is made, run, changed and deleted", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);

  await open(page, "Rules");
  await open(page, "Scenes");
  await make(page);
  await readAndPress(page.getByText("Add", { exact: true }));
  await tile(page).click();
  await expect(tile(page)).toContainText("Active");

  await open(page, "Rules");
  await openDetails(page);
  await colourLamp(page);
  await open(page, "Home");
  // The lamp still has its old colour, so the changed scene no longer counts as active until it is
  // run again.
  await expect(tile(page)).toContainText("Tap to run");
  await open(page, "Rules");
  await page.getByRole("switch", { name: "Tea time" }).click();
  await open(page, "Home");
  await expect(tile(page)).toContainText("Active");

  await open(page, "Rules");
  await openDetails(page);
  await pressGrave(page, "Delete Scene");
  await expect(page.getByText("Scene deleted")).toBeVisible();
  await open(page, "Home");
  await expect(tile(page)).toHaveCount(0);
  expect(complaints).toEqual([]);
});
