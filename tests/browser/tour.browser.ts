/*
 * Leads a new user through the guided tours of a light and of a camera, making at each step the
 * gesture that the tour asks for. A running tour shows itself by one hint and one exit button:
 * findHint waits for both and returns where the hint is, and expectNoTour waits until both are
 * gone. As the hint moves from step to step, its place is read again before each gesture that
 * relies on it.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, type Point, pinch, tools, untilAtRest } from "./gestures";
import { collectComplaints, press, pressGrave, signIn } from "./support";
import { openHome, tile } from "./tiles";

const LAMP = /^Living room lamp/;

/** Other kinds of lights have tours of their own, and go on offering them. */
const nudgeOf = (page: Page, name: string) =>
  page.getByTestId("lightTile_tile").filter({ hasText: name }).getByTestId("nudge");

/** Presses the lamp's tile beside its icon and its level, and takes up the offer. */
async function startTour(page: Page): Promise<void> {
  // Needs a user who hasn't had the tour yet, as it relies on the nudge and on the offer that
  // follows.
  await signIn(page);
  await expect(nudgeOf(page, "Living room lamp")).toBeVisible();
  await page
    .getByRole("button", { name: LAMP })
    .first()
    .click({ position: { x: 20, y: 12 } });
  await untilAtRest(page.getByRole("button", { name: "Start tour" }));
  await press(page, "Start tour");
  await expect(page.getByTestId("deepTile")).toBeVisible();
  // On its way down, the sheet still takes what is pressed.
  await expect(page.getByText("Welcome!")).toHaveCount(0);
}

/** Where the running step shows its gesture. */
async function findHint(page: Page): Promise<Point> {
  // Counting exactly one also waits out a change of steps, when there may be no hint for a moment.
  await expect(page.getByTestId("tour_hint")).toHaveCount(1);
  await expect(page.getByTestId("header_touchable_header_exit")).toHaveCount(1);
  return centreOf(page.getByTestId("tour_hint"));
}

/**
 * Looks for the hint inside the button, which shows that the step is about this button and not
 * merely that some hint is visible.
 */
const hintOf = (page: Page, button: string) =>
  page.getByRole("button", { name: button, exact: true }).getByTestId("tour_hint");

const expectNoTour = async (page: Page) => {
  await expect(page.getByTestId("tour_hint")).toHaveCount(0);
  await expect(page.getByTestId("header_touchable_header_exit")).toHaveCount(0);
};

// The same tour is run once for each tool, with that tool's own way of dragging.
for (const [tool, drag] of tools)
  test(`a new user is led through a light with ${tool}, once`, async ({ page }) => {
    const complaints = collectComplaints(page);
    await startTour(page);

    const middle = await findHint(page);
    await expect(page.getByRole("tab", { name: "Timer" })).toBeDisabled();
    // Starts 120 pixels to the right of the hint, at 315 if its middle is at 195, so the gesture
    // counts beside the hint as well. The next drag starts on the hint itself.
    await drag(page, { x: middle.x + 120, y: middle.y }, -20, 60);
    await drag(page, await findHint(page), 0, 40);
    for (const button of ["Temperature", "Colors"]) {
      // Without this check, the press could come while the step before is still running.
      await expect(hintOf(page, button)).toHaveCount(1);
      await findHint(page);
      await press(page, button);
    }
    await expect(page.getByText("You're ready!")).toBeVisible();
    await pressGrave(page, "Okay");
    await expectNoTour(page);
    await expect(page.getByRole("tab", { name: "Timer" })).toBeEnabled();

    await page.reload();
    // The tile is awaited first, because a page that is still loading has no nudge either and
    // would pass the check below.
    await expect(page.getByRole("button", { name: LAMP }).first()).toBeVisible();
    await expect(nudgeOf(page, "Living room lamp")).toHaveCount(0);
    await expectNoTour(page);
    expect(complaints).toEqual([]);
  });

test("a user who leaves the tour has the whole page, and isn't asked again", async ({ page }) => {
  await startTour(page);
  await findHint(page);
  await press(page, "Exit");
  await expectNoTour(page);
  // This tab is disabled while the tour runs, so being able to choose it shows that the page is
  // free again.
  await page.getByRole("tab", { name: "Timer" }).click();
  await expect(page.getByRole("tab", { name: "Timer", selected: true })).toBeVisible();
});

test("a new user is led through a camera that turns", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openHome(page, "Home office camera");
  await page.evaluate(() => demoCloud.change("Home office camera", "privacyMode", false));
  await tile(page, "Home office camera").click();
  await untilAtRest(page.getByRole("button", { name: "Start tour" }));
  await press(page, "Start tour");

  // A point inside the camera's picture, at the middle of a window 390 wide. Both pinches use it,
  // so the window has to be back at that size for the second.
  const picture = { x: 195, y: 160 };
  await findHint(page);
  await pinch(page, picture, "open");
  await expect(hintOf(page, "Pan & Tilt")).toHaveCount(1);
  await press(page, "Pan & Tilt");
  const toRight = page.getByRole("button", { name: "Turn right" });
  await expect(toRight).toBeEnabled();
  const { x, y } = await centreOf(toRight);
  await findHint(page);
  // The middle of the picture is where the finger touches.
  const finger = await centreOf(page.getByTestId("tour_hint").locator("svg").first());
  // The straight distance counts: 18 pixels across and 24 down make 30, which is already too far.
  expect(Math.hypot(finger.x - x, finger.y - y)).toBeLessThan(30);
  // The mouse button stays down for 100 milliseconds, as a finger would, instead of being released
  // at once.
  await page.mouse.click(x, y, { delay: 100 });
  // After the turn, the hint is on the same button again, this time to leave the controls that the
  // first press opened.
  await expect(hintOf(page, "Pan & Tilt")).toHaveCount(1);
  await press(page, "Pan & Tilt");

  // The step has to be running before the window turns. After it has turned back, the hint must
  // still be there, so the tour has survived both changes.
  await findHint(page);
  await page.setViewportSize({ width: 844, height: 390 });
  // Nobody turns a phone back at once.
  await untilAtRest(page.getByTestId("tour_hint"));
  await page.setViewportSize({ width: 390, height: 844 });
  await findHint(page);
  // A gesture only counts once it is asked for.
  await expect(async () => {
    // toPass repeats the whole block until it succeeds. The short timeout of two seconds lets a
    // pinch that came too early be followed by another, instead of using up the time on waiting.
    await pinch(page, picture, "close");
    await expect(page.getByText("You're ready!")).toBeVisible({ timeout: 2_000 });
  }).toPass();
  await pressGrave(page, "Okay");
  await expectNoTour(page);
  expect(complaints).toEqual([]);
});
