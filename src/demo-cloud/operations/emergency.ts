/*
 * Plays an alarm from the request to its end. An alarm is stored with its whole timetable, and its
 * status is not kept but read off the clock by stateOf whenever it is needed. Help must be enabled
 * first, which takes a plan that includes it and a verified phone number. A new alarm is refused
 * while the last one is open, and cancelling one rewrites its timetable.
 */
import type { AlarmRequest } from "@/core/sdk/operations";
import { announceAlarm, noteAlarm } from "../activity/journal";
import type { DemoCloud } from "../cloud";
import { plans } from "../household/plans";
import { newId } from "../ids";
import { notFound, refuse } from "../refusal";
import type { DemoAlarm } from "../state";
import type { Answers } from "./types";

type Names =
  "enableSendHelpOnAccount" | "getSendHelpStatus" | "createAlarmRequest" | "updateAlarmStatusRequest";

const MINUTE = 60_000;

const ENDS: readonly string[] = ["canceled", "closed"];

/** Where an alarm stands by now. */
export function stateOf({ steps }: DemoAlarm) {
  // The steps must be in order of time, as the last one reached is the current one. With steps at
  // 0, 1 and 10 minutes, an alarm is at "psap_contacted" after four.
  const reached = steps.filter(({ at }) => at <= Date.now());
  const [first] = steps;
  // If the clock was set back, no step may be reached yet; then the first one counts. The steps
  // must not be empty.
  const { status, at } = reached.at(-1) ?? first;
  return { status, at, isOpen: !ENDS.includes(status) };
}

function checkRequest({ location, phone, services }: AlarmRequest): void {
  const { line1, city, state, zip } = location.address;
  if (!line1 || !city || !state || !zip) refuse("Nobody can be sent to an incomplete address");
  if (!phone) refuse("An agent needs a number to call");
  // Exactly one flag must be set; none is refused just like two.
  if (Object.values(services).filter(Boolean).length !== 1) refuse("Ask for one service at a time");
}

/** Emergencies are played through here: nobody outside the demo ever hears of them. */
export const emergencyOperations = (cloud: DemoCloud): Answers<Names> => ({
  enableSendHelpOnAccount({ enabled }) {
    const { customer } = cloud;
    const plan = plans("").find(({ id }) => id === customer.planCode);
    // Both conditions apply only to switching on; switching off is possible without them.
    if (enabled && !plan?.features?.sendHelp) refuse("The plan has no emergency help", undefined, 403);
    if (enabled && !customer.phoneNumberVerified) refuse("Verify a phone number first");
    // Enabling again keeps the first date. Disabling drops it, so the next enabling starts with a
    // new one.
    const { dateEnabled = new Date().toISOString() } = customer.sendHelp;
    customer.sendHelp = enabled ? { enabled, dateEnabled } : { enabled };
    cloud.save();
    return {};
  },

  getSendHelpStatus() {
    const { alarm, sendHelp } = cloud.customer;
    if (!alarm) return { ...sendHelp, alarmInfo: {} };
    const { status, at } = stateOf(alarm);
    const created = new Date(alarm.steps[0].at).toISOString();
    return {
      ...sendHelp,
      alarmInfo: {
        device_id: alarm.request.deviceId,
        alarm: {
          alarmId: alarm.alarmId,
          status,
          created,
          lastUpdated: new Date(at).toISOString(),
          services: alarm.request.services,
          location: alarm.request.location,
        },
      },
    };
  },

  createAlarmRequest(request) {
    const { customer } = cloud;
    if (!customer.sendHelp.enabled) refuse("Emergency help isn't set up", undefined, 403);
    if (customer.alarm && stateOf(customer.alarm).isOpen)
      refuse("Help is on its way already", undefined, 409);
    cloud.device(request.deviceId);
    checkRequest(request);
    const now = Date.now();
    const steps = [
      { status: "alarm_requested", at: now },
      { status: "psap_contacted", at: now + MINUTE },
      { status: "closed", at: now + 10 * MINUTE },
    ];
    // Has to run before the alarm is replaced below, while the customer still holds the previous
    // one.
    noteAlarm(customer);
    customer.alarm = { alarmId: newId(), request, steps };
    announceAlarm(cloud);
    return {};
  },

  updateAlarmStatusRequest({ status }, alarmId) {
    const { alarm } = cloud.customer;
    // Without an alarm the id is undefined and doesn't match either, so this covers both cases.
    if (alarm?.alarmId !== alarmId) return notFound("alarm");
    if (status !== "CANCELED") refuse("An alarm can only be cancelled");
    if (!stateOf(alarm).isOpen) refuse("The alarm has ended already", undefined, 409);
    const now = Date.now();
    // Steps still ahead are dropped, or "closed" would take over from the cancellation later.
    // Cancelled after four minutes, the alarm keeps its first two steps and ends with "canceled".
    alarm.steps = [...alarm.steps.filter(({ at }) => at <= now), { status: "canceled", at: now }];
    announceAlarm(cloud);
    return {};
  },
});
