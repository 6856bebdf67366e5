import { useState } from "react";
import { getSharedComponent } from "@/components";
import { OnboardingAction, type TourParams, useTour } from "@/components/tour";
import { squareByScreenSize } from "@/core/geometry";

/** With the room that every ring keeps around itself. */
export const ONBOARDING_CORE_CONTROL_HEIGHT = squareByScreenSize() * 1.125;

interface TourHintProps {
  /** Whether the device is on. */
  active?: boolean;
  /** The gesture that the user made last on the control, where the tour follows it. */
  gesture?: OnboardingAction;
  /** Which tour leads through the control. */
  feature: TourParams["feature"];
  /** What that tour asks the control besides. */
  state?: Pick<TourParams, "variant" | "isHistoryActive" | "onPress">;
}

/** Where the guided tour shows the gestures of a control. */
export function TourHint({ active, gesture = OnboardingAction.UNDEFINED, feature, state }: TourHintProps) {
  const Hint = getSharedComponent("OnboardingProcessCoreControl");
  const params = { ...state, onboardingAction: gesture, feature };
  return (
    Hint && (
      <Hint
        active={active}
        component="core-control"
        height={ONBOARDING_CORE_CONTROL_HEIGHT}
        params={params}
      />
    )
  );
}

/** The last gesture on a control. Only a running tour hears of it, and the next one begins without. */
export function useTourGesture(): [OnboardingAction, (gesture: OnboardingAction) => void] {
  const { isOngoing } = useTour();
  const [gesture, setGesture] = useState<OnboardingAction>(OnboardingAction.UNDEFINED);
  if (!isOngoing && gesture !== OnboardingAction.UNDEFINED) setGesture(OnboardingAction.UNDEFINED);
  return [gesture, (next) => isOngoing && setGesture(next)];
}
