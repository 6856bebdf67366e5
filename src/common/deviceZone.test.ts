/*
 * Tests the lookup of a zone from the phone's winter and summer offsets, including a place that
 * has no entry.
 */
import { findDeviceZone } from "./deviceZone";

afterEach(() => jest.restoreAllMocks());

test.each([
  ["Toronto", 300, 240, "EST5EDT"],
  ["Paris", -60, -120, "CET-1CEST"],
  ["Sydney", -660, -600, "AEST-10AEDT"],
  ["Honolulu", 600, 600, "HST"],
  ["Tokyo", -540, -540, undefined],
])("a phone in %s gives its devices their zone", (_place, january, july, zone) => {
  // getTimezoneOffset counts minutes west of GMT, so -60 for Paris means one hour east.
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockImplementation(function (this: Date) {
    return this.getMonth() < 3 ? january : july;
  });
  expect(findDeviceZone()).toBe(zone);
});
