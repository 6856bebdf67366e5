import dayjs from "dayjs";
import type { Activity } from "./records";

export interface DaySection {
  /** The day's beginning. */
  title: Date;
  data: readonly Activity[];
}

interface Moment {
  time: number;
  /** The beginning of its day. */
  day: number;
}

/** Dates are slow to read, and a long history is sorted again with every page. */
const moments = new WeakMap<Activity, Moment>();

const HAS_ZONE = /(?:Z|[+-]\d\d:?\d\d)$/i;

/** The time in a text of the cloud, which is in UTC where it names no zone; NaN when it can't be read. */
export const parseTime = (text = ""): number => Date.parse(HAS_ZONE.test(text) ? text : `${text}Z`);

/** When it happened; without a text that can be read it has only just happened. */
export function momentOf(activity: Activity): Moment {
  const known = moments.get(activity);
  if (known) return known;
  const date = new Date(parseTime(activity.created) || Date.now());
  const moment = { time: date.getTime(), day: date.setHours(0, 0, 0, 0) };
  moments.set(activity, moment);
  return moment;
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
export function makeSections(
  activities: readonly Activity[],
  { selectedDate, firstDay }: Shown,
): DaySection[] {
  const days = new Map<number, Activity[]>();
  for (const activity of activities) {
    const { day } = momentOf(activity);
    const others = days.get(day);
    if (others) others.push(activity);
    else days.set(day, [activity]);
  }
  const last = dayjs(selectedDate).startOf("day");
  const oldest = Math.min(last.valueOf(), firstDay?.getTime() ?? Number.POSITIVE_INFINITY, ...days.keys());
  for (let day = last; day.valueOf() >= oldest; day = day.subtract(1, "day"))
    if (!days.has(day.valueOf())) days.set(day.valueOf(), []);

  return [...days]
    .sort(([one], [other]) => other - one)
    .map(([day, ofDay]) => ({
      title: new Date(day),
      data: ofDay.sort((one, other) => momentOf(other).time - momentOf(one).time),
    }));
}
