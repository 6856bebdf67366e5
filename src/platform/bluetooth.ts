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

/** How long an adapter takes to start after the user has agreed. */
const START_MS = 3000;
/** How long the system takes to show its question. */
const QUESTION_MS = 3000;

/** Lets the system ask, and resolves when the user is back in the app: soon, where the system has nothing to ask. */
async function showQuestion(): Promise<void> {
  let isShown = false;
  let resume = () => {};
  const back = new Promise<void>((resolve) => {
    resume = resolve;
  });
  const leaving = AppState.addEventListener("blur", () => {
    isShown = true;
  });
  // The end of an earlier question may show only now, and isn't that of this one.
  const stopListening = addFocusListener(() => isShown && resume());
  const timer = setTimeout(() => isShown || resume(), QUESTION_MS);
  try {
    await Linking.sendIntent("android.bluetooth.adapter.action.REQUEST_ENABLE");
    await back;
  } finally {
    leaving.remove();
    stopListening();
    clearTimeout(timer);
  }
}

/** Has the user switch Bluetooth on, and waits for what comes of it. */
async function askToSwitchOn(): Promise<boolean> {
  await showQuestion();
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
