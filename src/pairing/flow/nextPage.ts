import type { TranslationKey } from "@/content/i18n";
import type { RouteParams } from "@/core/navigation/routes";
import { canPairBy } from "../transport/canPairBy";
import { PairingMethod } from "../vocabulary";

type FirstPage = "autoConnect" | "qrCodeScan" | "bluetoothScan";

/** Where each way of pairing begins. */
const firstPages: Partial<Record<PairingMethod, FirstPage>> = {
  AP: "autoConnect",
  QR_SCAN: "qrCodeScan",
  BT: "bluetoothScan",
};

/** Where the user goes on once the network is known that new devices join. */
export function findPageAfterWifi(
  method: PairingMethod | undefined,
  { fromDeviceList = false, nextRoute }: NonNullable<RouteParams["wifiCredentials"]> = {},
): FirstPage | "addDevices" | "devicesFound" {
  if (nextRoute) return nextRoute;
  return (!fromDeviceList && method && firstPages[method]) || "addDevices";
}

/** Where he tries again after a failure: at the password, if that may be why, or if the code on the screen holds it. */
export const findRetryPage = (
  method: PairingMethod | undefined,
  isWifiDoubtful: boolean,
): FirstPage | "wifiCredentials" | undefined =>
  isWifiDoubtful || method === PairingMethod.QR_SCAN ? "wifiCredentials" : method && firstPages[method];

/** What he can do about the failure. */
export function describeFailure(method: PairingMethod | undefined, isWifiDoubtful: boolean): TranslationKey {
  if (method && !canPairBy(method)) return "unableToPair.unsupported";
  return method === PairingMethod.BT && !isWifiDoubtful ? "unableToPair.BTsubtitle" : "unableToPair.subtitle";
}
