/*
 * Covers the small decisions around a pairing: which method to offer next, what to tell a user who
 * leaves, whether a network name belongs to a device, and which permissions are missing. The first
 * three are plain calls with their results; the permission test needs the demo cloud to play the
 * phone.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { phone } from "../transport/phone";
import { checkAppPermissions, getSnackbarInfo, isLocationEnabled, requestPermission } from "./permissions";
import { findAlternative } from "./useAlternativeMethod";
import { describeExit } from "./useExitPairingConfirmation";
import { validateAPConnection } from "./validateAPConnection";

test("the next way to pair is the first that hasn't been tried", () => {
  const metadata = { methods: ["BT" as const, "AP" as const, "QR_SCAN" as const] };
  expect(findAlternative(metadata, { method: "BT" })).toBe("AP");
  expect(findAlternative(metadata, { method: "AP", attemptedMethods: ["BT"] })).toBe("QR_SCAN");
  expect(findAlternative(metadata, { method: "QR_SCAN", attemptedMethods: ["BT", "AP"] })).toBeUndefined();
  expect(findAlternative({ methods: ["BT"] }, { method: "AP" })).toBeUndefined();

  // Only the devices' maker can provide it.
  const { setUpOverBluetooth } = phone;
  // Bluetooth is first in the list and untried here, yet it is passed over when the phone lacks
  // this function. The object is shared, so the function has to be put back for later tests.
  Object.assign(phone, { setUpOverBluetooth: undefined });
  expect(findAlternative(metadata, { method: "AP" })).toBe("QR_SCAN");
  Object.assign(phone, { setUpOverBluetooth });
});

test("whoever leaves is told what becomes of his device", () => {
  expect(describeExit({}, false)).toBe("unableToPair.exitPairingDesc");
  expect(describeExit({}, true)).toBe("unableToPair.exitPairingToldDesc");
  expect(describeExit({ deviceId: "HALVO-1" }, true)).toBe("unableToPair.exitPairingAgainDesc");
});

// Case doesn't matter, but the match has to be at the start. A prefix works as a pattern, so
// "Halvo.1" fits "HalvoX1234", and one that is no valid pattern, such as "Halvo(", still has to
// match as plain text.
test.each([
  ["Halvo-1234", ["halvo-"], true],
  ["My Halvo-1234", ["Halvo-"], false],
  ["HalvoX1234", ["Halvo.1"], true],
  ["Halvo(1234", ["Halvo("], true],
  ["", ["Halvo-"], false],
  [undefined, ["Halvo-"], false],
  ["Halvo-1234", [], false],
])("%s is a hotspot of %j: %s", (name, prefixes, isHotspot) => {
  expect(validateAPConnection(name, prefixes)).toBe(isHotspot);
});

test("what the phone doesn't allow is named, and given when the user agrees", async () => {
  const cloud = startDemoCloud();
  cloud.changePhone({ allows: [] });
  // The same name can come twice, so callers can't count on distinct entries.
  await expect(checkAppPermissions()).resolves.toEqual(["location", "bluetooth", "bluetooth"]);
  await expect(requestPermission("bluetooth")).resolves.toBe(true);
  const missing = await checkAppPermissions();
  expect(getSnackbarInfo(missing)).toEqual({ titleTx: "pairingPermissions.locationDisabled" });

  // A refusal resolves to false and doesn't reject.
  cloud.changePhone({ refuses: ["location"] });
  await expect(requestPermission("location")).resolves.toBe(false);
  await expect(isLocationEnabled()).resolves.toBe(false);
});
