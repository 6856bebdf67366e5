import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useRef } from "react";
import { addBackPressListener } from "@/platform/backButton";

/** While the calling screen is in front, the back button does not leave it; `onBack` runs instead, if given. */
export function useAndroidDisableBackButton(onBack?: () => void): void {
  useBackButtonGuard(true, onBack);
}

/** The same, but only while `isDisabled` is set. */
export function useBackButtonGuard(isDisabled: boolean, onBack?: () => void): void {
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });

  useFocusEffect(
    useCallback(() => {
      if (!isDisabled) return;
      return addBackPressListener(() => {
        latest.current?.();
        return true;
      });
    }, [isDisabled]),
  );
}
