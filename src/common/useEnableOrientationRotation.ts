import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { addFocusListener } from "@/platform/appFocus";
import { lockOrientation, unlockOrientation } from "@/platform/orientation";

/** Lets the screen turn with the phone for as long as it may; the rest of the app stays upright. */
export function useRotation(canTurn: boolean): void {
  useEffect(() => {
    if (!canTurn) return;
    unlockOrientation();
    // The app comes back upright, and some dialogs have it stand so.
    const stopListening = addFocusListener(unlockOrientation);
    return () => {
      stopListening();
      lockOrientation("portrait");
    };
  }, [canTurn]);
}

/** Lets the calling screen turn with the phone while it is in front. */
export function useEnableOrientationRotation(): void {
  useRotation(useIsFocused());
}
