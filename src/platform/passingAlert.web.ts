/*
 * Hands each alert to showAlert and keeps the function that closes it, until the user answers or
 * endPassingAlerts closes whatever is left.
 */
import { type AlertButton, showAlert } from "./alert.web";

const shown = new Set<() => void>();

export function showPassingAlert(title: string, message?: string, [button = {}]: AlertButton[] = []): void {
  const onPress = () => {
    shown.delete(close);
    button.onPress?.();
  };
  // This onPress comes after the spread so that it replaces the button's own, which it calls
  // itself.
  const close = showAlert(title, message, [{ ...button, onPress }]);
  shown.add(close);
}

export function endPassingAlerts(): void {
  for (const close of shown) close();
  shown.clear();
}

/** The browser's dialogs need no place in the tree. */
export const PassingAlerts = (): null => null;
