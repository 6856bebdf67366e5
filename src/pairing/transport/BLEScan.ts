/*
 * Scans for and sets up Bluetooth devices through the phone's bluetoothPeripherals, which reports
 * by events. One shared instance registers the listeners and starts the library; after that,
 * discoveries fill a map and the stop event settles the scan that startScan is waiting for.
 * pairBLE accepts only ids in that map, so a scan has to come first, and a new scan forgets the
 * devices of the one before.
 */
import { Deferred } from "@/common/deferred";
import { pause } from "@/common/pause";
import { redactKey } from "@/common/redactKey";
import { VornixLogger } from "@/core/logger";
import type { BluetoothPairingParams } from "@/platform/pairingPhone";
import { phone } from "./phone";
import {
  type BluetoothScanner,
  connectingFailed,
  type FoundDevice,
  notFound,
  type ScanRequest,
  UNNAMED,
} from "./scanner";
import { setUpRoutines } from "./setUpRoutine";

const log = new VornixLogger({ name: "ble-device" });

/**
 * Waited out before every scan, on top of the time asked for.
 */
const LEAD_MS = 2_000;
/** How much longer than asked a scan may take before it counts as over. */
const GRACE_MS = 3_000;
const MAX_DEVICES = 5;

/**
 * What `BLEScanPlx` does, on the other Bluetooth library: for phones on which that one fails. Started in any case, as
 * devices that keep their identity to themselves are asked for it through this library.
 */
export class BLEScan implements BluetoothScanner {
  /**
   * Holds the promise rather than the finished instance, so callers that arrive during start-up
   * share it and the listeners are registered once.
   */
  private static starting: Promise<BLEScan> | undefined;

  private readonly devices = new Map<string, FoundDevice>();
  /**
   * The latest scan's end, kept here so that the stop listener can settle it.
   */
  private scan: Deferred | undefined;

  /** Never rejects: what doesn't work shows at the first use. */
  static getInstance(): Promise<BLEScan> {
    BLEScan.starting ??= new BLEScan().initBLE();
    return BLEScan.starting;
  }

  private async initBLE(): Promise<this> {
    const { bluetoothPeripherals } = phone;
    bluetoothPeripherals.onDiscovered(({ id, name }) => this.onFoundDevice({ id, name: name || UNNAMED }));
    bluetoothPeripherals.onScanStopped(() => this.scan?.resolve());
    bluetoothPeripherals.onDisconnected((id) => log.debug("Disconnected:", id));
    try {
      await bluetoothPeripherals.start();
      // Bluetooth that stays off is only worth a warning here: initBLE still resolves, and the
      // scan or connection that follows has to report the trouble.
      await bluetoothPeripherals
        .switchOn()
        .catch((error: unknown) => log.warn("Bluetooth is not enabled: err=", error));
    } catch (error) {
      log.error("Failed to start BLE: ", error);
    }
    return this;
  }

  private onFoundDevice(device: FoundDevice): void {
    log.debug("Found device:", device);
    if (!this.devices.has(device.id)) this.devices.set(device.id, device);
    // Reaching the limit only asks the library to stop. The scan's result comes when the stop
    // event arrives or the time runs out.
    if (this.devices.size >= MAX_DEVICES) void this.stopScan();
  }

  async startScan(request: ScanRequest): Promise<FoundDevice[] | null> {
    log.debug("startScan():", request);
    this.devices.clear();
    await pause(LEAD_MS);
    const { serviceUuids, scanSeconds: seconds, numMatches } = request;
    // Created before the scan is started, so a stop event that comes early still finds it. A scan
    // of 8 seconds gets 8 * 1000 + 3000 = 11000 ms; running out of time is swallowed below and
    // counts as a normal end.
    const end = new Deferred(seconds * 1_000 + GRACE_MS);
    this.scan = end;
    try {
      await phone.bluetoothPeripherals.scan({ serviceUuids, seconds, numMatches });
    } catch (error) {
      end.cancel();
      log.error("Failed to start scan: ", error);
      throw error;
    }
    await end.promise.catch(() => undefined);
    // More devices can turn up between the request to stop and the actual stop, hence the cut to
    // five. Finding none gives null, not an empty list.
    const devices = [...this.devices.values()].slice(0, MAX_DEVICES);
    log.debug("Devices found:", devices);
    return devices.length > 0 ? devices : null;
  }

  async stopScan(): Promise<true> {
    await phone.bluetoothPeripherals
      .stopScan()
      .catch((error: unknown) => log.warn("Failed to stop the scan:", error));
    return true;
  }

  async pairBLE(params: BluetoothPairingParams): Promise<{ deviceId: string } | undefined> {
    log.debug("pairBLE(): params=", redactKey(params, "password"));
    // The productId is the Bluetooth id from the scan. The lookup stands outside the try, so an
    // unknown id is reported as not found and not as a failed connection.
    const device = this.devices.get(params.productId);
    if (!device) throw notFound(params.productId);
    try {
      await this.connect(device.id);
      const info = await phone.bluetoothPeripherals.retrieveServices(device.id);
      // Put in lower case because setUpRoutines is searched by exact string. A service without a
      // uuid becomes an empty string instead of breaking the call.
      const services = (info.services ?? []).map(({ uuid = "" }) => uuid.toLowerCase());
      if (services.length === 0) throw new Error("No services found in device info");
      const known = services.find((uuid) => setUpRoutines.has(uuid));
      const setUp = known && setUpRoutines.get(known);
      if (!setUp) throw new Error("No handler found for any services on this device");
      // The await keeps a rejected set-up inside this try; returning the bare promise would let it
      // past the catch, unlogged and unwrapped.
      return await setUp(params, device, known, info);
    } catch (error) {
      log.error("Error from pairFunction(): ", error);
      throw connectingFailed(device.id, error);
    }
  }

  async connect(id: string): Promise<string> {
    await phone.bluetoothPeripherals.connect(id);
    return id;
  }

  async disconnect(id: string): Promise<true> {
    await phone.bluetoothPeripherals.disconnect(id);
    return true;
  }
}
