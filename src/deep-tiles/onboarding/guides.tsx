import type { ReactElement } from "react";
import { canLieOnSide } from "@/common/useOrientation";
import { OnboardingAction, type OnboardingInfo, type TourParams } from "@/components/tour";
import { AnalyticsEvent } from "@/core/analytics";
import { DeepTileTypes } from "@/core/enums";
import { isHandheld } from "@/platform/handheld";
import {
  DeviceRotationAnimation,
  DoubleTapAnimation,
  PinchInOutAnimation,
  type PinchType,
  RingSlideAnimation,
  SwipeAnimation,
  TapAnimation,
} from "./gestures";

export interface GuideStep {
  /** Whether the user has done what the step asks for. Without it, the step passes elsewhere. */
  isDone?: (control: TourParams, isOn: boolean) => boolean;
  /** Where nobody can do it, the tour goes on by itself. */
  isPossible?: () => boolean;
  /** What is counted then. */
  event?: AnalyticsEvent;
  fields?: Readonly<Record<string, string>>;
  /** The button that stays usable, and has the hint. The others are locked. */
  enables?: OnboardingInfo["enabledSubControlName"];
  hint?: ReactElement;
  /** The hint belongs over the pad that turns a camera, not over its picture. */
  isOverPad?: boolean;
}

export interface Guide {
  /** Which of the lists a control follows. */
  featureOf: (control: TourParams) => string;
  steps: Readonly<Partial<Record<string, readonly GuideStep[]>>>;
  /** Shown while the device is off, when nothing else can be learnt. */
  whileOff?: ReactElement;
  /** Ends with advice on the light's own motion detection. */
  endsWithTip?: boolean;
}

const reports =
  (action: OnboardingAction): GuideStep["isDone"] =>
  ({ onboardingAction }) =>
    onboardingAction === action;

const tapCenter = <TapAnimation />;

const dim: readonly GuideStep[] = [
  {
    isDone: reports(OnboardingAction.RING_SLIDE),
    event: AnalyticsEvent.FAQ_BRIGHTNESS_SLIDE,
    hint: <RingSlideAnimation />,
  },
  {
    isDone: reports(OnboardingAction.SLIDE),
    event: AnalyticsEvent.FAQ_HEX_SLIDE,
    hint: <SwipeAnimation returnToStart type="down" />,
  },
];

const lightGuide: Guide = {
  featureOf: ({ feature = "" }) => feature,
  whileOff: tapCenter,
  steps: {
    scene: [{ hint: tapCenter }],
    // Lights that only shine white, or only in colours.
    oneRing: dim,
    colored: [
      ...dim,
      {
        isDone: ({ variant }) => variant === "temperature",
        enables: "devicesControlsTemperature",
        event: AnalyticsEvent.FAQ_COLOR_TEMPERATURE_TOGGLE,
        fields: { newState: "temperature" },
      },
      {
        isDone: ({ variant }) => variant === "color",
        enables: "devicesControlsColors",
        event: AnalyticsEvent.FAQ_COLOR_TEMPERATURE_TOGGLE,
        fields: { newState: "colors" },
      },
    ],
  },
};

/** A mouse is no two fingers: it presses twice to the same end. */
const ZoomAnimation = ({ type }: { type: PinchType }) =>
  isHandheld() ? <PinchInOutAnimation type={type} /> : <DoubleTapAnimation />;

const zoomIn: GuideStep = {
  isDone: reports(OnboardingAction.PINCH_IN),
  event: AnalyticsEvent.FAQ_ZOOM_IN_TAP,
  hint: <ZoomAnimation type="in" />,
};

const turnAndReturn: readonly GuideStep[] = [
  {
    isDone: reports(OnboardingAction.PORTRAIT_TO_LANDSCAPE),
    isPossible: canLieOnSide,
    event: AnalyticsEvent.FAQ_ORIENTATION_TAP,
    fields: { transformationType: "portrait-to-landscape" },
    hint: <DeviceRotationAnimation />,
  },
  {
    isDone: reports(OnboardingAction.LANDSCAPE_TO_PORTRAIT),
    isPossible: canLieOnSide,
    event: AnalyticsEvent.FAQ_ORIENTATION_TAP,
    fields: { transformationType: "landscape-to-portrait" },
    hint: <DeviceRotationAnimation portraitToLandscape={false} />,
  },
  {
    isDone: reports(OnboardingAction.PINCH_OUT),
    event: AnalyticsEvent.FAQ_ZOOM_OUT_TAP,
    hint: <ZoomAnimation type="out" />,
  },
];

const usePad: readonly GuideStep[] = [
  {
    isDone: ({ panTiltStatus }) => panTiltStatus === "active",
    enables: "devicesControlsPantilt",
    event: AnalyticsEvent.FAQ_PAN_TILT_TAP,
  },
  {
    isDone: ({ onboardingAction, isMainCoreControl }) =>
      !isMainCoreControl && onboardingAction === OnboardingAction.TAP,
    event: AnalyticsEvent.FAQ_PAN_RIGHT_TAP,
    hint: <TapAnimation initialX={75} initialY={30} />,
    isOverPad: true,
  },
  {
    isDone: ({ panTiltStatus, isMainCoreControl = false }) => isMainCoreControl && panTiltStatus !== "active",
    enables: "devicesControlsPantilt",
    event: AnalyticsEvent.FAQ_PAN_TILT_TAP,
  },
];

const cameraGuide: Guide = {
  featureOf: ({ supportedFeature = "" }) => supportedFeature,
  steps: {
    ptzCamera: [zoomIn, ...usePad, ...turnAndReturn],
    default: [zoomIn, ...turnAndReturn],
  },
};

const switchLight = (isWantedOn: boolean): GuideStep => ({
  isDone: ({ onboardingAction }, isOn) => onboardingAction === OnboardingAction.TAP && isOn === isWantedOn,
  event: AnalyticsEvent.FAQ_LIGHT_TAB_TAP,
  hint: tapCenter,
});

const floodlightGuide: Guide = {
  featureOf: () => "default",
  // The fifth is done in the tab bar.
  steps: { default: [zoomIn, ...turnAndReturn, {}, switchLight(true), switchLight(false)] },
  endsWithTip: true,
};

/** What the tour of each kind of device asks for, step by step. */
export const GUIDES: Readonly<Partial<Record<string, Guide>>> = {
  [DeepTileTypes.BULB]: lightGuide,
  [DeepTileTypes.LIGHT]: lightGuide,
  [DeepTileTypes.LIGHT_STRIP]: lightGuide,
  [DeepTileTypes.DEFAULT_CAMERA]: cameraGuide,
  [DeepTileTypes.FLOODLIGHT_CAMERA]: floodlightGuide,
};
