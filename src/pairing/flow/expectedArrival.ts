import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteName } from "@/core/navigation/routes";

/** The pages between the choice of a device and its arrival. From each of them its user can go on with it at once. */
const ON_THE_WAY: ReadonlySet<string> = new Set<RouteName>([
  "addDevices",
  "getReadyToPair",
  "pairingInstructions",
  "verifyYourWifi",
  "wifiCredentials",
  "autoConnect",
  "softApConnectDevice",
  "qrCodeScan",
  "qrCodeConnectDevice",
  "bluetoothScan",
  "devicesFound",
  "noDeviceFound",
  "bluetoothConnectDevice",
  "bluetoothEzConnectDevice",
  "bulkConnectToDevices",
  "unableToPair",
  "changePairingMode",
]);

/** What was set up, and may come home though its page has gone. */
interface Expectation {
  /** A device was told the network: it comes home whatever its user does, if the network lets it in. */
  readonly isTold: boolean;
  /** The user has gone to another page of the pairing. */
  goOn(): void;
  end(): void;
}

let current: Expectation | undefined;

/** Holds until the next one, or until the user leaves the pairing. Gives the function that ends it. */
export function expectArrival(expectation: Expectation): () => void {
  current?.end();
  current = expectation;
  const endWatch = navigationRef.addListener("state", () => {
    const pages = navigationRef.getRootState()?.routes ?? [];
    if (pages.some(({ name }) => ON_THE_WAY.has(name))) expectation.goOn();
    else expectation.end();
  });
  return () => {
    endWatch();
    if (current === expectation) current = undefined;
  };
}

export const mayStillArrive = (): boolean => current?.isTold ?? false;

/** False while the user reads something that lies over the pairing, or is done with it. */
export const isOnTheWay = (): boolean => ON_THE_WAY.has(navigationRef.getCurrentRoute()?.name ?? "");
