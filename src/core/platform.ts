import { getEnv, hasEnv, type IAnyStateTreeNode } from "mobx-state-tree";
import { Dimensions, Platform } from "react-native";
import { isEmulator, isTablet, operatingSystemVersion } from "@/platform/deviceInfo";
import {
  getAutoRotateState,
  lockOrientation,
  type OrientationName,
  unlockOrientation,
} from "@/platform/orientation";
import type { navigationRef } from "./navigation/rootNavigation";

/** Both platform flags are false in a browser. */
const isIOS = Platform.OS === "ios";
const isAndroid = Platform.OS === "android";
/** iOS: the main number of its release. Android: the API level. */
const version = Number.parseInt(String(Platform.Version), 10);

export const VornixPlatform = {
  isIOS,
  isAndroid,
  version,
  isTablet,
  isSimulator: isEmulator,

  isAndroid33Plus: (): boolean => isAndroid && version >= 33,

  get isLandscape(): boolean {
    const { width, height } = Dimensions.get("window");
    return width >= height;
  },

  get osFeature(): { allowOncePermission: boolean } {
    return { allowOncePermission: isIOS && Number.parseFloat(operatingSystemVersion) >= 13 };
  },

  enableOrientationRotation: unlockOrientation,
  setOrientation: (name: OrientationName): void => lockOrientation(name),
  getAutoRotateState,
};

export default VornixPlatform;

/** Hides everything that sells on Android, whoever uses the app. */
export const ANDROID_HIDE_ALL_PAYMENT_UI = false;

/** The app store's rules: on Android nothing is sold to an account without a device. */
export function shouldGateAndroidPaymentUi(pairedDeviceCount: number): boolean {
  return isAndroid && pairedDeviceCount === 0;
}

const PURCHASE_PATHS = ["checkout", "plans", "billing"];

/** True for a page of the account dashboard where something is bought. */
export function isAndroidWebPurchasePath(path: string): boolean {
  const queryStart = path.indexOf("?");
  if (queryStart < 0) return PURCHASE_PATHS.includes(path);
  return (
    PURCHASE_PATHS.includes(path.slice(0, queryStart)) || /(^|&)planId=/i.test(path.slice(queryStart + 1))
  );
}

export function shouldBlockAndroidWebPurchase(path: string, pairedDeviceCount: number): boolean {
  return shouldGateAndroidPaymentUi(pairedDeviceCount) && isAndroidWebPurchasePath(path);
}

type Disposer = () => unknown;

/** Clean-up work of one owner, run together. */
export class DisposerManager {
  private disposers: Disposer[] = [];

  add(disposer: Disposer): void {
    this.disposers.push(disposer);
  }

  remove(disposer: Disposer): void {
    const index = this.disposers.indexOf(disposer);
    if (index >= 0) this.disposers.splice(index, 1);
  }

  /** Starts all at once; settles when they have. What is added meanwhile is not kept. */
  run(): Promise<unknown[]> {
    const results = [...this.disposers].map((dispose) => dispose());
    this.disposers = [];
    return Promise.all(results);
  }
}

export type NavigationRef = typeof navigationRef;

/** The app's navigation, as the store tree of `node` carries it. */
export function getNav(node: IAnyStateTreeNode): NavigationRef {
  const nav = hasEnv(node) ? getEnv<{ nav?: NavigationRef }>(node).nav : undefined;
  if (!nav) throw new Error("Invariant violation: env.nav must be defined");
  return nav;
}
