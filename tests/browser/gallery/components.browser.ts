/*
 * Drives single components of the gallery in a real browser: wheels, sheets, a tooltip, a
 * draggable view, a carousel, toggles and a tab bar. A test opens one gallery page by its title,
 * acts with mouse, finger or keyboard, and then reads what the component shows or has written into
 * the page's "reports" text. Many of these texts grow by one word or number per event, so
 * comparing the whole text also catches a report too many. The gesture tests run once for each
 * entry of tools, and several end with a finger drag that proves that the page can still be
 * scrolled.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger, tools } from "../gestures";
import { addressOf, withGallery } from "./withGallery";

// Registers the hook that serves the built gallery, so it has to run while the file loads, before
// a test calls page.goto.
withGallery();

const reports = (page: Page) => page.getByTestId("reports");

/** Whether the page around a gesture still scrolls. */
async function expectScrollable(page: Page) {
  const offset = () => page.getByTestId("page").evaluate(({ scrollTop }) => scrollTop);
  // The finger travels 200 pixels up, but a browser may keep the first part of a touch for telling
  // a tap from a scroll. More than 100 is therefore enough, and the poll gives the scrolling time
  // to arrive.
  await dragWithFinger(page, { x: 20, y: 600 }, 0, -200);
  await expect.poll(offset).toBeGreaterThan(100);
}

test("wheels start on the values that they are given", async ({ page }) => {
  await page.goto(addressOf("time picker"));
  const wheels = page.getByRole("slider");
  for (const [index, value] of ["02", "30", "1"].entries()) {
    await expect(wheels.nth(index)).toHaveAttribute("aria-valuetext", value);
  }
});

test("a wheel takes the mouse's wheel and the keyboard", async ({ page }) => {
  await page.goto(addressOf("gesture: wheel"));
  await expect(reports(page)).toHaveText("3");
  await page.getByRole("slider").hover();
  await page.mouse.wheel(0, 190);
  // Exactly one number may follow the starting 3, so a wheel that reported the values it passes
  // would fail here. If it settles on 7, the text is "3 7", and the arrow key below makes it "3 7
  // 8".
  await expect(reports(page)).toHaveText(/^3 \d+$/);
  const value = Number(await page.getByTestId("rolled").textContent());
  expect(value).toBeGreaterThan(3);

  await page.getByRole("slider").press("ArrowUp");
  await expect(reports(page)).toHaveText(`3 ${value} ${value + 1}`);
  await page.keyboard.press("Tab");
  await expect(page.getByRole("slider").locator(":focus")).toHaveCount(0);
});

test("of two wheels, the one that the user does not turn gives way at the top", async ({ page }) => {
  await page.goto(addressOf("time picker"));
  const [hours, minutes] = [page.getByRole("slider").first(), page.getByRole("slider").nth(1)];
  // The short timeout ends a vain attempt after two seconds, so that the retry below can soon
  // press the key again.
  const expectTime = async (hour: string, minute: string) => {
    await expect(hours).toHaveAttribute("aria-valuetext", hour, { timeout: 2000 });
    await expect(minutes).toHaveAttribute("aria-valuetext", minute, { timeout: 2000 });
  };
  await hours.hover();
  // Far enough to roll from 02 to the last hour. At 24 the minutes have to give way and go from 30
  // to 00.
  await page.mouse.wheel(0, 3000);
  await expectTime("24", "00");
  // As long as the hours still roll, they have the say.
  await expect(async () => {
    // From 24:00, one minute more is only possible if the hours step back, so the same rule now
    // works the other way: 23 and 01.
    await minutes.press("ArrowUp");
    await expectTime("23", "01");
  }).toPass();
});

test("a sheet that closes under the finger is gone when it is let go", async ({ page }) => {
  await page.goto(addressOf("gesture: sheet"));
  const title = page.getByText("A sheet");
  // The sheet is let go once far below the place where Escape closed it and once only a little
  // below. Neither may bring it back, and the second round also shows that it opens again after
  // the first.
  for (const end of [600, 300]) {
    await page.getByText("Open").click();
    await expect.poll(async () => (await title.boundingBox())?.y).toBeLessThan(205);
    await page.mouse.move(195, 210);
    await page.mouse.down();
    await page.mouse.move(195, 240, { steps: 4 });
    // Closes the sheet while the button is still down, in the middle of the drag.
    await page.keyboard.press("Escape");
    await page.mouse.move(195, end, { steps: 4 });
    await page.mouse.up();
    await expect(title).toBeHidden();
  }
  // One "closed" for each round: letting go adds no "dismissed", which is what a sheet reports
  // when it is dragged away.
  await expect(reports(page)).toHaveText("closed closed");
});

test("a sheet goes on rising when the focus enters it", async ({ page }) => {
  await page.goto(addressOf("gesture: sheet"));
  // Everything happens inside one evaluate, because a round trip between test and browser would
  // give the sheet time to finish rising.
  const jump = await page.getByRole("button", { name: "Open" }).evaluate(async (open: HTMLElement) => {
    open.click();
    let button: HTMLElement | null = null;
    while (!button) {
      // Looks again once per frame, so the button is caught in the first frames of its way up.
      await new Promise(requestAnimationFrame);
      button = document.querySelector("[role=dialog] [data-testid=button_main_container]");
    }
    // Both readings and the focus happen without a pause between them, so no frame can move the
    // sheet meanwhile. A difference can only come from the focus itself, for example from the
    // browser scrolling the button into view.
    const before = button.getBoundingClientRect().top;
    button.focus();
    return before - button.getBoundingClientRect().top;
  });
  expect(jump).toBe(0);
});

test("the space key ticks, switches and chooses", async ({ page }) => {
  await page.goto(addressOf("toggles"));
  // Each row holds a role, which control of that role to take, and its state before and after the
  // key. The constant assertion keeps the roles as literal types, which getByRole asks for.
  for (const [role, index, before, after] of [
    ["checkbox", 0, "true", "false"],
    ["switch", 0, "false", "true"],
    ["radio", 1, "false", "true"],
  ] as const) {
    const control = page.getByRole(role).nth(index);
    await expect(control).toHaveAttribute("aria-checked", before);
    await control.press("Space");
    await expect(control).toHaveAttribute("aria-checked", after);
  }
});

test("a line fits its place in a face that arrives after it", async ({ context, page }) => {
  // The promise below replaces this empty function at once, since its executor runs synchronously.
  let bringFaces = () => {};
  const faces = new Promise<void>((resolve) => {
    bringFaces = resolve;
  });
  // Holds back each font file until bringFaces is called, so the label is first laid out in a
  // fallback face. Playwright asks the newest route first, and fallback passes the request on to
  // those registered earlier.
  await context.route("**/*.woff2", async (route) => {
    await faces;
    await route.fallback();
  });
  await page.setViewportSize({ width: 320, height: 800 });
  // Waiting for the load event could hang here, because the fonts that are being held back can
  // delay it.
  await page.goto(addressOf("tab bar screen"), { waitUntil: "commit" });
  const label = page.getByRole("tab").getByText("Automations");
  await expect(label).toBeVisible();
  bringFaces();
  await page.evaluate(() => document.fonts.ready);
  // Zero means that the text is no wider than its box. The label may be fitted again a little
  // after the fonts are ready, hence the poll.
  await expect.poll(() => label.evaluate((line) => line.scrollWidth - line.clientWidth)).toBe(0);
});

for (const [tool, drag] of tools) {
  test.describe(`with ${tool}`, () => {
    test("a wheel settles on a value, reports it once and lets the page scroll again", async ({ page }) => {
      await page.goto(addressOf("gesture: wheel"));
      await expect(reports(page)).toHaveText("3");
      await drag(page, await centreOf(page.getByRole("slider")), 0, -100);
      await expect(reports(page)).toHaveText(/^3 \d+$/);
      const value = await page.getByTestId("rolled").textContent();
      expect(Number(value)).toBeGreaterThan(3);
      await expect(reports(page)).toHaveText(`3 ${value}`);
      await expectScrollable(page);
    });

    test("a sheet follows: back up from the upper half, away from the lower", async ({ page }) => {
      await page.goto(addressOf("gesture: sheet"));
      await page.getByText("Open").click();
      const title = page.getByText("A sheet");
      const top = async () => (await title.boundingBox())?.y;
      await expect.poll(top).toBeLessThan(230);

      await drag(page, { x: 195, y: 210 }, 0, 120);
      await expect.poll(top).toBeLessThan(230);
      await expect(reports(page)).toHaveText("none");

      // The same start as before, but 400 pixels instead of 120: the short drag lets the sheet
      // come back without a report, the long one dismisses it.
      await drag(page, { x: 195, y: 210 }, 0, 400);
      await expect(title).toBeHidden();
      await expect(reports(page)).toHaveText("dismissed");

      await page.getByText("Open").click();
      await expect.poll(top).toBeLessThan(230);
      await page.keyboard.press("Escape");
      await expect(title).toBeHidden();
      await expect(reports(page)).toHaveText("dismissed closed");
    });

    test("a tooltip is swiped away, and the page scrolls again", async ({ page }) => {
      await page.goto(addressOf("gesture: tooltip"));
      await page.getByText("Push").click();
      const tooltip = page.getByTestId("TooltipTouchable");
      await expect.poll(async () => (await tooltip.boundingBox())?.y).toBeLessThan(780);

      const centre = await centreOf(tooltip);
      await drag(page, centre, -40);
      await expect(reports(page)).toHaveText("none");
      // From the same point, 40 pixels to the left were too few to close the tooltip, and 150 are
      // enough.
      await drag(page, centre, -150);
      await expect(tooltip).toBeHidden();
      await expect(reports(page)).toHaveText("closed");
      await expectScrollable(page);
    });

    test("a drag starts after a rest, goes on beyond the window's edge, and is no press", async ({
      page,
    }) => {
      await page.goto(addressOf("gesture: drag"));
      const view = await centreOf(page.getByTestId("dragged"));
      await drag(page, view, 30, 20, 250);
      await expect(reports(page)).toHaveText("start 50 end");
      await expect(page.getByTestId("travel")).toHaveText("30 20");

      // Ends left of the window: with both centres at x 195, the drag travels -215 and stops at
      // -20. The end must still be reported from out there.
      await drag(page, await centreOf(page.getByTestId("button_text")), -view.x - 20, 0, 250);
      // The pattern leaves no room for "pressed", although this drag began on the button's text.
      // Only the click below may add it.
      await expect(reports(page)).toHaveText(/^start 50 end start [\d.]+ end$/);
      await page.getByText("Press").click();
      await expect(reports(page)).toContainText("pressed");
      await expectScrollable(page);
    });

    test("a carousel reports the page on which a swipe ends", async ({ page }) => {
      await page.goto(addressOf("gesture: carousel"));
      await expect(reports(page)).toHaveText("0");
      await drag(page, { x: 300, y: 60 }, -250);
      await expect(reports(page)).toHaveText("1");
      await drag(page, { x: 300, y: 60 }, -250);
      await expect(reports(page)).toHaveText("2");
    });
  });
}

test("a sheet fits a window that has become smaller, and shows its last line", async ({ page }) => {
  await page.goto(addressOf("overlay, long"));
  await page.setViewportSize({ width: 390, height: 480 });
  await expect(page.getByTestId("overlay_cancel_button")).toBeInViewport();
  const text = page.getByText(/^Hold the phone/);
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the sheet's
  // text first.
  await text.hover();
  await page.mouse.wheel(0, 5000);
  const footer = page.getByRole("button", { name: "Not now" });
  await expect
    .poll(async () => {
      const [last, limit] = [await text.boundingBox(), await footer.boundingBox()];
      // The text must end above the footer: a top of 300 and a height of 60 fit over a footer at
      // 380. While a box is missing the result is not true, and the poll goes on.
      return last && limit && last.y + last.height <= limit.y;
    })
    .toBe(true);
});
