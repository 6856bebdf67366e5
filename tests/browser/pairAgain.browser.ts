/*
 * Pairs a lamp that is already in the home a second time, after the phone has moved to another
 * Wi-Fi. The lamp is renamed and the network changed in the demo cloud first, then the way leads
 * from the device's settings through pairing and back to them. Finding it under the same name with
 * the new network shows that it was updated.
 */
import { expect, test } from "@playwright/test";
import { chooseFound, finish, follow, goHome, PASSWORD } from "./pairingSteps";
import { collectComplaints, press, pressGrave, signIn, untilStored } from "./support";

/** First in the list of devices, which draws only what is near. */
const LAMP = "A lamp";
const NEW_NETWORK = "New router";

test("a lamp is paired anew to change its Wi-Fi, and is still the same lamp", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  await page.evaluate(
    ([name, wifi]) => {
      demoCloud.change("Reading corner", "name", name);
      demoCloud.changePhone({ wifi });
    },
    [LAMP, NEW_NETWORK],
  );
  // The reload would lose the new name if it came before the change was stored.
  await untilStored(page, LAMP);
  await page.reload();

  const openSettings = async () => {
    await page.getByRole("tab", { name: "Devices" }).click();
    await page.getByRole("button", { name: new RegExp(`^${LAMP}`) }).click();
    await page.getByRole("button", { name: /^Device settings/ }).click();
  };
  await openSettings();
  await press(page, "Edit");
  await pressGrave(page, "Re-pair");
  await follow(page, "Yes, it's flashing");
  await press(page, "Continue");
  await page.getByLabel("Wi-Fi password").fill(PASSWORD);
  await press(page, "Continue");
  await chooseFound(page, "Color bulb");
  await finish(page, LAMP);
  await goHome(page);

  await openSettings();
  await expect(page.getByText(NEW_NETWORK)).toBeVisible();
  expect(complaints).toEqual([]);
});
