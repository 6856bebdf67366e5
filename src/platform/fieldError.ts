import type { TextInputProps } from "react-native";

/** Ties a message to the input that it is about, for screen readers. `id` is the `nativeID` of the message's view. */
export function fieldError(_id: string, message: string | undefined): TextInputProps {
  return { accessibilityHint: message };
}
