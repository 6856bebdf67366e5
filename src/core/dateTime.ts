import dayjs, { type Dayjs } from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import utc from "dayjs/plugin/utc";
import { translate } from "./i18n";

dayjs.extend(localizedFormat);
dayjs.extend(utc);

type DateValue = Date | number | string;

interface DateDifference {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

type TimespanUnit = "y" | "w" | "d" | "h" | "m" | "s" | "ms";

export interface Timespan {
  value: number;
  unit: TimespanUnit;
}

const SECOND = 1000;
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const days = [
  { day: "Sunday", dayShort: "Sun", dayAbbrv: "S", order: 0 },
  { day: "Monday", dayShort: "Mon", dayAbbrv: "M", order: 1 },
  { day: "Tuesday", dayShort: "Tue", dayAbbrv: "T", order: 2 },
  { day: "Wednesday", dayShort: "Wed", dayAbbrv: "W", order: 3 },
  { day: "Thursday", dayShort: "Thu", dayAbbrv: "T", order: 4 },
  { day: "Friday", dayShort: "Fri", dayAbbrv: "F", order: 5 },
  { day: "Saturday", dayShort: "Sat", dayAbbrv: "S", order: 6 },
] as const;

const months = [
  ["January", "Jan"],
  ["February", "Feb"],
  ["March", "Mar"],
  ["April", "Apr"],
  ["May", "May"],
  ["June", "Jun"],
  ["July", "Jul"],
  ["August", "Aug"],
  ["September", "Sept"],
  ["October", "Oct"],
  ["November", "Nov"],
  ["December", "Dec"],
] as const;

const ORDINALS = ["th", "st", "nd", "rd"];

const TIMESPAN_UNITS: readonly (readonly [TimespanUnit, words: string])[] = [
  ["y", "years year yrs yr y"],
  ["w", "weeks week w"],
  ["d", "days day d"],
  ["h", "hours hour hrs hr h"],
  ["m", "minutes minute mins min m"],
  ["s", "seconds second secs sec s"],
  ["ms", "milliseconds millisecond msecs msec ms"],
];
const unitByWord = new Map(
  TIMESPAN_UNITS.flatMap(([unit, words]) => words.split(" ").map((word) => [word, unit] as const)),
);

/**
 * The zones whose English names have the initials of their abbreviations. Those of others mislead: Central European
 * Standard Time is CET, and CEST is the summer's.
 */
const NAMES_WITH_ITS_INITIALS =
  /^((Australian )?(Eastern|Central|Western)|Mountain|Pacific|Atlantic|Newfoundland|New Zealand) (Standard|Daylight) Time$|^(Central|Eastern|Western) European Summer Time$|^(British Summer|Greenwich Mean) Time$/;

const padded = (value: number) => String(value).padStart(2, "0");

function clockText(date: Date, hour: (value: number) => string): string {
  const hours = date.getHours();
  return `${hour(hours % 12 || 12)}:${padded(date.getMinutes())} ${hours < 12 ? "AM" : "PM"}`;
}

function withZoneName(text: string, date: Date, withZone: boolean): string {
  const zone = withZone && DateTimeUtils.getTimezoneAbbreviation(date);
  return zone ? `${text} ${zone}` : text;
}

/** Dates are in the phone's zone unless the name says otherwise; the names of days and months are English. */
export const DateTimeUtils = {
  days,

  /** "05/09/2022 09:05:07 pm", the time stamp of analytics events. */
  get timestamp(): string {
    // In English whatever the app's language is: the service compares these texts.
    return dayjs().locale("en").format("DD/MM/YYYY hh:mm:ss a");
  },

  get getCurrentDateTime(): { date: string; time: string } {
    const now = dayjs();
    return { date: now.format("YYYYMMDD"), time: now.format("HHmmss") };
  },

  unixTimestamp(value?: DateValue): number {
    return value === undefined ? Date.now() : new Date(value).getTime();
  },

  /** In milliseconds, positive west of Greenwich. */
  platformTimezoneOffset(): number {
    return new Date().getTimezoneOffset() * MINUTE * SECOND;
  },

  isValidDate(value: unknown): value is Date {
    return value instanceof Date && !Number.isNaN(value.getTime());
  },

  datesEqual(a: DateValue, b: DateValue): boolean {
    return dayjs(a).isSame(b, "day");
  },

  /** True from tomorrow on. */
  confirmFutureDate(date: DateValue): boolean {
    return dayjs(date).isAfter(dayjs(), "day");
  },

  periodIsInThePast(date: DateValue): boolean {
    return dayjs(date).isBefore(dayjs());
  },

  getFutureDateFromCurrent(daysFromNow: number): Date {
    return dayjs().add(daysFromNow, "day").toDate();
  },

  /** A date whose local clock shows what the clock in Greenwich shows at `value`. */
  treatDateAsUtc(value: DateValue): Date {
    const date = new Date(value);
    return new Date(date.getTime() + date.getTimezoneOffset() * MINUTE * SECOND);
  },

  /** By the clock on the wall, as is the way back: on the two days when that is changed, midnight is nearer or further. */
  getMillisecondsSinceMidnight(value: Date | number): number {
    const date = new Date(value);
    return DateTimeUtils.getTotalSecondsFromDate(date) * SECOND + date.getMilliseconds();
  },

  /** Today, when the clock shows `ms` after midnight. */
  getTimeFromMidnightOffset(ms: number): Date {
    return new Date(new Date().setHours(0, 0, 0, ms));
  },

  getTotalSecondsFromDate(value?: DateValue): number {
    const date = value === undefined ? new Date() : new Date(value);
    return date.getHours() * HOUR + date.getMinutes() * MINUTE + date.getSeconds();
  },

  /** Whole seconds left of a span that began at `start`; negative once it is over. */
  calculateRemainingTime(start: DateValue, durationSeconds: number): number {
    const elapsed = Date.now() - new Date(start).getTime();
    return Math.floor((durationSeconds * SECOND - elapsed) / SECOND);
  },

  /** The order of the dates does not matter. */
  getDateDifference(a: DateValue, b: DateValue, asUtc = true): DateDifference {
    const time = (value: DateValue) =>
      (asUtc ? DateTimeUtils.treatDateAsUtc(value) : new Date(value)).getTime();
    const seconds = Math.round(Math.abs(time(a) - time(b)) / SECOND);
    return {
      days: Math.floor(seconds / DAY),
      hours: Math.floor((seconds % DAY) / HOUR),
      minutes: Math.floor((seconds % HOUR) / MINUTE),
      seconds: seconds % MINUTE,
    };
  },

  getWeekDay: (date: Date): string => days[date.getDay()].day,
  getWeekDayAbbrv: (date: Date): string => days[date.getDay()].dayShort,
  getMonth: (date: Date): string => months[date.getMonth()][0],
  getMonthAbbrv: (date: Date): string => months[date.getMonth()][1],
  getMonthByIdx: (index: number): string => months[index]?.[0] ?? "",

  getDayOrdinal(dayOfMonth: number): string {
    if (dayOfMonth >= 4 && dayOfMonth <= 20) return "th";
    return ORDINALS[dayOfMonth % 10] ?? "th";
  },

  /** "EDT", where the platform tells it or a name that surely spells it. */
  getTimezoneAbbreviation(date: Date = new Date()): string | undefined {
    const text = date.toString();
    const name = /\(([^)]*)\)$/.exec(text)?.[1] ?? /([A-Z]+) \d{4}$/.exec(text)?.[1] ?? "";
    if (name === "Coordinated Universal Time") return "UTC";
    if (/^[A-Z]+$/.test(name)) return name;
    return NAMES_WITH_ITS_INITIALS.test(name) ? name.replace(/[^A-Z]/g, "") : undefined;
  },

  /** "Mon, Sept 5th, 2022", or "Monday, September 5th, 2022" in the long style. */
  formatDate(
    date: Date,
    style: "short" | "long" = "short",
    withOrdinal = true,
    withYear = true,
    withWeekday = true,
  ): string {
    const short = style === "short";
    const weekday = short ? DateTimeUtils.getWeekDayAbbrv(date) : DateTimeUtils.getWeekDay(date);
    const month = short ? DateTimeUtils.getMonthAbbrv(date) : DateTimeUtils.getMonth(date);
    const dayOfMonth = date.getDate();
    const ordinal = withOrdinal ? DateTimeUtils.getDayOrdinal(dayOfMonth) : "";
    const year = withYear ? `, ${date.getFullYear()}` : "";
    return `${withWeekday ? `${weekday}, ` : ""}${month} ${dayOfMonth}${ordinal}${year}`;
  },

  /** "09:05 PM", or "09:05 PM EDT". */
  formatTime(date: Date, withZone = false): string {
    return withZoneName(clockText(date, padded), date, withZone);
  },

  /** The clock in Greenwich at that time, "9:05 PM". */
  formatTimezoneTime(date: Date, withZone = false): string {
    return withZoneName(clockText(DateTimeUtils.treatDateAsUtc(date), String), date, withZone);
  },

  /** The short numeric date of the app's language: "9/5/2022". */
  formatDateShortCalendar: (value: DateValue): string => dayjs(value).format("l"),

  formatDateWithParam: (value: DateValue, pattern = "MM/DD/YYYY"): string => dayjs(value).format(pattern),

  formatDateFileName: (value: DateValue): string => dayjs(value).format("YYYYMMDD_HHmmss_SSS"),

  /** An offset from midnight as a clock time: "08:00 AM". */
  msToHoursTimeformat: (ms: number): string => dayjs.utc(ms).locale("en").format("hh:mm A"),

  formatUTCTimeToLocal(value: DateValue, withZone = false): string {
    const date = dayjs.utc(value).local();
    return withZoneName(date.locale("en").format("hh:mm A"), date.toDate(), withZone);
  },

  /** When the day of `value` begins on the phone, or its last millisecond, in UTC mode. */
  convertLocalDateToUTC(value: DateValue, endOfDay = false): Dayjs {
    const date = dayjs(value);
    return (endOfDay ? date.endOf("day") : date.startOf("day")).utc();
  },

  /** "Moments ago", "5 minutes ago", "2h" in the short form, and the date from a day on. */
  timeSinceDateString(timestampMs: number, short = false, fullYear = false): string {
    const seconds = Math.floor((Date.now() - timestampMs) / SECOND);
    if (seconds < 5 * MINUTE) return translate("time.momentsAgo");
    if (seconds >= DAY) return dayjs(timestampMs).format(fullYear ? "MM/DD/YYYY" : "MM/DD/YY");
    const [unit, count] =
      seconds < HOUR
        ? (["minute", Math.floor(seconds / MINUTE)] as const)
        : (["hour", Math.floor(seconds / HOUR)] as const);
    return translate(`time.${unit}.${short ? "short" : count <= 1 ? "single" : "plural"}`, { n: count });
  },

  /** The age of a date; a text that is none stays as it is. */
  getRelativeTimeString(value?: string): string {
    const date = value ? dayjs(value) : undefined;
    return date?.isValid() ? DateTimeUtils.timeSinceDateString(date.valueOf()) : (value ?? "");
  },

  /** "1d 2h 3m ", with its last blank: a started minute counts whole. */
  remainingTimeStatus(endTime: DateValue): string {
    // As it passes, whatever is done to the clocks meanwhile.
    const left = DateTimeUtils.getDateDifference(new Date(), endTime, false);
    const minutes = left.minutes + (left.seconds > 0 ? 1 : 0);
    const hours = left.hours + (minutes === 60 ? 1 : 0);
    const wholeDays = left.days + (hours === 24 ? 1 : 0);
    const parts: string[] = [];
    if (wholeDays > 0) parts.push(translate("time.day.short", { n: wholeDays }));
    const showsHours = hours > 0 && hours < 24;
    if (showsHours) parts.push(translate("time.hour.short", { n: hours }));
    if (minutes > 0 && minutes < 60) {
      parts.push(translate(hours > 0 ? "time.minute.shortWithHour" : "time.minute.short", { n: minutes }));
    }
    return parts.map((part) => `${part} `).join("");
  },

  /** Reads "30d", "1.5 hours" or "250" (milliseconds); null for anything else. */
  parseTimespan(value: string | number): Timespan | null {
    const match = /^(-?\d*\.?\d+) *([a-z]*)$/i.exec(String(value));
    if (!match) return null;
    const [, number, word] = match;
    const unit = word ? unitByWord.get(word.toLowerCase()) : "ms";
    return unit ? { value: Number(number), unit } : null;
  },
};

export default DateTimeUtils;
