/*
 * Sends the home network's access to a found device over Bluetooth, then has the wait look out for
 * its arrival. There is one call and no retry here, and the time limit is passed along with the
 * parameters instead of being measured on this side. A failure that isn't a cancellation leads to
 * the failure page.
 */
import { isCancelledError, isTimeoutError } from "@/common/deferred";
import { redactKey } from "@/common/redactKey";
import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { PairingProviderManager } from "../transport/providerManager";
import type { FoundDevice } from "../transport/scanner";
import type { FoundDeviceModel } from "../types";
import { countConnected, countNotConnected } from "./countConnection";
import { getBluetoothAccess } from "./homeAccess";
import { type PairedDeviceWait, UnableToPairReason } from "./PairedDeviceWait";

const log = new VornixLogger({ name: "BluetoothConnectToDevice" });

const TIMEOUT_MS = 40_000;

/** Tells the device how to come home, then leaves it to the wait. Gives the function that drops the work. */
export function setUpOverBluetooth(
  stores: RootStore,
  { id, name, provider_name }: FoundDevice & Partial<FoundDeviceModel>,
  wait: PairedDeviceWait,
): () => void {
  // What the scan calls `id` goes out as `productId`, and its `name` as `uuid`.
  const params = {
    ...getBluetoothAccess(stores),
    productId: id,
    provider: provider_name,
    timeout: TIMEOUT_MS,
    uuid: name,
  };
  log.debug("Executing Bluetooth with execution params: ", redactKey(params, "password"));
  const { promise, cancel } = PairingProviderManager.pairDeviceByBluetooth(params);
  promise.then(
    ({ deviceId, provider }) => {
      log.info(
        `Bluetooth execution was successful. Paired device with id = ${deviceId} and provider = ${provider}`,
      );
      // Set before the wait starts, so that it knows from the beginning which device to expect.
      wait.externalDeviceId = deviceId;
      wait.waitForPairedEvent();
      countConnected(stores, deviceId);
    },
    (error: unknown) => {
      if (isCancelledError(error)) {
        countNotConnected(stores);
        return;
      }
      log.warn("Failed to execute Bluetooth due to: ", error);
      const { EXECUTION_FAIL, TIMEOUT } = UnableToPairReason;
      // A timeout keeps its own reason; whatever else went wrong counts as a failed execution.
      wait.goToUnableToPair(isTimeoutError(error) ? TIMEOUT : EXECUTION_FAIL);
    },
  );
  return cancel;
}
