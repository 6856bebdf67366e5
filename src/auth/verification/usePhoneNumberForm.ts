/*
 * Holds one phone number in a react-hook-form form that starts from the stored number, and returns
 * the input's props together with validity, clearing and submitting. Typing passes through the
 * controller's field, and a submit reads the number back from the form.
 */
import { useController, useForm } from "react-hook-form";
import { useOneAtATime } from "@/common/useOneAtATime";
import { TextFieldFormDefaults, validatePhoneNumber } from "@/components";
import { toDialable } from "@/core/phoneNumber";

/** The one field that screens with a `PhoneNumberForm` check, in international form. */
export function usePhoneNumberForm(stored: string | undefined) {
  // The input is controlled, so a missing number becomes the empty text instead of undefined.
  const phoneNumber = toDialable(stored) ?? "";
  const form = useForm({ ...TextFieldFormDefaults, defaultValues: { phoneNumber } });
  const { field, fieldState } = useController({
    control: form.control,
    name: "phoneNumber",
    rules: { validate: validatePhoneNumber },
  });
  // handleSubmit validates first, so `send` runs only for a number that passes; otherwise the
  // error shows up in inputProps.
  const submit = useOneAtATime((send: (phoneNumber: string) => Promise<void>) =>
    form.handleSubmit((values) => send(values.phoneNumber))(),
  );
  return {
    isValid: form.formState.isValid,
    value: field.value,
    clear: () => form.reset({ phoneNumber: "" }),
    /** Calls back with the number unless it can't exist. */
    submit: (send: (phoneNumber: string) => Promise<void>) => void submit(send),
    inputProps: {
      value: field.value,
      onChangeText: field.onChange,
      onBlur: field.onBlur,
      inputError: fieldState.error?.message,
    },
  };
}
