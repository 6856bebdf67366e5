import type { AlertButton, AlertOptions } from "react-native";
import { type DialogButton, openDialog } from "./dialogElement.web";

export type { AlertButton, AlertOptions };

/** Returns a function that takes the alert away without an answer. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): () => void {
  const choices = (buttons?.length ? buttons : [{}]).map<DialogButton & Pick<AlertButton, "isPreferred">>(
    ({ text = "OK", style, onPress, isPreferred }) => ({
      text,
      style,
      onPress: onPress && (() => onPress()),
      isPreferred,
    }),
  );
  const cancel = choices.find((button) => button.style === "cancel");
  const dismiss = () => options.onDismiss?.();
  // Escape means "cancel", or, where there is but one way out, that one, unless the caller insists on an answer.
  const wayOut = cancel ?? (choices.length === 1 && options.cancelable !== false ? choices[0] : undefined);

  return openDialog({
    role: "alertdialog",
    shape: "alert",
    title,
    message,
    buttons: choices,
    firstFocus: choices.find((button) => button.isPreferred) ?? cancel ?? choices.at(-1),
    onTurnAway: options.cancelable ? dismiss : wayOut && (() => wayOut.onPress?.()),
    onTapBeside: options.cancelable ? dismiss : undefined,
  });
}

/** The framework's call, whose own form shows nothing in a browser. */
export const Alert = {
  alert(...content: Parameters<typeof showAlert>): void {
    showAlert(...content);
  },
};
