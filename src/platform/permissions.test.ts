import { phone } from "@tests/support/phone";
import { AppState, Linking } from "react-native";
import { isBluetoothOn, requestBluetoothOn } from "./bluetooth";
import { checkPermission, requestPermission } from "./permissions";

const MICROPHONE = "android.permission.RECORD_AUDIO";

test("Android's final refusal is remembered until the user thinks better of it", async () => {
  phone.answers.set(MICROPHONE, "blocked");
  expect(await checkPermission(MICROPHONE)).toBe("denied");
  expect(await requestPermission(MICROPHONE)).toBe("blocked");
  expect(await checkPermission(MICROPHONE)).toBe("blocked");

  phone.permissions.set(MICROPHONE, "granted");
  expect(await checkPermission(MICROPHONE)).toBe("granted");
});

test("the exact place is asked for in a way that no Android ignores", async () => {
  expect(await requestPermission("android.permission.ACCESS_FINE_LOCATION")).toBe("granted");
});

test("every app may add to the gallery of a newer Android", async () => {
  expect(await checkPermission("android.permission.WRITE_EXTERNAL_STORAGE")).toBe("granted");
});

test("Bluetooth is switched on once its use is allowed", async () => {
  phone.isBluetoothOn = false;
  const CONNECT = "android.permission.BLUETOOTH_CONNECT";
  let comeBack = () => {};
  jest.spyOn(AppState, "addEventListener").mockImplementation((_event, listener) => {
    comeBack = () => listener("active");
    return { remove: () => undefined };
  });
  jest.spyOn(Linking, "sendIntent").mockImplementation(async () => {
    if (phone.permissions.get(CONNECT) !== "granted") throw new Error("Permission Denial");
    phone.isBluetoothOn = true;
    comeBack();
  });
  expect(await isBluetoothOn()).toBe(false);
  expect(await requestBluetoothOn()).toBe(true);

  phone.isBluetoothOn = false;
  phone.permissions.set(CONNECT, "blocked");
  expect(await requestBluetoothOn()).toBe(false);
});
