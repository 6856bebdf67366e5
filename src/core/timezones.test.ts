/*
 * Checks which zone a text selects, and what a device is given for the phone's zone, which a spy
 * supplies.
 */
import * as locale from "@/platform/locale";
import { getCurrentTimezoneAndTzDst, getSupportedTimezone } from "./timezones";

// Selectors match exactly: "est" in small letters falls to Central, like a name that isn't listed.
test.each([
  ["America/Denver", "MST7MDT"],
  ["HST10", "HST"],
  ["GMT0BST", "GMT0BST"],
  ["Europe/London", "CST6CDT"],
  ["est", "CST6CDT"],
])("%s is stored as %s", (value, tz) => {
  expect(getSupportedTimezone(value).tz).toBe(tz);
});

test.each([
  ["America/New_York", "GMT-5:00", "EST-5EDT-4"],
  ["Pacific/Honolulu", "GMT-10:00", "HST-10HST-9"],
  ["CET-1CEST", "GMT+1:00", "CET+1CEST+2"],
  ["ACST-9:30ACDT", "GMT+9:30", "ACST+9.5ACDT+10.5"],
  ["GMT0BST", "GMT+0:00", "GMT+0BST+1"],
])("a phone in %s gives a device %s and the rule %s", (zone, timezone, names) => {
  jest.spyOn(locale, "getTimeZoneName").mockReturnValue(zone);
  expect(getCurrentTimezoneAndTzDst()).toEqual({
    timezone,
    tz_dst: `${names},M3.2.0/02:00:00,M11.1.0/02:00:00`,
  });
});
