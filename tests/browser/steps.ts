/*
 * Signs in with the demo account. The first "Sign in" opens the form, the second sends it, and
 * five tabs mean that home has come.
 */
import { expect, type Page } from "@playwright/test";
import account from "../../src/demo-cloud/demoAccount.json";

export async function signIn(page: Page): Promise<void> {
  await page.goto("/");
  await page.getByRole("button", { name: "Sign in" }).click();
  await page.getByPlaceholder("Email").fill(account.email);
  await page.getByPlaceholder("Password").fill(account.password);
  await page.getByRole("button", { name: "Sign in" }).click();
  await expect(page.getByRole("tab")).toHaveCount(5);
}
