import { noteChange } from "../activity/journal";
import type { DemoCloud } from "../cloud";
import type { CustomerState, DeviceRecord, Json, JsonRecord } from "../state";
import { isRecord, readPath, writePath } from "./paths";
import { recolorStrip } from "./strips";

const MEAL_MS = 6_000;

/** Whether the device can take a change: it is there, and not busy with its own update. */
export const isReachable = ({ status }: DeviceRecord): boolean => status === "ATTACHED";

/** "powerStateOn" is the first outlet, "powerStateOn-1" the second. */
function outletOf(device: DeviceRecord, settingId: string): JsonRecord | undefined {
  const [, index] = /^powerStateOn(?:-(\d+))?$/.exec(settingId) ?? [];
  if (!settingId.startsWith("powerStateOn") || !Array.isArray(device.switches)) return undefined;
  const number = String(Number(index ?? 0) + 1);
  return device.switches.filter(isRecord).find(({ id }) => id === number);
}

export function readSetting(device: DeviceRecord, settingId: string): Json | undefined {
  const outlet = outletOf(device, settingId);
  return outlet ? Number(outlet.state) : readPath(device, settingId);
}

type Consequence = (
  device: DeviceRecord,
  value: Json,
) => { afterMs: number; changes: Record<string, Json> } | undefined;

/** For how long a doorbell waits for an answer. */
const RINGING_MS = 30_000;

const SIREN = "siren.turnOn";

/** A device may do them again while it still does them, and each time counts. */
const DEEDS: readonly string[] = [SIREN, "petFeeder.quickFeeding"];

/** "30 secs", "2 mins"; sirens that don't say sound for ten seconds. */
function soundingMs(device: DeviceRecord): number {
  const [, count = "10", minutes] =
    /^(\d+) (?:secs?|(mins?))$/.exec(String(readPath(device, "siren.autooff"))) ?? [];
  return Number(count) * (minutes ? 60_000 : 1_000);
}

/** In percent, without a humidifier. */
const DRY_AIR = 41;
const MOISTENING_MS = 60_000;

/** A room comes to what its humidifier was told percent by percent, and dries again without it. */
const moisten: Consequence = (device) => {
  const humidity = readPath(device, "humidity.currentHumidity");
  if (typeof humidity !== "number" || !isReachable(device)) return undefined;
  const target = device.powerStateOn ? Number(readPath(device, "humidity.targetHumidity")) : 0;
  const change = Math.sign(Math.max(target, DRY_AIR) - humidity);
  return change === 0
    ? undefined
    : { afterMs: MOISTENING_MS, changes: { "humidity.currentHumidity": humidity + change } };
};

/** What a device does by itself some time after a setting was written. */
const consequences: Record<string, Consequence> = {
  powerStateOn: moisten,
  "humidity.targetHumidity": moisten,
  "humidity.currentHumidity": moisten,
  status: moisten,
  [SIREN]: (device, value) => (value ? { afterMs: soundingMs(device), changes: { [SIREN]: 0 } } : undefined),
  "audio.chimeActive": (_device, value) =>
    value ? { afterMs: RINGING_MS, changes: { "audio.chimeActive": false } } : undefined,
  "garage.opener": (device, value) => {
    if (value !== "opening" && value !== "closing") return undefined;
    const seconds = Number(readPath(device, "garage.timeToOpen") ?? 10);
    const state = value === "opening" ? "open" : "closed";
    return { afterMs: seconds * 1000, changes: { "garage.state": state, "garage.opener": "idle" } };
  },
  "petFeeder.quickFeeding": (device, value) => {
    if (!value) return undefined;
    const reportsState = readPath(device, "petFeeder.feedingState") !== undefined;
    return {
      afterMs: MEAL_MS,
      changes: { "petFeeder.quickFeeding": 0, ...(reportsState && { "petFeeder.feedingState": "Done" }) },
    };
  },
};

/** Lights change to the mode that shows the value they get. */
const LIGHT_MODES: Record<string, string> = {
  "light.color": "colour",
  "light.colorTemp": "white",
  "light.scene": "scene",
};

const CELSIUS = 1;

/** A device measures in the unit that was chosen for it. */
function convertDegrees(device: DeviceRecord, unit: Json): Record<string, Json> {
  if (readPath(device, "temperature.mode") === unit) return {};
  const ids = ["currentTemperature", "maxValue", "minValue"].map((name) => `temperature.${name}`);
  return Object.fromEntries(
    ids.map((id) => {
      const degrees = Number(readPath(device, id));
      return [id, Math.round(unit === CELSIUS ? (degrees - 32) / 1.8 : degrees * 1.8 + 32)];
    }),
  );
}

const inSeconds = () => Math.floor(Date.now() / 1000);

/** What changes along with a setting, at once. */
function companions(device: DeviceRecord, settingId: string, value: Json): Record<string, Json> {
  if (settingId === "powerStateOn" && device.device_type === "door_window" && value)
    return { "sensor.time": inSeconds() };
  if (settingId === "waterLeak.state" && value === "leak") return { "waterLeak.time": inSeconds() };
  if (settingId === "temperature.mode") return convertDegrees(device, value);
  const mode = LIGHT_MODES[settingId];
  if (mode && value !== "none" && readPath(device, "light.mode"))
    return { ...recolorStrip(device, settingId, value), "light.mode": mode };
  if (settingId === "petFeeder.quickFeeding" && value && readPath(device, "petFeeder.feedingState"))
    return { "petFeeder.feedingState": "Feeding" };
  return recolorStrip(device, settingId, value);
}

const STATUS_EVENTS: Record<string, string> = {
  ATTACHED: "device_online",
  OFFLINE: "device_offline",
  UPGRADING: "device_updating",
};

/**
 * The one way in which a device changes, whoever began it: its record keeps the new value, everybody hears of it, the
 * history notes it, rules act, and the device does what follows from it.
 */
export function applyChange(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  settingId: string,
  value: Json,
): void {
  const isDeed = DEEDS.includes(settingId) && Boolean(value);
  const isNew = isDeed || readSetting(device, settingId) !== value;
  const changes = { [settingId]: value, ...companions(device, settingId, value) };
  for (const [id, changed] of Object.entries(changes)) store(device, id, changed);
  const device_id = device.vornixDeviceId;
  if (settingId === "status")
    cloud.announce({ event_type: STATUS_EVENTS[String(value)] ?? "device_online", device_id }, customer);
  else
    cloud.announce(
      {
        event_type: "device_settings_update",
        device_id,
        new_value: Object.entries(changes).map(([id, changed]) => ({ [id]: changed })),
      },
      customer,
    );
  if (isNew) {
    noteChange(customer, device, settingId, value);
    cloud.rules.deviceChanged(customer, device, settingId, value);
  }
  const later = consequences[settingId]?.(device, value);
  if (!later) return;
  // A door that turns round on its way never arrives where it was going.
  cloud.unschedule(
    (due) => due.deviceId === device_id && due.changes.some(({ name }) => name in later.changes),
  );
  cloud.schedule({
    at: Date.now() + later.afterMs,
    accountId: customer.accountId,
    deviceId: device_id,
    changes: Object.entries(later.changes).map(([name, changed]) => ({ name, value: changed })),
  });
}

function store(device: DeviceRecord, settingId: string, value: Json): void {
  const outlet = outletOf(device, settingId);
  if (outlet) outlet.state = Boolean(value);
  if (settingId.startsWith("powerStateOn-")) return;
  writePath(device, settingId, value);
}
