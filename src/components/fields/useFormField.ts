import { type RegisterOptions, useController } from "react-hook-form";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import type { TextFieldBaseProps } from "./TextFieldBase";

/** The validation from which the app's forms start: at each change, with new messages after a second of rest. */
export const TextFieldFormDefaults = { mode: "onChange", delayError: 1000 } as const;

export interface FormFieldProps {
  /** The field's name in the enclosing form. */
  name: string;
  rules?: Omit<RegisterOptions, "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled">;
  defaultValue?: string;
  placeholderTx?: TranslationKey;
  labelTx?: TranslationKey;
}

/** Binds a text field to one field of the enclosing form. */
export function useFormField<Props extends FormFieldProps & TextFieldBaseProps>(props: Props) {
  const { name, rules, defaultValue = "", placeholderTx, labelTx, ...rest } = props;
  const { field, fieldState } = useController({ name, rules, defaultValue });
  const onChangeText = (text: string) => {
    props.onChangeText?.(text);
    field.onChange(text);
  };
  return {
    ...rest,
    label: labelTx ? translate(labelTx) : props.label,
    placeholder: placeholderTx ? translate(placeholderTx) : props.placeholder,
    value: field.value as string,
    onChangeText,
    onBlur: field.onBlur,
    errorText: fieldState.error?.message,
  };
}

/** The rules of a field that can't do without a text, such as a name. Blanks are none, and may have a message of their own. */
export const requireText = (message: string, blankMessage = message) => ({
  validate: (text = "") => /\S/.test(text) || (text ? blankMessage : message),
});
