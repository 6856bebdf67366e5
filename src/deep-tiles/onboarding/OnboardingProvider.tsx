import { type PropsWithChildren, useMemo, useState } from "react";
import {
  type OnboardingChange,
  OnboardingContext,
  type OnboardingInfo,
  OnboardingInfoDefault,
  OnboardingStatus,
} from "@/components/tour";
import { VornixLogger } from "@/core/logger";
import { saveChanges } from "./savedTours";
import { defaultOnboardingConfig } from "./tourRecords";

const logger = new VornixLogger({ name: "Guided tour" });

/** The record that follows `current`, with the steps and texts of its kind of device. */
function complete(wanted: OnboardingInfo, current: OnboardingInfo): OnboardingInfo {
  const { steps, texts } = defaultOnboardingConfig(wanted.deviceType, wanted.onboardingSupport);
  const isLeftBehind =
    current.status === OnboardingStatus.ONGOING && current.deviceType !== wanted.deviceType;
  const status =
    isLeftBehind && wanted.status === OnboardingStatus.ONGOING ? OnboardingStatus.SKIPPED : wanted.status;
  return { ...wanted, status, steps, texts };
}

function createKeeper(show: (record: OnboardingInfo) => void) {
  // Several parts of a page change the tour before any of them is drawn again.
  let newest = OnboardingInfoDefault;
  return (change: OnboardingChange): OnboardingInfo => {
    const wanted = typeof change === "function" ? change(newest) : change;
    if (wanted === newest) return newest;
    newest = complete(wanted, newest);
    show(newest);
    if (newest.deviceType !== OnboardingInfoDefault.deviceType)
      saveChanges(newest).catch((error: unknown) => logger.warn("The tour can't be stored:", error));
    return newest;
  };
}

/** Keeps the one tour that the whole app follows. */
export function OnboardingProvider({ children }: PropsWithChildren) {
  const [Onboarding, show] = useState(OnboardingInfoDefault);
  const [changeOnboarding] = useState(() => createKeeper(show));
  const context = useMemo(() => ({ Onboarding, changeOnboarding }), [Onboarding, changeOnboarding]);
  return <OnboardingContext value={context}>{children}</OnboardingContext>;
}
