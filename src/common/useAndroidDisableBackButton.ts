import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { addBackPressListener } from "@/platform/backButton";
import { lockOrientation } from "@/platform/orientation";
import { useLatest } from "./useLatest";

/** While the calling screen is in front, a press of the back button runs `onBack`; true means that this is all. */
function useBackPress(onBack: () => boolean): void {
  const goBack = useLatest(onBack);
  useFocusEffect(useCallback(() => addBackPressListener(goBack), [goBack]));
}

/** While the calling screen is in front, the back button does not leave it; `onBack` runs instead, if given. */
export function useAndroidDisableBackButton(onBack?: () => void): void {
  useBackPress(() => {
    onBack?.();
    return true;
  });
}

/** For screens that turn with the phone: the back button leaves them upright, and not at all while `isDisabled`. */
export function useAndroidDisableBackButtonWithOrientationLockToPortrait(isDisabled: boolean): void {
  useBackPress(() => {
    if (!isDisabled) lockOrientation("portrait");
    return isDisabled;
  });
}
