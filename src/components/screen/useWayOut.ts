import { useNavigation } from "@react-navigation/native";
import type { NativeStackNavigationProp } from "@react-navigation/native-stack";
import { useEffect } from "react";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { UnsavedChangesAlert } from "./UnsavedChangesAlert";

interface FormState {
  isChanged: boolean;
  /** While the changes are being saved nobody gets away. */
  isSaving?: boolean;
  /** Goes back within the page, as long as there is a step to go back to. */
  stepBack?: () => void;
}

/** The way back from a form, for its header and for the phone's own: it asks before changes are lost. */
export function useWayOut({ isChanged, isSaving = false, stepBack }: FormState): () => void {
  const navigation = useAppNavigation();
  const { setOptions } = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const leave = () => {
    if (isSaving) return;
    if (stepBack) stepBack();
    else if (isChanged) UnsavedChangesAlert({ onDiscard: navigation.goBack });
    else navigation.goBack();
  };
  useAndroidDisableBackButton(leave);

  const isFree = !isChanged && !isSaving && !stepBack;
  useEffect(() => setOptions({ gestureEnabled: isFree }), [isFree, setOptions]);
  return leave;
}
