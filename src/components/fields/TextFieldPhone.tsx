/*
 * Connects the phone number field to the enclosing form and asks the system for a phone keypad and
 * for autofill of telephone numbers.
 */
import type { TextInputProps } from "react-native";
import { TextFieldPhoneBase, type TextFieldPhoneBaseProps } from "./TextFieldPhoneBase";
import { type FormFieldProps, useFormField } from "./useFormField";

export type TextFieldPhoneProps = Omit<TextFieldPhoneBaseProps, "value" | "errorText" | "defaultValue"> &
  FormFieldProps;

/** A phone number of the enclosing form. */
export function TextFieldPhone(props: TextFieldPhoneProps) {
  const field = useFormField(props);
  // Replaces the handler that comes with the spread field props, so it calls both: the caller's
  // first, then the form's.
  const blur: TextInputProps["onBlur"] = (event) => {
    props.onBlur?.(event);
    field.onBlur();
  };
  return (
    <TextFieldPhoneBase
      {...field}
      autoComplete="tel"
      keyboardType="phone-pad"
      onBlur={blur}
      textContentType="telephoneNumber"
    />
  );
}
