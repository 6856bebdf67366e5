/*
 * Checks the app in a desktop window with a mouse and no touch. One group of tests measures where
 * the visible controls lie: pages before the sign-in and behind the tabs must keep to a centred
 * column 640 pixels wide, while the dashboard must reach beyond it. The others press, scroll and
 * drag in pages where the window's shape matters, such as a camera's picture or a light's rings,
 * some of them in a window only 390 pixels high. Measurements are taken once and don't retry, so a
 * test first waits for something that shows the page is there.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithMouse, ring, untilAtRest } from "./gestures";
import { account, press, signIn } from "./support";
import { openHome, tile } from "./tiles";

const WINDOW = { width: 1280, height: 800 };
test.use({ viewport: WINDOW, hasTouch: false });

/** Whatever reaches beyond a page as wide as reads well, by its name. */
const findSpread = (page: Page) =>
  page.evaluate(() => {
    // In a window 1280 wide the margin is 320, so the column runs from 320 to 960. The pixel of
    // tolerance below lets a part begin at 319 or end at 961.
    const margin = (innerWidth - 640) / 2;
    const parts = document.querySelectorAll(
      "button, input, select, textarea, hr, [role=button], [role=link], [role=switch], [role=checkbox], [role=radio]",
    );
    return [...parts]
      .filter((part) => part.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
      .filter((part) => !part.closest("[aria-hidden=true], [inert]"))
      .filter((part) => {
        const { left, right, width } = part.getBoundingClientRect();
        return width > 0 && (left < margin - 1 || right > innerWidth - margin + 1);
      })
      .map((part) => part.getAttribute("aria-label") || part.textContent || part.outerHTML.slice(0, 80));
  });

test("the pages before the sign-in are columns, and keep what was typed when the window changes", async ({
  page,
}) => {
  await page.goto("/");
  await expect(page.getByRole("button", { name: "Create account" })).toBeVisible();
  expect(await findSpread(page)).toEqual([]);
  await press(page, "Sign in");
  const email = page.getByPlaceholder("Email");
  await email.fill(account.email);
  expect(await findSpread(page)).toEqual([]);
  for (const width of [390, 820]) {
    await page.setViewportSize({ width, height: 1180 });
    await expect(email).toHaveValue(account.email);
  }
});

/**
 * Matches the beginning of a name, which is read as a pattern. Several buttons may fit, so callers
 * take the first.
 */
const row = (page: Page, name: string) => page.getByRole("button", { name: new RegExp(`^${name}`) });

/** From the tab that is open, what to press and what then shows. */
const walks: Record<string, readonly (readonly [press: string, shows: string])[]> = {
  Account: [
    ["Alex Morgan", "Sign out"],
    ["Name", "Update"],
  ],
  Rules: [["Porch and garden", "Delete automation"]],
  Activity: [["Filter", "Reset"]],
  Devices: [
    ["Back door", "Device settings"],
    ["Device settings", "Remove device"],
  ],
};

test("in a wide window every page but the dashboard is a column, as wide as reads well", async ({ page }) => {
  await signIn(page);
  const tiles = page.getByRole("switch", { name: "Coffee maker" });
  await expect(tiles).toBeVisible();
  // Shows as well that the search finds something where there is something to find; the empty
  // lists expected below would prove little otherwise.
  expect(await findSpread(page)).not.toEqual([]);

  for (const [tab, steps] of Object.entries(walks)) {
    await page.getByRole("tab", { name: tab }).click();
    await expect(row(page, steps[0][0]).first()).toBeVisible();
    // The name stands on both sides so that a failure tells which page it was.
    expect([tab, await findSpread(page)]).toEqual([tab, []]);
    // Each step starts on the page the one before has opened: "Device settings" is what the first
    // step under Devices waits for and what the second presses.
    for (const [name, shown] of steps) {
      await row(page, name).first().click();
      await expect(row(page, shown).first()).toBeVisible();
      expect([name, await findSpread(page)]).toEqual([name, []]);
    }
    // The next tab is pressed in a freshly loaded app, not from within the pages these steps
    // opened.
    await page.reload();
  }
});

test("the wheel scrolls a page from beside it, too", async ({ page }) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Devices" }).click();
  const first = row(page, "Attic window");
  await expect(first).toBeInViewport();
  // At 60 the pointer is well left of the column, which begins at 320.
  await page.mouse.move(60, 400);
  await page.mouse.wheel(0, 600);
  await expect(first).not.toBeInViewport();
});

test("a camera's picture is seen whole above its buttons, and fills the window when it is asked to", async ({
  page,
}) => {
  await openHome(page, "Home office camera");
  await page.evaluate(() => demoCloud.change("Home office camera", "privacyMode", false));
  await tile(page, "Home office camera").click();
  await press(page, "Maybe later");
  await expect(page.getByText("LIVE", { exact: true })).toBeVisible();
  const picture = page.getByTestId("VideoContent");
  // Without a box the window's own size steps in and still fails: 1280 / 800 is 1.6, and the ratio
  // must be within 0.05 of 1.78.
  const { width, height } = (await picture.boundingBox()) ?? WINDOW;
  expect(width).toBeGreaterThan(900);
  expect(width / height).toBeCloseTo(16 / 9, 1);

  const buttons = await Promise.all(
    ["Capture", "Auto-track"].map((name) => centreOf(page.getByRole("button", { name }))),
  );
  expect(buttons[1].y).toBe(buttons[0].y);
  // The buttons stay as close together as in a column, though the picture above them is wider than
  // one.
  expect(buttons[1].x - buttons[0].x).toBeLessThan(640);
  await expect(page.getByRole("button", { name: "Capture" })).toBeInViewport({ ratio: 1 });

  await picture.dblclick();
  // Polled, since the picture may take a moment to grow to its full size.
  await expect.poll(() => picture.boundingBox()).toEqual({ x: 0, y: 0, ...WINDOW });
});

test("a mouse gets to the end of a camera's tour, which asks fingers to pinch and a phone to be turned", async ({
  page,
}) => {
  await openHome(page, "Driveway");
  await tile(page, "Driveway").click();
  await untilAtRest(page.getByRole("button", { name: "Start tour" }));
  await press(page, "Start tour");
  const picture = page.getByTestId("VideoContent");
  const hint = page.getByTestId("tour_hint");
  await expect(hint).toHaveCount(1);
  await picture.dblclick();
  await expect.poll(() => picture.boundingBox()).toEqual({ x: 0, y: 0, ...WINDOW });
  // The second double click leaves the full window again; only then is the hint looked for on the
  // Light tab.
  await picture.dblclick();
  await expect(page.getByRole("tab", { name: "Light" }).getByTestId("tour_hint")).toBeVisible();
});

test("in a low window a ring is smaller, and follows the mouse as before", async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await openHome(page, "Living room lamp");
  await tile(page, "Living room lamp").click();
  await press(page, "Maybe later");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  const brightness = ring(page, "Brightness");
  // The drag below counts from this value.
  await expect(brightness).toHaveAttribute("aria-valuenow", "80");
  await expect(ring(page, "Colors")).toBeInViewport({ ratio: 0.99 });
  await untilAtRest(brightness);
  const { height } = (await brightness.boundingBox()) ?? WINDOW;
  // Straight down by a quarter of the ring's own height, so the distance shrinks with the ring.
  // From 80 the value has to fall to between 20 and 29.
  await dragWithMouse(page, await centreOf(brightness), 0, height / 4);
  await expect(brightness).toHaveAttribute("aria-valuenow", /^2\d$/);
});

test("a scene's light is set on a phone that is turned on its side", async ({ page }) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).click();
  await page.getByRole("tab", { name: "Scenes" }).click();
  await row(page, "Movie night").first().click();
  await press(page, "Edit, Living room lamp");
  await press(page, "Edit");
  await expect(ring(page, "Colors")).toBeVisible();
  // Turned only now, with the colour page already open, so the page has to rearrange itself.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.getByText("Temperature", { exact: true })).toBeInViewport({ ratio: 1 });
  const header = await page.getByRole("heading", { name: "Set Color" }).boundingBox();
  const colors = await ring(page, "Colors").boundingBox();
  // The ring has to begin below the heading's lower edge: a heading at 10 that is 40 high asks for
  // more than 50.
  expect(colors?.y).toBeGreaterThan((header?.y ?? 0) + (header?.height ?? 0));
});
