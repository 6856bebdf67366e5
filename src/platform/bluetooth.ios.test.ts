/*
 * Checks how the Bluetooth code behaves on an iPhone, with a fake adapter in place of the package.
 * The fake starts out "unknown" and refuses to connect until `tell` has switched it on, so
 * connecting works only if `start` really waits.
 */
import { bluetoothPeripherals } from "./bluetoothPeripherals";
import { checkPermission, requestPermission } from "./permissions";

type StateListener = (event: { state: string }) => void;

const mockAdapter = { state: "unknown", listeners: new Set<StateListener>() };

// Jest lifts this call above the imports and lets its factory use outside variables only if their
// names begin with `mock`. The adapter is read when a method runs, by which time it exists.
jest.mock("react-native-ble-manager", () => ({
  __esModule: true,
  default: {
    start: async () => undefined,
    checkState: async () => mockAdapter.state,
    onDidUpdateState: (listener: StateListener) => {
      mockAdapter.listeners.add(listener);
      return { remove: () => mockAdapter.listeners.delete(listener) };
    },
    connect: async (id: string) => {
      if (mockAdapter.state !== "on") throw new Error(`Could not find peripheral ${id}.`);
    },
  },
}));

function tell(state: string) {
  mockAdapter.state = state;
  for (const listener of mockAdapter.listeners) listener({ state });
}

it("connects to a device that the other package has found, once it knows the adapter", async () => {
  const connected = bluetoothPeripherals.start().then(() => bluetoothPeripherals.connect("camera"));
  // Gives `start` time to read "unknown" and settle down to wait. After that "resetting" must not
  // end the wait, and "on" must.
  await new Promise(setImmediate);
  tell("resetting");
  tell("on");
  await expect(connected).resolves.toBeUndefined();
  expect(mockAdapter.listeners.size).toBe(0);
});

it("asks an iPhone for nothing that only Android knows", async () => {
  // `requestBluetoothOn` carries on after "unavailable", but gives up on other answers short of
  // "granted".
  await expect(checkPermission("android.permission.BLUETOOTH_CONNECT")).resolves.toBe("unavailable");
  await expect(requestPermission("android.permission.BLUETOOTH_CONNECT")).resolves.toBe("unavailable");
  await expect(requestPermission("ios.permission.BLUETOOTH")).resolves.toBe("granted");
});
