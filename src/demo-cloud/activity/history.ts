import type { ActivityRecord } from "@/core/sdk/operations";
import { readPath } from "../devices/paths";
import { canFilm } from "../household/pictures";
import { lastPictureTime, type View, viewOf } from "../household/views";
import { idAt } from "../ids";
import type { CustomerState, DeviceRecord, Happening } from "../state";
import { type Habit, habits, visitors } from "./habits";
import { mediaPath } from "./mediaPath";

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** How far back the cloud remembers. */
const DAYS = 30;
/** Of the visitors whom a camera could know. */
const KNOWN_FACES = ["Emma Morgan", "Alex Morgan"];

const hex = (value: number) => Math.floor(value).toString(16).padStart(8, "0");

/** An id begins with the time of its creation in seconds. */
export const timeOfId = (id: string): number => Number.parseInt(id.slice(0, 8), 16) * 1000;

/** Numbers from 0 to 1, always the same ones for the same words. */
function makeDice(words: string): () => number {
  let state = 0x811c9dc5;
  for (const character of words) state = Math.imul(state ^ character.charCodeAt(0), 0x01000193);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x100000000;
  };
}

function record(id: string, device: DeviceRecord, type: string): ActivityRecord {
  const created = new Date(timeOfId(id)).toISOString();
  return {
    id,
    type,
    deviceId: device.vornixDeviceId,
    provider: device.provider,
    start_time: created,
    end_time: created,
    created,
  };
}

const isPhoto = (type: string) => type === "manual_picture";

/** A picture, and a clip where the app can make one. */
const filmed = (
  device: DeviceRecord,
  { id, type = "" }: ActivityRecord,
  sees?: string,
): Partial<ActivityRecord> => ({
  thumbnailUrl: mediaPath(device, timeOfId(id), "jpg", sees),
  ...(canFilm() && !isPhoto(type) && { mediaUrl: mediaPath(device, timeOfId(id), "mp4", sees) }),
  ...(sees && { detectionNames: [sees] }),
});

const pick = <Item>(items: readonly Item[], roll: () => number): Item | undefined =>
  items[Math.floor(roll() * items.length)];

const tellsApart = (device: DeviceRecord): boolean =>
  readPath(device, "subscription.planConfig.features.smartAlerts") === true;

function happened(
  device: DeviceRecord,
  view: View | undefined,
  habit: Habit,
  at: number,
  roll: () => number,
) {
  const makeId = (time: number) => hex(time / 1000) + hex(roll() * 0x100000000) + hex(roll() * 0x100000000);
  const [type, then] = habit.types;
  const first = record(makeId(at), device, type);
  if (habit.settings) first.settings = habit.settings;
  if (habit.isFilmed && view) {
    const visitor =
      type === "motion" && tellsApart(device) && roll() < 0.6 ? pick(visitors[view] ?? [], roll) : undefined;
    Object.assign(first, filmed(device, first, visitor));
    const face = visitor === "person" && roll() < 0.2 ? pick(KNOWN_FACES, roll) : undefined;
    if (face) first.facesDetected = [face];
  }
  if (!then) return [first];
  const second = record(makeId(at + (habit.lasts ?? 0) * HOUR_MS), device, then);
  return [first, habit.settings ? { ...second, settings: habit.settings } : second];
}

/** An ordinary day of a device. */
function* ordinaryDay(device: DeviceRecord, midnight: number): Generator<ActivityRecord> {
  const roll = makeDice(`${device.vornixDeviceId} ${new Date(midnight).toDateString()}`);
  const view = viewOf(device);
  for (const habit of habits[device.device_type] ?? []) {
    const [from, to] = habit.between;
    const times = Math.floor(habit.timesADay + roll());
    for (let time = 0; time < times; time += 1)
      yield* happened(device, view, habit, midnight + (from + roll() * (to - from)) * HOUR_MS, roll);
  }
}

/** What a change of a setting is called in the history; nothing for what isn't worth a line there. */
function typeOfChange(
  { device_type }: DeviceRecord,
  { settingId = "", value }: Happening,
): string | undefined {
  if (settingId === "petFeeder.quickFeeding") return value ? "meal_plan" : undefined;
  if (settingId === "siren.turnOn") return value ? "siren_on" : "siren_off";
  if (settingId === "status") return value === "ATTACHED" ? "connected" : "disconnect";
  if (settingId === "privacyMode") return undefined;
  const pairs = (habits[device_type] ?? []).filter(({ types: [, then] }) => then);
  const isLamp = settingId.startsWith("light.");
  const { types } = pairs.find(({ types: [first] }) => first.includes("light") === isLamp) ?? pairs[0] ?? {};
  const isOn = value !== "closed" && Boolean(value);
  return types?.[isOn ? 0 : 1];
}

/** What has really happened, as a line of the history. */
function fromJournal(device: DeviceRecord, happening: Happening): ActivityRecord | undefined {
  const { id, settingId, value, sees, alarmStatus } = happening;
  if (alarmStatus) return { ...record(id, device, "send_help"), sub_type: alarmStatus };
  const type = happening.type ?? typeOfChange(device, happening);
  if (!type) return undefined;
  const activity = record(id, device, type);
  if (settingId && value !== undefined) activity.settings = { [settingId]: value };
  return happening.type && viewOf(device) ? { ...activity, ...filmed(device, activity, sees) } : activity;
}

/** How the latest call for help goes, also what is still to come of it. */
export const alarmSteps = ({ alarm }: CustomerState): Happening[] =>
  (alarm?.steps ?? []).map(({ status, at }, step) => ({
    id: idAt(at, `${alarm?.alarmId.slice(-7)}${step}`),
    deviceId: alarm?.request.deviceId ?? "",
    alarmStatus: status,
  }));

/** By the calendar: not every day has 24 hours. */
function midnightBefore(time: number, daysEarlier = 0): number {
  const day = new Date(time);
  day.setDate(day.getDate() - daysEarlier);
  return day.setHours(0, 0, 0, 0);
}

/**
 * All that has happened in a home between two times, newest first. It is the same whenever somebody asks, and has what was
 * done since the demo cloud is in use.
 */
export function historyOf(customer: CustomerState, from: number, to: number): ActivityRecord[] {
  const { devices, happenings = [], deletedActivities = [] } = customer;
  const now = Date.now();
  const start = Math.max(from, midnightBefore(now, DAYS - 1));
  const end = Math.min(to, now);
  const deleted = new Set(deletedActivities);
  const isMeant = ({ id }: { id: string }) =>
    timeOfId(id) >= start && timeOfId(id) <= end && !deleted.has(id);

  const found: ActivityRecord[] = [];
  for (const device of devices) {
    const pairedAt = Date.parse(String(device.created));
    // What begins late in the evening may end on the next day.
    for (let noon = midnightBefore(start) - DAY_MS / 2; noon < end + DAY_MS / 2; noon += DAY_MS)
      for (const activity of ordinaryDay(device, midnightBefore(noon)))
        if (isMeant(activity) && timeOfId(activity.id) >= pairedAt) found.push(activity);
  }
  const byId = new Map(devices.map((device) => [device.vornixDeviceId, device]));
  for (const happening of [...happenings, ...alarmSteps(customer)]) {
    const device = byId.get(happening.deviceId);
    const activity = device && isMeant(happening) ? fromJournal(device, happening) : undefined;
    if (activity) found.push(activity);
  }
  return found.sort((one, other) => (one.id < other.id ? 1 : -1));
}

/** When a camera last took a picture, by the clock or of something that happened. */
export function newestPictureTime(customer: CustomerState, device: DeviceRecord): Date {
  const byTheClock = lastPictureTime(device);
  const since = historyOf({ ...customer, devices: [device] }, byTheClock.getTime(), Date.now());
  const newest = since.find(({ thumbnailUrl }) => thumbnailUrl);
  return newest ? new Date(timeOfId(newest.id)) : byTheClock;
}
