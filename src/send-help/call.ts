import type { AlarmRequest } from "@/core/sdk/operations";
import { describeStatus } from "./statuses";
import { type Alarm, CallStatus, EmergencyServiceType } from "./types";

/** What somebody asks for: which service, where, and from which camera. The cloud may not tell all of it. */
export interface Wish {
  deviceId?: string;
  services?: Partial<Record<EmergencyServiceType, boolean>>;
  location?: Partial<AlarmRequest["location"]>;
}

/**
 * This phone's latest call for help, from the moment in which its user asks for it:
 *
 *     sending ─┬─> accepted ─┬─> open ──> ended    as the cloud says of the alarm that came of it
 *              ├─> unknown ──┤
 *              └─> failed <──┘
 *
 * What the user chooses before that is the store's `dispatch`. Pages, banner, badges and buttons follow `standingOf`.
 */
export interface Call extends Wish {
  status: CallStatus;
  /** When it got there, in epoch milliseconds. */
  since: number;
  /** The id of the alarm that the cloud had before, empty for none. Absent where a new one may be another call's. */
  alarmBefore?: string;
  /** The alarm that came of it. */
  alarmId?: string;
}

/** How the latest call for help stands, whoever has made it. */
export interface Standing {
  status: string;
  asked: Wish;
  since: number;
  /** Absent while only this phone knows of it, as is the time when it was made. */
  alarmId?: string;
  created?: string;
}

export const serviceOf = ({ services }: Wish): EmergencyServiceType | undefined =>
  Object.values(EmergencyServiceType).find((service) => services?.[service]);

export const isSameWish = (one: Wish, other: Wish): boolean =>
  one.deviceId === other.deviceId && serviceOf(one) === serviceOf(other);

/** A status that the app doesn't know may well mean that somebody is on his way. */
const isOver = (status: string) => describeStatus(status)?.isOpen === false;

const isUnderWay = ({ status }: Call) => status === CallStatus.Sending || status === CallStatus.Accepted;

/** Whether an alarm is what the user of this phone has asked for. Others of the household call for help too. */
export function isAlarmOf(call: Call, alarm: Alarm): boolean {
  const { alarmBefore } = call;
  const isNew = alarmBefore !== undefined && alarm.alarmId !== alarmBefore;
  const isOpen = !isOver(alarm.status);
  // The cloud has taken the call, so a newer alarm can be no other.
  if (call.status === CallStatus.Accepted) return isNew || (isOpen && alarmBefore === undefined);
  if (alarm.deviceId !== call.deviceId) return false;
  const service = serviceOf(alarm);
  // Not every cloud says which service it has called.
  return service ? service === serviceOf(call) && (isNew || isOpen) : isNew;
}

export function standingOf(call: Call | undefined, alarm: Alarm | undefined): Standing | undefined {
  if (call && !call.alarmId && (isUnderWay(call) || !alarm || isOver(alarm.status)))
    return { status: call.status, asked: call, since: call.since };
  if (!alarm) return undefined;
  const own = call?.alarmId === alarm.alarmId ? call : undefined;
  const { deviceId = own?.deviceId, services = own?.services, location = own?.location } = alarm;
  return {
    status: alarm.status,
    asked: { deviceId, services, location },
    since: Date.parse(alarm.lastUpdated),
    alarmId: alarm.alarmId,
    created: alarm.created,
  };
}
