import { AppState } from "react-native";

/** Whether the user has put the app away, where it may not run much longer. */
export const isAway = (): boolean => AppState.currentState === "background";

/** Runs `listener` each time the user puts the app away, and gives the end of it. */
export function addLeaveListener(listener: () => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => {
    if (state === "background") listener();
  });
  return () => subscription.remove();
}
