/*
 * Builds the onboarding record that a device's control page starts with. Each kind of device in
 * TOURS has a picture, a device name and lists of gestures, grouped by whether the device is
 * active and by variant. defaultOnboardingConfig looks the kind up and lays its tour over
 * OnboardingInfoDefault, which is also the answer when there is no tour to give. The step lists
 * are built once, when the module loads, and are shared by every record made from them.
 */
import {
  type OnboardingInfo,
  OnboardingInfoDefault,
  OnboardingStatus,
  type OnboardingStep,
} from "@/components/tour";
import type { TranslationKey } from "@/content/i18n";
import type { IllustrationName } from "@/content/illustrations";
import { DeepTileTypes } from "@/core/enums";

type Gesture =
  | "landscape-to-portrait"
  | "pinch-in"
  | "pinch-out"
  | "portrait-to-landscape"
  | "ring-slide"
  | "slide"
  | "tap";

interface Tour {
  picture: IllustrationName;
  device: TranslationKey;
  steps: OnboardingInfo["steps"];
}

/** `tabs` has the one tab that stays usable, for the steps that ask for another one. */
export const getSteps = (
  gestures: readonly Gesture[],
  tabs: Readonly<Record<number, number>> = {},
): OnboardingStep[] =>
  gestures.map((gesture, index) => ({ gesture, position: "center", enableTab: tabs[index] }));

/**
 * One object serves light strips, bulbs and lights, so a change here reaches all three. For
 * colored and oneRing, the inactive list is the active one with a tap in front; scene is a single
 * tap in both.
 */
const lightSteps: OnboardingInfo["steps"] = {
  active: {
    scene: getSteps(["tap"]),
    colored: getSteps(["ring-slide", "slide", "tap", "tap"]),
    oneRing: getSteps(["ring-slide", "slide"]),
  },
  inactive: {
    scene: getSteps(["tap"]),
    colored: getSteps(["tap", "ring-slide", "slide", "tap", "tap"]),
    oneRing: getSteps(["tap", "ring-slide", "slide"]),
  },
};

const cameraSteps = ["pinch-in", "portrait-to-landscape", "landscape-to-portrait", "pinch-out"] as const;
/**
 * zoom is "pinch-in" and turnAndReturn the other three, so the ptzCamera tour runs pinch-in, three
 * taps, portrait-to-landscape, landscape-to-portrait, pinch-out. Reordering cameraSteps changes
 * that tour too.
 */
const [zoom, ...turnAndReturn] = cameraSteps;

const LIGHT_TAB = 1;

/**
 * The keys of the tabs argument are step positions counted from 0. With four camera gestures in
 * front, the 4 in the floodlight tour means its first tap; the other steps get an undefined
 * enableTab.
 */
const TOURS: Readonly<Partial<Record<string, Tour>>> = {
  [DeepTileTypes.DEFAULT_CAMERA]: {
    picture: "camera",
    device: "deepTiles.onboarding.device.camera",
    steps: {
      active: {
        ptzCamera: getSteps([zoom, "tap", "tap", "tap", ...turnAndReturn]),
        default: getSteps(cameraSteps),
      },
    },
  },
  [DeepTileTypes.FLOODLIGHT_CAMERA]: {
    picture: "floodlight",
    device: "deepTiles.onboarding.device.floodlight",
    steps: { active: { default: getSteps([...cameraSteps, "tap", "tap", "tap"], { 4: LIGHT_TAB }) } },
  },
  [DeepTileTypes.LIGHT_STRIP]: {
    picture: "ledStrip",
    device: "deepTiles.onboarding.device.light",
    steps: lightSteps,
  },
  [DeepTileTypes.BULB]: {
    picture: "lighting",
    device: "deepTiles.onboarding.device.bulb",
    steps: lightSteps,
  },
  [DeepTileTypes.LIGHT]: {
    picture: "lighting",
    device: "deepTiles.onboarding.device.light",
    steps: lightSteps,
  },
};

/** The tour of a kind of device before anybody took it. */
export function defaultOnboardingConfig(deviceType: string, onboardingSupport = false): OnboardingInfo {
  const tour = onboardingSupport ? TOURS[deviceType] : undefined;
  if (!tour) return OnboardingInfoDefault;
  const { steps, device, picture } = tour;
  // The defaults come first, so fields that aren't named below keep their default value.
  return {
    ...OnboardingInfoDefault,
    deviceType,
    status: OnboardingStatus.INITIAL,
    steps,
    texts: {
      queued: {
        title: "deepTiles.onboarding.firstTimeTitle",
        asset: picture,
        description: "deepTiles.onboarding.firstTimeDescription",
        device,
      },
      completed: {
        title: "deepTiles.onboarding.completedTitle",
        asset: "endOfTour",
        description: "deepTiles.onboarding.completedDescription",
        device,
      },
    },
  };
}
