/*
 * Sums up the state of a group's devices for display, such as whether they are on, or share a
 * level, colour or scene. Each getter derives its answer from the present members, and the class
 * stores no results beyond the computed list of translators. Many getters look only at online
 * members, through `everyOnline`, `agree` or the filtered translators; others take in the whole
 * group. A shared value is undefined when the members differ, so callers can tell "mixed" from a
 * real value.
 */
import { compareStructural, computed } from "mobx";
import type { Device } from "../../Device";
import { LightWorkMode } from "../../enums";
import type { Group } from "../../Group";
import { getGroupTimerForDevice } from "../../groupTimerRegistry";
import { isDimmable } from "../../helpers";
import type { PresetScene } from "../../models/deviceModelDocument";
import { getMainTileActionTranslator, type TileActionTranslator } from "./tileTranslators";

/**
 * Looks for the scene mode within the text, so a longer mode name that contains it counts too.
 */
const isSceneMode = (mode: string | undefined) => mode?.includes(LightWorkMode.SCENE) ?? false;

/**
 * Says that a device can't take changes now, not that it is switched off.
 */
const isOff = (device: Device) => !device.online || device.updating;

/** Members of one product share one list. */
function isSameList(a: readonly PresetScene[] = [], b: readonly PresetScene[] = []): boolean {
  // Compares the arrays themselves, not their content. Missing and empty lists count as the same.
  return a === b || (a.length === 0 && b.length === 0);
}

/** What the members of a group do together. "Online" members are those that take changes: online and not updating. */
export class GroupDeviceStatus {
  /**
   * The function runs on the first `get()`, not while the field is set up, when `group` may not be
   * assigned yet.
   */
  private readonly translators = computed(() => this.members.map(getMainTileActionTranslator));

  constructor(readonly group: Pick<Group, "devices">) {}

  private get members(): readonly Device[] {
    return this.group.devices;
  }

  get actionTranslators(): readonly TileActionTranslator[] {
    return this.translators.get();
  }

  get onlineDeviceTranslators(): TileActionTranslator[] {
    return this.actionTranslators.filter(({ device }) => !isOff(device));
  }

  private get online(): Device[] {
    return this.onlineDeviceTranslators.map(({ device }) => device);
  }

  /** False when no member is online, like the next two. */
  private everyOnline(test: (device: Device) => boolean): boolean {
    return this.online.length > 0 && this.online.every(test);
  }

  /** Whether the online members agree, also in having no value. */
  private agree(read: (device: Device) => unknown): boolean {
    // `first` is undefined when nobody is online, but `everyOnline` then returns false before
    // `read` is called.
    const [first] = this.online;
    return this.everyOnline((device) => read(device) === read(first));
  }

  private everyOnlineIs(active: boolean): boolean {
    const translators = this.onlineDeviceTranslators;
    // With nobody online, the group is neither all on nor all off. With two of three on, it is
    // neither as well.
    return translators.length > 0 && translators.every((translator) => translator.active === active);
  }

  get allDevicesUpdating(): boolean {
    // Also true for a group without members, as `every` has nothing to test;
    // `offlineAndUpdateOnly` rules that case out by the length.
    return this.members.every(({ updating }) => updating);
  }

  get someDevicesUpdating(): boolean {
    return this.members.some(({ updating }) => updating);
  }

  get allDevicesOffline(): boolean {
    return this.members.every(({ online }) => !online);
  }

  get someDevicesOffline(): boolean {
    return this.members.some(({ online }) => !online);
  }

  /** A member that updates is online here. */
  get allDevicesOnline(): boolean {
    return !this.someDevicesOffline;
  }

  get someDevicesOnline(): boolean {
    return this.members.some(({ online }) => online);
  }

  get offlineAndUpdateOnly(): boolean {
    return this.members.length > 0 && this.members.every(isOff);
  }

  get offlineOrUpdateOnly(): boolean {
    return this.members.some(isOff);
  }

  get offlineOrUpdatingDevicesCount(): number {
    return this.members.filter(isOff).length;
  }

  get allDevicesOff(): boolean {
    return this.everyOnlineIs(false);
  }

  get allDevicesOn(): boolean {
    return this.everyOnlineIs(true);
  }

  get someDevicesOn(): boolean {
    return this.activeDevicesCount > 0;
  }

  get someDevicesOff(): boolean {
    // With three online and two active, 2 < 3 gives true; with nobody online, 0 < 0 gives false.
    return this.activeDevicesCount < this.onlineDeviceTranslators.length;
  }

  get activeDevicesCount(): number {
    return this.onlineDeviceTranslators.filter(({ active }) => active).length;
  }

  private get levelRange() {
    // The first member sets the range for the group, even when it is offline.
    return this.actionTranslators[0]?.config.level_setting_values;
  }

  get minLevel(): number | undefined {
    return this.levelRange?.min;
  }

  get maxLevel(): number | undefined {
    return this.levelRange?.max;
  }

  get isDimmable(): boolean {
    return this.everyOnline(isDimmable);
  }

  get hasSameLevel(): boolean {
    return this.commonLevel !== undefined;
  }

  protected get commonLevel(): number | undefined {
    // Levels 40 and 40 give 40; 40 and 60 give undefined. A single online member agrees with
    // itself, and with nobody online `first` is undefined.
    const [first, ...others] = this.onlineDeviceTranslators.map(({ level }) => level);
    return others.every((level) => level === first) ? first : undefined;
  }

  get showDefaultLightColor(): boolean {
    // One online member that has both a colour and a mode is enough to make this false.
    return !this.online.some(({ lightColour, lightMode }) => lightColour && lightMode);
  }

  get hasSameColor(): boolean {
    return (
      this.everyOnline(
        ({ lightMode, lightColour }) => lightMode === LightWorkMode.COLOUR && lightColour !== undefined,
      ) && this.agree(({ lightColour }) => lightColour)
    );
  }

  get lightColour(): string | undefined {
    const colour = this.hasSameColor ? this.online[0].lightColour : undefined;
    // A shared colour of "0" is handed out as no colour, although `hasSameColor` stays true.
    return colour === "0" ? undefined : colour;
  }

  get hasSameTemperature(): boolean {
    return this.hasSameTemp && this.lightTemperatureOfFirst !== undefined;
  }

  private get lightTemperatureOfFirst(): number | undefined {
    return this.online[0]?.lightTemperature;
  }

  get lightTemperature(): number | undefined {
    return this.hasSameTemperature ? this.lightTemperatureOfFirst : undefined;
  }

  /** As `hasSameTemperature`, and true also when nobody knows the temperature. */
  get hasSameTemp(): boolean {
    // Every online member must be in white mode before the temperatures are compared; a lamp in
    // colour mode makes this false whatever its `colorTemp` is.
    return (
      this.everyOnline(({ lightMode }) => lightMode === LightWorkMode.WHITE) &&
      this.agree(({ data }) => data.light.colorTemp)
    );
  }

  get isTempMode(): boolean {
    // Offline members count here and in `isColorMode`, unlike in the comparisons of colour and
    // temperature.
    return this.members.every(({ lightMode }) => lightMode === LightWorkMode.WHITE);
  }

  get isColorMode(): boolean {
    return this.members.every(({ lightMode }) => lightMode === LightWorkMode.COLOUR);
  }

  get hasSameLightMode(): boolean {
    // `agree` also holds where no online member has a mode, so the group's first member, online or
    // not, must have one as well.
    return this.members[0]?.data.light.mode !== undefined && this.agree(({ data }) => data.light.mode);
  }

  get lightMode(): LightWorkMode | undefined {
    return this.hasSameLightMode ? this.online[0].lightMode : undefined;
  }

  get hasSceneMode(): boolean {
    return this.everyOnline(({ lightMode }) => isSceneMode(lightMode));
  }

  get hasSamePresentScenes(): boolean {
    const [first] = this.online;
    return this.everyOnline(({ lightPresentScenes }) =>
      isSameList(lightPresentScenes, first.lightPresentScenes),
    );
  }

  get hasSameScene(): boolean {
    const [first] = this.online;
    // `hasSceneMode` comes first because it proves that `first` exists. The lists are compared by
    // content here, so equal lists in separate arrays pass.
    return (
      this.hasSceneMode &&
      first.lightScene !== undefined &&
      this.agree(({ lightScene }) => lightScene) &&
      this.everyOnline(({ lightPresentScenes }) =>
        compareStructural(lightPresentScenes, first.lightPresentScenes),
      )
    );
  }

  get hasMixedScene(): boolean {
    // The members offer the same scenes but don't share a current one.
    return this.hasSceneMode && this.hasSamePresentScenes && !this.hasSameScene;
  }

  get lightScene(): Device["lightScene"] {
    return this.hasSameScene ? this.online[0].lightScene : undefined;
  }

  get sceneColors(): readonly string[] {
    const scenes = this.online[0]?.lightPresentScenes;
    // When there is a common scene, the lists have equal content, so the first online member's
    // list serves for the group.
    return scenes?.find(({ value }) => value === this.lightScene)?.colors ?? [];
  }

  get isSceneOrMusicModeAssigned(): boolean {
    return this.online.some(({ lightMode }) => isSceneMode(lightMode) || lightMode === LightWorkMode.MUSIC);
  }

  get noColorTemperatureScene(): boolean {
    // Each online member must meet all three conditions; a single one with a scene, a colour or a
    // temperature makes this false.
    return this.everyOnline(
      ({ data: { light } }) => light.color === "0" && light.colorTemp === 0 && !light.scene,
    );
  }

  /** Online members with a countdown of their own. */
  private get ownTimerDevices(): Device[] {
    // Leaves out devices whose countdown belongs to a group. A device without any countdown stays
    // in, so the getters below still check the duration.
    return this.online.filter(({ id }) => !getGroupTimerForDevice(id)?.hasGroupTimer);
  }

  get hasActiveTimerDevices(): boolean {
    // A timer without a duration counts as 0 and so as not running.
    return this.ownTimerDevices.some(({ timers }) => timers.some(({ duration = 0 }) => duration > 0));
  }

  get activeTimerDevicesCount(): number {
    // Counts devices, not countdowns, and goes by the first timer of each.
    return this.ownTimerDevices.filter(({ timers: [first] }) => (first?.duration ?? 0) > 0).length;
  }
}
