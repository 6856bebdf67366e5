import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from "expo-brightness";
import { Platform } from "react-native";

/** Lights the screen at a level from 0 to 1 and gives the way back to what it was. */
export function holdBrightness(level: number): () => void {
  // A screen that stays as it is harms nobody.
  const before = getBrightnessAsync().catch(() => undefined);
  const change = (next: number | undefined) =>
    next === undefined ? undefined : setBrightnessAsync(next).catch(() => undefined);
  const held = before.then(() => change(level));
  return () => {
    void held.then(() =>
      // On Android the level is the app's own, and hides the user's changes until the app lets go of it.
      Platform.OS === "android" ? restoreSystemBrightnessAsync().catch(() => undefined) : before.then(change),
    );
  };
}
