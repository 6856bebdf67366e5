import type { AlertButton, AlertOptions } from "react-native";

export type { AlertButton, AlertOptions };

export const Alert = {
  alert(title: string, message?: string, buttons?: AlertButton[], _options?: AlertOptions): void {
    window.alert([title, message].filter(Boolean).join("\n\n"));
    buttons?.at(-1)?.onPress?.();
  },
};
