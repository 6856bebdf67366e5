/*
 * Checks on a simulated Android phone how permissions are looked up, requested and remembered, and
 * how Bluetooth gets switched on. The tests set the user's answers and the system's state on the
 * shared `phone`, then compare what the platform's functions return.
 */
import { phone } from "@tests/support/phone";
import { AppState, Linking, Platform } from "react-native";
import { isBluetoothOn, requestBluetoothOn } from "./bluetooth";
import { checkPermission, requestPermission } from "./permissions";

const MICROPHONE = "android.permission.RECORD_AUDIO";

test("Android's final refusal is remembered until the user thinks better of it", async () => {
  phone.answers.set(MICROPHONE, "blocked");
  // A mere lookup reads as denied before and after the refusal. The request is what stores the
  // blocked answer, and the stored answer turns the next lookup's denied into blocked.
  expect(await checkPermission(MICROPHONE)).toBe("denied");
  expect(await requestPermission(MICROPHONE)).toBe("blocked");
  expect(await checkPermission(MICROPHONE)).toBe("blocked");

  // As if the user had changed it in the system's settings. The stored refusal counts only while
  // the system says denied, so granted wins.
  phone.permissions.set(MICROPHONE, "granted");
  expect(await checkPermission(MICROPHONE)).toBe("granted");
});

test("the exact place is asked for in a way that no Android ignores", async () => {
  // The caller names one permission; requestPermissions adds ACCESS_COARSE_LOCATION to the
  // question by itself.
  expect(await requestPermission("android.permission.ACCESS_FINE_LOCATION")).toBe("granted");
});

test("whoever has agreed to devices nearby isn't asked again before they are looked for", async () => {
  // This request takes BLUETOOTH_SCAN along through ASKED_TOGETHER, so the lookup below finds it
  // granted though nobody named it.
  await requestPermission("android.permission.BLUETOOTH_CONNECT");
  expect(await checkPermission("android.permission.BLUETOOTH_SCAN")).toBe("granted");
});

test.each([
  { release: 29, outcome: "blocked" },
  { release: 30, outcome: "granted" },
])("an app that adds to the gallery is $outcome with API $release, if the user refuses", async (row) => {
  const GALLERY = "android.permission.WRITE_EXTERNAL_STORAGE";
  // With 30 the permission counts as given to all and the refusal set below is never fetched; with
  // 29 the question is put and its answer remembered.
  jest.spyOn(Platform, "Version", "get").mockReturnValue(row.release);
  phone.answers.set(GALLERY, "blocked");
  expect(await requestPermission(GALLERY)).toBe(row.outcome);
  expect(await checkPermission(GALLERY)).toBe(row.outcome);
  jest.restoreAllMocks();
});

test("Bluetooth is switched on once its use is allowed, however long the user thinks about it", async () => {
  jest.useFakeTimers();
  phone.isBluetoothOn = false;
  const CONNECT = "android.permission.BLUETOOTH_CONNECT";
  const listeners = new Set<[string, () => void]>();
  const tell = (event: string) => {
    // Goes over a copy, because listeners may come and go while they are being told.
    for (const [name, listener] of [...listeners]) if (name === event) listener();
  };
  jest.spyOn(AppState, "addEventListener").mockImplementation((event, listener) => {
    const entry: [string, () => void] = [event, () => listener("active")];
    listeners.add(entry);
    return { remove: () => void listeners.delete(entry) };
  });
  // Plays the system's question: it fails without the permission, takes the focus away, and gives
  // it back after ten seconds with Bluetooth on.
  jest.spyOn(Linking, "sendIntent").mockImplementation(async () => {
    if (phone.permissions.get(CONNECT) !== "granted") throw new Error("Permission Denial");
    // The window comes back from the question for the permission, and goes again for this one.
    tell("focus");
    tell("blur");
    setTimeout(() => {
      phone.isBluetoothOn = true;
      tell("focus");
    }, 10_000);
  });
  expect(await isBluetoothOn()).toBe(false);
  const asked = requestBluetoothOn();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(await asked).toBe(true);
  // A listener left behind would go on hearing of every later change of focus.
  expect(listeners.size).toBe(0);

  // A phone whose owner's employer forbids Bluetooth asks nothing.
  phone.isBluetoothOn = false;
  // The intent is accepted but no window opens, so no event ever comes and the request has to end
  // by itself.
  jest.spyOn(Linking, "sendIntent").mockResolvedValue();
  const forbidden = requestBluetoothOn();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await forbidden).toBe(false);
  expect(listeners.size).toBe(0);

  phone.permissions.set(CONNECT, "blocked");
  expect(await requestBluetoothOn()).toBe(false);
  jest.useRealTimers();
});
