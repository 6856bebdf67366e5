import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { OnboardingInfoDefault, OnboardingStatus, useTour } from "@/components/tour";
import { lazyScreen, WaitingContext } from "@/core/navigation/lazyScreen";
import type { TourSheetProps } from "./TourSheet";

const TourSheet = lazyScreen(async () => (await import("./TourSheet")).TourSheet);

/** Offers a tour that was asked for, and closes one that the user has been through, on the screen in front. */
export function OnboardingOverlay(props: Pick<TourSheetProps, "id" | "deepTileType">) {
  const isFocused = useIsFocused();
  const { tour, changeTour } = useTour();
  const [lastShown, setLastShown] = useState(OnboardingInfoDefault);
  const visible =
    isFocused && (tour.status === OnboardingStatus.QUEUED || tour.status === OnboardingStatus.COMPLETED);
  // On its way down, the sheet still says what it said.
  if (visible && lastShown !== tour) setLastShown(tour);

  // What one user was asked, or was led through, is not for the next.
  useEffect(
    () => () => {
      changeTour((current) =>
        current.status === OnboardingStatus.QUEUED || current.status === OnboardingStatus.COMPLETED
          ? OnboardingInfoDefault
          : current,
      );
    },
    [changeTour],
  );

  if (lastShown === OnboardingInfoDefault) return null;
  return (
    <WaitingContext value={null}>
      <TourSheet {...props} tour={lastShown} visible={visible} />
    </WaitingContext>
  );
}
