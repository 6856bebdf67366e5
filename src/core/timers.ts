import { StringUtils } from "./strings";

interface RunningTimer {
  readonly id?: string;
  /** ISO. */
  readonly createdAt?: string;
  /** Seconds. */
  readonly duration?: number;
}

const ofTime = (value: number) => StringUtils.padString(value, 2);

/** [hours, minutes, seconds] of a countdown; the hours are empty when there is none. */
export function getParsedTime(seconds: number | string): [hours: string, minutes: string, seconds: string] {
  const total = Math.floor(Number(seconds));
  const hours = Math.floor(total / 3600);
  return [hours ? ofTime(hours) : "", ofTime(Math.floor((total % 3600) / 60)), ofTime(total % 60)];
}

/**
 * The place of the timer that runs for an outlet, or -1. Timers are told apart by the last character of their id: the
 * outlet's number, or, when the device names the timer after its power setting, one less.
 */
export function findMatchingTimerIndex(timers: readonly RunningTimer[], switchNumber: string): number {
  return timers.findLastIndex(({ id = "" }) => {
    if (!id.startsWith("powerStateOn")) return id.at(-1) === switchNumber;
    return (id === "powerStateOn" && switchNumber === "1") || id.at(-1) === String(Number(switchNumber) - 1);
  });
}

/** Until a countdown ends; a timer that never started has long ended. */
export function getRemainingMs({ createdAt, duration = 0 }: RunningTimer): number {
  return Math.round(duration * 1000 - (Date.now() - (createdAt ? Date.parse(createdAt) : 0)));
}

export function getUnfinishedTimers<T extends RunningTimer>(timers: readonly T[]): T[] {
  return timers.filter(({ createdAt = "", duration = Number.NaN }) => {
    const elapsed = (Date.now() - new Date(createdAt).getTime()) / 1000;
    return Math.round(duration - 1 - elapsed) > 0;
  });
}

export function removeCanceledTimer<T extends RunningTimer>(timers: readonly T[], id: string): T[] {
  return timers.filter((timer) => timer.id !== id);
}

/** Sorts the list itself, by outlet number. */
export function getSortedSwitches<T extends { readonly id: string }>(switches: T[]): T[] {
  return switches.sort((a, b) => Number.parseInt(a.id, 10) - Number.parseInt(b.id, 10));
}
