/*
 * Varies one valid address and checks which message, if any, `findAddressProblem` gives for the
 * first rule that is broken. A second test checks that `asMeant` turns country names into codes in
 * the language of the app and in English.
 */
import { translations } from "@/content/i18n";
import { i18n, registeri18n } from "@/core/i18n";
import { findAddressProblem } from "./addressRules";
import { asMeant } from "./asMeant";

const ALBANY = {
  address_line_1: "18 Maple Street",
  city: "Albany",
  state: "NY",
  postal_code: "12207",
  country: "US",
};

beforeAll(() => registeri18n(translations));

// The ZIP pattern lets a blank follow the hyphen but not precede it, so "12207 -1234" fails while
// "12207 1234" passes.
it.each([
  ["a complete address", {}, undefined],
  ["nine digits", { postal_code: "122071234" }, undefined],
  ["a blank before the last four", { postal_code: "12207 1234" }, undefined],
  ["a blank behind the ZIP code", { postal_code: "12207 " }, undefined],
  ["a country by its name", { country: "United States" }, undefined],
  ["a state by its name", { state: "new york" }, undefined],
  ["a blank and a hyphen", { postal_code: "12207 -1234" }, "editAddress.errorZipCode"],
  ["three last digits", { postal_code: "12207-123" }, "editAddress.errorZipCode"],
  ["another country", { country: "CA", state: "ON" }, "editAddress.errorUsOnly"],
  ["no country", { country: undefined }, "editAddress.errorCountry"],
  ["no state", { state: undefined }, "editAddress.errorUsOnly"],
  ["a territory", { state: "PR" }, "editAddress.errorUsOnly"],
  ["no street", { address_line_1: " " }, "editAddress.errorAddress"],
])("says what keeps help from %s: %j has %s", (_case, change, problem) => {
  // A key that is present but undefined overrides Albany's value, which is how a part goes
  // missing.
  expect(findAddressProblem({ ...ALBANY, ...change })).toBe(problem);
});

it("knows names in the user's language and in English", async () => {
  const { locale } = i18n;
  const french = translations["fr-CA"];
  i18n.tables["fr-CA"] = typeof french === "function" ? await french() : (french ?? {});
  i18n.locale = "fr-CA";
  const countries = ["Germany", "Allemagne"].map((country) => asMeant({ country }).country);
  // The locale is put back before the assertion, so that a failure doesn't leave later tests in
  // French.
  i18n.locale = locale;
  expect(countries).toEqual(["DE", "DE"]);
});
