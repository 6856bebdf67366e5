import { Platform } from "react-native";
import {
  checkPermission,
  checkPermissions,
  MICROPHONE_PERMISSION,
  type PermissionId,
  type PermissionOutcome,
  requestPermission,
  requestPermissions,
} from "@/platform/permissions";
import { VornixLogger } from "./logger";

const onPlatform = (ios: PermissionId, android: PermissionId) => (Platform.OS === "ios" ? ios : android);

/** What the app asks the user for, under the names of the running system. */
export const Permissions = {
  LOCATION: onPlatform("ios.permission.LOCATION_WHEN_IN_USE", "android.permission.ACCESS_FINE_LOCATION"),
  CAMERA: onPlatform("ios.permission.CAMERA", "android.permission.CAMERA"),
  PHOTO: onPlatform("ios.permission.PHOTO_LIBRARY_ADD_ONLY", "android.permission.WRITE_EXTERNAL_STORAGE"),
  ANDROID_READ_MEDIA_VIDEO: "android.permission.READ_MEDIA_VIDEO",
  ANDROID_READ_MEDIA_IMAGES: "android.permission.READ_MEDIA_IMAGES",
  MICROPHONE: MICROPHONE_PERMISSION,
  BLUETOOTH: onPlatform("ios.permission.BLUETOOTH", "android.permission.BLUETOOTH_SCAN"),
  ANDROID_BLUETOOTH_CONNECT: "android.permission.BLUETOOTH_CONNECT",
} as const satisfies Record<string, PermissionId>;

const logger = new VornixLogger({ name: "PermissionsManager" });

interface PermissionCallbacks {
  onGranted?: () => void;
  onDenied?: () => void;
  /** Not asked yet, or refused but still askable. */
  onPreviouslyDenied?: () => void;
}

const OUTCOMES = {
  unavailable: { callback: "onDenied", meaning: "is not available" },
  denied: { callback: "onPreviouslyDenied", meaning: "has not been requested or is denied but requestable" },
  limited: { callback: "onGranted", meaning: "is limited, only some actions are possible" },
  granted: { callback: "onGranted", meaning: "is granted" },
  blocked: { callback: "onDenied", meaning: "is denied and not requestable anymore" },
} as const satisfies Record<PermissionOutcome, { callback: keyof PermissionCallbacks; meaning: string }>;

/** Which callback the current state calls; a state that can't be read counts as refused. */
async function readState(permission: PermissionId): Promise<keyof PermissionCallbacks> {
  try {
    const { callback, meaning } = OUTCOMES[await checkPermission(permission)];
    logger.debug(`Permission (${permission}) ${meaning}`);
    return callback;
  } catch (error) {
    logger.error("Failed to check permission status for permission:", permission);
    logger.error(error);
    return "onDenied";
  }
}

interface ManyAtOnce {
  name: string;
  ask: (permissions: PermissionId[]) => Promise<Record<string, PermissionOutcome>>;
  complaint: string;
}

const CHECK: ManyAtOnce = {
  name: "checkMultiple",
  ask: checkPermissions,
  complaint: "Failed to check permission statuses for permissions:",
};

const REQUEST: ManyAtOnce = {
  name: "requestMultiple",
  ask: requestPermissions,
  complaint: "Failed to request permission for permissions:",
};

async function areAllGranted(
  permissions: PermissionId[],
  { name, ask, complaint }: ManyAtOnce,
): Promise<boolean> {
  try {
    const outcomes = await ask(permissions);
    logger.debug(`${name}() permissions: (${JSON.stringify(outcomes)})`);
    return permissions.every((permission) => outcomes[permission] === "granted");
  } catch (error) {
    logger.error(complaint, permissions);
    logger.error(error);
    return false;
  }
}

/** Reads and asks for the phone's permissions. What the user is told is up to the screens. */
export const PermissionsManager = {
  /** Calls one callback with the current state; never asks the user. */
  check(permission: PermissionId, callbacks: PermissionCallbacks = {}): void {
    void readState(permission).then((callback) => callbacks[callback]?.());
  },

  /** `onGranted` only when every one is granted in full. */
  checkMultiple(permissions: PermissionId[], { onGranted, onDenied }: PermissionCallbacks = {}): void {
    void areAllGranted(permissions, CHECK).then((granted) => (granted ? onGranted : onDenied)?.());
  },

  /** Asks the user where the system still can. */
  request: (permission: PermissionId): Promise<PermissionOutcome> => requestPermission(permission),

  requestMultiple(permissions: PermissionId[], { onGranted, onDenied }: PermissionCallbacks = {}): void {
    void areAllGranted(permissions, REQUEST).then((granted) => (granted ? onGranted : onDenied)?.());
  },

  /** True when the outcome lets the feature work, if only in part. */
  determineStatus: async (outcome: PermissionOutcome): Promise<boolean> =>
    outcome === "granted" || outcome === "limited",

  getPermissionStatus: (permission: PermissionId): Promise<PermissionOutcome> => checkPermission(permission),
};

export default PermissionsManager;
