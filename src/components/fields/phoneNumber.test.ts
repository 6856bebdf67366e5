/*
 * Pins down how a phone field turns input into an international number and back into what it
 * shows. Text goes through readPhoneInput, which may switch the region too, while a newly picked
 * country goes through moveToRegion. For display, regionOf finds the country of a value and
 * nationalPart takes that country's calling code off.
 */
import * as locale from "@/platform/locale";
import { moveToRegion, nationalPart, readPhoneInput, regionOf, validatePhoneNumber } from "./phoneNumber";

describe("what is typed, pasted or filled in", () => {
  // A row holds its name, the text, the region before, and the value and region expected after. An
  // unfinished number changes less than a whole one: "+4420794609" stays under US, and "061234"
  // keeps its zero as +33061234 until the number is valid.
  test.each([
    ["a first digit", "4", "US", "+14", "US"],
    ["a lone plus sign", "+", "US", "+1", "US"],
    ["nothing any more", "", "US", "+1", "US"],
    ["a whole number of another region", "+44 20 7946 0958", "US", "+442079460958", "GB"],
    ["a number of another region without its last digit", "+4420794609", "US", "+4420794609", "US"],
    ["a French number with its leading zero", "0612345678", "FR", "+33612345678", "FR"],
    ["a French number with its leading zero, under way", "061234", "FR", "+33061234", "FR"],
    ["an Italian number, whose zero is always dialled", "0669123456", "IT", "+390669123456", "IT"],
    [
      "an American number with the 1 before long-distance calls",
      "1 415 555 2671",
      "US",
      "+14155552671",
      "US",
    ],
    ["a digit too many behind a Russian number", "80055535351", "RU", "+780055535351", "RU"],
  ] as const)("%s", (_case, text, region, value, nextRegion) => {
    expect(readPhoneInput(text, region)).toEqual({ value, region: nextRegion });
  });
});

test("another region replaces the calling code, also of a number that shows its own", () => {
  expect(moveToRegion("4155550123", "CA")).toBe("+14155550123");
  expect(moveToRegion("+442079460958", "GB")).toBe("+442079460958");
  // The +44 is cut off first, and the remaining 2079460958 gets +49 in front.
  expect(moveToRegion("+442079460958", "DE")).toBe("+492079460958");
  expect(moveToRegion("", "DE")).toBe("+49");
  expect(moveToRegion("0612345678", "FR")).toBe("+33612345678");
});

test("a number shows without its region's calling code, one from elsewhere whole", () => {
  expect(regionOf("+442079460958")).toBe("GB");
  expect(regionOf(undefined)).toBe("US");
  expect(nationalPart("+442079460958", "GB")).toBe("2079460958");
  expect(nationalPart("+442079460958", "US")).toBe("+442079460958");
});

test("the country begins as the phone's, where that has a calling code", () => {
  // "419" stands for a part of the world and not for a country, so it falls back to US just as a
  // missing region does.
  const region = jest.spyOn(locale, "getRegion");
  for (const [phone, field] of [
    ["FR", "FR"],
    ["419", "US"],
    [undefined, "US"],
  ] as const) {
    region.mockReturnValue(phone);
    expect(regionOf(undefined)).toBe(field);
  }
});

test("only what can be a phone number is valid", () => {
  expect(validatePhoneNumber("+14155550123")).toBeUndefined();
  expect(validatePhoneNumber("+1")).toEqual(expect.any(String));
  expect(validatePhoneNumber("")).toEqual(expect.any(String));
});
