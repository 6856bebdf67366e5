/*
 * Keeps a device's countdowns in two places that have to agree: the list in device.timers and the
 * planned change in the cloud's schedule, linked by timerId. Starting one writes the list and then
 * schedules; cancelling unschedules and then calls endTimer, which touches the list alone. The
 * list is changed through applyChange, so listeners hear of it.
 */
import type { TimerRequest } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { refuse } from "../refusal";
import type { CustomerState, DeviceRecord, Json, JsonRecord } from "../state";
import { isRecord } from "./paths";
import { applyChange } from "./settings";

const timersOf = (device: DeviceRecord): Json[] => (Array.isArray(device.timers) ? device.timers : []);

const hasId = (timerId: string) => (timer: Json) => isRecord(timer) && timer.id === timerId;

/** Takes a countdown out of the device's list without carrying it out. */
export function endTimer(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  timerId: string,
): void {
  const timers = timersOf(device);
  const remaining = timers.filter((timer) => !hasId(timerId)(timer));
  // An unknown id leaves the list alone and announces nothing.
  if (remaining.length < timers.length) applyChange(cloud, customer, device, "timers", remaining);
}

export function startTimer(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  { timerId, duration, createTime, command }: TimerRequest,
): void {
  const start = Date.parse(createTime);
  // Written as a negation so that NaN is turned away too, which duration <= 0 would let through.
  if (!(duration > 0) || Number.isNaN(start)) refuse("A timer needs a start and at least one minute");
  // A second start under the same id replaces the first countdown.
  cancelTimer(cloud, customer, device, timerId);
  // The request counts in minutes, the record in seconds: 5 is kept as 300, with 5 in
  // timerDurationOriginal.
  const timer: JsonRecord = {
    id: timerId,
    createdAt: createTime,
    duration: duration * 60,
    timerDurationOriginal: duration,
  };
  applyChange(cloud, customer, device, "timers", [...timersOf(device), timer]);
  // Time runs from createTime, not from the moment the request arrives.
  cloud.schedule({
    at: start + duration * 60_000,
    accountId: customer.accountId,
    deviceId: device.vornixDeviceId,
    changes: [command],
    timerId,
  });
}

/** True when there was such a countdown. */
export function cancelTimer(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  timerId: string,
): boolean {
  if (!timersOf(device).some(hasId(timerId))) return false;
  cloud.unschedule((due) => due.deviceId === device.vornixDeviceId && due.timerId === timerId);
  endTimer(cloud, customer, device, timerId);
  return true;
}

/** Whoever switches a device by hand has decided: a countdown for the same switch is dropped. */
export function dropTimersFor(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  settingId: string,
): void {
  // Planned changes without a timerId, such as a door's arrival, are left in place.
  const overruled = cloud.state.due.filter(
    ({ deviceId, timerId, changes }) =>
      deviceId === device.vornixDeviceId &&
      timerId !== undefined &&
      changes.some(({ name }) => name === settingId),
  );
  for (const { timerId } of overruled)
    if (timerId !== undefined) cancelTimer(cloud, customer, device, timerId);
}
