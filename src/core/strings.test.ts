/*
 * Checks the text helpers against tables of expected results, and that quantities written in
 * quarters can be read back.
 */
import { makeTestAttributes, StringUtils } from "./strings";

/**
 * Taken out of their object, the helpers run without `this`, so none of those listed may come to
 * rely on it.
 */
const {
  alphabetize,
  convertDispenseQuantityToString,
  convertSnakeToCamelCase,
  convertStringFractionToQuartersInt,
  convertTimePlayer,
  delimitList,
  formatPhoneNumber,
  humanize,
  padString,
  properCase,
  sentenceCase,
} = StringUtils;

// The calls run while the table is built, before any test starts; a helper that throws breaks the
// whole file, not one row.
test.each([
  [humanize("__water_flood__"), "Water flood"],
  [humanize(""), ""],
  [properCase("LOW"), "Low"],
  [properCase("not charging"), "Not Charging"],
  [properCase("DÉCHARGÉ"), "Déchargé"],
  [properCase(undefined), undefined],
  [sentenceCase("HALVO. a 'new' ONE\nand more"), "Halvo. A 'new' one\nAnd more"],
  [sentenceCase("ÉCLAIRAGE"), "Éclairage"],
  [convertSnakeToCamelCase("door_window"), "doorWindow"],
  [alphabetize(["beta", "Alpha", "gamma"]), ["Alpha", "beta", "gamma"]],
  [delimitList(["a", "b", "c"], ","), { list: "a, b", last: "c" }],
  [delimitList(["a"], ","), { list: "", last: "a" }],
  [delimitList(undefined, ","), undefined],
  [formatPhoneNumber("1 555 123 4567"), "(555) 123-4567"],
  [formatPhoneNumber("1 555 123 4567", true), "+1 (555) 123-4567"],
  [formatPhoneNumber("555.123.4567", true), "(555) 123-4567"],
  [formatPhoneNumber("555-1234"), "555-1234"],
  [padString(5, 3), "005"],
  [padString(123, 2), "123"],
  [padString(undefined, 2), "00"],
  [convertTimePlayer(75), "01:15"],
  [convertTimePlayer(3600), "60:00"],
  [convertTimePlayer(59.5), "01:00"],
])("%j", (actual, expected) => {
  expect(actual).toEqual(expected);
});

// For 5, 5 / 4 rounds down to 1 and 5 % 4 = 1 picks "1/4"; the way back is (1 + 1/4) * 4 = 5.
test.each([
  [0, " "],
  [1, " 1/4"],
  [5, "1 1/4"],
  [6, "1 1/2"],
  [8, "2 "],
])("%i quarters are written and read back", (quarters, text) => {
  expect(convertDispenseQuantityToString(quarters)).toBe(text);
  // Zero is written as a lone blank, which trims to an empty text and reads as not-a-number, so it
  // has no way back.
  if (quarters > 0) expect(convertStringFractionToQuartersInt(text)).toBe(quarters);
});

// "1/0" has the right form and is refused for its denominator; the others don't match the pattern.
test.each(["", "1/0", "2+2", "1  1/2", "1 1", "alert(1)"])("%j is no quantity", (text) => {
  expect(convertStringFractionToQuartersInt(text)).toBeNaN();
});

test("a phone finds an element by its id and by its label", () => {
  expect(makeTestAttributes("lamp_toggle")).toEqual({
    testID: "lamp_toggle",
    accessibilityLabel: "lamp_toggle",
  });
});
