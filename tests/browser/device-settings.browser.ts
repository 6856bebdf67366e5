/*
 * Changes the settings of one camera and checks that accepted values stay and refused ones fall
 * back to the last accepted. The set-up signs in, renames the camera in the cloud so that it tops
 * the list, and opens its page, from which all the tests start. A refusal is ordered just before
 * the change it is meant for, and its dialog is closed before the test goes on. Gestures on
 * sliders and zones come from shared helpers, given a start point and a distance.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger, tools } from "./gestures";
import { press, pressGrave, signIn, untilStored } from "./support";

/** First in the list of devices, which draws only what is near. */
const CAMERA = "A camera";

/**
 * Matches the beginning only, so a row may go on with its present value. The name is used as a
 * pattern, so characters special to regular expressions would count as such.
 */
const openRow = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).click();

const refuseNextChange = (page: Page) => page.evaluate(() => demoCloud.refuse("updateSettings"));

async function expectRefusal(page: Page, text: string) {
  await expect(page.getByRole("alertdialog")).toContainText(text);
  await pressGrave(page, "Ok");
}

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await page.evaluate((name) => demoCloud.change("Living room camera", "name", name), CAMERA);
  // Without this wait the reload could bring back the old name, and the row wouldn't be found.
  await untilStored(page, CAMERA);
  await page.reload();
  await page.getByRole("tab", { name: "Devices" }).click();
  await openRow(page, CAMERA);
});

test("a user gives a camera another name, which comes back when the cloud refuses it", async ({ page }) => {
  await openRow(page, "Device settings");
  // The refused round has to come first: it expects the old name to return, which would be gone
  // for good after an accepted one.
  for (const isRefused of [true, false]) {
    await openRow(page, "Device name");
    await page.getByRole("textbox").fill("Playroom");
    if (isRefused) await refuseNextChange(page);
    await press(page, "Save");
    if (isRefused) await expectRefusal(page, "Error saving changes");
    await expect(page.getByText(isRefused ? CAMERA : "Playroom", { exact: true }).last()).toBeVisible();
  }
});

test("a finger that scrolls the page from a slider leaves its value alone", async ({ page }) => {
  await openRow(page, "Siren");
  const volume = page.getByRole("slider", { name: "Volume" });
  await expect(volume).toHaveValue("80");
  const { x, y } = await centreOf(volume);
  // Starts 100 pixels left of the slider's middle, where a tap would set a lower value. With just
  // 2 pixels across the value must stay at 80, while 50 across from the same point must change it.
  await dragWithFinger(page, { x: x - 100, y }, 2, -120);
  await expect(volume).toHaveValue("80");
  await dragWithFinger(page, { x: x - 100, y }, 50);
  await expect(volume).not.toHaveValue("80");
  await expect(page.getByText(`${await volume.inputValue()}%`)).toBeVisible();
});

test("a choice, a switch and a slider are kept, or go back when refused", async ({ page }) => {
  await openRow(page, "Video");
  const resolution = page.getByRole("combobox", { name: "Video resolution" });
  const chosen = () => resolution.locator("option:checked").innerText();
  const flip = page.getByRole("switch", { name: "Flip image" });

  await resolution.selectOption("Low");
  await flip.click();
  await expect(flip).toBeChecked();
  await refuseNextChange(page);
  await resolution.selectOption("High");
  await expectRefusal(page, CAMERA);
  // "Low" was accepted and "High" refused, so the choice returns to "Low" and not to what it was
  // at the start.
  expect(await chosen()).toBe("Low");
  await page.evaluate((name) => demoCloud.change(name, "video.flipStatus", 0), CAMERA);
  await expect(flip).not.toBeChecked();

  await press(page, "Back");
  await openRow(page, "Siren");
  const volume = page.getByRole("slider", { name: "Volume" });
  // One step left of 80 is 79. The refused second step would make it 78 and must fall back to 79.
  await volume.press("ArrowLeft");
  await expect(page.getByText("79%")).toBeVisible();
  await refuseNextChange(page);
  await volume.press("ArrowLeft");
  await expectRefusal(page, CAMERA);
  await expect(page.getByText("79%")).toBeVisible();
});

// Registers one test for each tool. The drag functions take the same arguments, so the body
// needn't know which one it got.
for (const [tool, drag] of tools)
  test(`a user draws motion zones with ${tool}`, async ({ page }) => {
    await openRow(page, "Motion");
    await openRow(page, "Motion zones");
    const zone = (column: number) => page.getByRole("checkbox", { name: `Motion zones ${column}, 3` });
    const from = await centreOf(zone(2));
    const to = await centreOf(zone(6));
    await drag(page, from, to.x - from.x);
    await press(page, "Save");

    await openRow(page, "Motion zones");
    // Read after saving and opening the page again, so these are the kept zones, not the drawing.
    // The drag went over columns 2 to 6 of row 3 and cleared them, which leaves 1 and 7 marked.
    const marked = await Promise.all([1, 2, 3, 4, 5, 6, 7].map((column) => zone(column).isChecked()));
    expect(marked).toEqual([true, false, false, false, false, false, true]);
  });

test("a user empties the memory card of a camera", async ({ page }) => {
  await openRow(page, "SD card");
  await expect(page.getByText("12 items")).toBeVisible();
  await pressGrave(page, "Format SD card");
  await pressGrave(page, "Yes");
  // Text is matched in part, but "12 items" doesn't contain "0 items", so the old count can't
  // satisfy this.
  await expect(page.getByText("0 items")).toBeVisible();
});
