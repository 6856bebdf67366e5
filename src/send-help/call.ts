import type { AddressRecord, AlarmRequest } from "@/core/sdk/operations";
import { asMeant } from "./asMeant";
import { describeStatus } from "./statuses";
import { type Alarm, AlarmStatus, CallStatus, EmergencyServiceType } from "./types";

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
 * As long as there is no alarm that its user can follow, the call is what pages, banner, badges and buttons show; from then
 * on it is that alarm, for good. What the user chooses before he calls is the store's `dispatch`.
 */
export interface Call extends Wish {
  status: CallStatus;
  /** When it got there, in epoch milliseconds. */
  since: number;
  /** The id of the alarm that the cloud had before, empty for none. Absent where a new one may be another call's. */
  alarmBefore?: string;
  /** The alarm that its user follows: the one that came of it, or, when it was made in vain, somebody else's. */
  alarmId?: string;
  /** The cloud has taken it, and its first news since, which tells what alarm came of it, is still to come. */
  awaitsNews?: boolean;
}

/**
 * What this phone's user takes for true of an alarm that he called for, kept or cancelled. It stays until he has seen how that
 * ended, also over a restart and his next sign-in.
 */
export interface Belief {
  alarmId: string;
  /** It is being cancelled for as long as somebody waits for the cloud's word: the app's next run takes it for cancelled. */
  help: "coming" | "cancelling" | "canceled";
  /** In epoch milliseconds. */
  since: number;
}

/** How the latest call for help stands, whoever has made it. */
export interface Standing {
  status: string;
  asked: Wish;
  since: number;
  /** This phone's user has made it, or has taken it for his. */
  isOwn: boolean;
  /** Absent while only this phone knows of it, as is the time when it was made. */
  alarmId?: string;
  created?: string;
}

export const serviceOf = ({ services }: Wish): EmergencyServiceType | undefined =>
  Object.values(EmergencyServiceType).find((service) => services?.[service]);

export function addressOf({ location }: Wish): AddressRecord {
  const { line1, city, state, zip } = location?.address ?? {};
  return asMeant({ address_line_1: line1, city, state, postal_code: zip });
}

/** What isn't said is no difference. */
const agree = (one = "", other = "") => one === "" || other === "" || one === other;

const plain = (words?: string) => words?.toLowerCase().replace(/\s+/g, " ");

export function isSamePlace(one: Wish, other: Wish): boolean {
  const [first, second] = [addressOf(one), addressOf(other)];
  const parts = ["address_line_1", "city", "state", "postal_code"] as const;
  return parts.every((part) => agree(plain(first[part]), plain(second[part])));
}

export const isSameWish = (one: Wish, other: Wish): boolean =>
  one.deviceId === other.deviceId && agree(serviceOf(one), serviceOf(other)) && isSamePlace(one, other);

/** Without news for so long, a call for help no longer needs anybody's attention. */
const CALL_LIFE = 180 * 60_000;
/** How long the cloud may take to list an alarm that it has accepted. */
const LISTING_TIME = 60_000;

export const isOld = (since: number) => Date.now() - since >= CALL_LIFE;

/** A status that the app doesn't know may well mean that somebody is on his way. */
const isOver = (status: string) => describeStatus(status)?.isOpen === false;

/** Somebody is seeing to it, or is being asked to. One of long ago that nobody has closed keeps nobody from calling. */
export const isActive = (status: string, since: number): boolean => !isOver(status) && !isOld(since);

/**
 * What becomes of this phone's call when the cloud says which alarm is the latest; nothing once that is another story. Others
 * of the household call for help too, so `isAlarmActive` is no sign by itself.
 */
export function followCall(last: Call, alarm: Alarm | undefined, isAlarmActive: boolean): Call | undefined {
  const call = last.awaitsNews ? settleAlarm(last, alarm) : last;
  const { alarmBefore, alarmId, since, status } = call;
  const isInVain = status === CallStatus.Unknown || status === CallStatus.Failed;
  if (alarmId && alarmId === alarm?.alarmId) return call;
  // What has ended is hardly what is still being asked for; the answer will tell.
  if (status === CallStatus.Sending && alarm && isOver(alarm.status)) return call;

  const isNew = alarm !== undefined && alarmBefore !== undefined && alarm.alarmId !== alarmBefore;
  const isLater = isNew || isAlarmActive;
  if (isLater && isInVain && isOld(since)) return undefined;
  const isSettled = status === CallStatus.Accepted && alarmId !== undefined;
  if (alarm && !isSettled && isAlarmOf(call, alarm, isNew))
    return { ...call, status: CallStatus.Accepted, since: Date.now(), alarmId: alarm.alarmId };
  if (alarmId) return undefined;

  if (isInVain) return { ...call, status: CallStatus.Failed, alarmId: isLater ? alarm?.alarmId : undefined };
  const isMissing = status === CallStatus.Accepted && Date.now() - since >= LISTING_TIME;
  return isMissing ? { ...call, status: CallStatus.Unknown, since: Date.now() } : call;
}

/**
 * The cloud has taken the call. What its user has followed until then was somebody else's if there is another alarm now for
 * what he has asked for, or none.
 */
function settleAlarm({ awaitsNews, ...call }: Call, alarm: Alarm | undefined): Call {
  const wasHis = alarm && (alarm.alarmId === call.alarmId || !isSameWish(alarm, call));
  return wasHis ? call : { ...call, alarmId: undefined };
}

/** Whether an alarm is what the user of this phone has asked for. */
function isAlarmOf(call: Call, alarm: Alarm, isNew: boolean): boolean {
  // The cloud has taken the call, so a newer alarm can be no other.
  if (call.status === CallStatus.Accepted)
    return isNew || (call.alarmBefore === undefined && !isOver(alarm.status));
  if (!isSameWish(alarm, call)) return false;
  // One of long ago brings nobody now. Not every cloud says which service it has called.
  return isNew || (serviceOf(alarm) !== undefined && isActive(alarm.status, Date.parse(alarm.lastUpdated)));
}

/** Whether somebody waits for help that others have called off, or has it on its way against his will. */
export function isMistaken({ alarmId, help, since }: Belief, alarm: Alarm | undefined): boolean {
  if (!alarm) return false;
  // How an alarm ended that had another one after it, nobody can say; one of long ago is no news.
  if (alarm.alarmId !== alarmId) return help === "coming" && !isOld(since);
  return help === "coming"
    ? alarm.status === AlarmStatus.Canceled
    : help === "canceled" && !isOver(alarm.status);
}

export function standingOf(call: Call | undefined, alarm: Alarm | undefined): Standing | undefined {
  if (call && !call.alarmId) return { status: call.status, asked: call, since: call.since, isOwn: true };
  if (!alarm) return undefined;
  const own = call?.status === CallStatus.Accepted ? call : undefined;
  const { deviceId = own?.deviceId, services = own?.services, location = own?.location } = alarm;
  return {
    status: alarm.status,
    asked: { deviceId, services, location },
    since: Date.parse(alarm.lastUpdated),
    isOwn: own !== undefined,
    alarmId: alarm.alarmId,
    created: alarm.created,
  };
}
