import { VornixLogger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import type {
  BluetoothPairingParams,
  HomeAccess,
  HotspotSetup,
  PairingModule,
} from "@/platform/pairingPhone";
import { UnavailableError } from "@/platform/unavailable";
import { BLEScan } from "./BLEScan";
import { BLEScanPlx } from "./BLEScanPlx";
import { phone } from "./phone";
import type { BluetoothScanner, FoundDevice, ScanRequest } from "./scanner";

const log = new VornixLogger({ name: "VornixPairing" });

if (!phone.pairingModule) log.warn("Failed to load RNVornixPairing module.");

/** What the module expects to hear; only its maker knows more about the values. */
const LOG_LEVEL = 3;
const LOCAL_NETWORK_MODE = 1;

let usesPlx = true;

/** True while the first of the two Bluetooth libraries is used. */
export const getBleLibrary = (): boolean => usesPlx;

export function setBleLibrary(isPlx: boolean): void {
  usesPlx = isPlx;
  log.debug("BLE library switched to: ", isPlx ? "react-native-ble-plx" : "react-native-ble-manager");
}

const getScanner = (): Promise<BluetoothScanner> =>
  usesPlx ? BLEScanPlx.getInstance() : BLEScan.getInstance();

/** Every way to a device that isn't at home yet: Bluetooth, and the module of the devices' maker. */
export class VornixPairing {
  private static instance: VornixPairing | undefined;

  static getInstance(): VornixPairing {
    VornixPairing.instance ??= new VornixPairing();
    return VornixPairing.instance;
  }

  /** A password that the module is given must not come back in its log. */
  private secret = "";

  private constructor() {
    phone.onPairingLog((text) => log.debug(this.secret ? text.replaceAll(this.secret, "***") : text));
    phone.pairingModule?.setLogAdapter(LOG_LEVEL);
  }

  private get module(): PairingModule {
    if (phone.pairingModule) return phone.pairingModule;
    throw new UnavailableError(
      "build",
      "This build of the app can't reach devices through their hotspots or by codes",
    );
  }

  getBLEScanInstance = (): Promise<BLEScan> => BLEScan.getInstance();
  getBLEScanInstancePlx = (): Promise<BLEScanPlx> => BLEScanPlx.getInstance();

  async startBLEScan(request: ScanRequest): Promise<FoundDevice[] | null> {
    return (await getScanner()).startScan(request);
  }

  async stopBLEScan(): Promise<true> {
    return (await getScanner()).stopScan();
  }

  async pairByBluetooth(params: BluetoothPairingParams): Promise<{ deviceId: string } | undefined> {
    return (await getScanner()).pairBLE(params);
  }

  async pairBySoftAP(
    setup: HotspotSetup,
    access: HomeAccess,
  ): Promise<{ deviceId: string; provider?: string }> {
    this.secret = access.password ?? "";
    return this.module.pairBySoftAP(setup, access);
  }

  async pairByQRCodeScan(access: HomeAccess): Promise<string> {
    this.secret = access.password ?? "";
    return this.module.pairByQRCodeScan(access);
  }

  async autoJoinHotspot(prefixes: readonly string[]): Promise<string | undefined> {
    return this.module.autoJoinHotspot(prefixes);
  }

  async autoJoinHotspotWithPrefix(prefix: string): Promise<unknown> {
    return this.module.autoJoinHotspotWithPrefix(prefix);
  }

  /** Without the module the phone has never left its own network. */
  async disconnectNetwork(release = true): Promise<unknown> {
    return phone.pairingModule?.disconnectNetwork(release);
  }

  disconnect(): void {
    phone.pairingModule?.disconnect();
  }

  setupLocalNetworkAccess(): void {
    phone.pairingModule?.invokeLocalNetworkAlert();
  }

  async checkLocalNetworkAccess(): Promise<boolean> {
    if (!VornixPlatform.isIOS || !phone.pairingModule) return true;
    return phone.pairingModule.checkLocalNetworkAccess(LOCAL_NETWORK_MODE);
  }
}
