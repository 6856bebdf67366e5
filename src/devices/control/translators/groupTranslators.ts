/*
 * Drives the members of a group as one by sending each change through group.updateGroupSetting. A
 * setter names an entry of the group's first action_config, and change looks up its setting id,
 * sends the value and turns the refusals of single members into one GroupError. What the group
 * shows is worked out from the status of its members, inherited from GroupDeviceStatus. The light
 * subclass adds colour, temperature, mode and scene, whose setters resolve when a newer change has
 * replaced theirs.
 */
import { Deferred } from "@/common/deferred";
import { getTemperatureIndex, getTemperaturesRange, type TemperatureSegment } from "@/core/colors";
import { VornixLogger } from "@/core/logger";
import type { LightWorkMode } from "../../enums";
import type { Group } from "../../Group";
import type { GroupTileActions } from "../../models/groups";
import { checkLevel } from "./ActionTranslator";
import { GroupDeviceStatus } from "./GroupDeviceStatus";

/** Some members did not take a change; they show their old state again. */
export class GroupError extends Error {
  override name = "GroupError";

  constructor(
    message: string,
    readonly failedSettingsCount: number,
  ) {
    super(message);
  }
}

/** The settings of a group, with what a change of them is called. */
const CHANGES = {
  toggle_setting_id: "toggling",
  level_setting_id: "updating brightness of",
  color_setting_id: "updating color of",
  temperature_setting_id: "updating temperature of",
  mode_setting_id: "updating mode of",
  scene_setting_id: "updating scene of",
} as const satisfies Partial<Record<keyof GroupTileActions, string>>;

/**
 * Limits change to the entries worded in CHANGES, so a further setting has to be added there
 * before a setter can use it.
 */
type ChangeableEntry = keyof typeof CHANGES;

const NO_ACTIONS: GroupTileActions = {};

/** What a group shows for members with different levels. */
const MIXED_LEVEL = 50;

/** Reads and drives the members of a group as one. */
export class BaseGroupActionTranslator extends GroupDeviceStatus {
  protected readonly logger = new VornixLogger({ name: "GroupDeepTileActions" });

  constructor(override readonly group: Group) {
    super(group);
  }

  get config(): GroupTileActions {
    // A group without a model, or with an empty action_config, gets an empty config: the getters
    // then fall back and the setters throw their own errors.
    return this.group.fullModel?.action_config[0] ?? NO_ACTIONS;
  }

  get active(): boolean {
    return this.config.toggle_setting_id !== undefined && this.someDevicesOn;
  }

  get level(): number {
    if (!this.config.level_setting_id) return 0;
    // The shared level counts only for a dimmable group. Members at 30 and 80 have no level in
    // common, so the group shows 50, while a shared level of 0 would stay 0 because ?? replaces
    // just null and undefined.
    return (this.isDimmable ? this.commonLevel : undefined) ?? MIXED_LEVEL;
  }

  async setActive(on: boolean): Promise<void> {
    this.logChange("active", on);
    const { toggle_setting_id, toggle_setting_values: values } = this.config;
    if (!toggle_setting_id) throw new Error("No setActive action defined");
    if (!values) throw new Error("No settingId or setting values defined");
    // What is sent for on and off comes from the config, so each product can have its own pair of
    // values.
    await this.change("toggle_setting_id", on ? values.active : values.inactive);
  }

  /** `localOnly` while a control moves. */
  async setLevel(level: number, localOnly = false): Promise<void> {
    this.logChange("level", level);
    const { level_setting_id, level_setting_values } = this.config;
    // This comes before the tests for a missing setting, so when checkLevel throws, its error is
    // the one that the caller sees.
    checkLevel(level, level_setting_values);
    if (!level_setting_id) throw new Error("No setLevel action defined");
    if (!level_setting_values) throw new Error("No settingId or setting values defined");
    await this.change("level_setting_id", level, localOnly);
  }

  dropLevel(): void {
    for (const member of this.group.devices) member.endPreview(this.config.level_setting_id ?? "");
  }

  protected async change(entry: ChangeableEntry, value: unknown, localOnly = false): Promise<void> {
    const settingId = this.config[entry];
    if (!settingId) throw new Error(`No ${entry} defined`);
    // Refusals arrive as a list of ids and not as a rejection. If members a and b refuse, the
    // error below has a failedSettingsCount of 2 and its message ends in "a,b", while the other
    // members keep the new value.
    const refused = await this.group.updateGroupSetting(settingId, value, localOnly, true);
    if (refused.length === 0) return;
    throw new GroupError(
      `There was an error while ${CHANGES[entry]} some devices in the group: ${this.group.id}, ` +
        `failed vornixDeviceObjectIds: ${refused.join(",")}`,
      refused.length,
    );
  }

  protected logChange(what: string, value: unknown): void {
    this.logger.info(`Set ${what} = ${value} for group = ${this.group.id}, ids = ${this.group.deviceIds}`);
  }
}

/** A change that a newer one replaced resolves here: the light pages follow up on each step of a drag. */
export class LightGroupActionTranslator extends BaseGroupActionTranslator {
  protected override readonly logger = new VornixLogger({ name: "LightGroupDeepTileActions" });

  get temperatures(): TemperatureSegment[] {
    const { min, max } = this.config.temperature_setting_values ?? {};
    return getTemperaturesRange(min, max);
  }

  /** The slot of the ring that the members share. */
  get temperatureIndex(): number | undefined {
    const { lightTemperature } = this;
    return lightTemperature === undefined
      ? undefined
      : getTemperatureIndex(lightTemperature, this.temperatures);
  }

  async setColor(color: string): Promise<void> {
    this.logChange("color", color);
    await orReplaced(this.change("color_setting_id", color));
  }

  async setTemperature(kelvin: number): Promise<void> {
    this.logChange("temperature", kelvin);
    await orReplaced(this.change("temperature_setting_id", kelvin));
  }

  async setLightMode(mode: LightWorkMode, localOnly = false): Promise<void> {
    this.logChange("light.mode", mode);
    await orReplaced(this.change("mode_setting_id", mode, localOnly));
  }

  async setScene(scene: string, localOnly = false): Promise<void> {
    await orReplaced(this.change("scene_setting_id", scene, localOnly));
  }
}

/**
 * Awaits the change and swallows a cancellation alone. A GroupError still reaches the caller, so
 * refusals are not hidden by it.
 */
async function orReplaced(change: Promise<void>): Promise<void> {
  try {
    await change;
  } catch (error) {
    if (!Deferred.isCancelledError(error)) throw error;
  }
}
