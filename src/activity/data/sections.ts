import type { Activity } from "./records";

export interface DaySection {
  /** The day's beginning. */
  title: Date;
  data: readonly Activity[];
}

/** Texts are slow to read, and a long history is sorted again with every page. */
const times = new WeakMap<Activity, number>();

const HAS_ZONE = /(?:Z|[+-]\d\d:?\d\d)$/i;

/** The time in a text of the cloud, which is in UTC where it names no zone; NaN when it can't be read. */
export const parseTime = (text = ""): number => Date.parse(HAS_ZONE.test(text) ? text : `${text}Z`);

/** When it happened; without a text that can be read it has only just happened. */
export function timeOf(activity: Activity): number {
  const known = times.get(activity);
  if (known !== undefined) return known;
  const time = parseTime(activity.created) || Date.now();
  times.set(activity, time);
  return time;
}

export const startOfDay = (time: Date | number): number => new Date(time).setHours(0, 0, 0, 0);

/** The beginnings of the days from `first` to `last`, newest first. */
export function generateDateRange(first: Date | number, last: Date | number): number[] {
  const days: number[] = [];
  const day = new Date(startOfDay(last));
  // By the calendar: where summer time begins at midnight, a day begins at one.
  while (day.getTime() >= startOfDay(first)) {
    days.push(day.getTime());
    day.setDate(day.getDate() - 1);
    day.setHours(0, 0, 0, 0);
  }
  return days;
}

interface Shown {
  /** The last day of the history that was asked for. */
  selectedDate: Date;
  /** Its first day, once all of it is there. */
  firstDay?: Date;
}

/**
 * The days of the history, newest first, each with what happened then. Days on which nothing did are among them, but only
 * where the history is complete.
 */
export function generateSectionActivityData(
  activities: readonly Activity[],
  { selectedDate, firstDay = selectedDate }: Shown,
): DaySection[] {
  const days = new Map<number, Activity[]>();
  for (const activity of activities) {
    const day = startOfDay(timeOf(activity));
    const others = days.get(day);
    if (others) others.push(activity);
    else days.set(day, [activity]);
  }
  const oldest = Math.min(selectedDate.getTime(), firstDay.getTime(), ...days.keys());
  for (const day of generateDateRange(oldest, selectedDate)) if (!days.has(day)) days.set(day, []);

  return [...days]
    .sort(([one], [other]) => other - one)
    .map(([day, ofDay]) => ({
      title: new Date(day),
      data: ofDay.sort((one, other) => timeOf(other) - timeOf(one)),
    }));
}
