import { navigationRef, openPages } from "@/core/navigation/rootNavigation";
import type { RoutesToArrival } from "../routes";

const routesToArrival: Record<keyof RoutesToArrival, true> = {
  addDevices: true,
  getReadyToPair: true,
  pairingInstructions: true,
  verifyYourWifi: true,
  wifiCredentials: true,
  autoConnect: true,
  softApConnectDevice: true,
  qrCodeScan: true,
  qrCodeConnectDevice: true,
  bluetoothScan: true,
  devicesFound: true,
  noDeviceFound: true,
  bluetoothConnectDevice: true,
  bluetoothEzConnectDevice: true,
  bulkConnectToDevices: true,
  unableToPair: true,
  changePairingMode: true,
};

const leadsToArrival = (page: string) => page in routesToArrival;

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
    if (openPages().some(({ name }) => leadsToArrival(name))) expectation.goOn();
    else expectation.end();
  });
  return () => {
    endWatch();
    if (current === expectation) current = undefined;
  };
}

export const mayStillArrive = (): boolean => current?.isTold ?? false;

/** False while the user reads something that lies over the pairing, or is done with it. */
export const isOnTheWay = (): boolean => leadsToArrival(navigationRef.getCurrentRoute()?.name ?? "");
