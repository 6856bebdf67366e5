/*
 * Tells a device in its own hotspot how to reach the home network, trying again where that fails.
 * On success the device's id is handed to the wait, the phone leaves the hotspot, and only then
 * does the wait for the device begin. A failure or the time limit frees the phone from the hotspot
 * and leads to the failure page, while a cancelled run ends silently.
 */
import { inTime, isCancelledError, isTimeoutError } from "@/common/deferred";
import { redactKey } from "@/common/redactKey";
import { cancellableRetryFn } from "@/common/retry";
import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { leaveHotspot, releaseHotspot } from "../transport/hotspot";
import { PairingProviderManager } from "../transport/providerManager";
import { countConnected, countNotConnected } from "./countConnection";
import { getHomeAccess } from "./homeAccess";
import { type PairedDeviceWait, UnableToPairReason } from "./PairedDeviceWait";

const log = new VornixLogger({ name: "SoftApConnectToDevice" });

/**
 * Limits all tries together, pauses included, not each single one.
 */
const TIMEOUT_MS = 40_000;
const RETRIES = 5;
const BETWEEN_TRIES_MS = 1_500;

/** Speaks to the device as often as it takes. */
function exchange(stores: RootStore) {
  const { host, port, shift_cipher: shiftCipher } = stores.pairingStore.getPairingMetadata();
  // The default makes the password a string even where the stored network has none.
  const { password = "", ...access } = getHomeAccess(stores);
  const execution = { ...access, password };
  log.debug("Executing SoftAP with init params: ", { host, port }, redactKey(execution, "password"));
  return cancellableRetryFn(
    () => PairingProviderManager.pairDeviceBySoftAP({ host, port, shiftCipher }, execution),
    RETRIES,
    BETWEEN_TRIES_MS,
  );
}

/** Tells the device in its hotspot how to come home, then leaves it to the wait. Gives the function that drops the work. */
export function setUpInHotspot(stores: RootStore, wait: PairedDeviceWait): () => void {
  const { pairingStore } = stores;
  const { promise, cancel } = exchange(stores);
  let isDropped = false;
  // Both are functions, so that the hotspot code reads the prefixes and the flag as they are when
  // it asks, not as they were at the start.
  const hotspot = { getPrefixes: () => pairingStore.getSessionPrefixes(), isDropped: () => isDropped };

  const finish = async () => {
    const { deviceId, provider } = await inTime(promise, TIMEOUT_MS);
    log.info(`SoftAP execution was successful. Paired device with id = ${deviceId}, provider = ${provider}`);
    wait.externalDeviceId = deviceId;
    countConnected(stores, deviceId);
    await leaveHotspot(hotspot);
    // Leaving the hotspot takes a while, and the work may have been dropped meanwhile; no wait may
    // start then.
    if (!isDropped) wait.waitForPairedEvent();
  };
  finish().catch((error: unknown) => {
    if (isCancelledError(error)) return;
    log.warn("Failed to execute SoftAP due to: ", error);
    // Running out of time doesn't stop the retries by itself; without this they would go on behind
    // the failure page.
    cancel();
    // What the user does next needs the internet.
    releaseHotspot();
    const { EXECUTION_FAIL, TIMEOUT } = UnableToPairReason;
    if (!isTimeoutError(error)) countNotConnected(stores);
    wait.goToUnableToPair(isTimeoutError(error) ? TIMEOUT : EXECUTION_FAIL);
  });

  return () => {
    isDropped = true;
    cancel();
  };
}
