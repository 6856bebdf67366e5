import { type AlertButton, type AlertOptions, Alert as SystemAlert } from "react-native";
import { isHasty } from "./meantPress";

export type { AlertButton, AlertOptions };

/** The system's call, which asks once more when the answer was a tap that was meant for what the alert has covered. */
export const Alert = {
  alert(...content: Parameters<typeof SystemAlert.alert>): void {
    const [title, message, buttons, options] = content;
    if (!buttons) {
      SystemAlert.alert(...content);
      return;
    }
    const shownAt = performance.now();
    const onceRead = buttons.map((button) => ({
      ...button,
      onPress() {
        if (isHasty(shownAt)) Alert.alert(...content);
        else button.onPress?.();
      },
    }));
    SystemAlert.alert(title, message, onceRead, options);
  },
};
