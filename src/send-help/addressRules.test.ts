import { isInReach } from "./addressRules";

const ALBANY = {
  address_line_1: "18 Maple Street",
  city: "Albany",
  state: "NY",
  postal_code: "12207",
  country: "US",
};

it.each([
  ["a complete address", {}, true],
  ["nine digits", { postal_code: "122071234" }, true],
  ["a blank before the last four", { postal_code: "12207 1234" }, true],
  ["a blank and a hyphen", { postal_code: "12207 -1234" }, false],
  ["three last digits", { postal_code: "12207-123" }, false],
  ["another country", { country: "CA", state: "ON" }, false],
  ["no country", { country: undefined }, false],
  ["no state", { state: undefined }, false],
  ["a territory", { state: "PR" }, false],
  ["no street", { address_line_1: "" }, false],
])("sends help to %s: %j is %s", (_case, change, expected) => {
  expect(isInReach({ ...ALBANY, ...change })).toBe(expected);
});
