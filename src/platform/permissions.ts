import AsyncStorage from "@react-native-async-storage/async-storage";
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

const isAndroid = Platform.OS === "android";

/** Asked for what only the other system knows, an iPhone's development build shows a red page. */
const isUnknown = (id: PermissionId) => !id.startsWith(isAndroid ? "android." : "ios.");

/** From this release on, every Android app may add to the gallery, and nobody can be asked for it. */
const API_WITH_OPEN_GALLERY = 30;
const isGivenToAll = (id: PermissionId) =>
  isAndroid &&
  id === "android.permission.WRITE_EXTERNAL_STORAGE" &&
  Number(Platform.Version) >= API_WITH_OPEN_GALLERY;

/**
 * Some releases of Android 12 ignore a question for the exact place that doesn't offer the rough one as well. And whoever
 * has agreed to devices nearby was asked for both, to find them and to speak to them.
 */
const ASKED_TOGETHER: Partial<Record<PermissionId, PermissionId>> = {
  "android.permission.ACCESS_FINE_LOCATION": "android.permission.ACCESS_COARSE_LOCATION",
  "android.permission.BLUETOOTH_CONNECT": "android.permission.BLUETOOTH_SCAN",
  "android.permission.BLUETOOTH_SCAN": "android.permission.BLUETOOTH_CONNECT",
};

const blockedKey = (id: PermissionId) => `blockedPermission:${id}`;

/**
 * Android says only in answer to a question that it won't put that question again; when it is merely looked up, such a
 * permission reads as one that nobody was asked for. So the answer is kept.
 */
async function keepAnswer(id: PermissionId, outcome: PermissionOutcome): Promise<PermissionOutcome> {
  if (!isAndroid) return outcome;
  if (outcome === "blocked") await AsyncStorage.setItem(blockedKey(id), "true");
  else await AsyncStorage.removeItem(blockedKey(id));
  return outcome;
}

async function recallAnswer(id: PermissionId, outcome: PermissionOutcome): Promise<PermissionOutcome> {
  if (!isAndroid || outcome !== "denied") return outcome;
  return (await AsyncStorage.getItem(blockedKey(id))) ? "blocked" : "denied";
}

export async function checkPermission(id: PermissionId): Promise<PermissionOutcome> {
  if (isUnknown(id)) return "unavailable";
  return isGivenToAll(id) ? "granted" : recallAnswer(id, await phone.check(id));
}

export async function requestPermission(id: PermissionId): Promise<PermissionOutcome> {
  return (await requestPermissions([id]))[id];
}

async function forEach(
  ids: PermissionId[],
  answer: (id: PermissionId) => Promise<PermissionOutcome>,
): Promise<Record<string, PermissionOutcome>> {
  return Object.fromEntries(await Promise.all(ids.map(async (id) => [id, await answer(id)])));
}

export const checkPermissions = (ids: PermissionId[]): Promise<Record<string, PermissionOutcome>> =>
  forEach(ids, checkPermission);

/** Asks for all of them in one go. */
export async function requestPermissions(ids: PermissionId[]): Promise<Record<string, PermissionOutcome>> {
  const open = ids.filter((id) => !isGivenToAll(id) && !isUnknown(id));
  const asked = [...new Set([...open, ...open.flatMap((id) => ASKED_TOGETHER[id] ?? [])])];
  const outcomes: Record<string, PermissionOutcome> =
    asked.length > 0 ? await phone.requestMultiple(asked) : {};
  const answers = await forEach(asked, (id) => keepAnswer(id, outcomes[id]));
  return forEach(ids, async (id) => answers[id] ?? (isUnknown(id) ? "unavailable" : "granted"));
}
