import { BackHandler } from "react-native";

/**
 * Hears the Android back button. Of several listeners the newest is asked first; the one that returns true has dealt
 * with the press. When none has, the app is left.
 */
export function addBackPressListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
