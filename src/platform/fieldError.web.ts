/*
 * Links a web input to its error message by the message's id.
 */
import type { TextInputProps } from "react-native";

interface Described extends TextInputProps {
  "aria-describedby"?: string;
  "aria-invalid"?: boolean;
}

export function fieldError(id: string, message: string | undefined): Described {
  // An empty message counts as no error.
  return message ? { "aria-describedby": id, "aria-invalid": true } : {};
}
