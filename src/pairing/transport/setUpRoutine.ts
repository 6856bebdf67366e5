import type { BluetoothSetUp } from "@/platform/pairingPhone";
import { UnavailableError } from "@/platform/unavailable";
import { phone } from "./phone";

/** The service that devices offer which wait to be set up. */
export const SET_UP_SERVICE = "2378fd9d-0000-43be-a9d4-c21435c8bdb6";

/** Sets up a device that one of the Bluetooth libraries has connected, in the way of its maker. */
export const doGreenPairing: BluetoothSetUp = async (...request) => {
  if (!phone.setUpOverBluetooth)
    throw new UnavailableError(
      "build",
      "This build of the app can't set up devices over Bluetooth: it lacks their maker's set-up routine",
    );
  return phone.setUpOverBluetooth(...request);
};

/** By the id of the service under which a device was found. */
export const setUpRoutines = new Map([[SET_UP_SERVICE, doGreenPairing]]);
