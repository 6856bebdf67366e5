import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { VornixLogger } from "@/core/logger";
import type { Device } from "../../Device";
import { DeviceCommands } from "../../enums";
import { kindsThatAre } from "../../kinds";
import type { TileActions } from "../../models/actionConfig";
import type { Outlet } from "../../models/deviceRecord";

/** The entries of an action configuration that name a setting. */
export type SettingIdEntry = Extract<keyof TileActions, `${string}_setting_id`>;

type ToggleName = "toggle" | "secondary_toggle";

const NO_ACTIONS: TileActions = {};

const CHIME_TYPES = kindsThatAre("chime");
export const hasChime = (deviceType: string): boolean => CHIME_TYPES.includes(deviceType);

export function checkLevel(level: number, { min = 1, max = 100 }: { min?: number; max?: number } = {}): void {
  if (!(level >= min && level <= max)) throw new Error(`Invalid level ${level}`);
}

/** The setting of an outlet; `index` counts from 0. */
const outletSettingId = (settingId: string, index: number) =>
  index === 0 ? settingId : `${settingId}-${index}`;

export function logDoNotDisturb(deviceType: string, on: boolean): void {
  Analytics.logTimedEvent(
    on ? AnalyticsEvent.TAP_CHIME_DO_NOT_DISTURB_ON : AnalyticsEvent.TAP_CHIME_DO_NOT_DISTURB_OFF,
    { deviceType },
  );
}

/**
 * Turns "on", "off" and "at 40 percent" into what a device understands: the settings, values and commands that its
 * product's document names. It holds nothing of its own, so what it says is always the device's present state.
 *
 * Commands reject with the device's own failure, or when the document has no such action.
 */
export abstract class ActionTranslator {
  protected abstract readonly logger: VornixLogger;

  constructor(readonly device: Device) {}

  get config(): TileActions {
    return this.device.fullModel?.action_config[0] ?? NO_ACTIONS;
  }

  get active(): boolean {
    return this.activeWithSetting("toggle");
  }

  get activeSecondary(): boolean {
    return this.activeWithSetting("secondary_toggle");
  }

  private activeWithSetting(toggle: ToggleName): boolean {
    const settingId = this.config[`${toggle}_setting_id`];
    const on = this.config[`${toggle}_setting_values`]?.active;
    return settingId !== undefined && on !== undefined && this.device.getSetting(settingId) === on;
  }

  /** 1 for a device without levels, undefined while it has not reported one. */
  get level(): number | undefined {
    const { level_setting_id } = this.config;
    if (!level_setting_id) return 1;
    const level = this.device.getSetting(level_setting_id);
    return typeof level === "number" ? level : undefined;
  }

  async setActive(on: boolean): Promise<void> {
    this.logChange("active", on);
    const { toggle_setting_id, toggle_command_active } = this.config;
    if (toggle_setting_id || !toggle_command_active) await this.setActiveWithSetting("toggle", on);
    else await this.setActiveWithCommand(on);
  }

  async setActiveSecondary(on: boolean): Promise<void> {
    this.logChange("activeSecondary", on);
    await this.setActiveWithSetting("secondary_toggle", on);
  }

  private setActiveWithSetting(toggle: ToggleName, on: boolean): Promise<void> {
    const settingId = this.config[`${toggle}_setting_id`];
    const values = this.config[`${toggle}_setting_values`];
    if (!settingId) throw new Error("No setActive action defined");
    if (!values) throw new Error("No settingId or setting values defined");
    return this.device.updateSetting(settingId, on ? values.active : values.inactive, false, true);
  }

  private async setActiveWithCommand(on: boolean): Promise<void> {
    const { toggle_command_active, toggle_command_inactive } = this.config;
    const known = Object.values(DeviceCommands);
    const active = known.find((command) => command === toggle_command_active);
    const inactive = known.find((command) => command === toggle_command_inactive);
    if (!active || !inactive) throw new Error("No commands defined");
    await this.device.sendCommand(on ? active : inactive);
  }

  /** `localOnly` while a control moves. */
  async setLevel(level: number, localOnly = false): Promise<void> {
    this.logChange("level", level);
    checkLevel(level, this.levelRange);
    const { level_setting_id, level_setting_values } = this.config;
    if (!level_setting_id) throw new Error("No setLevel action defined");
    if (!level_setting_values) throw new Error("No settingId or setting values defined");
    if (localOnly) this.device.previewSetting(level_setting_id, level);
    else await this.device.updateSetting(level_setting_id, level, false, true);
  }

  /** Shows what may be chosen next, until the device hears of something newer. */
  preview(entry: SettingIdEntry, value: unknown): void {
    const settingId = this.config[entry];
    if (settingId && value !== undefined) this.device.previewSetting(settingId, value);
  }

  /** For a control that is let go without a choice: the level that it passed last doesn't stay. */
  dropLevel(): void {
    this.device.endPreview(this.config.level_setting_id ?? "");
  }

  protected get levelRange(): { min?: number; max?: number } {
    return {};
  }

  get doNotDisturb(): boolean {
    return Boolean(this.read("toggle_sound_setting_id"));
  }

  async setDoNotDisturb(on: boolean): Promise<void> {
    const settingId = this.settingId("toggle_sound_setting_id");
    if (hasChime(this.device.deviceType)) logDoNotDisturb(this.device.deviceType, on);
    await this.device.updateSetting(settingId, on);
  }

  get switches(): readonly Outlet[] {
    return this.device.switches;
  }

  get switchesAvailable(): number {
    return this.switches.length;
  }

  get activeSwitches(): number {
    return this.switches.filter(({ state }) => state).length;
  }

  protected setOutlet(settingId: string, index: number, value: number): Promise<void> {
    return this.device.updateSetting(outletSettingId(settingId, index), value, false, true);
  }

  /** One after the other: a strip takes a change only when it has done the last. */
  protected async setAllOutlets(settingId: string, value: number): Promise<void> {
    for (let index = 0; index < this.switchesAvailable; index++)
      await this.setOutlet(settingId, index, value);
  }

  protected settingId(entry: SettingIdEntry): string {
    const settingId = this.config[entry];
    if (!settingId) throw new Error(`No ${entry} defined`);
    return settingId;
  }

  protected read(entry: SettingIdEntry): unknown {
    return this.device.getSetting(this.settingId(entry));
  }

  protected logChange(what: string, value: unknown, more = ""): void {
    const { deviceType, id } = this.device;
    this.logger.info(`Set ${what} = ${value} for device type = ${deviceType}, id = ${id}${more}`);
  }
}
