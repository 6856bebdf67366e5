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
  // What holds the page while it saves lets go of the gesture afterwards, also where there are changes left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the end of the saving counts by itself.
  useEffect(() => setOptions({ gestureEnabled: isFree }), [isFree, isSaving, setOptions]);
  return leave;
}

/**
 * Mounted while a page saves: the phone's own ways back wait as the header's does. Who left sooner could save once more
 * what was already on its way.
 */
export function HeldWayBack({ leave }: { leave: () => void }): null {
  const { setOptions } = useNavigation<NativeStackNavigationProp<RouteParams>>();
  useAndroidDisableBackButton(() => {
    if (!isHeldBack(true)) leave();
  });
  useEffect(() => {
    setOptions({ gestureEnabled: false });
    return () => setOptions({ gestureEnabled: true });
  }, [setOptions]);
  return null;
}
