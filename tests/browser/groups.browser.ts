/*
 * Makes a group of lamps in the demo app, renames it and deletes it, as a user would. The second
 * test leaves the naming page while the request is still on its way. Both find the result by the
 * group's tile on the home page.
 */
import { expect, test } from "@playwright/test";
import { collectComplaints, press, pressGrave, signIn } from "./support";
import { tile } from "./tiles";

test("two lamps become a group, which gets another name and is dissolved", async ({ page }) => {
  // Collecting starts before signing in, so that complaints from there on count in the last check.
  const complaints = collectComplaints(page);
  await signIn(page);
  await press(page, "Quick actions");
  await press(page, "Create a group");
  const list = page.getByTestId("groupSelectDevice");
  await list.getByText("Emma's night light").click();
  // One lamp is no group yet: Next stays disabled until a second one is ticked.
  await expect(page.getByRole("button", { name: "Next" })).toBeDisabled();
  await page.getByRole("checkbox", { name: "Reading corner" }).click();
  await press(page, "Next");
  await page.getByPlaceholder("Enter group name").fill("Cosy lamps");
  await press(page, "Done");

  await tile(page, "Cosy lamps").click();
  await press(page, "Settings");
  await page.getByText("Group name", { exact: true }).click();
  await page.getByPlaceholder("Enter group name").fill("Snug lamps");
  await press(page, "Done");
  await expect(page.getByTestId("groupLanding")).toContainText("Snug lamps");

  await pressGrave(page, "Delete group");
  await pressGrave(page, "Delete");
  await expect(page.getByText("The group “Snug lamps” has been deleted.")).toBeVisible();
  await expect(tile(page, "Snug lamps")).toHaveCount(0);
  expect(complaints).toEqual([]);
});

test("whoever goes back while a group is being made doesn't make it twice", async ({ page }) => {
  await signIn(page);
  await press(page, "Quick actions");
  await press(page, "Create a group");
  await page.getByTestId("groupSelectDevice").getByText("Emma's night light").click();
  await page.getByRole("checkbox", { name: "Reading corner" }).click();
  await press(page, "Next");
  await page.getByPlaceholder("Enter group name").fill("Cosy lamps");
  // The delay must be set before Done is pressed. Its two seconds keep the request open while the
  // test goes back.
  await page.evaluate(() => demoCloud.delay("createDeviceGroup", 2_000));
  await press(page, "Done");
  await page.goBack();
  await expect(page.getByPlaceholder("Enter group name")).toBeVisible();
  // The group arrives although its page was left. An assertion of visibility also fails if its
  // locator matches two elements.
  await expect(tile(page, "Cosy lamps")).toBeVisible();
});
