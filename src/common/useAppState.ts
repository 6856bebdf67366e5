import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { addFocusListener } from "@/platform/appFocus";

type Handler = () => void;

/** Lets a component hear that the app goes to the background and comes back. Of each kind, the last handler set counts. */
export function useAppState() {
  const [subscription] = useState(() => {
    const handlers: { suspended?: Handler; resumed?: Handler; focus?: Handler } = {};
    return {
      handlers,
      setters: {
        setAppSuspendedHandler: (handler: Handler) => {
          handlers.suspended = handler;
        },
        setAppResumedHandler: (handler: Handler) => {
          handlers.resumed = handler;
        },
        /** Runs also when something that lay over the app, such as the notifications, is gone again. */
        setAppFocusHandler: (handler: Handler) => {
          handlers.focus = handler;
        },
      },
    };
  });

  useEffect(() => {
    const { handlers } = subscription;
    let isSuspended = AppState.currentState === "background";
    const change = AppState.addEventListener("change", (state) => {
      if (state === "background" && !isSuspended) {
        isSuspended = true;
        handlers.suspended?.();
      } else if (state === "active" && isSuspended) {
        isSuspended = false;
        handlers.resumed?.();
      }
    });
    const endFocus = addFocusListener(() => handlers.focus?.());
    return () => {
      change.remove();
      endFocus();
    };
  }, [subscription]);

  return subscription.setters;
}
