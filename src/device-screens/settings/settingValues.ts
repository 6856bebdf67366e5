import { getSetting } from "@/core/settingPath";
import { parseTargetState } from "@/core/targetState";
import type { Device } from "@/devices";
import { getCurrentSettingValue } from "@/devices/helpers";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { PendingSceneAction } from "@/rules";

/*
 * Which value a row of settings shows: the device's own, or the one that the scene being made will give it. A scene's
 * newest choices are in its temporary actions, those made before in its pending ones; in both lists the last one counts.
 */

type Actions = readonly PendingSceneAction[] | undefined;

/** Scenes name a setting in one word, "light.brightness"; a record has parts within parts. */
const readState = (state: object, settingId: string): unknown =>
  Object.hasOwn(state, settingId) ? Reflect.get(state, settingId) : getSetting(state, settingId);

const readAction = ({ target_state }: PendingSceneAction, settingId: string) =>
  readState(parseTargetState(target_state), settingId);

const isAboveZero = (value: unknown) => value !== undefined && Number(value) > 0;

/** The target state of the newest action that gives the device a value for the setting. */
export function getExistingValue(device: Device, settingId: string, actions: Actions): string | undefined {
  return actions?.findLast(
    (action) => action.device_id === device.id && readAction(action, settingId) !== undefined,
  )?.target_state;
}

const SENSITIVITIES = new Set(["motion_sensitivityLevel", "audio_sensitivityLevel"]);

/** A sensitivity is on or off in a scene, whatever its level. */
export function getValueFromSceneList(settingId: string, targetState: string): unknown {
  const value = readState(parseTargetState(targetState), settingId);
  return SENSITIVITIES.has(settingId) ? value !== "off" : value;
}

export function getSettingValue(
  settingItem: SettingEntry | undefined,
  device: Device | undefined,
  pendingActions: Actions,
  temporaryActions: Actions,
  isSceneAction = false,
  useDefault = true,
): unknown {
  const settingId = settingItem?.settingId;
  if (!settingId || !device) return undefined;
  if (!isSceneAction) return getCurrentSettingValue(device, settingItem);
  const chosen =
    getExistingValue(device, settingId, temporaryActions) ??
    getExistingValue(device, settingId, pendingActions);
  if (chosen !== undefined) return getValueFromSceneList(settingId, chosen);
  return useDefault ? settingItem.defaultValue : undefined;
}

/** In a scene any action that ever switched the setting on counts, also when a later one switched it off. */
export function getSettingValueAsBoolean(
  settingItem: SettingEntry | undefined,
  device: Device | undefined,
  pendingActions: Actions,
  temporaryActions: Actions,
  isSceneAction = false,
): boolean | undefined {
  const settingId = settingItem?.settingId;
  if (!settingId || !device) return undefined;
  if (!isSceneAction) return isAboveZero(getCurrentSettingValue(device, settingItem));
  const switchesOn = (action: PendingSceneAction) =>
    action.device_id === device.id && isAboveZero(readAction(action, settingId));
  return Boolean(temporaryActions?.some(switchesOn) || pendingActions?.some(switchesOn));
}

export function getLightValueById(
  settingItems: readonly SettingEntry[] | undefined,
  device: Device | undefined,
  settingId: string,
  pendingActions: Actions,
  temporaryActions: Actions,
  isSceneAction = false,
  useDefault = true,
): unknown {
  if (!settingId) return undefined;
  const settingItem = settingItems?.find((item) => item.settingId === settingId);
  return getSettingValue(settingItem, device, pendingActions, temporaryActions, isSceneAction, useDefault);
}

/** Whether the scene gives the device a value for the setting already. */
export function isDeviceSettingInitialized(
  device: Device | undefined,
  settingId: string,
  pendingActions: Actions,
  temporaryActions: Actions,
): boolean | undefined {
  if (!device || !settingId) return undefined;
  return [temporaryActions, pendingActions].some(
    (actions) => getExistingValue(device, settingId, actions) !== undefined,
  );
}
