/*
 * Shows the components that take input: text fields, the entry of a code, toggles, and two pickers
 * that open over the page. Most samples have fixed props. The toggles share one state and the two
 * form fields share one form, so these react to input as they would in the app. The exported table
 * maps page names to components without props.
 */
import { useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import {
  Checkbox,
  FilterSelectModal,
  LabelToggle,
  Switch,
  TextField,
  TextFieldBase,
  TextFieldFormDefaults,
  TextFieldPhone,
  VerificationInput,
} from "@/components";
import { TextFieldPhoneCountryPicker } from "@/components/fields/TextFieldPhoneCountryPicker";
import { Case, Cases, ignore } from "./frame";

function TextFields() {
  // The shared defaults come first, so the values given here win over any of the same name. The
  // keys must match the `name` of the fields below, or a field starts without its value.
  const form = useForm({
    ...TextFieldFormDefaults,
    defaultValues: { name: "Kitchen", phone: "+14155550123" },
  });
  // The provider hands the form down to TextField and TextFieldPhone, which get a name and no
  // value. The TextFieldBase samples take their value directly and need no form.
  return (
    <FormProvider {...form}>
      <Cases>
        <Case name="with a placeholder; an error; a clear button">
          <TextFieldBase label="Name" placeholder="Name of the lamp" />
          <TextFieldBase label="Name" value="Lamp" errorText="A device of this name is already there" />
          <TextFieldBase label="Name" value="Lamp" isClearButtonVisible />
        </Case>
        <Case name="secret, empty and filled">
          <TextFieldBase label="Password" secure placeholder="Password" />
          <TextFieldBase label="Password" secure value="secret" />
        </Case>
        <Case name="fields of a form">
          <TextField name="name" label="Name" />
          <TextFieldPhone name="phone" label="Phone number" />
        </Case>
      </Cases>
    </FormProvider>
  );
}

/**
 * The same entry twice: fresh, and with the message that follows a wrong code. The message is
 * fixed, so the second starts out refused without anything typed.
 */
function CodeEntry() {
  return (
    <Cases>
      <Case name="six digits">
        <VerificationInput codeLength={6} onComplete={ignore} />
      </Case>
      <Case name="refused">
        <VerificationInput
          codeLength={6}
          onComplete={ignore}
          verificationErrorMessage="The code is wrong. Please try again."
        />
      </Case>
    </Cases>
  );
}

function Toggles() {
  // One state drives both versions of checkbox and switch. The second of each pair shows the
  // opposite and turns the new value round before storing it: while `on` is true it shows false,
  // and switching it to true stores false, so the first goes off.
  const [on, setOn] = useState(true);
  return (
    <Cases>
      {[1, 2].map((version) => (
        <Case key={version} name={`checkbox ${version}: on, off, disabled, indeterminate`} row>
          <Checkbox version={version} value={on} onToggle={setOn} />
          <Checkbox version={version} value={!on} onToggle={(value) => setOn(!value)} />
          <Checkbox version={version} value disabled />
          <Checkbox version={version} indeterminate onToggle={ignore} />
        </Case>
      ))}
      {[1, 2].map((version) => (
        <Case key={version} name={`switch ${version}`} row>
          <Switch version={version} value={on} onToggle={setOn} txOn iconOn accessibilityLabel="Lamp" />
          <Switch
            version={version}
            value={!on}
            onToggle={(value) => setOn(!value)}
            txOn
            iconOn
            accessibilityLabel="Lamp"
          />
        </Case>
      ))}
      <Case name="label toggle, text only, disabled">
        <LabelToggle leftLabel="Monthly" rightLabel="Yearly" onSelectionChanged={ignore} />
        <LabelToggle leftLabel="Monthly" rightLabel="Yearly" onSelectionChanged={ignore} textOnly />
        <LabelToggle leftLabel="Monthly" rightLabel="Yearly" onSelectionChanged={ignore} disabled />
      </Case>
    </Cases>
  );
}

/**
 * The position becomes the value: Red 0, Green 1, Blue 2. The filter's value={1} therefore selects
 * Green.
 */
const colors = ["Red", "Green", "Blue"].map((label, value) => ({ label, value }));

/**
 * The two pickers are wrapped to pass them isOpen, which stays true whatever is pressed, so the
 * page shows them open at once.
 */
export const fields = {
  "text field": TextFields,
  "verification input": CodeEntry,
  toggles: Toggles,
  "country picker": () => (
    <TextFieldPhoneCountryPicker isOpen onChange={ignore} onClose={ignore} region="CA" />
  ),
  "filter select": () => (
    <FilterSelectModal
      isOpen
      headerText="Colour"
      onClose={ignore}
      onChange={ignore}
      options={colors}
      value={1}
    />
  ),
};
