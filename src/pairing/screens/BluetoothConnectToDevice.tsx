import { useEffect, useState } from "react";
import { isCancelledError, isTimeoutError } from "@/common/deferred";
import { redactKey } from "@/common/redactKey";
import { VornixLogger } from "@/core/logger";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { type RootStore, useStores } from "@/core/rootStore";
import type { BluetoothPairingParams } from "@/platform/pairingPhone";
import { countConnected, countNotConnected } from "../flow/countConnection";
import { type PairedDeviceWait, UnableToPairReason } from "../flow/PairedDeviceWait";
import { useConnectToDevice } from "../flow/useConnectToDevice";
import { PairingProviderManager } from "../transport/providerManager";
import type { FoundDeviceModel } from "../types";
import { ConnectPage } from "./ConnectPage";

const log = new VornixLogger({ name: "BluetoothConnectToDevice" });

const TIMEOUT_MS = 40_000;

const paramsFor = (
  { authenticationStore, configStore, pairingStore }: RootStore,
  { id, name, provider_name }: FoundDeviceModel,
): BluetoothPairingParams => ({
  accountId: authenticationStore.profile?.vornixUser.account_id ?? "",
  ssid: pairingStore.wifiInfo?.ssid ?? "",
  password: pairingStore.wifiInfo?.password,
  productId: id,
  provider: provider_name,
  timeout: TIMEOUT_MS,
  uuid: name,
  environment: configStore.environment,
});

/** Tells the device how to come home, then leaves it to the wait. Gives the function that drops the work. */
function setUp(stores: RootStore, model: FoundDeviceModel, wait: PairedDeviceWait): () => void {
  const params = paramsFor(stores, model);
  log.debug("Executing Bluetooth with execution params: ", redactKey(params, "password"));
  const { promise, cancel } = PairingProviderManager.pairDeviceByBluetooth(params);
  promise.then(
    ({ deviceId, provider }) => {
      log.info(
        `Bluetooth execution was successful. Paired device with id = ${deviceId} and provider = ${provider}`,
      );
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
      wait.fail(isTimeoutError(error) ? TIMEOUT : EXECUTION_FAIL);
    },
  );
  return cancel;
}

/** Pairs the device that the user chose, over Bluetooth. */
export function BluetoothConnectToDevice() {
  const stores = useStores();
  const [{ modelWithId }] = useState(useRouteParams("bluetoothConnectDevice"));
  const wait = useConnectToDevice();
  useEffect(() => setUp(stores, modelWithId, wait), [modelWithId, stores, wait]);
  return <ConnectPage wait={wait} />;
}
