import { expect, test } from "@playwright/test";
import { collectComplaints, pressGrave, signIn } from "./support";

/** On the dashboard from the start, and high up in the list of devices. */
const DEVICE = "Back door";

test("a device that is removed is gone from the lists, the dashboard and the next start", async ({
  page,
}) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  const named = page.getByText(DEVICE, { exact: true });
  const openList = async () => {
    await page.getByRole("tab", { name: "Devices" }).click();
    await expect(page.getByRole("button", { name: /^Basement window/ })).toBeVisible();
  };
  await expect(named).toHaveCount(1);
  await openList();
  await expect(named).toHaveCount(2);

  await page.getByRole("button", { name: new RegExp(`^${DEVICE}`) }).click();
  await page.getByRole("button", { name: "Device settings" }).click();
  await pressGrave(page, "Remove device");
  await pressGrave(page, "Remove");
  await expect(page.getByText(`Removing ${DEVICE}...`)).toBeVisible();
  await expect(named).toHaveCount(0);
  await openList();
  await expect(named).toHaveCount(0);

  // A browser takes back what the cloud hasn't heard of, and the demo's cloud what it hasn't stored.
  await page.waitForFunction(
    (record) => !localStorage.getItem("demoCloud")?.replaceAll("\\", "").includes(record),
    `"name":"${DEVICE}"`,
  );
  await page.reload();
  await openList();
  await expect(named).toHaveCount(0);
  expect(complaints).toEqual([]);
});
