/*
 * Runs each stored number through both functions: dialling drops blanks and the domestic zero, and
 * text that can't be parsed is shown unchanged.
 */
import { spacePhoneNumber, toDialable } from "./phoneNumber";

test.each([
  ["+33612345678", "+33612345678", "+33 6 12 34 56 78"],
  ["+330612345678", "+33612345678", "+33 6 12 34 56 78"],
  ["+44 20 7946 0958", "+442079460958", "+44 20 7946 0958"],
  ["+12025550123", "+12025550123", "+1 (202) 555 0123"],
  ["not a number", undefined, "not a number"],
])("calls %s by %s and shows %s", (stored, dialled, shown) => {
  expect(toDialable(stored)).toBe(dialled);
  expect(spacePhoneNumber(stored)).toBe(shown);
});
