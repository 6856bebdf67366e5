/*
 * Imitates a release under an open page by rewriting responses: the Account chunk is missing and
 * the start page names another index file until the page navigates again.
 */
import { expect, test } from "@playwright/test";
import { expectHome, signIn } from "./support";

test("a page that was left open over a new release goes on with that by itself", async ({ page }) => {
  await signIn(page);
  let isOld = true;
  // The new release has other files, and the old ones are gone.
  await page.route("**/Account-*.js", (route) => (isOld ? route.fulfill({ status: 404 }) : route.continue()));
  await page.route("/", async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    const isStart = route.request().isNavigationRequest();
    if (isStart) isOld = false;
    await route.fulfill({ response, body: isStart ? text : text.replaceAll("/index-", "/index-new-") });
  });
  const account = page.getByRole("tab", { name: "Account" });
  // The click itself has to cause the reload, so the wait for it starts together with the click.
  await Promise.all([page.waitForEvent("load"), account.click()]);
  await expectHome(page);
  await account.click();
  await expect(page.getByText("Sign out").or(page.getByText("About"))).toBeVisible();
});
