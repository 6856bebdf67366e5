import type { CountdownEnd } from "./countdowns";
import type { TileActions } from "./models/actionConfig";

/** What a garage door does at the end of its countdown: it only ever closes, as nobody may be there to watch it. */
export function closeByItself(actions: TileActions): CountdownEnd | undefined {
  const { toggle_setting_working_id: settingId, toggle_setting_working_values: ways } = actions;
  return settingId && ways ? { settingId, value: ways.deactivating, turnsOn: false } : undefined;
}

export const isDoorMove = (actions: TileActions, settingId: string) =>
  settingId === actions.toggle_setting_working_id;

export const isDoorOpen = (actions: TileActions, getSetting: (settingId: string) => unknown) =>
  getSetting(actions.toggle_setting_id ?? "") === actions.toggle_setting_values?.active;
