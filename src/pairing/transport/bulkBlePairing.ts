import { inTime } from "@/common/deferred";
import { VornixLogger } from "@/core/logger";
import type { BluetoothPairingParams } from "@/platform/pairingPhone";
import { VornixPairing } from "./VornixPairing";

const log = new VornixLogger({ name: "BulkBlePairing" });

/** What the set-up of a device may take, from the first connection on. */
const DEVICE_TIMEOUT_MS = 30_000;
/** After this a device counts as failed that neither answers nor gives up. */
const PATIENCE_MS = 60_000;

interface BulkDevice {
  bleId: string;
  bleName: string;
}

interface BulkResult {
  bleId: string;
  success: boolean;
  response?: { deviceId: string };
  error?: Error;
}

interface BulkCallbacks {
  onDeviceStart(bleId: string): void;
  onDeviceSuccess(bleId: string, response: { deviceId: string }): void;
  onDeviceFail(bleId: string, error: Error): void;
}

const toError = (error: unknown) => (error instanceof Error ? error : new Error(String(error)));

/**
 * Sets up several devices, one after the other. Never rejects: a device that fails keeps none of the others from coming
 * home. Whoever runs the handler that `cancellers` gets has the rest left out; the device in hand is finished.
 */
export async function executeBulkBlePairing(
  devices: readonly BulkDevice[],
  shared: Omit<BluetoothPairingParams, "productId" | "uuid" | "timeout">,
  { onDeviceStart, onDeviceSuccess, onDeviceFail }: BulkCallbacks,
  cancellers: { add(cancel: () => void): void },
): Promise<BulkResult[]> {
  let isCancelled = false;
  cancellers.add(() => {
    isCancelled = true;
  });
  log.info(`Starting bulk BLE pairing for ${devices.length} device(s)`);

  async function pair({ bleId, bleName }: BulkDevice): Promise<BulkResult> {
    if (isCancelled) {
      log.warn(`Bulk pairing cancelled, skipping ${bleId}`);
      return { bleId, success: false, error: new Error("Cancelled") };
    }
    onDeviceStart(bleId);
    try {
      const response = await inTime(
        VornixPairing.getInstance().pairByBluetooth({
          ...shared,
          productId: bleId,
          uuid: bleName,
          timeout: DEVICE_TIMEOUT_MS,
        }),
        PATIENCE_MS,
      );
      if (!response) throw new Error("The device gave no answer");
      log.info(`Device ${bleId} BLE write succeeded: deviceId=${response.deviceId}`);
      onDeviceSuccess(bleId, response);
      return { bleId, success: true, response };
    } catch (reason) {
      const error = toError(reason);
      log.error(`Device ${bleId} BLE write failed: ${error.message}`);
      onDeviceFail(bleId, error);
      return { bleId, success: false, error };
    }
  }

  const results: BulkResult[] = [];
  for (const device of devices) results.push(await pair(device));
  const successes = results.filter(({ success }) => success).length;
  log.info(`Bulk BLE pairing complete: ${successes}/${devices.length} succeeded`);
  return results;
}
