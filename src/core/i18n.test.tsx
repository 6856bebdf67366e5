/*
 * Checks the translation functions against small tables: placeholders, plural forms, elements
 * inside a text, joined names, and the choice of language with its fallback to English.
 * `startWith` fakes the language that the platform reports and installs the tables again. The
 * chosen locale is module state shared by all tests, so English is put back before each one.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import dayjs from "dayjs";
import { isValidElement, type ReactNode } from "react";
import { Text } from "react-native";
import * as platformLocale from "@/platform/locale";
import { i18n, isTranslationKey, registeri18n, toSentence, translate, translateGroup } from "./i18n";

const en = {
  common: { wordConnector: ", ", twoWordsConnector: " and ", lastWordConnector: ", and ", ok: "Ok" },
  tiles: { plug: { deviceToggleError: "Turn %{deviceName} on" } },
  locationManagement: { locationDevices: { one: "%{count} device", other: "%{count} devices" } },
  usRegions: { NM: "New Mexico" },
};
/**
 * Has no connectors, so that joining names in Spanish has to fall back to the English ones.
 */
const es = {
  common: { ok: "Aceptar" },
  usRegions: { NM: "Nuevo México" },
  rules: { days: { between: "entre las %{start} y las %{end}" } },
};

const startWith = (locale: string | undefined) => {
  jest.spyOn(platformLocale, "findBestLocale").mockReturnValue(locale);
  // Covers the two kinds of entry: English is a ready table, the others are functions that load
  // one. Loading "fr-CA" fails.
  return registeri18n({ en, es: async () => es, "fr-CA": () => Promise.reject(new Error("Offline")) });
};

beforeEach(() => startWith("en"));

test("a text keeps the signs of its values", () => {
  // `$1` and `$&` have a special meaning in the replacement text of `String.replace`; here they
  // must come out as they are.
  expect(translate("tiles.plug.deviceToggleError", { deviceName: "$1 or $&" })).toBe("Turn $1 or $& on");
});

test.each([
  [1, "1 device"],
  [0, "0 devices"],
  [2, "2 devices"],
])("%i takes the form %j", (count, text) => {
  expect(translate("locationManagement.locationDevices", { count })).toBe(text);
});

test("an element in place of a value gives a list of pieces", () => {
  const deviceName = <Text>Lamp</Text>;
  // The element is first put into the text as a marker between separators. Splitting there gives
  // "Turn ", the marker and " on", and the marker is then swapped for the element.
  const pieces = translate("tiles.plug.deviceToggleError", { deviceName });
  const parts = Array.isArray(pieces) ? pieces : [];
  const contentOf = (piece: ReactNode) =>
    isValidElement<{ children: ReactNode }>(piece) && piece.props.children;
  expect(parts.map(contentOf)).toEqual(["Turn ", deviceName, " on"]);
  expect(parts.map((piece) => isValidElement(piece) && piece.key)).toEqual(["text_0", "text_1", "text_2"]);
});

test("names join as in a sentence", () => {
  expect([[], ["a"], ["a", "b"], ["a", "b", "c"]].map(toSentence)).toEqual([
    "",
    "a",
    "a and b",
    "a, b, and c",
  ]);
});

test("one o'clock is singular in Spanish", async () => {
  await startWith("es");
  const between = (start: string, end: string) => translate("rules.days.between", { start, end });
  // Only an hour of 01 directly after "las " changes, so "las 01:30" becomes "la 1:30" while the
  // 01 in "11:01" is left alone.
  expect(between("01:30 PM", "11:01 PM")).toBe("entre la 1:30 PM y las 11:01 PM");
  expect(between("10:01 PM", "01:00 AM")).toBe("entre las 10:01 PM y la 1:00 AM");
});

test("a missing key shows its default, and an empty one is a mistake", () => {
  expect(translate("common.ok", { defaultValue: "x" })).toBe("Ok");
  expect(translate("common.back", { defaultValue: "Back" })).toBe("Back");
  // `JSON.parse` returns `any`, which gets the key past the type check that a literal would fail.
  const noKey = JSON.parse('""');
  expect(() => translate(noKey)).toThrow("No translation key provided");
});

test("another language comes when the phone speaks it, with English where it has no text", async () => {
  await startWith("es");
  expect(translate("common.ok")).toBe("Aceptar");
  expect(translateGroup("usRegions")).toEqual({ NM: "Nuevo México" });
  expect(toSentence(["a", "b"])).toBe("a and b");
  expect(dayjs.locale()).toBe("es");
});

test("a language that can't be loaded, or that no table serves, leaves the app in English", async () => {
  await startWith("fr-CA");
  // Taking the complaints also shows that the failed load was logged and not thrown.
  expect(takeComplaints().join()).toContain("Failed to load the texts of");
  expect([i18n.locale, dayjs.locale()]).toEqual(["en", "en"]);
  await startWith(undefined);
  expect(translate("common.ok")).toBe("Ok");
});

// A plural entry counts as a text because it has an "other" form, while a mere group such as
// "common" doesn't. "constructor" is a name that every plain object inherits, and it must not pass
// for a text.
test.each([
  ["common.ok", true],
  ["locationManagement.locationDevices", true],
  ["common", false],
  ["common.no", false],
  ["constructor", false],
  ["", false],
])("a word of the cloud such as %j has a text: %s", (word, hasText) => {
  expect(isTranslationKey(word)).toBe(hasText);
});
