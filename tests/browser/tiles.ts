/*
 * Gives a test a dashboard with the tiles it needs and ways to get around in it. openHome prepares
 * an empty dashboard, signs in and hands over to addTiles, which picks devices by the beginning of
 * their labels; tile finds them afterwards in the same way.
 */
import { expect, type Page } from "@playwright/test";
import { press, pressGrave, signIn } from "./support";

/** A tile opens its device where it is pressed, and acts on it where its icon is. */
export const tile = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).first();

export async function addTiles(page: Page, ...names: string[]): Promise<void> {
  await press(page, "Quick actions");
  await page.getByRole("dialog").getByRole("button", { name: "Add tiles" }).click();
  for (const name of names)
    await page
      .getByRole("checkbox", { name: new RegExp(`^${name},`) })
      .first()
      .click();
  await press(page, "Done");
  await expect(tile(page, names[0] ?? "")).toBeVisible();
}

/** Signs in and puts these tiles on an empty dashboard. */
export async function openHome(page: Page, ...names: string[]): Promise<void> {
  // The app has to find this when it first loads, so it must be registered before signIn opens the
  // page.
  await page.addInitScript(() => localStorage.setItem("demoDashboard", "true"));
  await signIn(page);
  await addTiles(page, ...names);
  await pressGrave(page, "Hide");
}

export async function chooseLocation(page: Page, name: string): Promise<void> {
  await press(page, "Home manager");
  // The name can occur more than once, and the last match is taken.
  await page.getByText(name, { exact: true }).last().click();
  await expect(page.getByRole("heading", { name })).toBeVisible();
}

export async function rearrange(page: Page): Promise<void> {
  await press(page, "Home manager");
  await page.getByText("Rearrange dashboard").click();
  await expect(page.getByText("Rearrange dashboard")).toBeHidden();
}
