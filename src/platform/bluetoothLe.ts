import { BleManager, type Device, State } from "react-native-ble-plx";

/** A device that answers nearby. */
export interface NearbyDevice {
  readonly id: string;
  readonly name: string | null;
  /** Signal strength. */
  readonly rssi: number | null;
  isConnected(): Promise<boolean>;
  connect(): Promise<unknown>;
  /** Also ends an attempt to connect. */
  cancelConnection(): Promise<unknown>;
  /** Finds out what the device offers: the ids of its services. */
  discoverServices(): Promise<readonly string[]>;
  /** Without an error the app itself has ended the connection. */
  onDisconnected(listener: (error?: Error) => void): void;
}

/** Bluetooth by way of objects for the devices around. */
export interface BluetoothLe {
  /** Tells the present state at once, then every change; gives the function that ends it. */
  onPowerChange(listener: (isOn: boolean) => void): () => void;
  /** Reports each device that offers one of the services once. */
  startScan(
    serviceUuids: readonly string[],
    onFound: (device: NearbyDevice) => void,
    onError: (error: Error) => void,
  ): void;
  stopScan(): Promise<void>;
  /** Nothing works afterwards. */
  release(): Promise<void>;
}

const toNearbyDevice = (device: Device): NearbyDevice => ({
  id: device.id,
  name: device.name,
  rssi: device.rssi,
  isConnected: () => device.isConnected(),
  connect: () => device.connect(),
  cancelConnection: () => device.cancelConnection(),
  async discoverServices() {
    await device.discoverAllServicesAndCharacteristics();
    return (await device.services()).map(({ uuid }) => uuid);
  },
  onDisconnected: (listener) => void device.onDisconnected((error) => listener(error ?? undefined)),
});

/** Made when first needed: iOS asks for the user's permission at that moment. The package shares it with all. */
export const getManager = () => new BleManager();

export const bluetoothLe: BluetoothLe = {
  onPowerChange(listener) {
    const subscription = getManager().onStateChange((state) => listener(state === State.PoweredOn), true);
    return () => subscription.remove();
  },

  startScan(serviceUuids, onFound, onError) {
    getManager()
      .startDeviceScan([...serviceUuids], { allowDuplicates: false }, (error, device) => {
        if (error) onError(error);
        else if (device) onFound(toNearbyDevice(device));
      })
      .catch(onError);
  },

  stopScan: () => getManager().stopDeviceScan(),

  release: () => getManager().destroy(),
};
