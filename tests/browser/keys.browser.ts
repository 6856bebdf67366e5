import { expect, type Page, test } from "@playwright/test";
import { signIn } from "./support";

/** Where the next press on the Tab key leads, and whether that can be seen. */
async function goOn(page: Page) {
  await page.keyboard.press("Tab");
  return page.evaluate(() => {
    const { activeElement: element, body } = document;
    // After the last element the browser's own buttons have their turn.
    if (!element || element === body) return { name: "", isShown: true };
    const name = element.getAttribute("aria-label") ?? element.textContent ?? "";
    return { name, isShown: element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) };
  });
}

test("keys lead through what shows, and to nothing in the tabs that don't", async ({ page }) => {
  await signIn(page);
  const reached = async (steps: number) => {
    const names: string[] = [];
    for (let step = 0; step < steps; step++) {
      const { name, isShown } = await goOn(page);
      expect({ name, isShown }).toEqual({ name, isShown: true });
      names.push(name);
    }
    return names;
  };
  expect(await reached(25)).toContain("Coffee maker");

  await page.getByRole("tab", { name: "Account" }).click();
  await expect(page.getByText("Contact support")).toBeVisible();
  const names = (await reached(25)).join();
  expect(names).toContain("Contact support");
  expect(names).not.toContain("Coffee maker");

  await page.getByRole("tab", { name: "Home" }).click();
  await page.getByRole("switch", { name: "Coffee maker" }).click();
});
