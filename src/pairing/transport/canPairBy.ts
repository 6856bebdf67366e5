import { PairingMethod } from "../vocabulary";
import { phone } from "./phone";

/** False where this build lacks what the devices' maker has to provide for it. */
export const canPairBy = (method: PairingMethod): boolean =>
  (method === PairingMethod.BT ? phone.setUpOverBluetooth : phone.pairingModule) !== undefined;
