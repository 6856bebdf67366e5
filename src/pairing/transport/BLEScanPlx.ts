/*
 * Scans for and sets up Bluetooth devices through the phone's bluetoothLe, which hands out device
 * objects that are connected to directly. getInstance creates the shared scanner and waits for
 * power, startScan collects devices in a fresh map, and pairBLE takes one from there, connects
 * with retries and runs the first set-up routine that matches a service. The map of the last scan
 * outlives it, because pairBLE, connect and disconnect look devices up by id. A separate reference
 * marks whether a scan is running, so that two don't overlap.
 */
import { Deferred, inTime, isTimeoutError } from "@/common/deferred";
import { pause } from "@/common/pause";
import { redactKey } from "@/common/redactKey";
import { VornixLogger } from "@/core/logger";
import type { BluetoothPairingParams, NearbyDevice } from "@/platform/pairingPhone";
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

const log = new VornixLogger({ name: "ble-device-plx" });

const POWER_ON_TIMEOUT_MS = 10_000;
const CONNECT_TIMEOUT_MS = 10_000;
const CONNECT_ATTEMPTS = 3;
const FIRST_PAUSE_MS = 1_000;
const LONGEST_PAUSE_MS = 5_000;
const MAX_DEVICES = 10;

/**
 * Makes one attempt. Running out of time becomes a plain "Connection timeout" error, while other
 * errors pass through unchanged. The watch is set up only after connecting has succeeded, so
 * failed attempts leave no listener behind.
 */
async function connectInTime(device: NearbyDevice): Promise<void> {
  await inTime(device.connect(), CONNECT_TIMEOUT_MS).catch((error: unknown) => {
    throw isTimeoutError(error) ? new Error("Connection timeout") : error;
  });
  watchConnection(device);
}

function watchConnection(device: NearbyDevice): void {
  device.onDisconnected((error) => {
    if (error) log.error(`Device ${device.id} disconnected:`, error);
    else log.debug(`Device ${device.id} disconnected`);
  });
}

/**
 * Ignores failures, since it is used for cleaning up when there may be no connection to cancel.
 */
const cancelConnection = (device: NearbyDevice) => device.cancelConnection().catch(() => undefined);

/** The scanner in use. */
export class BLEScanPlx implements BluetoothScanner {
  private static instance: BLEScanPlx | undefined;

  /** By their ids, in the order in which the last scan found them. */
  private devices = new Map<string, NearbyDevice>();
  /** The devices of the scan that is running. */
  private scanned: Map<string, NearbyDevice> | undefined;

  /** The first call waits until Bluetooth is on. */
  static async getInstance(): Promise<BLEScanPlx> {
    if (BLEScanPlx.instance) return BLEScanPlx.instance;
    BLEScanPlx.instance = new BLEScanPlx();
    await BLEScanPlx.instance.initBLE();
    return BLEScanPlx.instance;
  }

  private async initBLE(): Promise<void> {
    const isOn = new Deferred(POWER_ON_TIMEOUT_MS);
    // Reports of Bluetooth being off are ignored: it may still come on within the ten seconds. The
    // watch is ended in the finally block, whether power came or not.
    const endWatch = phone.bluetoothLe.onPowerChange((on) => on && isOn.resolve());
    try {
      await isOn.promise;
    } catch {
      throw new Error("BLE failed to power on within timeout");
    } finally {
      endWatch();
    }
  }

  async startScan(request: ScanRequest): Promise<FoundDevice[] | null> {
    log.debug("startScan():", request);
    // An empty list means that another scan was running, whereas a finished scan that found
    // nothing gives null.
    if (this.scanned) {
      log.debug("startScan(): scan already in progress, resolving with empty result");
      return [];
    }
    const found = new Map<string, NearbyDevice>();
    // Both fields share one map, made anew for each scan. Late reports of an earlier scan go into
    // that scan's own map and can't mix with these devices. When the scan stops, scanned is
    // cleared but devices stays for pairing.
    this.devices = found;
    this.scanned = found;
    const outcome = new Deferred();
    // Another scan may run by then, which is none of this one's business.
    const end = () => this.scanned === found && this.stop();
    // Apart from an error, only this timer settles the outcome. If the tenth device of an 8-second
    // scan turns up after 3 seconds, the radio stops then, but the result still comes at 8
    // seconds. The same holds after stopScan.
    const timer = setTimeout(() => {
      end();
      outcome.resolve();
    }, request.scanSeconds * 1_000);
    phone.bluetoothLe.startScan(
      request.serviceUuids,
      (device) => {
        log.debug("Found device:", device.id, device.name, device.rssi);
        if (!found.has(device.id)) found.set(device.id, device);
        if (found.size >= MAX_DEVICES) end();
      },
      (error) => {
        log.error("Scan error: ", error.message);
        // With the timer gone, the rejection is the one outcome and nothing fires later.
        clearTimeout(timer);
        end();
        outcome.reject(error);
      },
    );
    await outcome.promise;
    const devices = [...found.values()].slice(0, MAX_DEVICES);
    log.debug(
      "Devices found:",
      devices.map(({ id }) => id),
    );
    return devices.length > 0 ? devices.map(({ id, name }) => ({ name: name || UNNAMED, id })) : null;
  }

  private stop(): void {
    // Cleared at once, without waiting for the library to confirm, so from here on startScan
    // accepts a new scan.
    this.scanned = undefined;
    phone.bluetoothLe.stopScan().catch((error) => log.warn("Failed to stop the scan:", error));
  }

  async stopScan(): Promise<true> {
    if (this.scanned) this.stop();
    return true;
  }

  private find(id: string): NearbyDevice {
    const device = this.devices.get(id);
    if (!device) throw notFound(id);
    return device;
  }

  /**
   * Resolves with the same device once it is connected, and otherwise throws one error that names
   * the last reason and carries it as its cause.
   */
  async connectWithRetry(device: NearbyDevice, attempts = CONNECT_ATTEMPTS): Promise<NearbyDevice> {
    let lastError: unknown;
    for (let attempt = 1; attempt <= attempts; attempt += 1) {
      log.debug(`Connection attempt ${attempt}/${attempts} to ${device.id}`);
      try {
        // A device that is already connected is used as it is. The check is inside the try, so its
        // failure also uses up an attempt.
        if (!(await device.isConnected())) await connectInTime(device);
        return device;
      } catch (error) {
        lastError = error;
        log.warn(`Connection attempt ${attempt} failed:`, error);
        // After the last attempt there is nothing to wait for; pairBLE cancels the connection
        // itself when this method throws.
        if (attempt === attempts) break;
        // The pause doubles up to a limit: 1000 ms after the first attempt and 2000 ms after the
        // second. With more attempts it would be 4000 ms, then 5000 ms instead of 8000. Cancelling
        // afterwards clears what a timed-out attempt may have left half open.
        await pause(Math.min(FIRST_PAUSE_MS * 2 ** (attempt - 1), LONGEST_PAUSE_MS));
        await cancelConnection(device);
      }
    }
    const reason = lastError instanceof Error ? lastError.message : String(lastError);
    throw new Error(
      `Failed to connect to device ${device.id} after ${attempts} attempts. Last error: ${reason}`,
      { cause: lastError },
    );
  }

  async pairBLE(params: BluetoothPairingParams): Promise<{ deviceId: string } | undefined> {
    log.debug("pairBLE(): params=", redactKey(params, "password"));
    // Outside the try, so an id that the last scan didn't find is reported as not found and not
    // wrapped as a failed connection.
    const device = this.find(params.productId);
    try {
      await this.connectWithRetry(device);
      const services = await device.discoverServices();
      log.debug("Services:", services);
      if (services.length === 0) throw new Error("No services found in device info");
      const known = services.find((uuid) => setUpRoutines.has(uuid));
      const setUp = known && setUpRoutines.get(known);
      if (!setUp) throw new Error(`No known pairing function found for any service on device ${device.id}`);
      const answer = await setUp(params, device, known);
      log.info("Pairing completed successfully: ", answer);
      return answer;
    } catch (error) {
      log.error("Pairing failed: ", error);
      // Ends the connection before the error is passed on, so a failed set-up doesn't leave the
      // device connected. After a success the connection is left as the routine leaves it.
      await cancelConnection(device);
      throw connectingFailed(device.id, error);
    }
  }

  /**
   * A single attempt with the time limit; the retries belong to pairBLE.
   */
  async connect(id: string): Promise<string> {
    await connectInTime(this.find(id));
    return id;
  }

  /**
   * Unlike the clean-up after failures, this rejects when the connection can't be cancelled or the
   * id is unknown.
   */
  async disconnect(id: string): Promise<true> {
    await this.find(id).cancelConnection();
    return true;
  }

  destroy(): Promise<void> {
    return phone.bluetoothLe.release();
  }
}
