import { type ComponentType, createContext, useContext } from "react";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import type { IllustrationName } from "@/content/illustrations";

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

/** What a sheet of the tour says. The sheet translates it: the texts may still be on their way when it is chosen. */
interface OnboardingText {
  title: TranslationKey;
  asset: IllustrationName;
  description: TranslationKey;
  /** What the description calls the device. */
  device: TranslationKey;
}

type StepLists = Readonly<Record<string, readonly OnboardingStep[]>>;

export interface OnboardingInfo {
  deviceType: string;
  /** Which list of steps applies; the control that the tour leads through says so. */
  feature: string;
  status: OnboardingStatus;
  currentStep: number;
  steps: { active?: StepLists; inactive?: StepLists };
  /** None for a device without a tour. */
  texts: { queued?: OnboardingText; completed?: OnboardingText };
  onPress?: () => void;
  onboardingAction: OnboardingAction;
  /** The one sub-control that stays usable; any other text locks them all. */
  enabledSubControlName?: IconName | "" | "undefined";
  onboardingSupport?: boolean;
}

export const OnboardingInfoDefault: OnboardingInfo = {
  texts: {},
  feature: "",
  deviceType: "none",
  status: OnboardingStatus.UNSET,
  currentStep: 0,
  steps: {},
  onboardingAction: OnboardingAction.UNDEFINED,
};

/** A whole new record, or what makes one of the newest; the same record changes nothing. */
export type OnboardingChange = OnboardingInfo | ((current: OnboardingInfo) => OnboardingInfo);

interface OnboardingContextValue {
  Onboarding: OnboardingInfo;
  changeOnboarding: (change: OnboardingChange) => OnboardingInfo;
}

export const OnboardingContext = createContext<OnboardingContextValue>({
  Onboarding: OnboardingInfoDefault,
  changeOnboarding: (change) => (typeof change === "function" ? OnboardingInfoDefault : change),
});

/** Around the control page that a tour can lead through; the pages below and above it stay as they are. */
export const TourPageContext = createContext(false);

/** Where the tour has nothing to show, it must not lock anything either. */
const leads = ({ status, steps, feature, currentStep }: OnboardingInfo): boolean =>
  status === OnboardingStatus.ONGOING && steps.active?.[feature]?.[currentStep] !== undefined;

export function useTour() {
  const { Onboarding, changeOnboarding } = useContext(OnboardingContext);
  const isOnItsPage = useContext(TourPageContext);
  return {
    tour: Onboarding,
    /** Whether a tour leads through the page of whoever asks. */
    isOngoing: isOnItsPage && leads(Onboarding),
    changeTour: changeOnboarding,
  };
}

/** Only the button that the step asks for has one. */
export interface SubControlHintProps {
  component: "sub-control";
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

/** What a control tells the tour. */
export interface TourParams {
  /** The last gesture on it. */
  onboardingAction: OnboardingAction;
  /** Of a light: which of its controls it is. */
  feature?: "colored" | "oneRing" | "dimmable" | "scene";
  /** Of a light's colours: the ring that it shows. */
  variant?: "color" | "temperature";
  isHistoryActive?: boolean;
  /** Brings the ring of colours back. */
  onPress?: () => void;
  /** Of a camera. */
  supportedFeature?: "ptzCamera" | "default";
  /** While the pad that turns the camera is open. */
  panTiltStatus?: "active";
  /** The camera's picture; false for the pad. */
  isMainCoreControl?: boolean;
}

export interface CoreControlHintProps {
  component: "core-control";
  height: number;
  /** Whether the device is on. */
  active?: boolean;
  params: TourParams;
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
