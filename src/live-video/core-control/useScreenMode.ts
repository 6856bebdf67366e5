import { useIsFocused } from "@react-navigation/native";
import { useRef, useState } from "react";
import { useRotation } from "@/common/useEnableOrientationRotation";
import { useOnChange } from "@/common/useOnChange";
import { useOrientation } from "@/common/useOrientation";
import { OnboardingAction, useTour } from "@/components/tour";
import { ScreenModes } from "@/devices/control";
import { isHandheld } from "@/platform/handheld";
import type { Pinch } from "./PictureGestures";

type UprightMode = Exclude<ScreenModes, "fullLandscape">;

const { SMALL, NORMAL, FULL } = ScreenModes;

/** What a gesture makes of a picture on an upright screen. */
const NEXT: Readonly<Record<Pinch | "doubleTap", Readonly<Record<UprightMode, UprightMode>>>> = {
  open: { [SMALL]: NORMAL, [NORMAL]: FULL, [FULL]: FULL },
  close: { [SMALL]: SMALL, [NORMAL]: SMALL, [FULL]: NORMAL },
  doubleTap: { [SMALL]: NORMAL, [NORMAL]: FULL, [FULL]: NORMAL },
};

/** The steps of the guided tour that ask to turn the phone, and to turn it back. */
const TURNING_STEPS = [1, 2];
const PINCHING_STEPS = [0, 3];
/** What the tour of a camera that turns asks for after its first step. */
const PAD_STEPS = 3;

/** The step as the tour of a camera without a pad counts it; undefined while the pad is asked for. */
function withoutPad(step: number, hasPad: boolean): number | undefined {
  if (!hasPad || step === 0) return step;
  return step > PAD_STEPS ? step - PAD_STEPS : undefined;
}

/** How much of the screen a camera's picture takes. `report` hears of gestures that the guided tour waits for. */
export function useScreenMode(
  hasPad: boolean,
  hasPicture: boolean,
  report: (gesture: OnboardingAction) => void,
) {
  const isFocused = useIsFocused();
  const isLandscape = useOrientation();
  const [upright, setUpright] = useState<UprightMode>(NORMAL);
  /** When the phone was last turned on its side. It is there again whenever the screen stands upright. */
  const beforeTurn = useRef<UprightMode>(undefined);
  const posture = !isFocused ? "away" : isLandscape ? "turned" : "upright";

  // During the tour a gesture works only where it is asked for.
  const { tour, isOngoing } = useTour();
  const step = withoutPad(tour.currentStep, hasPad);
  const isAsked = (steps: readonly number[]) => !isOngoing || (step !== undefined && steps.includes(step));
  useRotation(isFocused && isAsked(TURNING_STEPS));

  useOnChange(posture, () => {
    if (posture === "away") setUpright(NORMAL);
    else if (posture === "turned") {
      beforeTurn.current = upright;
      report(OnboardingAction.PORTRAIT_TO_LANDSCAPE);
    } else if (beforeTurn.current) {
      setUpright(beforeTurn.current);
      report(OnboardingAction.LANDSCAPE_TO_PORTRAIT);
    }
  });

  // Only a picture takes the touches that lead out of the full screen.
  useOnChange(hasPicture, () => {
    if (hasPicture) return;
    setUpright(NORMAL);
    if (beforeTurn.current) beforeTurn.current = NORMAL;
  });

  return {
    isFocused,
    canPinch: isAsked(PINCHING_STEPS),
    screenMode: posture === "turned" ? ScreenModes.FULL_LANDSCAPE : upright,
    change(gesture: Pinch | "doubleTap"): void {
      setUpright(NEXT[gesture][upright]);
      // A mouse can't pinch: there, the tour asks to press twice.
      const isAskedFor = gesture === "doubleTap" && !isHandheld();
      if ((gesture === "open" || isAskedFor) && upright !== FULL) report(OnboardingAction.PINCH_IN);
      if ((gesture === "close" || isAskedFor) && upright === FULL) report(OnboardingAction.PINCH_OUT);
    },
  };
}
