import { Deferred } from "@/common/deferred";
import { VornixLogger } from "@/core/logger";
import type { BluetoothPairingParams, HomeAccess, HotspotSetup } from "@/platform/pairingPhone";
import { DEFAULT_PROVIDER, PairingProvider } from "../vocabulary";
import { BLEScanPlx } from "./BLEScanPlx";
import type { BluetoothScanner, FoundDevice } from "./scanner";
import { noteSearch } from "./searchPace";
import { SET_UP_SERVICE } from "./setUpRoutine";
import { VornixPairing } from "./VornixPairing";

/** Work that its owner can drop. */
export interface Cancellable<Answer> {
  promise: Promise<Answer>;
  cancel(): unknown;
}

interface PairedByBluetooth {
  deviceId: string;
  provider: PairingProvider;
}

const SCAN_REQUEST = { serviceUuids: [SET_UP_SERVICE], scanSeconds: 8, numMatches: 1 };

const isProvider = (name: string): name is PairingProvider =>
  Object.values(PairingProvider).some((provider) => provider === name);

function checkTimeout(timeout: number): void {
  if (!timeout) throw new Error("No timeout provided");
}

/** Bluetooth pairing with time limits and ways to drop it. Who the provider is stays from one pairing to the next. */
class BluetoothProviderManager {
  private chosen: PairingProvider | undefined;
  protected readonly log: VornixLogger;

  constructor(
    protected readonly name: string,
    private readonly getScanner: () => Promise<BluetoothScanner>,
  ) {
    this.log = new VornixLogger({ name: `Pairing${name}` });
  }

  get provider(): PairingProvider {
    if (!this.chosen)
      this.log.warn(`Provider not set for current pairing flow, defaulting to ${DEFAULT_PROVIDER}`);
    return this.chosen ?? DEFAULT_PROVIDER;
  }

  setProvider(name: string): void {
    if (!isProvider(name)) this.log.warn("Unknown provider: ", name);
    this.chosen = isProvider(name) ? name : DEFAULT_PROVIDER;
    this.log.debug("Setting pairing provider: ", this.chosen);
  }

  /** Takes eight seconds, whatever the time limit; cancelling ends the search, and what was found still comes. */
  startBluetoothScan({ timeout }: { timeout: number }): Cancellable<FoundDevice[]> {
    this.log.debug(`${this.name}.startBluetoothScan`);
    checkTimeout(timeout);
    const stop = async () => (await this.getScanner()).stopScan();
    const scan = async () => {
      try {
        const scanner = await this.getScanner();
        noteSearch();
        return (await scanner.startScan(SCAN_REQUEST)) ?? [];
      } catch (error) {
        this.log.error("startBLEScan error", error);
        throw error;
      }
    };
    return { promise: scan(), cancel: stop };
  }

  /** A device that answers after the time limit, or after the work was dropped, is not heard. */
  pairDeviceByBluetooth(params: BluetoothPairingParams): Cancellable<PairedByBluetooth> {
    this.log.info(`${this.name}.pairDeviceByBluetooth`);
    checkTimeout(params.timeout);
    const outcome = new Deferred<PairedByBluetooth>(params.timeout);
    const pair = async () => {
      const answer = await (await this.getScanner()).pairBLE(params);
      if (!answer) throw new Error(`${this.name}.pairByBluetooth found no devices.`);
      this.log.info("Paired device: ", answer);
      return { deviceId: answer.deviceId, provider: this.provider };
    };
    pair().then(outcome.resolve, (error: unknown) => {
      this.log.error("pairByBluetooth error", error);
      outcome.reject(error);
    });
    return { promise: outcome.promise, cancel: outcome.cancel };
  }
}

/** The bridge as a scanner: it knows which of the two is in use. */
const bridge = async (): Promise<BluetoothScanner> => {
  const pairing = VornixPairing.getInstance();
  return {
    startScan: (request) => pairing.startBLEScan(request),
    stopScan: () => pairing.stopBLEScan(),
    pairBLE: (params) => pairing.pairByBluetooth(params),
  };
};

class ProviderManager extends BluetoothProviderManager {
  pairDeviceBySoftAP = (setup: HotspotSetup, access: HomeAccess) =>
    VornixPairing.getInstance().pairBySoftAP(setup, access);

  /** The text of the code comes; whether a camera has read it shows when the device is there. */
  pairDeviceByQRSCan = (access: HomeAccess) => ({
    onQRCode: VornixPairing.getInstance().pairByQRCodeScan(access),
  });

  disconnect(): void {
    VornixPairing.getInstance().disconnect();
  }
}

/** What the screens pair with. */
export const PairingProviderManager = new ProviderManager("ProviderManager", bridge);

/** Bluetooth alone, on the first library whichever is in use. */
export const PairingProviderManagerPlx = new BluetoothProviderManager("ProviderManagerPlx", () =>
  BLEScanPlx.getInstance(),
);
