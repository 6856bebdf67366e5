import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";

/** What the cloud takes for "until the user says otherwise". */
const FOR_GOOD = -1;
const MINUTE = 60_000;
const ADDED = 15;

/** How the account's notifications are silenced: not at all, until a time, or for good. */
export interface Snooze {
  isOn: boolean;
  /** Epoch milliseconds; nothing when there is no end. */
  until?: number;
}

interface SnoozeChoice {
  label: string;
  /** 0 ends it. */
  minutes: number;
}

/** Some clouds write an end that nobody lives to see. */
function endOf(expiration: string | undefined): number | undefined {
  const end = new Date(expiration ?? "");
  const years = end.getFullYear() - new Date().getFullYear();
  return years < 2 ? end.getTime() : undefined;
}

export const readSnooze = (isOn = false, expiration?: string): Snooze => ({
  isOn,
  until: isOn ? endOf(expiration) : undefined,
});

export function describeSnooze({ isOn, until }: Snooze): string {
  if (!isOn) return translate("notifications.off");
  if (until === undefined) return translate("notifications.indefinitely");
  return translate("notifications.snoozeUntil", { time: DateTimeUtils.formatTime(new Date(until)) });
}

/** Whoever is silenced can end that, also when the plan that it came with is over. */
export function snoozeChoices({ isOn, until }: Snooze, isInPlan: boolean): SnoozeChoice[] {
  const end = { label: translate("notifications.turnSnoozeOff"), minutes: 0 };
  if (!isInPlan || (isOn && until === undefined)) return [end];
  if (until !== undefined) {
    const label = translate("notifications.addMinutes", { minutes: `${ADDED}` });
    // One that is over may still be there, when the cloud couldn't be told: the time since must not count as negative.
    const left = Math.max(until - Date.now(), 0);
    return [{ label, minutes: Math.round(left / MINUTE + ADDED) }, end];
  }
  const minutes = (n: number) => ({ label: translate("notifications.minutes", { n: `${n}` }), minutes: n });
  const hours = (n: number) => ({
    label: translate("notifications.hours", { n: `${n}`, count: n }),
    minutes: 60 * n,
  });
  return [
    minutes(15),
    minutes(30),
    hours(1),
    hours(3),
    hours(12),
    hours(24),
    { label: translate("notifications.indefinitely"), minutes: FOR_GOOD },
  ];
}
