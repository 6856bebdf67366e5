import type { ActivityRecord } from "@/core/sdk/operations";
import { readPath } from "../devices/paths";
import { homes } from "../household/homes";
import { canFilm } from "../household/pictures";
import { viewOf } from "../household/views";
import type { CustomerState, DeviceRecord, Json } from "../state";
import { type Habit, habits, visitors } from "./habits";
import { SMART_ALERTS } from "./journal";
import { mediaPath } from "./mediaPath";

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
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

export function record(id: string, device: DeviceRecord, type: string): ActivityRecord {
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

/** A picture, and a clip where the app can make one. */
export const filmed = (device: DeviceRecord, { id, type }: ActivityRecord, sees?: string) => ({
  thumbnailUrl: mediaPath(device, timeOfId(id), "jpg", sees),
  ...(canFilm() && type !== "manual_picture" && { mediaUrl: mediaPath(device, timeOfId(id), "mp4", sees) }),
});

/** By the calendar: not every day has 24 hours. */
export function midnightBefore(time: number, daysEarlier = 0): number {
  const day = new Date(time);
  day.setDate(day.getDate() - daysEarlier);
  return day.setHours(0, 0, 0, 0);
}

/** Whether a setting's value is what a habit's first activity brings. */
export const isOn = (value: Json | undefined): boolean => value !== "closed" && Boolean(value);

let household: ReadonlyMap<string, DeviceRecord> | undefined;

/** A device of the demo home as its user found it. */
function originalOf({ vornixDeviceId }: DeviceRecord): DeviceRecord | undefined {
  household ??= new Map(
    homes().flatMap(({ devices }) => devices.map((device) => [device.vornixDeviceId, device])),
  );
  return household.get(vornixDeviceId);
}

/** How a device was at any time, from what the cloud has noted of its changes. */
export function memoryOf({ happenings = [], since }: CustomerState, device: DeviceRecord) {
  const { vornixDeviceId } = device;
  const original = originalOf(device);
  const changes = happenings.filter(({ deviceId, settingId }) => deviceId === vornixDeviceId && settingId);
  const wasAway = original !== undefined && (original.status !== "ATTACHED" || original.privacyMode === true);
  /** From then on the device did nothing, until its user came. */
  const end = wasAway ? since - (2 + 40 * makeDice(vornixDeviceId)()) * HOUR_MS : since;

  function settingAt(settingId: string, time: number): Json | undefined {
    const isMeant = (change: { id: string; settingId?: string }) =>
      change.settingId === settingId && timeOfId(change.id) <= time;
    const last = time < since ? undefined : changes.findLast(isMeant);
    return last ? last.value : original && readPath(original, settingId);
  }

  return {
    original,
    end,
    toldApart: (time: number) => settingAt(SMART_ALERTS, time) === true,
    /** Neither offline nor in privacy mode. */
    wasThere: (time: number) =>
      time < end ||
      ((settingAt("status", time) ?? "ATTACHED") === "ATTACHED" && !settingAt("privacyMode", time)),
  };
}

type Memory = ReturnType<typeof memoryOf>;

const pick = <Item>(items: readonly Item[], roll: number): Item | undefined =>
  items[Math.floor(roll * items.length)];

/** What a camera recognised, if it can. The dice fall alike whatever it can: a plan that changes later changes no past. */
function sighting(device: DeviceRecord, activity: ActivityRecord, memory: Memory, roll: () => number) {
  const [isKind, kind, isKnown, face] = [roll() < 0.6, roll(), roll() < 0.2, roll()];
  const view = viewOf(device);
  if (!view) return {};
  const visitor = activity.type === "motion" && isKind ? pick(visitors[view] ?? [], kind) : undefined;
  const name = visitor === "person" && isKnown ? pick(KNOWN_FACES, face) : undefined;
  return {
    ...filmed(device, activity, visitor),
    ...(visitor &&
      memory.toldApart(timeOfId(activity.id)) && {
        detectionNames: [visitor],
        ...(name && { facesDetected: [name] }),
      }),
  };
}

/** One day's activities of a kind, each with the one that ends it. */
function* onDay(device: DeviceRecord, habit: Habit, midnight: number, memory: Memory, roll: () => number) {
  const { between, isFilmed, lasts = 0, settings, timesADay, types } = habit;
  const [from, to] = between;
  const make = (type: string, hour: number): ActivityRecord => {
    const time = midnight + hour * HOUR_MS;
    const id = hex(time / 1000) + hex(roll() * 0x100000000) + hex(roll() * 0x100000000);
    return { ...record(id, device, type), ...(settings && { settings }) };
  };
  const times = Math.floor(timesADay + roll());
  // Each has a part of the day to itself: a door is closed before it is opened again.
  const part = (to - from) / times;
  for (let time = 0; time < times; time += 1) {
    const hour = from + time * part + roll() * (part > lasts ? part - lasts : part);
    const [type, then] = types;
    const first = make(type, hour);
    if (isFilmed) Object.assign(first, sighting(device, first, memory, roll));
    yield then ? [first, make(then, hour + lasts)] : [first];
  }
}

/**
 * What a device has done by itself since a day's beginning. What it senses goes on for ever. What was switched ends with how
 * its user found the device; from then on it is he who switches.
 */
export function madeUpPast(customer: CustomerState, device: DeviceRecord, from: number): ActivityRecord[] {
  const memory = memoryOf(customer, device);
  const { original, end, wasThere } = memory;
  const pairedAt = Date.parse(String(device.created));
  const isEarly = ({ id }: ActivityRecord) => timeOfId(id) < end;
  return (habits[device.device_type] ?? [])
    .flatMap((habit, index) => {
      const found: ActivityRecord[][] = [];
      const until = habit.setting ? end : Date.now();
      for (let noon = from + DAY_MS / 2; midnightBefore(noon) < until; noon += DAY_MS) {
        const midnight = midnightBefore(noon);
        const roll = makeDice(`${device.vornixDeviceId} ${index} ${new Date(midnight).toDateString()}`);
        found.push(...onDay(device, habit, midnight, memory, roll));
      }
      if (!habit.setting) return found.flat().filter(({ id }) => wasThere(timeOfId(id)));
      return original && isOn(readPath(original, habit.setting))
        ? found
            .filter(([first]) => isEarly(first))
            .flat()
            .slice(0, -1)
        : found.filter((pair) => pair.every(isEarly)).flat();
    })
    .filter(({ id }) => timeOfId(id) >= pairedAt);
}
