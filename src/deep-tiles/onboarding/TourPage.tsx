import { useFocusEffect } from "@react-navigation/native";
import { type PropsWithChildren, useCallback } from "react";
import { OnboardingStatus, TourPageContext, useTour } from "@/components/tour";

/** Around a control page: a tour through it locks only what is inside, and ends when the user leaves it. */
export function TourPage({ children }: PropsWithChildren) {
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
  return <TourPageContext value>{children}</TourPageContext>;
}
