import { Platform } from "react-native";
import * as phone from "react-native-permissions";

/**
 * unavailable: this phone has no such feature. denied: not asked yet, or refused and still askable.
 * limited: granted in part, such as some of the photos. blocked: refused, only the system's settings can change it.
 */
export type PermissionOutcome = "unavailable" | "denied" | "limited" | "granted" | "blocked";

/** A permission as the system names it. */
export type PermissionId = phone.Permission;

export const MICROPHONE_PERMISSION: PermissionId =
  Platform.OS === "ios" ? "ios.permission.MICROPHONE" : "android.permission.RECORD_AUDIO";

export const checkPermission = (id: PermissionId): Promise<PermissionOutcome> => phone.check(id);
export const requestPermission = (id: PermissionId): Promise<PermissionOutcome> => phone.request(id);

export const checkPermissions = (ids: PermissionId[]): Promise<Record<string, PermissionOutcome>> =>
  phone.checkMultiple(ids);
export const requestPermissions = (ids: PermissionId[]): Promise<Record<string, PermissionOutcome>> =>
  phone.requestMultiple(ids);
