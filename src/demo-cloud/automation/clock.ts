import type { RuleRecord, TimeFrameRecord } from "@/core/sdk/operations";

const DAYS = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];
const DAY_END_MS = 86_399_999;

const dayOf = (date: Date): string => DAYS[date.getDay()] ?? "";

const dayBefore = (day: string) => DAYS.at(DAYS.indexOf(day) - 1) ?? "";

/** Whether a rule may act at this time; one without time frames always may. */
export function isWithin(frames: readonly TimeFrameRecord[] = [], time: Date): boolean {
  const offset =
    ((time.getHours() * 60 + time.getMinutes()) * 60 + time.getSeconds()) * 1000 + time.getMilliseconds();
  return (
    frames.length === 0 ||
    frames.some(
      ({ days = [], start_offset_ms: start = 0, end_offset_ms: end = DAY_END_MS }) =>
        days.includes(dayOf(time)) && start <= offset && offset <= end,
    )
  );
}

/** The night's second half begins nothing. */
const continuesOther = (frame: TimeFrameRecord, frames: readonly TimeFrameRecord[]) =>
  frame.start_offset_ms === 0 &&
  frames.some(
    (other) =>
      other !== frame &&
      (other.end_offset_ms ?? 0) >= DAY_END_MS &&
      frame.days?.every((day) => other.days?.includes(dayBefore(day))),
  );

/** When a rule that runs by the clock does so for the first time after `after`; infinity when it never does. */
export function nextRun({ enabled, event_type, timeFrames = [] }: RuleRecord, after: number): number {
  if (!enabled || event_type !== "schedule") return Number.POSITIVE_INFINITY;
  const times = timeFrames
    .filter((frame) => !continuesOther(frame, timeFrames))
    .flatMap(({ days = [], start_offset_ms: start = 0 }) =>
      Array.from({ length: DAYS.length + 1 }, (_, ahead) => {
        const date = new Date(after);
        date.setDate(date.getDate() + ahead);
        // By the clock on the wall, also on the days on which that is changed.
        date.setHours(0, 0, 0, start);
        return days.includes(dayOf(date)) && date.getTime() > after ? date.getTime() : [];
      }).flat(),
    );
  return Math.min(...times, Number.POSITIVE_INFINITY);
}
