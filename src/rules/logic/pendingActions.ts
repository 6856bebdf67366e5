import { SceneSettingId } from "@/core/enums";
import { parseTargetState } from "@/core/targetState";
import { DeviceLightSettingId } from "@/devices";
import { ACTION_TYPE } from "../constants";
import type { PendingSceneAction } from "../models/pendingScene";

export type SettingValue = string | number | boolean | null;

const { BRIGHTNESS, COLOR, POWER_STATE_ON, SCENE, SELECTING_TYPE, TEMPERATURE } = DeviceLightSettingId;
const POWER_KEYS: readonly string[] = [POWER_STATE_ON, SceneSettingId.POWER_ON];
const COLOR_KEYS: readonly string[] = [COLOR, TEMPERATURE, BRIGHTNESS];

/** A light shows one of these at a time: what each leaves no room for. */
const EXCLUDED_BY_MODE: Record<string, readonly string[]> = {
  color: [SCENE, TEMPERATURE],
  temperature: [SCENE, COLOR],
  scene: COLOR_KEYS,
};

export type Target = readonly [settingId: string, value: unknown];

export const targetsOf = ({ target_state }: { target_state?: string }): Target[] =>
  Object.entries(parseTargetState(target_state));

/** The setting that an action changes, and its new value. Those that the app makes change one. */
export const targetOf = (action: { target_state?: string }): readonly [key?: string, value?: unknown] =>
  targetsOf(action)[0] ?? [];

export const sceneAction = (
  device_id: string | undefined,
  key: string,
  value: SettingValue,
  action_type: string = ACTION_TYPE.SETTING,
): PendingSceneAction => ({
  device_id,
  action_type,
  target_state: JSON.stringify({ [action_type === "command" ? "targetStateValue" : key]: value }),
});

/** The choice of a colour, a temperature or a brightness, in place of the light's earlier ones. */
export function withLightChoice(
  actions: readonly PendingSceneAction[],
  deviceId: string,
  choice: { key: string; value: SettingValue; brightness?: number; actionType?: string },
): PendingSceneAction[] {
  const { key, value, brightness = null, actionType } = choice;
  if (!COLOR_KEYS.includes(key)) throw new Error(`No scene action found with key = ${key} to update`);
  const values = { [COLOR]: null, [TEMPERATURE]: null, [BRIGHTNESS]: brightness, [key]: value };
  const kept = [SCENE, ...POWER_KEYS];
  return [
    ...actions.filter((action) => action.device_id !== deviceId || kept.includes(targetOf(action)[0] ?? "")),
    ...COLOR_KEYS.map((id) => sceneAction(deviceId, id, values[id] ?? null, actionType)),
  ];
}

/** The settings that a light can't have beside what was chosen for it. */
export function excludedLightSettings(
  actions: readonly PendingSceneAction[],
  deviceId: string,
): readonly string[] {
  const lastValue = (wanted: string) =>
    actions
      .filter(({ device_id }) => device_id === deviceId)
      .map(targetOf)
      .findLast(([key]) => key === wanted)?.[1];
  const isOn = Number(lastValue(POWER_STATE_ON) ?? 1) > 0;
  return isOn ? (EXCLUDED_BY_MODE[String(lastValue(SELECTING_TYPE))] ?? []) : [...COLOR_KEYS, SCENE];
}

/** Puts newer choices into a scene: the last one of a setting counts, and null takes the setting out. */
export function applyActions(
  actions: readonly PendingSceneAction[],
  newer: readonly PendingSceneAction[],
): PendingSceneAction[] {
  const merged = new Map<string, PendingSceneAction>();
  for (const action of [...actions, ...newer]) {
    const id = JSON.stringify([action.device_id, targetOf(action)[0]]);
    merged.delete(id);
    merged.set(id, action);
  }
  return [...merged.values()].filter((action) => {
    const [key, value] = targetOf(action);
    return key !== SELECTING_TYPE && value !== null && value !== undefined;
  });
}
