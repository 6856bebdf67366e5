/*
 * Checks how the outcomes of the platform layer turn into callbacks, for one permission and for
 * several. `callbackOf` turns the callback style into a promise of the callback's name, which the
 * tests compare. Outcomes come from a spy on `checkPermission` or from the answers set on the test
 * phone.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import * as platform from "@/platform/permissions";
import { Permissions, PermissionsManager } from "./permissions";

const { CAMERA, MICROPHONE } = Permissions;

// Takes the spies off again, so that a later test reaches the platform layer itself.
afterEach(() => jest.restoreAllMocks());

/** Which callback a call ends in. */
const callbackOf = (start: (callbacks: Record<string, () => void>) => void) =>
  new Promise((resolve) => {
    // Each callback resolves with its own name. A promise settles once, so only the first call
    // would show.
    const names = ["onGranted", "onDenied", "onPreviouslyDenied"];
    start(Object.fromEntries(names.map((name) => [name, () => resolve(name)])));
  });

// "denied" can still be asked for and has its own callback, while "blocked" and "unavailable" end
// as refusals. "limited" is enough for a single permission.
test.each([
  ["unavailable", "onDenied", false],
  ["denied", "onPreviouslyDenied", false],
  ["limited", "onGranted", true],
  ["granted", "onGranted", true],
  ["blocked", "onDenied", false],
] as const)("%s ends in %s", async (outcome, callback, isUsable) => {
  jest.spyOn(platform, "checkPermission").mockResolvedValue(outcome);
  expect(await callbackOf((callbacks) => PermissionsManager.check(MICROPHONE, callbacks))).toBe(callback);
  const status = await PermissionsManager.getPermissionStatus(MICROPHONE);
  expect(await PermissionsManager.determineStatus(status)).toBe(isUsable);
});

// The order matters. The microphone isn't granted until the request, which still ends in
// `onDenied` because the camera's "limited" is not "granted". The last check shows that the
// microphone was granted all the same.
test("several are granted only when each is granted in full", async () => {
  phone.answers.set(CAMERA, "limited");
  const request = (callbacks: object) => PermissionsManager.requestMultiple([MICROPHONE, CAMERA], callbacks);
  const check = (callbacks: object) => PermissionsManager.checkMultiple([MICROPHONE], callbacks);
  expect(await callbackOf(check)).toBe("onDenied");
  expect(await callbackOf(request)).toBe("onDenied");
  expect(await callbackOf(check)).toBe("onGranted");
});

// The rejection is caught and logged, so the caller still gets a callback instead of waiting for
// ever.
test("a phone that can't tell counts as refusing", async () => {
  jest.spyOn(platform, "checkPermission").mockRejectedValueOnce(new Error("No service"));
  expect(await callbackOf((callbacks) => PermissionsManager.check(MICROPHONE, callbacks))).toBe("onDenied");
  expect(takeComplaints().join()).toContain("Failed to check permission status for permission:");
});
