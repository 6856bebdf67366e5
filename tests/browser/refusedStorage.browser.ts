/*
 * Signs in where merely reading window.localStorage or window.sessionStorage throws, and expects a
 * working home without complaints.
 */
import { expect, test } from "@playwright/test";
import { collectComplaints, signIn } from "./support";
import { tile } from "./tiles";

test("a browser that keeps nothing for a page shows the home all the same", async ({ page }) => {
  const complaints = collectComplaints(page);
  // Init scripts run before the page's own, so this has to be registered before signIn loads the
  // app.
  await page.addInitScript(() => {
    for (const storage of ["localStorage", "sessionStorage"])
      Object.defineProperty(window, storage, {
        get() {
          throw new DOMException("The page may keep nothing", "SecurityError");
        },
      });
  });
  await signIn(page);
  await expect(tile(page, "Coffee maker")).toContainText("On");
  expect(complaints).toEqual([]);
});
