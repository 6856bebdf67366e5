import { type ComponentType, createContext, useContext } from "react";
import type { IconName } from "@/content/icons";

/**
 * The state of the guided tour, as far as headers and bars obey it. The tour itself, with its steps and hints, lives
 * with the control pages.
 */
export const OnboardingStatus = {
  UNSET: "unset",
  INITIAL: "initial",
  COMPLETED: "completed",
  FINISHED: "finished",
  ONGOING: "ongoing",
  QUEUED: "queued",
  SKIPPED: "skipped",
} as const;
export type OnboardingStatus = (typeof OnboardingStatus)[keyof typeof OnboardingStatus];

/** The gesture that a control reports to the running tour. */
export const OnboardingAction = {
  LANDSCAPE_TO_PORTRAIT: "landscape-to-portrait",
  PINCH_IN: "pinch_in",
  PINCH_OUT: "pinch_out",
  PORTRAIT_TO_LANDSCAPE: "portrait-to-landscape",
  RING_SLIDE: "ring_slide",
  SLIDE: "slide",
  TAP: "tap",
  UNDEFINED: "undefined",
} as const;
export type OnboardingAction = (typeof OnboardingAction)[keyof typeof OnboardingAction];

export interface OnboardingStep {
  gesture: string;
  position: string;
  /** The one tab that stays usable during this step. */
  enableTab?: number;
}

export interface OnboardingText {
  title: string;
  asset: string;
  description: string;
}

type StepLists = Readonly<Record<string, readonly OnboardingStep[]>>;

export interface OnboardingInfo {
  deviceType: string;
  feature: string;
  status: OnboardingStatus;
  currentStep: number;
  steps: { active?: StepLists; inactive?: StepLists };
  texts: { queued: OnboardingText; completed: OnboardingText };
  onPress?: () => void;
  onboardingAction: OnboardingAction;
  /** The one sub-control that stays usable; any other text locks them all. */
  enabledSubControlName?: IconName | "" | "undefined";
  onboardingSupport?: boolean;
}

const noText: OnboardingText = { title: "", asset: "", description: "" };

export const OnboardingInfoDefault: OnboardingInfo = {
  texts: { queued: noText, completed: noText },
  feature: "",
  deviceType: "none",
  status: OnboardingStatus.UNSET,
  currentStep: 0,
  steps: {},
  onboardingAction: OnboardingAction.UNDEFINED,
};

export interface OnboardingContextValue {
  Onboarding: OnboardingInfo;
  changeOnboarding: (record: OnboardingInfo) => OnboardingInfo;
}

export const OnboardingContext = createContext<OnboardingContextValue>({
  Onboarding: OnboardingInfoDefault,
  changeOnboarding: (record) => record,
});

export function useTour() {
  const { Onboarding, changeOnboarding } = useContext(OnboardingContext);
  return {
    tour: Onboarding,
    isOngoing: Onboarding.status === OnboardingStatus.ONGOING,
    changeTour: changeOnboarding,
  };
}

export interface SubControlHintProps {
  component: "sub-control";
  index: number;
  width: number;
  height: number;
}

export interface TabBarHintProps {
  component: "tab-bar-control";
  index: number;
  width: number;
  height: number;
  params: { onboardingAction: OnboardingAction; currentTabIndex: number };
}

export interface CoreControlHintProps {
  component: "core-control";
  height: number;
  /** Whether the device is on. */
  active?: boolean;
  /** What the control tells the tour. */
  params: { onboardingAction: OnboardingAction } & Readonly<Record<string, unknown>>;
}

/** A mark at the corner of a tile whose tour nobody has taken yet. The tile keeps whether it shows. */
export interface NudgeProps {
  deviceType?: string;
  onboardingSupport?: boolean;
  showNudge: boolean;
  setShowNudge: (show: boolean) => void;
}

/** What the tour draws over bars' buttons and tiles. The control pages offer them under these names. */
export interface TourHints {
  Nudge: ComponentType<NudgeProps>;
  OnboardingProcessCoreControl: ComponentType<CoreControlHintProps>;
  OnboardingProcessSubControl: ComponentType<SubControlHintProps>;
  OnboardingProcessTabBarControl: ComponentType<TabBarHintProps>;
}
