/*
 * Brings loosely typed cloud documents into the shape that the record schemas expect, before they
 * are parsed. `patchDeviceData` copies a device and hands its parts to one helper each,
 * `patchDeviceModelData` does the like for a product; neither alters the document it is given.
 * Nested parts that aren't of the expected kind are mostly passed on untouched, which leaves the
 * verdict on them to the schema.
 */
import { isRecord } from "@/common/isRecord";
import { LIGHT_TYPES } from "../constants";
import { kindsThatAre } from "../kinds";

/** A document as the cloud sent it: its fields are named, their values can be anything. */
type CloudDocument = Record<string, unknown>;

/**
 * Typed as unknown so that `includes` accepts a `device_type` that may be anything.
 */
const TYPES_WITH_OUTLET: readonly unknown[] = kindsThatAre("outlet");

/** Where the cloud's n-th outlet sits on the strip. */
const OUTLET_ORDER = [4, 3, 1, 2];

/** The whole number that a value begins with ("80", "80.6 %", 80.6), if any. */
function leadingInteger(value: unknown): number | undefined {
  // Going through text cuts numbers and strings alike: 80.6 becomes "80.6" and then 80. Null or
  // "bright" begins with no digit and gives undefined.
  const whole = Number.parseInt(String(value), 10);
  return Number.isNaN(whole) ? undefined : whole;
}

/**
 * Only numbers are converted; a string or a missing value is passed on as it is.
 */
const numberToFlag = (value: unknown) => (typeof value === "number" ? value !== 0 : value);

/**
 * Always yields a number: a missing value or a text such as "on" gives 0, "2" gives 2, and numbers
 * aren't narrowed to 0 and 1.
 */
function convertTrueFalseToInteger(value: unknown): number {
  if (typeof value === "number") return value;
  if (typeof value === "boolean") return value ? 1 : 0;
  if (typeof value !== "string") return 0;
  const text = value.trim().toLowerCase();
  return text === "true" ? 1 : (leadingInteger(text) ?? 0);
}

function normaliseLight(light: CloudDocument): CloudDocument {
  const { brightness, colorTemp, stateOn } = light;
  const result: CloudDocument = { ...light, warningSwitch: numberToFlag(light.warningSwitch) };
  // Set only if something was sent; an unreadable text then gives undefined, not 0, which would
  // mean a dark light.
  if (brightness !== undefined) result.brightness = brightness === "FULL" ? 100 : leadingInteger(brightness);
  if (typeof colorTemp === "string") result.colorTemp = leadingInteger(colorTemp);
  // Must come before the numeric reading, which finds no digit in "true" and would lose it.
  if (stateOn === "true" || stateOn === "false") result.stateOn = stateOn === "true" ? 1 : 0;
  else if (typeof stateOn === "string") result.stateOn = leadingInteger(stateOn);
  return result;
}

function normaliseVideo(video: CloudDocument): CloudDocument {
  const { resolution, flipStatus } = video;
  // "1" gives 1, and a text that is no number ends up undefined instead of NaN.
  const flip = flipStatus === undefined ? Number.NaN : Number(flipStatus);
  return {
    ...video,
    resolution: resolution === "HIGH" || resolution === "LOW" ? resolution : "MED",
    flipStatus: Number.isNaN(flip) ? undefined : flip,
    nightVision: convertTrueFalseToInteger(video.nightVision),
  };
}

/** Puts the outlets of a strip in the order in which they sit on it; other counts than the strip's stay as sent. */
function orderOutlets(outlets: CloudDocument[]): CloudDocument[] {
  // Works out for each place which outlet belongs there. A last digit from 1 to 9 in the label
  // decides, otherwise the place itself: "Outlet 1" gives `OUTLET_ORDER[0]`, so 4, and "Lamp" in
  // second place gives `OUTLET_ORDER[1]`, so 3. Beyond the four entries a place keeps its own
  // number.
  const targets = outlets.map(({ label }, position) => {
    const numbered = typeof label === "string" ? Number(/[1-9]$/.exec(label)?.[0] ?? 0) : 0;
    return OUTLET_ORDER[numbered ? numbered - 1 : position] ?? position + 1;
  });
  // Targets are at least 1, so if they all differ and none exceeds the count, each outlet is used
  // exactly once and `outlets[target - 1]` exists. The caller passes two outlets or more, so
  // `Math.max` has something to compare.
  const eachOnce = new Set(targets).size === outlets.length && Math.max(...targets) <= outlets.length;
  if (!eachOnce) return outlets;
  return outlets.map((outlet, position) => {
    const target = targets[position];
    const source = outlets[target - 1];
    // An outlet that already has the id due in its place is left alone; with labels that hold no
    // digit, a strip already sent as 4, 3, 1, 2 passes unchanged.
    if (outlet.id === String(target)) return outlet;
    return { ...outlet, id: String(target), state: Boolean(source.state), label: source.label };
  });
}

function normaliseSwitches(device: CloudDocument): unknown {
  const switches = Array.isArray(device.switches) ? device.switches.filter(isRecord) : [];
  if (switches.length > 1) return orderOutlets(switches);
  if (switches.length === 1) return [{ ...switches[0], state: Boolean(switches[0].state) }];
  // Reached when no usable outlet was sent. Types without an outlet keep the field as it came, the
  // others get one that mirrors the device's own power state.
  if (!TYPES_WITH_OUTLET.includes(device.device_type)) return device.switches;
  return [{ id: "1", type: "power", label: "Outlet 1", state: Boolean(device.powerStateOn) }];
}

function isRunning(timer: unknown, now: number): boolean {
  if (!isRecord(timer)) return false;
  const elapsed = (now - Date.parse(String(timer.createdAt))) / 1000;
  // Rounds to whole seconds, so a countdown with less than half a second left counts as over. A
  // missing or unreadable date or duration makes this NaN and the timer is dropped.
  return Math.round(Number(timer.duration) - elapsed) > 0;
}

/** Turns the looser values that the cloud is known to send into those of a device record. */
export function patchDeviceData(cloud: CloudDocument, now = Date.now()): CloudDocument {
  const device: CloudDocument = {
    ...cloud,
    debug: Boolean(cloud.debug),
    privacyMode: numberToFlag(cloud.privacyMode),
    switches: normaliseSwitches(cloud),
  };
  const { light, video, audio, firmware, timers } = cloud;
  if (isRecord(light)) device.light = normaliseLight(light);
  if (isRecord(video)) device.video = normaliseVideo(video);
  // A missing level is skipped, as `String` would turn it into the text "undefined".
  if (isRecord(audio) && audio.sensitivityLevel !== undefined)
    device.audio = { ...audio, sensitivityLevel: String(audio.sensitivityLevel) };
  if (isRecord(firmware) && firmware.version)
    device.firmware = { ...firmware, version: String(firmware.version) };
  // Reads the light from `device`, not from `cloud`, so it must follow `normaliseLight`: a
  // `stateOn` of "false" is a truthy string as sent, but 0 once normalised.
  if (LIGHT_TYPES.includes(String(cloud.device_type)) && cloud.powerStateOn === undefined)
    device.powerStateOn = isRecord(device.light) && device.light.stateOn ? 1 : 0;
  if (Array.isArray(timers)) device.timers = timers.filter((timer) => isRunning(timer, now));
  return device;
}

/** The same for the document that describes a product. */
export function patchDeviceModelData(cloud: CloudDocument): CloudDocument {
  const document = { ...cloud };
  // A single model name becomes a list of one.
  if (typeof cloud.model === "string") document.model = [cloud.model];
  if (isRecord(cloud.rules_metadata)) {
    // Where there is `rules_metadata`, a missing or malformed list of actions becomes an empty
    // one.
    const actions = cloud.rules_metadata.grouped_actions;
    document.rules_metadata = {
      ...cloud.rules_metadata,
      grouped_actions: (Array.isArray(actions) ? actions : []).map((action) =>
        isRecord(action) && action.order !== undefined ? { ...action, order: Number(action.order) } : action,
      ),
    };
  }
  // Whichever setting id an action names for its timers is replaced by "timers"; actions without
  // one stay as they are.
  if (Array.isArray(cloud.action_config))
    document.action_config = cloud.action_config.map((action) =>
      isRecord(action) && action.toggle_timers_setting_id
        ? { ...action, toggle_timers_setting_id: "timers" }
        : action,
    );
  return document;
}
