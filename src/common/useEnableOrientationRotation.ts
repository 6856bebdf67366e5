import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { lockOrientation, unlockOrientation } from "@/platform/orientation";

/** Lets the screen turn with the phone while it is in front; the rest of the app stays upright. */
export function useEnableOrientationRotation(): void {
  useFocusEffect(
    useCallback(() => {
      unlockOrientation();
      return () => lockOrientation("portrait");
    }, []),
  );
}
