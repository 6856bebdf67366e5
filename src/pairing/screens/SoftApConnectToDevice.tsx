/*
 * Starts the set-up through the device's hotspot when the page appears and shows its progress; the
 * effect and ConnectPage share one wait object.
 */
import { useEffect } from "react";
import { useStores } from "@/core/rootStore";
import { setUpInHotspot } from "../flow/setUpInHotspot";
import { useConnectToDevice } from "../flow/useConnectToDevice";
import { ConnectPage } from "./ConnectPage";

/** Pairs the device in whose hotspot the phone is. */
export function SoftApConnectToDevice() {
  const stores = useStores();
  const wait = useConnectToDevice();
  // What setUpInHotspot returns becomes the effect's clean-up, so it runs on leaving the page or
  // when either dependency changes.
  useEffect(() => setUpInHotspot(stores, wait), [stores, wait]);
  return <ConnectPage wait={wait} />;
}
