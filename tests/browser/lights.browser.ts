/*
 * Operates the lamp controls by touch and compares what the rings, the tiles and the demo cloud
 * make of it. Changes go in three ways: by finger on a ring, through a scene, and from the cloud
 * as if another phone had made them. Levels reached by dragging are read from the ring and then
 * looked for elsewhere, so the tests don't depend on how far a drag turns it.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger, ring, touchRing } from "./gestures";
import { collectComplaints, press, signIn } from "./support";

const LAMP = "Living room lamp";

/** The first device of a kind is opened through the offer of a tour. */
async function openFirst(page: Page, name: string): Promise<void> {
  // Only the beginning is matched, because the tile's text goes on with the state, such as its
  // percentage.
  await page.getByRole("button", { name: new RegExp(`^${name}`) }).click();
  await press(page, "Maybe later");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(page.getByRole("heading", { name })).toBeVisible();
}

/**
 * Reads once without waiting, so callers wrap it in a poll.
 */
const shown = (page: Page, name: string) => ring(page, name).getAttribute("aria-valuetext");

/**
 * The ring's centre is measured once, as plain coordinates. If it were still moving, the finger
 * would come down beside it; hence the wait for it to be still. A positive `dy` moves the finger
 * down.
 */
async function dim(page: Page, dy: number): Promise<void> {
  // The page may still be sliding in.
  await (await ring(page, "Brightness").elementHandle())?.waitForElementState("stable");
  await dragWithFinger(page, await centreOf(ring(page, "Brightness")), 0, dy);
}

test("a lamp is dimmed, coloured and warmed, and looks as before after a scene", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  await openFirst(page, LAMP);

  await expect(ring(page, "Brightness")).toHaveAttribute("aria-valuenow", "80");
  await dim(page, 60);
  await expect(ring(page, "Brightness")).not.toHaveAttribute("aria-valuenow", "80");
  // Kept for the comparison after the reload, when the tile must show the same number.
  const level = await ring(page, "Brightness").getAttribute("aria-valuenow");

  await press(page, "Temperature");
  await touchRing(page, "Temperature", 90);
  await expect.poll(() => shown(page, "Temperature")).toBe("4600 K");
  await press(page, "Colors");
  await touchRing(page, "Colors", 270);
  await expect.poll(() => shown(page, "Colors")).toBe("Turquoise");

  await page.getByRole("tab", { name: "Scenes" }).click();
  await page.getByRole("radio", { name: /^Cocktail/ }).click();
  await page.getByRole("tab", { name: "Light" }).click();
  await expect(page.getByText('Scene: "Cocktail"')).toBeVisible();
  await page.getByRole("button", { name: /Deactivate/ }).click();
  // The colour chosen before the scene has to come back, not the scene's own or a default.
  await expect.poll(() => shown(page, "Colors")).toBe("Turquoise");

  // The last change goes out after a short rest.
  await page.waitForTimeout(1000);
  await page.reload();
  await expect(page.getByRole("button", { name: new RegExp(`^${LAMP}`) })).toContainText(`${level}%`);
  expect(complaints).toEqual([]);
});

test("the control that is open follows another phone", async ({ page }) => {
  await signIn(page);
  await openFirst(page, LAMP);
  await expect(ring(page, "Brightness")).toHaveAttribute("aria-valuenow", "80");
  // The function runs in the page, where the constants of this test don't exist, so they are
  // handed over as arguments.
  const change = (settingId: string, value: string | number) =>
    page.evaluate(([name, setting, to]) => demoCloud.change(name, setting, to), [
      LAMP,
      settingId,
      value,
    ] as const);

  await change("light.brightness", 30);
  await expect(ring(page, "Brightness")).toHaveAttribute("aria-valuenow", "30");
  // Brightness is open at this moment. A new colour has to bring up the ring for colours without a
  // touch.
  await change("light.color", "#0000FF");
  await expect.poll(() => shown(page, "Colors")).toBe("Blue");
  await change("light.scene", "rainbow");
  await expect(page.getByText('Scene: "Rainbow"')).toBeVisible();
  await change("light.stateOn", 0);
  await expect(page.getByRole("button", { name: /Turn on/ })).toBeVisible();
});

test("lights that differ become one group", async ({ page }) => {
  await signIn(page);
  const group = page.getByRole("button", { name: /^Living room lights/ });
  await expect(group).toContainText("Mixed brightness");
  await group.click();
  // The tile says "mixed" as well, so the last match is taken.
  await expect(page.getByText(/mixed/i).last()).toBeVisible();
  await dim(page, 40);
  // Counts the word on the whole page, so after one drag neither the open control nor a tile may
  // still say it.
  await expect(page.getByText(/mixed/i)).toHaveCount(0);
  const level = await ring(page, "Brightness").getAttribute("aria-valuenow");

  await press(page, "Close");
  await expect(group).toContainText(`${level}%`);
  // The member's own tile must show the group's level, which proves that the change reached the
  // lamp.
  await expect(page.getByRole("button", { name: new RegExp(`^${LAMP}`) })).toContainText(`${level}%`);
});
