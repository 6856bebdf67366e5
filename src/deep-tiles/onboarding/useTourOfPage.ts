import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { OnboardingStatus, useTour } from "@/components/tour";

/** For a control page: a tour through it ends when the user leaves it. */
export function useTourOfPage(): void {
  const { changeTour } = useTour();
  const end = useCallback(
    () => () => {
      changeTour((current) =>
        current.status === OnboardingStatus.ONGOING
          ? { ...current, status: OnboardingStatus.SKIPPED, currentStep: 0 }
          : current,
      );
    },
    [changeTour],
  );
  useFocusEffect(end);
}
