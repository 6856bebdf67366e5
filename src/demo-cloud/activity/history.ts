import type { ActivityRecord } from "@/core/sdk/operations";
import { lastPictureTime, viewOf } from "../household/views";
import type { CustomerState, DeviceRecord, Happening } from "../state";
import { habits } from "./habits";
import { alarmSteps } from "./journal";
import { filmed, isOn, madeUpPast, memoryOf, midnightBefore, record, timeOfId } from "./past";

const HOUR_MS = 3_600_000;
/** How far back the cloud remembers. */
const DAYS = 30;
/** Of what has no habits of its own. */
const SWITCHED = ["switch_on", "switch_off"] as const;

/** What a change of a setting is called in the history; nothing for what isn't worth a line there. */
function typeOfChange(
  { device_type }: DeviceRecord,
  { settingId = "", value }: Happening,
): string | undefined {
  if (settingId === "petFeeder.quickFeeding") return value ? "meal_plan" : undefined;
  if (settingId === "siren.turnOn") return value ? "siren_on" : "siren_off";
  if (settingId === "status") return value === "ATTACHED" ? "connected" : "disconnect";
  if (settingId === "waterLeak.state") return value === "leak" ? "sensor_alert" : undefined;
  const pairs = (habits[device_type] ?? []).filter(({ setting }) => setting);
  // Further outlets, and a garage's two doors, are told of like the first.
  const isFurther = /^powerStateOn|\.state$/.test(settingId);
  const pair = pairs.find(({ setting }) => setting === settingId) ?? (isFurther ? pairs[0] : undefined);
  const types = pair?.types ?? (settingId === "powerStateOn" ? SWITCHED : []);
  return types[isOn(value) ? 0 : 1];
}

/** What has really happened, as a line of the history. */
function fromJournal(device: DeviceRecord, happening: Happening): ActivityRecord | undefined {
  const { id, settingId, value, sees, alarmStatus } = happening;
  if (alarmStatus) return { ...record(id, device, "send_help"), sub_type: alarmStatus };
  const type = happening.type ?? typeOfChange(device, happening);
  if (!type) return undefined;
  const activity = record(id, device, type);
  // A controller's door goes by its name there.
  const subject = settingId?.replace(/(door\d)\.state$/, "$1");
  if (subject && value !== undefined) activity.settings = { [subject]: value };
  if (!happening.type || !viewOf(device)) return activity;
  return { ...activity, ...filmed(device, activity, sees), ...(sees && { detectionNames: [sees] }) };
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

  // What begins late in the evening may end on the next day.
  const firstDay = midnightBefore(start, 1);
  const found = devices.flatMap((device) => madeUpPast(customer, device, firstDay).filter(isMeant));
  const byId = new Map(devices.map((device) => [device.vornixDeviceId, device]));
  for (const happening of [...happenings, ...alarmSteps(customer)]) {
    const device = byId.get(happening.deviceId);
    const activity = device && isMeant(happening) ? fromJournal(device, happening) : undefined;
    if (activity) found.push(activity);
  }
  return found.sort((one, other) => (one.id < other.id ? 1 : -1));
}

/** When a camera last took a picture: when it was paired, by the clock, or of something that happened. */
export function newestPictureTime(customer: CustomerState, device: DeviceRecord): Date {
  const { wasThere } = memoryOf(customer, device);
  const pairedAt = Date.parse(String(device.created));
  let time = lastPictureTime(device).getTime();
  while (time > pairedAt && !wasThere(time)) time -= HOUR_MS;
  time = Math.max(time, pairedAt);
  const later = historyOf({ ...customer, devices: [device] }, time, Date.now());
  const newest = later.find(({ thumbnailUrl }) => thumbnailUrl);
  return new Date(newest ? timeOfId(newest.id) : time);
}
