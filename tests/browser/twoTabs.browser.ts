import { expect, test } from "@playwright/test";
import { collectComplaints, expectHome, signIn } from "./support";
import { tile } from "./tiles";

test("two tabs are two phones of one home, and neither undoes what the other changes", async ({
  context,
  page,
}) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  const other = await context.newPage();
  await other.goto("/");
  await expectHome(other);

  await page.getByRole("switch", { name: "Coffee maker", exact: true }).click();
  await expect(tile(other, "Coffee maker")).toContainText("Off");

  await Promise.all([
    page.evaluate(() => demoCloud.change("Porch light", "powerStateOn", 0)),
    other.evaluate(() => demoCloud.change("Living room lamp", "light.stateOn", 0)),
  ]);
  for (const tab of [page, other])
    for (const name of ["Porch light", "Living room lamp"])
      await expect(tile(tab, name)).toContainText("Off");
  for (const tab of [page, other]) {
    await tab.reload();
    for (const name of ["Coffee maker", "Porch light", "Living room lamp"])
      await expect(tile(tab, name)).toContainText("Off");
  }
  expect(complaints).toEqual([]);
});
