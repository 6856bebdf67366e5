import { LightColorTemperatureDefaultValue, SceneSettingId } from "@/core/enums";
import type { LightKind, LightStyle } from "@/deep-tiles/light-style";
import { type Device, DeviceLightSettingId } from "@/devices";
import { hasLightStyle } from "@/devices/helpers";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { ScenesStore } from "@/rules";
import {
  getExistingValue,
  getLightValueById,
  getValueFromSceneList,
  isDeviceSettingInitialized,
} from "../../settings/settingValues";

const { COLOR, TEMPERATURE, BRIGHTNESS, SCENE, POWER_STATE_ON } = SceneSettingId;
/** The kind of light that the user wants; the scene itself doesn't keep it. */
const { SELECTING_TYPE } = DeviceLightSettingId;

const kinds: readonly LightKind[] = ["color", "temperature", "scene"];

/** What a scene can set on the device, as rows of settings. */
export const sceneEntriesOf = ({ fullModel }: Device): SettingEntry[] =>
  (fullModel?.scenes_metadata ?? []).flatMap((entry) => {
    if (typeof entry === "string" || !entry.settingId) return [];
    const { default: defaultValue, type = "", category = "", title = "", ...row } = entry;
    return { ...row, type, category, title, defaultValue };
  });

/** Gives the device the usual states, save where the scene has a state for it already. */
export function noteDefaults(device: Device, store: ScenesStore): void {
  for (const { settingId = "", defaultValue, type } of sceneEntriesOf(device)) {
    const isSet = isDeviceSettingInitialized(
      device,
      settingId,
      store.pendingScene.actions,
      store.temporarySceneActions,
    );
    // A light has a usual colour; a white would be a second one.
    if (settingId === TEMPERATURE || defaultValue === undefined || isSet) continue;
    store.addSceneAction(device.id, settingId, defaultValue, type);
  }
}

/** The rows that tell how a light shines. Only whether it is on has a usual value. */
export const lightEntriesOf = (device: Device): SettingEntry[] => {
  const entries = sceneEntriesOf(device);
  return [POWER_STATE_ON, COLOR, BRIGHTNESS, TEMPERATURE, SCENE].flatMap((id) => {
    const entry = entries.find(({ settingId }) => settingId === id);
    if (!entry) return [];
    return id === POWER_STATE_ON ? entry : { ...entry, defaultValue: undefined };
  });
};

/** How a light shines in the scene that is being made. */
export function lightStyleOf(device: Device, store: ScenesStore): LightStyle & { isOn: boolean } {
  const { pendingScene, temporarySceneActions: chosen } = store;
  const entries = lightEntriesOf(device);
  const stateOf = (id: string) =>
    getLightValueById(entries, device, id, pendingScene.actions, chosen, true) || undefined;
  const textOf = (id: string) => stateOf(id)?.toString();

  const temperature = Number(stateOf(TEMPERATURE) ?? 0) || undefined;
  const sceneName = textOf(SCENE);
  const usualKind = temperature ? "temperature" : sceneName ? "scene" : "color";
  const selected = getValueFromSceneList(
    SELECTING_TYPE,
    getExistingValue(device, SELECTING_TYPE, chosen) ?? "",
  );
  return {
    isOn: Boolean(stateOf(POWER_STATE_ON)),
    kind: kinds.find((kind) => kind === selected) ?? usualKind,
    color: textOf(COLOR),
    temperature,
    brightness: Number(stateOf(BRIGHTNESS) ?? 100),
    sceneName,
  };
}

/** Has the light shine in one of its ways, which leaves out the others once the choices are applied. */
export function chooseLightKind(device: Device, store: ScenesStore, kind: LightKind): void {
  const { color, temperature } = lightStyleOf(device, store);
  const hasColors = lightEntriesOf(device).some(({ settingId }) => settingId === COLOR);
  if (kind === "color" && !color && !temperature && hasColors)
    store.addLightSceneAction(device.id, COLOR, LightColorTemperatureDefaultValue.COLOR, 100);
  store.addSceneAction(device.id, SELECTING_TYPE, kind);
}

/** Completes the choices for a device with what its page showed without having been touched. */
export function noteWhatShows(device: Device, store: ScenesStore, isEditing: boolean): void {
  const style = hasLightStyle(device) ? lightStyleOf(device, store) : undefined;
  if (isEditing) noteDefaults(device, store);
  if (style?.isOn) chooseLightKind(device, store, style.kind);
}
