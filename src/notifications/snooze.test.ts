/*
 * Runs snoozes through readSnooze, describeSnooze and snoozeChoices under a fixed clock, and
 * checks the text and the minutes on offer for each case.
 */
import "@tests/support/renderThemed";
import { describeSnooze, readSnooze, snoozeChoices } from "./snooze";

const MINUTE = 60_000;
/**
 * Late December matters: 400 days on is January 2028, two calendar years ahead, so endOf drops
 * that end.
 */
const now = new Date(2026, 11, 24, 13, 5);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

// With 44.6 minutes left, adding 15 gives 59.6, rounded to 60; an end 16 minutes ago counts as 0
// left, which gives 15.
test.each([
  { what: "off", isOn: false, end: undefined, title: /^Off$/, minutes: [15, 30, 60, 180, 720, 1440, -1] },
  { what: "for a while", isOn: true, end: 44.6 * MINUTE, title: /01:49\sPM$/, minutes: [60, 0] },
  {
    what: "until a time that has gone by",
    isOn: true,
    end: -16 * MINUTE,
    title: /12:49\sPM$/,
    minutes: [15, 0],
  },
  // The next calendar year but one is nobody's bedtime.
  { what: "for good", isOn: true, end: 400 * 1440 * MINUTE, title: /^Indefinitely$/, minutes: [0] },
  { what: "without an end", isOn: true, end: undefined, title: /^Indefinitely$/, minutes: [0] },
])("says how long notifications are silent, and what can be changed: $what", (row) => {
  const expiration = row.end && new Date(now.getTime() + row.end).toISOString();
  const snooze = readSnooze(row.isOn, expiration || undefined);
  expect(describeSnooze(snooze)).toMatch(row.title);
  expect(snoozeChoices(snooze, true).map(({ minutes }) => minutes)).toEqual(row.minutes);
});
