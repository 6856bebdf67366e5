import { useNavigation } from "@react-navigation/native";
import type { NativeStackNavigationProp } from "@react-navigation/native-stack";
import { useEffect } from "react";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { isOutcomeUnknown } from "@/core/sdk/truth";
import { UnsavedChangesAlert } from "./UnsavedChangesAlert";

/**
 * Observable: whether a page that saves has to see it through. Once the cloud fails to answer, its user may go: he hears
 * what became of it wherever he is.
 */
export const isHeldBack = (isSaving = false): boolean => isSaving && !isOutcomeUnknown();

interface FormState {
  isChanged: boolean;
  isSaving?: boolean;
  /** Goes back within the page, as long as there is a step to go back to. */
  stepBack?: () => void;
}

/** The way back from a form, for its header and for the phone's own: it asks before changes are lost. */
export function useWayOut({ isChanged, isSaving = false, stepBack }: FormState): () => void {
  const navigation = useAppNavigation();
  const { setOptions } = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const leave = () => {
    if (isHeldBack(isSaving)) return;
    if (isSaving) navigation.goBack();
    else if (stepBack) stepBack();
    else if (isChanged) UnsavedChangesAlert({ onDiscard: navigation.goBack });
    else navigation.goBack();
  };
  useAndroidDisableBackButton(leave);

  const isFree = !isChanged && !isSaving && !stepBack;
  useEffect(() => setOptions({ gestureEnabled: isFree }), [isFree, setOptions]);
  return leave;
}
