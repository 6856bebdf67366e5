import type { AccessibilityState } from "react-native";

/** Tells screen readers whether a button is held down, until the next press. */
export const heldState = (isHeld: boolean): { accessibilityState: AccessibilityState } => ({
  accessibilityState: { selected: isHeld },
});
