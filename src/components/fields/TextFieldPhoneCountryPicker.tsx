/*
 * Offers the countries in a searchable modal list, each with its translated name and calling code.
 * Choosing one reports its code and then closes the list; the open state belongs to the owner.
 */
import { getCountries, getCountryCallingCode } from "libphonenumber-js";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/i18n";
import { FilterSelectModal } from "../filterSelect/FilterSelectModal";
import { Text } from "../text/Text";
import type { CountryCode } from "./phoneNumber";

export interface TextFieldPhoneCountryPickerProps {
  isOpen: boolean;
  onClose: () => void;
  region: CountryCode;
  onChange: (region: CountryCode) => void;
}

/** Places with a calling code that the app's list of countries doesn't name. */
type Unnamed = "AC" | "TA" | "XK";
/**
 * Typed as strings, so that has accepts every country code and not just these three.
 */
const UNNAMED: ReadonlySet<string> = new Set<Unnamed>(["AC", "TA", "XK"]);
/**
 * Narrows the type along with the list, so the translation key built below can only come from
 * codes outside the three.
 */
const isNamed = (code: CountryCode): code is Exclude<CountryCode, Unnamed> => !UNNAMED.has(code);

const styles = StyleSheet.create({ empty: { flexDirection: "row", justifyContent: "center" } });

/**
 * Yields entries such as DE with a label ending in "(+49)", sorted by label regardless of case.
 * The lower-case form is made once for each entry, not again in each comparison.
 */
function countryOptions() {
  return getCountries()
    .filter(isNamed)
    .map((code) => {
      const label = `${translate(`region.${code}`)} (+${getCountryCallingCode(code)})`;
      return { value: code, label, order: label.toLocaleLowerCase() };
    })
    .sort((a, b) => (a.order < b.order ? -1 : a.order > b.order ? 1 : 0));
}

export function TextFieldPhoneCountryPicker({
  isOpen,
  onClose,
  region,
  onChange,
}: TextFieldPhoneCountryPickerProps) {
  // Translating and sorting the whole list happens once per mount and not on each render, so the
  // labels keep the language they were built in.
  const options = useMemo(countryOptions, []);
  return (
    <FilterSelectModal
      headerText={translate("textFieldPhone.countrySelectTitle")}
      isOpen={isOpen}
      ListEmptyComponent={CountryPickerListEmptyComponent}
      onChange={(code) => {
        onChange(code);
        onClose();
      }}
      onClose={onClose}
      options={options}
      value={region}
    />
  );
}

/**
 * Stands in for the list when the search matches no country.
 */
export function CountryPickerListEmptyComponent() {
  return (
    <View style={styles.empty}>
      <Text version={2} preset="headline4" tx="textFieldPhone.countrySelectNoResults" />
    </View>
  );
}
