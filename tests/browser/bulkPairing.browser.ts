/*
 * Takes three bulbs through bulk pairing in the browser, once with full success and once with one
 * bulb refused, and proves the result by switching them from the dashboard. Both tests sign in,
 * open the catalogue and prepare the bulbs before they press the pairing button, and then share
 * the naming step, which ends on the dashboard. The second test goes on from there: the bulb left
 * over is offered as found nearby, paired alone and checked together with the other two.
 */
import { expect, type Page, test } from "@playwright/test";
import { chooseFound, finish, goHome, openCatalogue, powerOf, prepare } from "./pairingSteps";
import { collectComplaints, press, pressGrave, signIn } from "./support";

/** From the summary of a run to the dashboard, with a name for each device. */
async function nameAll(page: Page, names: readonly string[]) {
  await press(page, "Continue");
  // The fields share one label, so the position picks the field: "Desk" goes to nth(0) and "Shelf"
  // to nth(1).
  for (const [index, name] of names.entries())
    await page.getByLabel("Smart Color Bulb").nth(index).fill(name);
  await press(page, "Next");
  await expect(page.getByText("Your devices are ready!")).toBeVisible();
  await press(page, "Done");
  await pressGrave(page, "Okay");
}

/**
 * The device must be on at the start, as the click is expected to turn it off. A second call for
 * the same name would fail at the first check.
 */
async function expectToWork(page: Page, name: string) {
  const power = powerOf(page, name);
  await expect(power).toBeChecked();
  await power.click();
  await expect(power).not.toBeChecked();
}

test("three bulbs are paired at once, and each is switched from its tile", async ({ page }) => {
  const complaints = collectComplaints(page);
  const names = ["Desk", "Shelf", "Floor lamp"];
  await signIn(page);
  await openCatalogue(page);
  await prepare(page, "Smart Lighting", "Bulb");
  await press(page, "Pair All 3 Devices");
  await expect(page.getByText("3 devices paired", { exact: true })).toBeVisible();
  await nameAll(page, names);
  for (const name of names) await expectToWork(page, name);
  expect(complaints).toEqual([]);
});

test("one of three bulbs fails, and the app finds it by itself when the others are at home", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  await prepare(page, "Smart Lighting", "Bulb");
  // Has to be in place before pairing starts. With 1 of 3 refused, the summary counts 2 and 1, so
  // just two names are given below.
  await page.evaluate(() => demoCloud.refuse("setUpDevice"));
  await press(page, "Pair All 3 Devices");
  await expect(page.getByText("Failed")).toBeVisible();
  await expect(page.getByText("2 devices paired, 1 failed.")).toBeVisible();
  await nameAll(page, ["Desk", "Shelf"]);

  await expect(page.getByText("Device found nearby")).toBeVisible();
  // Also on a phone that lies on its side.
  const usual = page.viewportSize() ?? { width: 390, height: 844 };
  await page.setViewportSize({ width: 844, height: 390 });
  // A ratio of 1 asks for the whole button inside the window, not just an edge of it.
  await expect(page.getByRole("dialog").getByRole("button", { name: "Close" })).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(usual);
  await press(page, "Show me");
  await expect(page.getByText("1 device found")).toBeVisible();
  await chooseFound(page, "Color bulb");
  await finish(page, "Floor lamp");
  await goHome(page);
  for (const name of ["Desk", "Shelf", "Floor lamp"]) await expectToWork(page, name);
});
