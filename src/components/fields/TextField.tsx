/*
 * Passes its props through the form hook and hands the result to TextFieldBase, which does all of
 * the drawing.
 */
import { TextFieldBase, type TextFieldBaseProps } from "./TextFieldBase";
import { type FormFieldProps, useFormField } from "./useFormField";

export type TextFieldProps = Omit<TextFieldBaseProps, "value" | "errorText" | "defaultValue" | "onBlur"> &
  FormFieldProps;

/** A text field of the enclosing form. */
export function TextField(props: TextFieldProps) {
  return <TextFieldBase {...useFormField(props)} />;
}
