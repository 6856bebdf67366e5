import type { TranslationKey } from "@/content/i18n";
import { type TranslateValues, translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { Permissions } from "@/core/permissions";
import { VornixPlatform } from "@/core/platform";
import { StringUtils } from "@/core/strings";
import type { PermissionId } from "@/platform/permissions";
import { phone } from "../transport/phone";
import { VornixPairing } from "../transport/VornixPairing";
import { PermissionType } from "../vocabulary";

const { LOCATION, BLUETOOTH, LOCAL_NETWORK } = PermissionType;

interface SystemPermission {
  title: PermissionType;
  type: PermissionId;
}

/** Android asks for each of its two Bluetooth permissions; elsewhere there is one. */
export const PermissionsToCheck: readonly SystemPermission[] = [
  { title: LOCATION, type: Permissions.LOCATION },
  { title: BLUETOOTH, type: Permissions.BLUETOOTH },
  { title: BLUETOOTH, type: Permissions.ANDROID_BLUETOOTH_CONNECT },
];

/** Has iOS ask for the local network, and tells whether the app was allowed to use it before. */
export async function askForLocalNetwork(): Promise<boolean> {
  const pairing = VornixPairing.getInstance();
  const isAllowed = await pairing.checkLocalNetworkAccess();
  pairing.setupLocalNetworkAccess();
  return isAllowed;
}

/** What is missing for pairing, in the order in which it is explained. Never rejects. */
export async function checkAppPermissions(): Promise<PermissionType[]> {
  const missing: PermissionType[] = [];
  try {
    for (const { title, type } of PermissionsToCheck) {
      const status = await phone.checkPermission(type);
      if (status !== "granted" && status !== "unavailable") missing.push(title);
    }
    if (VornixPlatform.isIOS && !(await askForLocalNetwork())) missing.push(LOCAL_NETWORK);
  } catch (error) {
    logger.error("Error while checking Permissions due to:", error);
  }
  return missing;
}

/** Asks the user for all that a kind of permission consists of; true when he agrees, if only in part. */
export async function requestPermission(kind: PermissionType): Promise<boolean> {
  if (kind === LOCAL_NETWORK) return askForLocalNetwork();
  let isGranted = true;
  for (const { title, type } of PermissionsToCheck) {
    if (title !== kind) continue;
    const outcome = await phone.requestPermission(type);
    isGranted &&= outcome === "granted" || outcome === "limited" || outcome === "unavailable";
  }
  return isGranted;
}

/** Whether the app may use the phone's location; nobody is asked. */
export async function isLocationEnabled(): Promise<boolean> {
  const outcome = await phone.checkPermission(Permissions.LOCATION).catch(() => "denied");
  return outcome === "granted" || outcome === "limited";
}

/** Whether the app may look for devices now; nobody is asked. */
export async function maySearchNearby(): Promise<boolean> {
  if (!(await isLocationEnabled()) || !(await phone.isBluetoothOn())) return false;
  const outcomes = await Promise.all(PermissionsToCheck.map(({ type }) => phone.checkPermission(type)));
  return outcomes.every((outcome) => outcome !== "denied" && outcome !== "blocked");
}

/** What the user reads when something is missing. */
export interface Complaint {
  titleTx?: TranslationKey;
  titleTxOptions?: TranslateValues;
}

export function complainAboutTwo(first: PermissionType, second: PermissionType): Complaint {
  return {
    titleTx: "pairingPermissions.twoPermissionsDisabled",
    titleTxOptions: {
      permission1: StringUtils.capitalizeFirstLetter(translate(`pairingPermissions.${first}Title`)),
      permission2: translate(`pairingPermissions.${second}Title`),
    },
  };
}

export function getSnackbarInfo([first, second, ...more]: readonly PermissionType[]): Complaint {
  if (!first) return {};
  if (!second) return { titleTx: `pairingPermissions.${first}Disabled` };
  return more.length === 0
    ? complainAboutTwo(first, second)
    : { titleTx: "pairingPermissions.allPermissionsDisabled" };
}
