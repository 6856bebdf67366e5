import { Platform } from "react-native";
import BleManager from "react-native-ble-manager";

type Subscription = { remove(): void };

interface PeripheralScan {
  serviceUuids: readonly string[];
  seconds: number;
  /** Android: how many advertisements a device has to send before it is reported. */
  numMatches?: number;
}

/** Bluetooth by way of the devices' ids, with one stream of events for all of them. */
export interface BluetoothPeripherals {
  start(): Promise<void>;
  /** Android: asks the user to switch Bluetooth on; elsewhere nothing happens. */
  switchOn(): Promise<void>;
  onDiscovered(listener: (device: { id: string; name?: string }) => void): Subscription;
  onScanStopped(listener: () => void): Subscription;
  onDisconnected(listener: (id: string) => void): Subscription;
  scan(scan: PeripheralScan): Promise<void>;
  stopScan(): Promise<void>;
  connect(id: string): Promise<void>;
  disconnect(id: string): Promise<void>;
  retrieveServices(id: string): Promise<{ services?: readonly { uuid?: string }[] }>;
  /** The bytes of a value. */
  read(id: string, serviceUuid: string, characteristicUuid: string): Promise<readonly number[]>;
}

const IN_BETWEEN = ["unknown", "resetting"];

/** An iPhone gets to know its adapter only now, and until then finds no device that it is to connect to. */
async function untilAdapterIsKnown(): Promise<void> {
  let listening: Subscription | undefined;
  const known = new Promise<void>((resolve) => {
    listening = BleManager.onDidUpdateState(({ state }) => {
      if (!IN_BETWEEN.includes(state)) resolve();
    });
  });
  if (IN_BETWEEN.includes(await BleManager.checkState())) await known;
  listening?.remove();
}

export const bluetoothPeripherals: BluetoothPeripherals = {
  async start() {
    await BleManager.start({ showAlert: false });
    await untilAdapterIsKnown();
  },
  switchOn: async () => {
    if (Platform.OS === "android") await BleManager.enableBluetooth();
  },
  onDiscovered: (listener) => BleManager.onDiscoverPeripheral(listener),
  onScanStopped: (listener) => BleManager.onStopScan(() => listener()),
  onDisconnected: (listener) => BleManager.onDisconnectPeripheral(({ peripheral }) => listener(peripheral)),
  scan: ({ serviceUuids, seconds, numMatches }) =>
    BleManager.scan({
      serviceUUIDs: [...serviceUuids],
      seconds,
      allowDuplicates: false,
      ...(numMatches && { numberOfMatches: numMatches }),
    }),
  stopScan: () => BleManager.stopScan(),
  connect: (id) => BleManager.connect(id),
  disconnect: (id) => BleManager.disconnect(id),
  retrieveServices: (id) => BleManager.retrieveServices(id),
  read: (id, serviceUuid, characteristicUuid) => BleManager.read(id, serviceUuid, characteristicUuid),
};
