import { AppState, Linking, Platform } from "react-native";
import { State } from "react-native-ble-plx";
import { addFocusListener } from "./appFocus";
import { getManager } from "./bluetoothLe";
import { requestPermission } from "./permissions";

const IN_BETWEEN: State[] = [State.Unknown, State.Resetting];

/** Whether the adapter is on, as soon as it has made up its mind. Not allowed counts as off. */
export function isBluetoothOn(): Promise<boolean> {
  return new Promise((resolve) => {
    const subscription = getManager().onStateChange((state) => {
      if (IN_BETWEEN.includes(state)) return;
      resolve(state === State.PoweredOn);
      // The first state may arrive before the subscription does.
      setTimeout(() => subscription.remove());
    }, true);
  });
}

/** Resolves when the user comes back from what the system is about to lay over the app. */
const comesBack = () =>
  new Promise<void>((resolve) => {
    // The end of an earlier question may show only now, and isn't that of this one.
    const leaving = AppState.addEventListener("blur", () => {
      leaving.remove();
      const stop = addFocusListener(() => {
        stop();
        resolve();
      });
    });
  });

/** How long an adapter takes to start after the user has agreed. */
const START_MS = 3000;

/** Lets the system ask the user to switch Bluetooth on, and waits for what comes of it. */
async function askToSwitchOn(): Promise<boolean> {
  const back = comesBack();
  await Linking.sendIntent("android.bluetooth.adapter.action.REQUEST_ENABLE");
  await back;
  const started = new Promise<boolean>((resolve) => {
    const end = (isOn: boolean) => {
      clearTimeout(timer);
      setTimeout(() => subscription.remove());
      resolve(isOn);
    };
    const timer = setTimeout(() => end(false), START_MS);
    const subscription = getManager().onStateChange((state) => {
      if (state === State.PoweredOn) end(true);
    }, true);
  });
  return started;
}

/**
 * Asks the user for what is missing; true when Bluetooth is on and allowed afterwards. iOS asks by itself, when the app
 * first uses the adapter.
 */
export async function requestBluetoothOn(): Promise<boolean> {
  // Without it, newer Androids refuse even to ask for the adapter. Elsewhere there is no permission of this name.
  const outcome = await requestPermission("android.permission.BLUETOOTH_CONNECT");
  if (outcome !== "granted" && outcome !== "unavailable") return false;
  if (await isBluetoothOn()) return true;
  return Platform.OS === "android" ? askToSwitchOn() : false;
}
