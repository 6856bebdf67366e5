/*
 * Checks that `openURL` and `canOpenURL` refuse the app's own pages and pass other addresses on.
 */
import { Linking } from "react-native";
import { appAddress } from "./appAddress";
import { canOpenURL, openURL } from "./linking";

test("a page that came with the app is left to no browser, where it can't be found", async () => {
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  // The system would say yes, so the `false` below comes from the app's own check.
  jest.spyOn(Linking, "canOpenURL").mockResolvedValue(true);
  const page = `${appAddress}/account-dashboard/?page=/plans`;
  await expect(canOpenURL(page)).resolves.toBe(false);
  await expect(openURL(page)).rejects.toThrow();
  await openURL("https://halvo.test/plans");
  expect(open.mock.calls).toEqual([["https://halvo.test/plans"]]);
});
