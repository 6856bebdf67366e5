import { triggersOf } from "../automation/commands";
import type { DemoCloud } from "../cloud";
import { viewOf } from "../household/views";
import { idAt, newId } from "../ids";
import type { CustomerState, DeviceRecord, Happening, Json } from "../state";
import { mediaPath } from "./mediaPath";

/** A demo isn't there to fill the phone. */
const KEPT = 300;

function note(customer: CustomerState, happening: Happening): void {
  const all = [...(customer.happenings ?? []), happening];
  // How a device is by now stays known, however long ago it changed.
  const isDispensable = ({ deviceId, settingId }: Happening, index: number) =>
    !settingId ||
    all.some((one, at) => at > index && one.deviceId === deviceId && one.settingId === settingId);
  if (all.length > KEPT) all.splice(Math.max(all.findIndex(isDispensable), 0), 1);
  customer.happenings = all;
}

/** Whether a camera tells people, animals and vehicles apart: a matter of its plan. */
export const SMART_ALERTS = "subscription.planConfig.features.smartAlerts";

/** What the history tells of although no rule can follow from it. */
const TOLD: readonly string[] = ["petFeeder.quickFeeding", "status", "waterLeak.state", SMART_ALERTS];

/** Remembers a change that people would find in the history of their home. */
export function noteChange(
  customer: CustomerState,
  device: DeviceRecord,
  settingId: string,
  value: Json,
): void {
  if (TOLD.includes(settingId) || triggersOf(device, settingId, value).length > 0)
    note(customer, { id: newId(), deviceId: device.vornixDeviceId, settingId, value });
}

/** How the latest call for help goes, also what is still to come of it. */
export const alarmSteps = ({ alarm }: CustomerState): Happening[] =>
  (alarm?.steps ?? []).map(({ status, at }, step) => ({
    id: idAt(at, `${alarm?.alarmId.slice(-7)}${step}`),
    deviceId: alarm?.request.deviceId ?? "",
    alarmStatus: status,
  }));

/** Remembers how the latest call for help went, before the next one takes its place. */
export function noteAlarm(customer: CustomerState): void {
  for (const happening of alarmSteps(customer)) note(customer, happening);
}

/** The household hears that the latest call for help stands otherwise. */
export function announceAlarm(cloud: DemoCloud): void {
  const device_id = cloud.customer.alarm?.request.deviceId;
  cloud.announce({ event_type: "activity_event", event_subtype: "send_help", device_id });
}

interface Event {
  /** As the activity's type, such as "motion" or "chime". */
  type: string;
  /** What the camera recognised. */
  sees?: string;
}

/** Remembers what a camera or sensor has noticed, and tells where the cloud keeps its picture, if there is one. */
export function noteEvent(customer: CustomerState, device: DeviceRecord, { type, sees }: Event) {
  const id = newId();
  note(customer, { id, deviceId: device.vornixDeviceId, type, sees });
  return { id, thumbnail: viewOf(device) && mediaPath(device, Date.now(), "jpg", sees) };
}

/** The household hears at once of what a device has noticed. Returns the activity's id. */
export function announceEvent(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  event: Event,
): string {
  const { id, thumbnail } = noteEvent(customer, device, event);
  const { type, sees } = event;
  cloud.announce(
    { event_type: type, event_subtype: sees, device_id: device.vornixDeviceId, thumbnail_url: thumbnail },
    customer,
  );
  return id;
}
