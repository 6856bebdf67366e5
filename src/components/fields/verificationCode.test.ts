/*
 * Checks corrections in a one-time code whose middle box, holding 2, is focused.
 */
import { enterText, eraseBackwards } from "./verificationCode";

const entry = { digits: ["1", "2", "3"], focused: 1 };

// Both texts lose the old 2, so 7 remains and the focus moves on.
test.each([
  { touched: "in its left half", text: "72" },
  { touched: "in its right half", text: "27" },
])("a digit is corrected when its box was touched $touched", ({ text }) => {
  expect(enterText(entry, text)).toEqual({ digits: ["1", "7", "3"], focused: 2 });
});

test("Backspace empties a box also with the cursor before its digit", () => {
  expect(eraseBackwards(entry).digits).toEqual(["1", "", "3"]);
});
