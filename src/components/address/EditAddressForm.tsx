/*
 * Draws the address fields on a form that its owner holds, and keeps no values itself. The watched
 * country decides whether a state is picked from a list or a region typed, and with it the label
 * and keyboard of the postal code. The text fields are chained by refs, so that the keyboard's
 * next key leads from one to the following. Choosing a country also runs the owner's checks on the
 * whole form.
 */
import { createRef, useMemo, useState } from "react";
import { FormProvider, type UseFormReturn, useWatch } from "react-hook-form";
import type { TextInput } from "react-native";
import { byText } from "@/common/byText";
import { translateGroup } from "@/core/i18n";
import { SelectField } from "../fields/SelectField";
import { TextField, type TextFieldProps } from "../fields/TextField";
import { type AddressFormValues, isUS } from "./addressValues";

interface EditAddressFormProps {
  /** Its owner decides what counts as an address, with `checkAddress`. */
  formProvider: UseFormReturn<AddressFormValues>;
  /** Asks for the name of a new location too. */
  addNewLocation?: boolean;
}

/**
 * State and country are picked from lists, so they have no text input to focus and no place in the
 * chain.
 */
type TextName = Exclude<keyof AddressFormValues, "state" | "country">;
type Line = Pick<TextFieldProps, "labelTx" | "placeholderTx" | "maxLength" | "keyboardType" | "autoComplete">;

/**
 * Limits the location name and the two address lines; the other text fields have no limit here.
 */
const MAX_LENGTH = 50;

/**
 * Makes options from a group of translations, code to name. They are sorted by the name the user
 * reads, not by the code.
 */
const byName = (names: Readonly<Record<string, string>>) =>
  Object.entries(names)
    .map(([value, label]) => ({ value, label }))
    .sort(byText(({ label }) => label));

/**
 * One ref for each text field, also for those not drawn at the moment: their `current` is null,
 * and focusing them does nothing.
 */
const makeInputs = () => ({
  locationName: createRef<TextInput>(),
  addressLine1: createRef<TextInput>(),
  addressLine2: createRef<TextInput>(),
  city: createRef<TextInput>(),
  region: createRef<TextInput>(),
  postalCode: createRef<TextInput>(),
});

/** The fields of a postal address, for a page that scrolls. Those of the region follow the chosen country. */
export function EditAddressForm({ formProvider, addNewLocation = false }: EditAddressFormProps) {
  // Watching redraws the form at each change of the country, which swaps the fields below.
  const country = useWatch({ control: formProvider.control, name: "country" });
  // Translating and sorting happens once for each mounting, not at every drawing.
  const lists = useMemo(
    () => ({ countries: byName(translateGroup("region")), states: byName(translateGroup("usRegions")) }),
    [],
  );
  // The function itself is passed, so the refs are made once and stay the same between drawings.
  const [inputs] = useState(makeInputs);
  // An empty country counts as the United States, so a form without one shows the list of states.
  const inUS = isUS(country);

  // Draws one text field and ties it to the next. With "submit" the field keeps its focus when the
  // key is pressed, so the keyboard stays up while the focus moves on. The last field has no
  // `next`, and its key moves nothing.
  const line = (name: TextName, next: TextName | undefined, props: Line) => (
    <TextField
      {...props}
      autoCapitalize="none"
      autoCorrect={false}
      forwardedRef={inputs[name]}
      name={name}
      onSubmitEditing={() => next && inputs[next].current?.focus()}
      returnKeyType="next"
      submitBehavior="submit"
      testID={`editAddress_${name}`}
    />
  );

  // The fields are given only their names; the form itself reaches them through this provider. In
  // the United States the city leads straight to the postal code, because the state between them
  // is a list; elsewhere it leads to the region.
  return (
    <FormProvider {...formProvider}>
      {addNewLocation &&
        line("locationName", "addressLine1", {
          labelTx: "editAddress.locationName",
          placeholderTx: "editAddress.enterName",
          maxLength: MAX_LENGTH,
        })}
      {line("addressLine1", "addressLine2", {
        labelTx: "editAddress.addressLine1",
        placeholderTx: "editAddress.enterAddress",
        maxLength: MAX_LENGTH,
        autoComplete: "address-line1",
      })}
      {line("addressLine2", "city", {
        labelTx: "editAddress.addressLine2",
        placeholderTx: "editAddress.enterAddress",
        maxLength: MAX_LENGTH,
        autoComplete: "address-line2",
      })}
      {line("city", inUS ? "postalCode" : "region", {
        labelTx: "editAddress.city",
        placeholderTx: "editAddress.enterCity",
      })}
      {inUS ? (
        <SelectField
          labelTx="editAddress.state"
          name="state"
          options={lists.states}
          placeholderTx="editAddress.enterState"
          testID="editAddress_state_picker"
        />
      ) : (
        line("region", "postalCode", {
          labelTx: "editAddress.enterRegion",
          placeholderTx: "editAddress.enterRegion",
        })
      )}
      {line("postalCode", undefined, {
        labelTx: inUS ? "editAddress.zip" : "editAddress.postalCode",
        placeholderTx: inUS ? "editAddress.enterZipCode" : "editAddress.enterPostalCode",
        // Elsewhere postal codes have letters.
        keyboardType: inUS ? "numeric" : "default",
        autoComplete: "postal-code",
      })}
      <SelectField
        labelTx="editAddress.country"
        name="country"
        // What the country asks of the other fields shows at once.
        onChosen={() => void formProvider.trigger()}
        options={lists.countries}
        placeholderTx="editAddress.selectCountry"
        testID="editAddress_country_picker"
      />
    </FormProvider>
  );
}
