/*
 * Answers questions about a device from two sources: the cloud's record, which changes all the
 * time, and the document of its product, which may come later or not at all. Both are held in a
 * LiveRecord, and the getters work out their answer from them at each read, so nothing derived has
 * to be kept in step. Changes come in through `update`, `updateFullModel`, `setDeviceActive`,
 * `confirmBatterySupported` and, for subclasses, `write`. Where both sources name a type, the
 * document's wins. Missing fields mostly get a default, but several groups of fields, such as
 * `light` and `battery`, are read unchecked and must be in the record.
 */
import { compareStructural } from "mobx";
import { cloudText } from "@/core/cloudText";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { changedField, getSetting } from "@/core/settingPath";
import { BATTERY_SETTINGS, LIGHT_TYPES, SMOOTH_PTZ_VERSION, TIME } from "./constants";
import { mentionDeviceType } from "./deviceTypeNames";
import { DeviceStatus, DeviceType, LightWorkMode } from "./enums";
import { findKind, kindsThatAre } from "./kinds";
import { LiveRecord } from "./liveRecord";
import type { DeviceModelDocument, FeatureFlag, PresetScene } from "./models/deviceModelDocument";
import type { DeviceRecord, DeviceTimer, Outlet } from "./models/deviceRecord";
import { TileType } from "./models/tileConfig";

/** Values of a record's `powerSource`. */
export const AC_POWER_SOURCE = 0;
export const BATTERY_POWER_SOURCE = 1;
export const USB_POWER_SOURCE = 2;
/**
 * Counts twice below: as running on battery and as charging.
 */
export const SOLAR_POWER_SOURCE = 3;

/**
 * Both lists are worked out once, when the module loads, and are compared with `deviceType`.
 */
const CAMERA_TYPES = kindsThatAre("camera");
const UNWAKEABLE_TYPES = kindsThatAre("unwakeable");

const logger = new VornixLogger({ name: "Device" });

/**
 * What the cloud's record doesn't tell. It is kept apart so that no `update` can overwrite it.
 */
interface OwnState {
  fullModel: DeviceModelDocument | null;
  /**
   * Goes from false to true and never back, as no method here resets it.
   */
  batteryConfirmed: boolean;
}

/** What a device is and how it does: its cloud record, the document of its product, and what follows from them. */
export class DeviceState {
  private readonly record: LiveRecord<DeviceRecord>;
  private readonly own: LiveRecord<OwnState>;

  constructor(record: DeviceRecord, model?: DeviceModelDocument) {
    // Only the record is given a comparison by structure; `own` leaves LiveRecord to its default.
    this.record = new LiveRecord(record, compareStructural);
    this.own = new LiveRecord<OwnState>({ fullModel: unlessEmpty(model), batteryConfirmed: false });
  }

  /** Merges a fresh record of the cloud's into the data. One that knows nothing of the battery leaves what it said last. */
  update(record: Partial<DeviceRecord> = {}): void {
    // A shallow copy, because the loop deletes fields and the caller's object has to stay whole.
    const fresh: Partial<DeviceRecord> & { isBatteryCharging?: unknown } = { ...record };
    for (const name of BATTERY_SETTINGS) {
      // Only undefined and null are dropped. A level of 0 is news and gets through, or
      // `isBatteryEmpty` could never become true by an update.
      if (fresh[name] === undefined || fresh[name] === null) delete fresh[name];
    }
    this.record.assign(fresh);
  }

  /**
   * Replaces the document as a whole; an empty one puts null in its place. A battery that was
   * confirmed before stays confirmed.
   */
  updateFullModel(model: DeviceModelDocument): void {
    this.own.assign({ fullModel: unlessEmpty(model) });
  }

  /**
   * Changes this one field without a record from the cloud; `isAsleep` follows at the next read.
   */
  setDeviceActive(active: boolean): void {
    this.record.assign({ deviceActive: active });
  }

  /** The device told of its battery, whatever its product's document says. */
  confirmBatterySupported(): void {
    this.own.assign({ batteryConfirmed: true });
  }

  /** The value of a setting, undefined when the record has none. */
  getSetting(settingId: string): unknown {
    return getSetting(this.data, settingId);
  }

  /**
   * Changes the data held here and sends nothing. `changedField` gets the present data along with
   * the id, since an id such as "light.brightness" points inside a nested object.
   */
  protected write(settingId: string, value: unknown): void {
    this.record.assign(changedField(this.data, settingId, value));
  }

  protected log(...args: unknown[]): void {
    logger.info(`Device-${this.id}:`, ...args);
  }

  protected logWarn(...args: unknown[]): void {
    logger.warn(`Device-${this.id}:`, ...args);
  }

  protected logError(...args: unknown[]): void {
    logger.error(`Device-${this.id}:`, ...args);
  }

  /**
   * `Readonly` covers the top level only, and only for the compiler. Nested objects could still be
   * assigned to, so changes have to go through `update` or `write`.
   */
  get data(): Readonly<DeviceRecord> {
    return this.record.fields;
  }

  get fullModel(): DeviceModelDocument | null {
    return this.own.fields.fullModel;
  }

  get id(): string {
    return this.data.vornixDeviceId ?? "";
  }

  /** Groups list their members by it. */
  get vornixDeviceByObjectId(): string {
    return this.data.vornixDevice_ObjectId ?? "";
  }

  /** The id that the device itself reports. */
  get externalDeviceId(): string {
    return this.data.deviceId ?? "";
  }

  get model(): string {
    return this.data.model ?? "";
  }

  get name(): string {
    return this.data.name ?? "";
  }

  get provider(): string | undefined {
    return this.data.provider;
  }

  /**
   * `||` rather than `??`, so an empty type in the document also gives way to the record's
   * `device_type`.
   */
  get deviceType(): string {
    return this.fullModel?.type || this.data.device_type || "";
  }

  /**
   * A type without a kind, or whose kind names no `among`, is its own category.
   */
  get category(): string {
    return findKind(this.deviceType)?.among ?? this.deviceType;
  }

  get displayableDeviceType(): string {
    return mentionDeviceType(this.deviceType);
  }

  get isCamera(): boolean {
    return CAMERA_TYPES.includes(this.deviceType);
  }

  /**
   * Asks the document alone, whereas `isCamera` also accepts the record's `device_type`. Without a
   * document the two can therefore differ in how much they know.
   */
  get isLightType(): boolean {
    return LIGHT_TYPES.includes(this.fullModel?.type ?? "");
  }

  get isDualLensCamera(): boolean {
    return this.fullModel?.product_name?.toLowerCase().includes("dual lens") ?? false;
  }

  get isGroupable(): boolean {
    return this.fullModel?.is_groupable === true;
  }

  /**
   * A flag that is missing, or a document that hasn't come, means no. A document that is there
   * must have `features`, which is read unchecked.
   */
  supportsFeature(name: FeatureFlag): boolean {
    return this.fullModel?.features[name] === true;
  }

  /** The product's picture, grey while the device is offline. */
  getPlaceholderImage<Picture>(theme: {
    images: { readonly [key: string]: Picture | undefined };
  }): Picture | null {
    const productName = this.fullModel?.product_name;
    if (!productName) {
      this.logError("Failed to get placeholder image: no product name found");
      return null;
    }
    // Only the first blank: that is how the pictures are named.
    const product = productName.toLowerCase().trim().replace(" ", "_");
    // " Smart Color Bulb" gives `devices/placeholder_smart_color bulb` online and
    // `devices/greyscale_smart_color bulb` offline. Trimming has to come first, or the leading
    // blank would be the one replaced. A product without a picture under its key gives null, with
    // nothing logged.
    return theme.images[`devices/${this.online ? "placeholder" : "greyscale"}_${product}`] ?? null;
  }

  /**
   * Upper-cased, so that "offline" and "OFFLINE" are one status to `online` and `updating`.
   */
  private get status(): string | undefined {
    return this.data.status?.toUpperCase();
  }

  /** A device without a status counts as online. */
  get online(): boolean {
    return this.status !== DeviceStatus.OFFLINE;
  }

  /**
   * Such a device is online as well, since `online` excludes nothing but OFFLINE. Whoever needs a
   * device that can act has to ask both.
   */
  get updating(): boolean {
    return this.status === DeviceStatus.UPDATING || this.status === DeviceStatus.MIGRATING;
  }

  /** What was heard last of a battery device: whether it is awake. To ask whether it must be woken, `isAsleep` is there. */
  get isDeviceActive(): boolean | undefined {
    return this.data.deviceActive;
  }

  /** It saves its battery, and has to be woken before it does anything. Whether it is online is another matter. */
  get isAsleep(): boolean {
    // A battery device that was never heard of has `deviceActive` undefined and counts as asleep,
    // unless its type is among those that can't be woken.
    return this.isBatterySupported && !this.isDeviceActive && !UNWAKEABLE_TYPES.includes(this.deviceType);
  }

  get privacyMode(): boolean {
    return this.data.privacyMode === true;
  }

  /**
   * Without `video` or `ptzStop` in the record this is true.
   */
  get isPtzActive(): boolean {
    return !this.data.video?.ptzStop;
  }

  get supportsSmoothPtz(): boolean {
    const version = this.data.firmware.version;
    return version ? isVersionAtLeast(version, SMOOTH_PTZ_VERSION) : false;
  }

  /**
   * Only the word "off" turns it off; a missing level counts as on. The sound detection below
   * follows the same rule, while a missing `chimeActive` counts as off.
   */
  get isCameraMotionDetectionOn(): boolean {
    return this.data.motion?.sensitivityLevel !== "off";
  }

  get isCameraSoundDetectionOn(): boolean {
    return this.data.audio?.sensitivityLevel !== "off";
  }

  get isChimeActive(): boolean {
    return this.data.audio?.chimeActive ?? false;
  }

  /**
   * Compared strictly because the value is 0: a test for truth would take mains power for a
   * missing field.
   */
  get isACPowered(): boolean {
    return this.data.powerSource === AC_POWER_SOURCE;
  }

  get isBatteryPowered(): boolean {
    return this.data.powerSource === BATTERY_POWER_SOURCE || this.isSolarPowered;
  }

  /**
   * USB charges without counting as battery powered; solar does both.
   */
  get isBatteryCharging(): boolean {
    return this.data.powerSource === USB_POWER_SOURCE || this.isSolarPowered;
  }

  get isSolarPowered(): boolean {
    return this.data.powerSource === SOLAR_POWER_SOURCE;
  }

  /**
   * Both bounds are excluded, so whole levels from 6 to 20 are low, 1 to 5 are `isLowPowerMode`
   * and 0 is `isBatteryEmpty`. At 5 this is true only if the device itself reports "LOW".
   */
  get isBatteryLow(): boolean {
    return this.batteryStatus === "LOW" || isBetween(this.data.batteryLevel, 5, 21);
  }

  get isLowPowerMode(): boolean {
    return isBetween(this.data.batteryLevel, 0, 6);
  }

  get isBatteryEmpty(): boolean {
    return this.data.batteryLevel === 0;
  }

  get batteryStatus(): string {
    return this.data.battery.batteryStatus ?? "";
  }

  /**
   * Either source is enough, so a device that has told of its battery needs no document for
   * `isAsleep` to work.
   */
  get isBatterySupported(): boolean {
    return this.own.fields.batteryConfirmed || this.supportsFeature("batterySupport");
  }

  /**
   * A light that reports no mode but does report a colour is taken to be in colour mode.
   */
  get lightMode(): LightWorkMode | undefined {
    return this.data.light.mode ?? (this.lightColour ? LightWorkMode.COLOUR : undefined);
  }

  /**
   * 0 counts as no temperature, hence `||`.
   */
  get lightTemperature(): number | undefined {
    return this.data.light.colorTemp || undefined;
  }

  /** "#ff8800", or "0" as some lights report it. */
  get lightColour(): string | undefined {
    const { color } = this.data.light;
    if (color === undefined) return undefined;
    // "0xff8800" loses its first two characters and becomes "#ff8800" below; "ff8800" gets the
    // same sign, and "#ff8800" passes unchanged.
    const digits = color.includes("0x") ? color.slice(2) : color;
    return digits.startsWith("#") || digits === "0" ? digits : `#${digits}`;
  }

  get lightScene(): DeviceRecord["light"]["scene"] {
    return this.data.light.scene;
  }

  get lightPresentScenes(): readonly PresetScene[] | undefined {
    return this.fullModel?.display_config.presetScenes;
  }

  get lightAutoOff(): string | number {
    return this.data.light.autooff ?? "off";
  }

  /** In seconds; null when the light stays on. */
  get lightAutoOffInt(): number | null {
    const autoOff = this.lightAutoOff;
    // 30 and "30" both give 30. "off", which also stands in for a missing value, parses to NaN and
    // so becomes null.
    const seconds = typeof autoOff === "number" ? autoOff : Number.parseInt(autoOff, 10);
    return Number.isNaN(seconds) ? null : seconds;
  }

  /**
   * Derived from the auto-off time alone: true when one above 0 is set, false for 0 and for "off".
   */
  get isLightMotionDetected(): boolean {
    return (this.lightAutoOffInt ?? 0) > 0;
  }

  /** In words; empty when the light stays on. */
  get formattedLightAutoOff(): string {
    const seconds = this.lightAutoOffInt;
    if (seconds === null || seconds <= 0) return "";
    if (seconds === TIME.THIRTY_SECONDS) return cloudText(TIME.THIRTY_SECONDS_STRING);
    if (seconds === TIME.ONE_MINUTE) return cloudText(TIME.ONE_MINUTE_STRING);
    // The division isn't rounded: one and a half minutes would read 1.5. Half a minute and a
    // single minute have left above with phrases of their own.
    return cloudText(`${seconds / TIME.ONE_MINUTE} ${TIME.MINUTES}`);
  }

  /**
   * Without timers each read gives a new empty array, so compare its length and not its identity.
   */
  get timers(): readonly DeviceTimer[] {
    return this.data.timers ?? [];
  }

  get switches(): readonly Outlet[] {
    return this.data.switches ?? [];
  }

  get petFeeder(): DeviceRecord["petFeeder"] {
    return this.data.petFeeder;
  }

  get mistMode(): DeviceRecord["mist"]["mode"] {
    return this.data.mist.mode;
  }

  get fanSpeed(): number | undefined {
    return this.data.measure.fanSpeed;
  }

  /** A label of `SirenDurations`. */
  get sirenAutoOff(): string | undefined {
    return this.data.siren.autooff;
  }

  get getCleanReset(): number | undefined {
    return this.data.alerts.cleanReset;
  }

  get getFilterReset(): number | undefined {
    return this.data.alerts.filterReset;
  }

  get getCleaningReminder(): number | undefined {
    return this.data.alerts.daysUntilCleanAlert;
  }

  get getFilterReminder(): number | undefined {
    return this.data.alerts.daysUntilFilterSetting;
  }

  get getUvRunTime(): number | undefined {
    return this.data.light.runtime;
  }

  get getStripLength(): string | undefined {
    return this.data.deviceInfo.ledStripLength;
  }

  get garageDoor1Name(): string {
    return this.data.custom?.garage?.door1?.name ?? "";
  }

  get garageDoor2Name(): string {
    return this.data.custom?.garage?.door2?.name ?? "";
  }

  /**
   * A door given as an empty object doesn't exist; one key is enough, even without a name.
   */
  get garageDoor1Exists(): boolean {
    return Object.keys(this.data.custom?.garage?.door1 ?? {}).length > 0;
  }

  get garageDoor2Exists(): boolean {
    return Object.keys(this.data.custom?.garage?.door2 ?? {}).length > 0;
  }

  /** A controller that names no door has one. */
  get garageDoorCount(): number {
    return this.garageDoor1Exists && this.garageDoor2Exists ? 2 : 1;
  }

  get showGarageDoorOpenCloseTime(): boolean {
    return this.deviceType === DeviceType.GARAGE_DOOR;
  }

  /** When the sensor last fired, in seconds since 1970. */
  getSensorTime(): number | undefined {
    // The first tile of the document decides. Without a document the time is taken from `sensor`.
    const isWaterSensor = this.fullModel?.tile_config[0]?.type === TileType.WATER_FLOOD;
    return isWaterSensor ? this.data.waterLeak?.time : this.data.sensor.time;
  }

  get sensorActiveTime(): string | undefined {
    const seconds = this.getSensorTime();
    // The record counts seconds and `Date` milliseconds. A time of 0 is treated like a missing
    // one.
    return seconds ? DateTimeUtils.formatTime(new Date(seconds * 1000)) : undefined;
  }

  private get plan(): DeviceRecord["subscription"]["planConfig"] {
    return this.data.subscription.planConfig;
  }

  get isDeviceSubscribable(): boolean {
    return this.data.subscribable ?? false;
  }

  /**
   * A plain false in the document holds even for a camera; only a missing value falls back on the
   * kind of device.
   */
  get isPlanSubscribable(): boolean {
    return this.fullModel?.subscribable ?? this.isCamera;
  }

  get isOnPaidPlan(): boolean {
    return (this.plan.billing_cycle ?? 0) > 0;
  }

  get subscriptionName(): string {
    return translate("device.nSubscriptionPlan", { n: this.plan.name || "Lite" });
  }

  /** How far back the plan keeps the device's videos. */
  get subscriptionDescription(): string {
    // A missing span is parsed as 0. Whatever yields no value, or a value of 0, ends at the
    // description for no plan.
    const history = DateTimeUtils.parseTimespan(this.plan.features.activityViewable ?? 0);
    if (history?.value) {
      const { value, unit } = history;
      // One day is told as 24 hours, so this has to come before the general case for days; 7 days
      // stay 7 days.
      if (unit === "d" && value === 1)
        return translate("device.planTimespanHourDescription", { timespan: 24 });
      if (unit === "d") return translate("device.planTimespanDayDescription", { timespan: value });
      if (unit === "h") return translate("device.planTimespanHourDescription", { timespan: value });
      if (unit === "m") return translate("device.planTimespanMinDescription", { timespan: value });
      // Falls through to the description for no plan, so the screen still gets a text.
      this.logWarn("Unknown unit provided for timespan: ", history);
    }
    return translate("device.noPlanDescription");
  }
}

/**
 * An empty object would pass the `fullModel?.` checks and then fail on `features` or
 * `tile_config`; null doesn't. Being a `const` below the class, it can be used only once the
 * module has loaded.
 */
const unlessEmpty = (model: DeviceModelDocument | undefined) =>
  model && Object.keys(model).length > 0 ? model : null;

function isBetween(value: number | undefined, below: number, above: number): boolean {
  return value !== undefined && value > below && value < above;
}

/** Compares dotted versions number by number; a missing part counts as 0. */
function isVersionAtLeast(version: string, minimum: string): boolean {
  // "1.10" is at least "1.9", since 10 and 9 are compared as numbers; as text it would be the
  // smaller one.
  const parts = version.split(".").map(Number);
  const wanted = minimum.split(".").map(Number);
  for (let index = 0; index < Math.max(parts.length, wanted.length); index++) {
    const part = parts[index] ?? 0;
    const least = wanted[index] ?? 0;
    // The first part that differs decides. One that isn't a number is passed over: "1.x.5" against
    // "1.2.3" is settled by 5 and 3.
    if (part !== least && !Number.isNaN(part)) return part > least;
  }
  // No readable part differed, so "1.2" meets a minimum of "1.2.0".
  return true;
}
