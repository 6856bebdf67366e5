import { getBrightnessAsync, setBrightnessAsync } from "expo-brightness";

/** Lights the screen at a level from 0 to 1 and gives the way back to what it was. */
export function holdBrightness(level: number): () => void {
  // A screen that stays as it is harms nobody.
  const before = getBrightnessAsync().catch(() => undefined);
  const change = (next: number | undefined) =>
    next === undefined ? undefined : setBrightnessAsync(next).catch(() => undefined);
  const held = before.then(() => change(level));
  return () => {
    void held.then(() => before).then(change);
  };
}
