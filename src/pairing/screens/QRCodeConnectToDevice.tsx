import { useEffect } from "react";
import { useConnectToDevice } from "../flow/useConnectToDevice";
import { ConnectPage } from "./ConnectPage";

/** The user reads first that the camera is being connected. */
const CONNECTING_MS = 2_500;

/** Waits for a camera that has read the code. */
export function QRCodeConnectToDevice() {
  const wait = useConnectToDevice();
  useEffect(() => {
    // The user may have taken his time since the camera's sound, and it may be at home by now.
    wait.maybeMissedPairedEvent();
    const timer = setTimeout(wait.waitForPairedEvent, CONNECTING_MS);
    return () => clearTimeout(timer);
  }, [wait]);
  return <ConnectPage wait={wait} />;
}
