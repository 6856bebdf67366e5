import { AppState, Platform } from "react-native";

/** Runs `listener` each time the user turns back to the app, also from something laid over it; gives the end of it. */
export function addFocusListener(listener: () => void): () => void {
  const subscription =
    Platform.OS === "android"
      ? AppState.addEventListener("focus", listener)
      : AppState.addEventListener("change", (state) => state === "active" && listener());
  return () => subscription.remove();
}
