import { NativeEventEmitter, NativeModules } from "react-native";
import { isBluetoothOn, requestBluetoothOn } from "./bluetooth";
import { type BluetoothLe, bluetoothLe } from "./bluetoothLe";
import { type BluetoothPeripherals, bluetoothPeripherals } from "./bluetoothPeripherals";
import { holdBrightness } from "./brightness";
import { addConnectivityListener } from "./connectivity";
import { checkPermission, type PermissionId, type PermissionOutcome, requestPermission } from "./permissions";
import { getWifiName } from "./wifiName";

export type { BluetoothLe, NearbyDevice } from "./bluetoothLe";
export type { BluetoothPeripherals } from "./bluetoothPeripherals";

/** What a new device has to know to come home. */
export interface HomeAccess {
  accountId: string;
  serverUrl: string;
  ssid: string;
  password?: string;
}

/** How a device is spoken to in its own hotspot, as its product's document has it. */
export interface HotspotSetup {
  host?: string;
  port?: number;
  shiftCipher?: number;
}

/** The native module of the devices' maker, `RNVornixPairing`. */
export interface PairingModule {
  setLogAdapter(level: number): void;
  /** Speaks to the device in whose hotspot the phone is; `deviceId` is the id that it reports itself. */
  pairBySoftAP(setup: HotspotSetup, access: HomeAccess): Promise<{ deviceId: string; provider?: string }>;
  /** The text of the code that a camera reads. */
  pairByQRCodeScan(access: HomeAccess): Promise<string>;
  /** The prefix of the hotspot that the phone has joined, or nothing. */
  autoJoinHotspot(prefixes: readonly string[]): Promise<string | undefined>;
  autoJoinHotspotWithPrefix(prefix: string): Promise<unknown>;
  /** Brings the phone back into its own network. */
  disconnectNetwork(release: boolean): Promise<unknown>;
  disconnect(): void;
  /** iOS: has the system ask whether the app may use the local network. */
  invokeLocalNetworkAlert(): void;
  checkLocalNetworkAccess(mode: number): Promise<boolean>;
}

/** What a device is told over Bluetooth. */
export interface BluetoothPairingParams {
  accountId: string;
  ssid: string;
  password?: string;
  /** What Bluetooth calls the device. */
  productId: string;
  provider?: string;
  /** Milliseconds. */
  timeout: number;
  /** The name under which the device was found. */
  uuid: string;
  environment?: string;
}

/**
 * Tells a device over Bluetooth how to come home, within the time that it is given; `deviceId` is the id under which the
 * device will report to the cloud.
 */
export type BluetoothSetUp = (
  params: BluetoothPairingParams,
  device: object,
  serviceUuid: string,
  deviceInfo?: object,
) => Promise<{ deviceId: string } | undefined>;

/** What pairing needs of the phone and its surroundings. */
export interface PairingPhone {
  checkPermission(id: PermissionId): Promise<PermissionOutcome>;
  requestPermission(id: PermissionId): Promise<PermissionOutcome>;
  isBluetoothOn(): Promise<boolean>;
  /** Asks the user for what is missing; true when Bluetooth is on and allowed afterwards. */
  requestBluetoothOn(): Promise<boolean>;
  /** The network that the phone is in. Rejects with a `WifiNameError` where the phone doesn't tell. */
  getWifiName(): Promise<string>;
  /** Calls the listener whenever the phone comes into a Wi-Fi network; gives the function that ends it. */
  onWifiJoined(listener: () => void): () => void;
  readonly bluetoothLe: BluetoothLe;
  readonly bluetoothPeripherals: BluetoothPeripherals;
  /** Nothing in a build without the maker's module. */
  readonly pairingModule?: PairingModule;
  onPairingLog(listener: (text: string) => void): () => void;
  /** Lights the screen for as long as it shows a code to a camera; gives the end of it. */
  showCode(text: string): () => void;
  /** The devices' maker provides it. */
  readonly setUpOverBluetooth?: BluetoothSetUp;
}

const linked: PairingModule | undefined = NativeModules.RNVornixPairing ?? undefined;

/** From 0 to 1. */
const CODE_BRIGHTNESS = 0.95;

/** Nothing in browsers. */
export const pairingPhone: PairingPhone | undefined = {
  checkPermission,
  requestPermission,
  isBluetoothOn,
  requestBluetoothOn,
  getWifiName,
  onWifiJoined: (listener) =>
    addConnectivityListener(({ type }) => {
      if (type === "wifi") listener();
    }),
  bluetoothLe,
  bluetoothPeripherals,
  showCode: () => holdBrightness(CODE_BRIGHTNESS),
  pairingModule: linked,
  onPairingLog(listener) {
    if (!linked) return () => undefined;
    const subscription = new NativeEventEmitter(NativeModules.RNVornixPairing).addListener(
      "pairing-log",
      ({ msg }: { msg?: string }) => listener(msg ?? ""),
    );
    return () => subscription.remove();
  },
};
