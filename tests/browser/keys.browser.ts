/*
 * Walks through the app with the keyboard and checks where the focus lands. `goOn` is the single
 * step the walks are built from: it presses Tab and reports the name and visibility of what has
 * the focus now. One test collects the names along a walk, another searches by name for the next
 * control, and the last follows the focus through deleting and undoing. Focus left by one step is
 * where the next begins, so the order of the steps matters.
 */
import { expect, type Page, test } from "@playwright/test";
import { account, signIn } from "./support";

/** Where the next press on the Tab key leads, and whether that can be seen. */
async function goOn(page: Page) {
  await page.keyboard.press("Tab");
  return page.evaluate(() => {
    const { activeElement: element, body } = document;
    // After the last element the browser's own buttons have their turn.
    if (!element || element === body) return { name: "", isShown: true };
    // A label wins over the text. Without one, the text of all the contents counts, so the name of
    // a tile runs on after the device's name.
    const name = element.getAttribute("aria-label") ?? element.textContent ?? "";
    // With these options, elements that are fully transparent or have hidden visibility count as
    // not shown, even though they take up room.
    return { name, isShown: element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) };
  });
}

test("keys lead through what shows, and to nothing in the tabs that don't", async ({ page }) => {
  await signIn(page);
  const reached = async (steps: number) => {
    const names: string[] = [];
    for (let step = 0; step < steps; step++) {
      const { name, isShown } = await goOn(page);
      // The name is compared with itself just so that a failure says which element was hidden.
      expect({ name, isShown }).toEqual({ name, isShown: true });
      names.push(name);
    }
    return names;
  };
  await expect(page.getByRole("switch", { name: "Coffee maker" })).toBeVisible();
  // In a list this looks for an entry that is exactly "Coffee maker", as the switch is called.
  expect(await reached(25)).toContain("Coffee maker");

  await page.getByRole("tab", { name: "Account" }).click();
  await expect(page.getByText("Contact support")).toBeVisible();
  // Joined into one string, the names are searched for parts, so a tile whose longer text merely
  // contains "Coffee maker" would be caught too.
  const names = (await reached(25)).join();
  expect(names).toContain("Contact support");
  expect(names).not.toContain("Coffee maker");

  await page.getByRole("tab", { name: "Home" }).click();
  await page.getByRole("switch", { name: "Coffee maker" }).click();
});

test("keys alone sign in, set a timer, delete a rule and take it back", async ({ page }) => {
  const { keyboard } = page;
  // Tab is pressed before the first look, so an element that already has the focus is not found at
  // once. After 40 presses without a match it throws, naming what was sought.
  const goTo = async (wanted: RegExp) => {
    for (let step = 0; step < 40; step++) if (wanted.test((await goOn(page)).name)) return;
    throw new Error(`No key leads to ${wanted}`);
  };
  const pressEnter = () => keyboard.press("Enter");
  const focused = page.locator(":focus");

  await page.goto("/");
  await expect(page.getByRole("button", { name: "Sign in" })).toBeVisible();
  await goTo(/^Sign in$/);
  await pressEnter();
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await goTo(/^Email$/);
  await keyboard.type(account.email);
  await goTo(/^Password$/);
  await keyboard.type("not-the-password-1");
  await goTo(/^Sign in$/);
  await pressEnter();
  await expect(page.getByRole("alertdialog")).toBeVisible();
  // No Tab comes first: the dialog must have taken the focus itself, and must hand it back to the
  // button that was pressed.
  await pressEnter();
  await expect(focused).toHaveText("Sign in");
  await keyboard.press("Shift+Tab");
  await goTo(/^Password$/);
  // Selects the wrong password, so that typing replaces it instead of adding to it.
  await keyboard.press("ControlOrMeta+a");
  await keyboard.type(account.password);
  await pressEnter();
  await expect(page.getByRole("switch", { name: "Coffee maker" })).toBeVisible();

  // The dot asks for at least one more character, which passes over the switch, named just "Coffee
  // maker", and stops at the tile.
  await goTo(/^Coffee maker./);
  await pressEnter();
  await expect(page.getByRole("tab", { name: "Timer" })).toBeVisible();
  await expect(page).toHaveTitle(/^Coffee maker /);
  await goTo(/^Timer$/);
  await pressEnter();
  await goTo(/^min$/);
  // Faster than the wheel turns, as by a key that is held.
  for (const key of ["ArrowUp", "ArrowUp", "ArrowUp", "ArrowDown"]) await keyboard.press(key);
  // Three steps up and one down make two, so from 00 the wheel must show 02. A lost press would
  // give another number.
  await expect(focused).toHaveAttribute("aria-valuetext", "02");
  await expect(page.getByRole("button", { name: "Start" })).toBeEnabled();
  await goTo(/^Start$/);
  await pressEnter();
  await expect(focused).toHaveText("Cancel");
  await goTo(/^Close$/);
  await pressEnter();
  await expect(focused).toContainText("Coffee maker");

  await goTo(/^Rules$/);
  await pressEnter();
  const rule = page.getByText("Bedtime", { exact: true });
  await expect(rule).toBeVisible();
  await goTo(/^Delete Bedtime$/);
  await pressEnter();
  await expect(rule).toBeHidden();
  // Matches the next stop that has any name, so Undo has to follow directly after the deletion.
  await goTo(/./);
  await expect(focused).toHaveText("Undo");
  await pressEnter();
  await expect(rule).toBeVisible();
  await expect(focused).toHaveAccessibleName("Delete Bedtime");
});

test("who deletes a rule on its own page, and takes it back, goes on there", async ({ page }) => {
  const { keyboard } = page;
  const focused = page.locator(":focus");
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).press("Enter");
  const rule = page.getByRole("button", { name: /^Bedtime/ });
  await rule.press("Enter");
  await page.getByRole("button", { name: "Delete automation" }).press("Enter");
  await expect(page.getByText("Undo")).toBeVisible();
  // The rule below has the keyboard meanwhile.
  await expect(focused).toBeVisible();
  await keyboard.press("Tab");
  await expect(focused).toHaveText("Undo");
  await keyboard.press("Enter");
  // Here the focus returns to the rule itself, whereas undoing in the list leads to its delete
  // button.
  await expect(rule).toBeFocused();
});
