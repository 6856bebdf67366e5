/*
 * Tests three behaviours of the sign-in screen and of storage in a real browser. The first two
 * send details that are refused and work on the alert that appears: one by keyboard, the other
 * through the page's history. The third signs in properly, then reads IndexedDB from inside the
 * page and hands back only plain values for the assertions.
 */
import { expect, test } from "@playwright/test";
import { account, signIn, submitSignIn } from "./support";

const refused = { email: account.email, password: "Wrong-password-1" };

test("an alert holds the keyboard until it is answered", async ({ page }) => {
  await submitSignIn(page, refused);
  const alert = page.getByRole("alertdialog", { name: "Unable to sign in" });
  await expect(alert.getByRole("button")).toBeFocused();
  // If focus could leave the alert, the x might land in the password field; the unchanged value
  // checked last rules that out.
  await page.keyboard.press("Tab");
  await page.keyboard.type("x");
  await page.keyboard.press("Escape");
  await expect(alert).toHaveCount(0);
  await expect(page.getByPlaceholder("Password")).toHaveValue(refused.password);
});

test("the browser's back button closes an alert first, then goes back a screen", async ({ page }) => {
  await submitSignIn(page, refused);
  const alert = page.getByRole("alertdialog");
  await expect(alert).toBeVisible();

  await page.evaluate(() => window.history.back());
  await expect(alert).toHaveCount(0);
  await expect(page.getByPlaceholder("Email")).toHaveValue(refused.email);
  await page.evaluate(() => window.history.back());
  await expect(page.getByPlaceholder("Email")).toHaveCount(0);
  await expect(page.getByRole("button", { name: "Sign in" })).toBeVisible();
});

test("secrets are kept encrypted, under a key that no script can read out", async ({ page }) => {
  await signIn(page);
  const kept = await page.evaluate(async () => {
    const settle = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const database = await settle(indexedDB.open("secure-store"));
    const all = (name: string) => settle(database.transaction(name).objectStore(name).getAll());
    // exportKey rejects when a key is not extractable, and the second handler below turns that
    // into false.
    const [key] = await all("keys");
    const secrets = await all("secrets");
    return {
      isKeyReadable: await crypto.subtle.exportKey("raw", key).then(
        () => true,
        () => false,
      ),
      secrets: secrets.map(({ text }) => new TextDecoder().decode(text)),
    };
  });
  expect(kept.isKeyReadable).toBe(false);
  expect(kept.secrets).toHaveLength(1);
  // Plain JSON or a token would be printable ASCII from end to end; decoded ciphertext is not.
  expect(kept.secrets[0]).not.toMatch(/^[\x20-\x7e]+$/);
});
