/*
 * Checks the account's address rules by running the schema on whole form values, and the
 * conversions between form values, stored records and country codes. The cases start from one
 * complete US address and change a field or two, so a fault can only come from that change.
 */
import {
  type AddressFormValues,
  findCountryCode,
  toAddressFormValues,
  toAddressRecord,
} from "@/components/address/addressValues";
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { editAddressFormSchemaFactory } from "./addressRules";

// The expected faults are English texts, so the translations must be there before a message is
// looked up.
beforeAll(() => registeri18n(translations));

const ELY = toAddressFormValues(
  { address_line_1: "1 Main St", city: "Ely", state: "MN", postal_code: "55731" },
  "US",
);
/**
 * The state is still MN from ELY, beside the region Ontario. With both filled, a test can tell
 * which one counts.
 */
const IN_CANADA = { ...ELY, country: "CA", region: "Ontario", postalCode: "K1A 0B1" };

/**
 * Gives one "field: message" per fault, and an empty list for a valid address.
 */
const check = async (values: AddressFormValues) => {
  const { errors } = await editAddressFormSchemaFactory()(values, undefined, {
    fields: {},
    shouldUseNativeValidation: false,
  });
  return Object.entries(errors).map(([field, error]) => `${field}: ${error?.message}`);
};

const ZIP = "postalCode: Please enter a valid ZIP code";

it.each([
  ["a complete address", ELY, []],
  ["nine digits", { ...ELY, postalCode: "55731-1234" }, []],
  ["a blank in place of the hyphen", { ...ELY, postalCode: "55731 1234" }, [ZIP]],
  ["three digits after the hyphen", { ...ELY, postalCode: "55731-123" }, [ZIP]],
  ["no state", { ...ELY, state: "" }, []],
  ["letters in Canada", IN_CANADA, []],
  ["no region in Canada", { ...IN_CANADA, region: "" }, ["region: Please enter a state, province or region"]],
  ["no country", { ...ELY, country: "" }, ["country: Please select a country"]],
])("checks %s", async (_case, values, faults) => expect(await check(values)).toEqual(faults));

it("stores the state of the chosen country alone", () => {
  const stateOf = (values: AddressFormValues) => toAddressRecord(values).state;
  expect(stateOf(IN_CANADA)).toBe("Ontario");
  expect(stateOf({ ...IN_CANADA, country: "US" })).toBe("MN");
  expect(toAddressFormValues({ state: "ON" }, "CA")).toMatchObject({ region: "ON", state: "" });
});

// The code is matched by case: "us" finds nothing, just as undefined does.
it("knows a country by its code and by its name", () => {
  expect(["CA", "United States", "us", undefined].map(findCountryCode)).toEqual([
    "CA",
    "US",
    undefined,
    undefined,
  ]);
});
