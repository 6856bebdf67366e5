/*
 * Pins the texts and numbers that DateTimeUtils gives, with the clock frozen at one local time
 * before each test and released after it. The English phrases are registered once beforehand,
 * because relative and remaining times are worded through translate. Table rows that call
 * DateTimeUtils directly are evaluated while the tests are being collected, before any hook runs,
 * so they must depend on neither the frozen clock nor the phrases.
 */
import { DateTimeUtils } from "./dateTime";
import { registeri18n } from "./i18n";

/**
 * Months count from zero, so 8 is September. The time is local, which keeps the expected clock
 * texts the same in whatever zone the tests run.
 */
const now = new Date(2022, 8, 5, 21, 5, 7);
/**
 * Milliseconds in all three, whereas MINUTE and HOUR in dateTime.ts count seconds.
 */
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

beforeAll(async () => {
  await registeri18n({
    en: {
      time: {
        momentsAgo: "Moments ago",
        minute: {
          single: "%{n} minute ago",
          plural: "%{n} minutes ago",
          short: "%{n} min",
          shortWithHour: "%{n}m",
        },
        hour: { single: "%{n} hour ago", plural: "%{n} hours ago", short: "%{n}h" },
        day: { short: "%{n}d" },
      },
    },
  });
});

beforeEach(() => {
  jest.useFakeTimers({ now });
});
afterEach(() => {
  jest.useRealTimers();
});

test("time stamps", () => {
  expect(DateTimeUtils.timestamp).toBe("05/09/2022 09:05:07 pm");
  expect(DateTimeUtils.getCurrentDateTime).toEqual({ date: "20220905", time: "210507" });
  expect(DateTimeUtils.formatDateFileName(new Date(2024, 2, 7, 14, 15, 2, 93))).toBe("20240307_141502_093");
});

test.each([
  [DateTimeUtils.formatDate(now), "Mon, Sept 5th, 2022"],
  [DateTimeUtils.formatDate(now, "long"), "Monday, September 5th, 2022"],
  [DateTimeUtils.formatDate(now, "short", false, false, false), "Sept 5"],
  [DateTimeUtils.formatTime(new Date(2022, 0, 1, 0, 5)), "12:05 AM"],
  [DateTimeUtils.formatTime(new Date(2022, 0, 1, 12, 0)), "12:00 PM"],
  [DateTimeUtils.formatTime(new Date(2022, 0, 1, 13, 7)), "01:07 PM"],
  [DateTimeUtils.formatTimezoneTime(new Date(Date.UTC(2022, 0, 1, 13, 7))), "1:07 PM"],
  [DateTimeUtils.formatDateShortCalendar(now), "9/5/2022"],
  [DateTimeUtils.formatDateWithParam(now), "09/05/2022"],
  [DateTimeUtils.msToHoursTimeformat(8 * HOUR), "08:00 AM"],
  [DateTimeUtils.getMonthByIdx(12), ""],
  [DateTimeUtils.getMonthByIdx(-1), ""],
])("%s", (actual, expected) => {
  expect(actual).toBe(expected);
});

// 11 to 13 end like 1 to 3 but take "th", so the range 4 to 20 is decided before the last digit is
// looked at.
test.each([
  ["st", [1, 21, 31]],
  ["nd", [2, 22]],
  ["rd", [3, 23]],
  ["th", [4, 11, 12, 13, 20, 24, 30]],
])("%s follows %j", (ordinal, days) => {
  expect(days.map(DateTimeUtils.getDayOrdinal)).toEqual(days.map(() => ordinal));
});

test.each([
  ["Mon Sep 05 2022 21:05:07 GMT-0400 (Eastern Daylight Time)", "EDT"],
  ["Mon Sep 05 2022 21:05:07 GMT+0200 (CEST)", "CEST"],
  ["Mon Sep 5 21:05:07 EDT 2022", "EDT"],
  ["Mon Sep 05 2022 21:05:07 GMT+0000 (Coordinated Universal Time)", "UTC"],
  ["Mon Sep 05 2022 21:05:07 GMT-0400 (heure d’été de l’Est)", undefined],
  ["Mon Sep 05 2022 21:05:07 GMT+0200 (Central European Summer Time)", "CEST"],
  ["Mon Sep 05 2022 21:05:07 GMT+0100 (Central European Standard Time)", undefined],
  ["Mon Sep 05 2022 21:05:07 GMT+0100 (GMT+01:00)", undefined],
  ["Mon Sep 05 2022 21:05:07 GMT-0400", undefined],
])("the zone of %s is %s", (text, zone) => {
  const date = new Date(now);
  // Shadows the method on this copy only; getHours still reads the real time, so the clock text
  // stays 09:05 PM whatever zone the text names.
  date.toString = () => text;
  expect(DateTimeUtils.getTimezoneAbbreviation(date)).toBe(zone);
  expect(DateTimeUtils.formatTime(date, true)).toBe(zone ? `09:05 PM ${zone}` : "09:05 PM");
});

// Where clocks go forward on 13 March 2022, only seven hours pass before 8:00, yet the result is
// eight because it is built from the clock's fields.
test("offsets from midnight go both ways", () => {
  const endOfDay = new Date(2022, 5, 1, 23, 59, 59, 999);
  expect(DateTimeUtils.getMillisecondsSinceMidnight(endOfDay)).toBe(24 * HOUR - 1);
  expect(endOfDay.getHours()).toBe(23);
  expect(DateTimeUtils.getTimeFromMidnightOffset(90 * MINUTE)).toEqual(new Date(2022, 8, 5, 1, 30));
  // Summer time begins.
  expect(DateTimeUtils.getMillisecondsSinceMidnight(new Date(2022, 2, 13, 8))).toBe(8 * HOUR);
});

test("a day is in the future from tomorrow on", () => {
  expect(DateTimeUtils.confirmFutureDate(new Date(2022, 8, 5, 23, 59))).toBe(false);
  expect(DateTimeUtils.confirmFutureDate(new Date(2022, 8, 6))).toBe(true);
});

// Both sides of each limit: 299 s is still under five minutes, 3599 s floors to 59 minutes, and
// 86,400 s switches to the date. A time in the future counts as moments ago.
test.each([
  [-60, false, "Moments ago"],
  [299, false, "Moments ago"],
  [300, false, "5 minutes ago"],
  [3599, false, "59 minutes ago"],
  [3600, false, "1 hour ago"],
  [7200, true, "2h"],
  [86_399, false, "23 hours ago"],
  [86_400, false, "09/04/22"],
])("%i seconds ago, short: %s, reads %s", (seconds, short, text) => {
  expect(DateTimeUtils.timeSinceDateString(now.getTime() - seconds * SECOND, short)).toBe(text);
});

test("the age of a text that is no date is the text itself", () => {
  expect(DateTimeUtils.getRelativeTimeString("soon")).toBe("soon");
  expect(DateTimeUtils.getRelativeTimeString(undefined)).toBe("");
  expect(DateTimeUtils.getRelativeTimeString(new Date(now.getTime() - HOUR).toUTCString())).toBe(
    "1 hour ago",
  );
});

// A started minute rounds up and carries: 1 h 59 min 30 s makes 60 minutes, which become 2h, and
// 23 h 59 min 1 s carries on into 1d.
test.each([
  [25 * MINUTE + 10 * SECOND, "26 min "],
  [HOUR + 59 * MINUTE + 30 * SECOND, "2h "],
  [59 * MINUTE + SECOND, "1h "],
  [23 * HOUR + 59 * MINUTE + SECOND, "1d "],
  [26 * HOUR + 3 * MINUTE, "1d 2h 3m "],
  [0, ""],
])("%i ms remain as %j", (left, text) => {
  expect(DateTimeUtils.remainingTimeStatus(new Date(now.getTime() + left))).toBe(text);
});

// Where 2:00 is skipped, the end reads 3:05. Shifting each time by its own offset would leave 50
// minutes; plain timestamps leave 10.
test("a countdown over the change to summer time has no more left than it lasts", () => {
  jest.setSystemTime(new Date(2022, 2, 13, 1, 55));
  expect(DateTimeUtils.remainingTimeStatus(Date.now() + 10 * MINUTE)).toBe("10 min ");
});

// A bare number is milliseconds, and zero is a value, not null. The whole text must match, so a
// trailing blank fails.
test.each([
  ["30d", { value: 30, unit: "d" }],
  ["1.5 hours", { value: 1.5, unit: "h" }],
  [".5h", { value: 0.5, unit: "h" }],
  ["2 Weeks", { value: 2, unit: "w" }],
  [0, { value: 0, unit: "ms" }],
  ["5.", null],
  ["1,000", null],
  ["ten minutes", null],
  ["2weeks ", null],
])("the time span %j", (text, timespan) => {
  expect(DateTimeUtils.parseTimespan(text)).toEqual(timespan);
});
