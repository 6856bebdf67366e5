/*
 * Two ways to start pairing over Bluetooth, both showing ConnectPage and both ending in
 * setUpOverBluetooth. One takes a device from the route; the other scans first and takes the first
 * result. The wait object from useConnectToDevice links the running setup to the page that
 * displays it.
 */
import { useEffect, useState } from "react";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { UnableToPairReason } from "../flow/PairedDeviceWait";
import { setUpOverBluetooth } from "../flow/setUpOverBluetooth";
import { useConnectToDevice } from "../flow/useConnectToDevice";
import { PairingProviderManager } from "../transport/providerManager";
import { ConnectPage } from "./ConnectPage";

const SCAN_MS = 8_000;

/** Pairs the device that the user chose, over Bluetooth. */
export function BluetoothConnectToDevice() {
  const stores = useStores();
  // State keeps the first value, so new route params can't restart a setup that is already
  // running.
  const [{ modelWithId }] = useState(useRouteParams("bluetoothConnectDevice"));
  const wait = useConnectToDevice();
  useEffect(() => setUpOverBluetooth(stores, modelWithId, wait), [modelWithId, stores, wait]);
  return <ConnectPage wait={wait} />;
}

/** Pairs the first device that answers nearby, whatever it is. */
export function BluetoothEzConnectToDevice() {
  const stores = useStores();
  const wait = useConnectToDevice();
  useEffect(() => {
    const scan = PairingProviderManager.startBluetoothScan({ timeout: SCAN_MS });
    // Holds whatever has to be undone at the moment: first the scan, later the setup. Undefined
    // means that the page has gone.
    let drop: (() => unknown) | undefined = scan.cancel;
    const fail = () => wait.goToUnableToPair(UnableToPairReason.EXECUTION_FAIL);
    scan.promise.then(([device]) => {
      // A scan result that arrives after the cleanup must not start a setup that nobody would
      // stop.
      if (!drop) return;
      // Further results are ignored. An empty list leaves device undefined and counts as a
      // failure, just like a rejected scan.
      if (device) drop = setUpOverBluetooth(stores, device, wait);
      else fail();
    }, fail);
    return () => {
      drop?.();
      drop = undefined;
    };
  }, [stores, wait]);
  return <ConnectPage wait={wait} />;
}
