/*
 * Turns the state of a camera and the callbacks of its page into an ordered list of button
 * descriptions. `namesOf` picks which buttons belong to the variant and the screen mode, and in
 * what order; the matching entry of `controls` then derives label, icon and look from the same
 * input. The hook translates the labels and adds icon size and disabled state. Nothing is
 * remembered here: a press only calls back, and the buttons change once the caller passes new
 * flags.
 */
import { useIsSmallDevice } from "@/common/useIsSmallDevice";
import type { SubControlItem } from "@/components/subControl/SubControl";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { type AppTheme, useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { CoreControlCameraVariants } from "@/core/enums";
import { translate } from "@/core/i18n";
import { ScreenModes } from "@/devices/control";

/**
 * The result is of no interest, so a handler may return a promise or anything else; the hook
 * discards it.
 */
type Press = () => unknown;

/** What a camera's buttons show and do. */
export interface CameraSubControlsInput {
  variant?: string;
  screenMode?: ScreenModes;
  /**
   * Applies to the whole set, except while `isPanTiltActive` is true.
   */
  disabled?: boolean;

  isTalking?: boolean;
  isRecording?: boolean;
  isPanTiltActive?: boolean;
  isMuted?: boolean;
  isTracking?: boolean;
  isLullabyActive?: boolean;
  isFeeding?: boolean;
  isDoNotDisturbActive?: boolean;
  /**
   * Gives a doorbell the buttons to answer or ignore; the other variants don't read it.
   */
  isChimeActive?: boolean;

  /**
   * This and `supportsAutoTracking` count only for variants without a list of their own in
   * `namesOf`. A baby monitor gets the pan and tilt button regardless.
   */
  supportsPTZController?: boolean;
  supportsAutoTracking?: boolean;

  onPressCapture?: Press;
  onPressTalk?: Press;
  onPressRecord?: Press;
  onPressPanTilt?: Press;
  onPressLullaby?: Press;
  onPressUnmute?: Press;
  onPressTracking?: Press;
  onPressFeedNow?: Press;
  onPressDoNotDisturb?: Press;
  /** Whoever rings has been answered, or is not to be. */
  onSettleRing?: (isAnswered: boolean) => void;
}

interface Control {
  tx: TranslationKey;
  icon: IconName;
  isActive?: boolean;
  /** What a screen reader calls a button that others beside it share their label with. */
  nameTx?: TranslationKey;
  /** Whether that which the button is called is on; absent where the name tells what a press does. */
  isOn?: boolean;
  /** While active, in place of the usual look. */
  colors?: { surface: string; onsurface: string };
  /**
   * May be absent: the button still shows, and a press on it does nothing.
   */
  onPress?: Press;
}

/**
 * An event that comes before analytics is initialized is dropped here, not kept for later.
 */
function count(event: AnalyticsEvent): void {
  if (Analytics.initialized) Analytics.logTimedEvent(event);
}

/**
 * `satisfies` checks each entry against `Control` but keeps the exact keys, from which
 * `ControlName` is made. A new entry is not shown until `namesOf` lists it.
 */
const controls = {
  capture: ({ onPressCapture }) => ({
    tx: "deepTiles.camera.babyMonitor.capture",
    icon: "devicesControlsCaptureimageGeneric",
    onPress: onPressCapture,
  }),
  record: ({ isRecording = false, onPressRecord }, { cm }) => ({
    tx: isRecording ? "deepTiles.camera.standardCamera.stop" : "deepTiles.camera.standardCamera.record",
    icon: isRecording ? "devicesControlsRecordvideoOn" : "devicesControlsRecordvideoOff",
    isActive: isRecording,
    colors: cm.error,
    onPress: onPressRecord,
  }),
  // The visible label changes with the state, so the spoken name is fixed and `isOn` carries the
  // state. While talking, the button shows the `turnOff` text but is still announced by the `talk`
  // one, as being on.
  talk: ({ isTalking = false, onPressTalk }) => ({
    tx: isTalking ? "deepTiles.camera.standardCamera.turnOff" : "deepTiles.camera.standardCamera.talk",
    icon: isTalking ? "devicesControlsMicrophoneOn" : "devicesControlsMicrophoneOff",
    isActive: isTalking,
    nameTx: "deepTiles.camera.standardCamera.talk",
    isOn: isTalking,
    onPress: onPressTalk,
  }),
  // Lit while there is sound, so a missing `isMuted` gives a lit button labelled with the `mute`
  // text. The label already tells what a press does, and `isOn` is therefore left out.
  unmute: ({ isMuted = false, onPressUnmute }) => ({
    tx: isMuted ? "deepTiles.camera.standardCamera.unmute" : "deepTiles.camera.standardCamera.mute",
    icon: "devicesControlsSoundDisabled",
    isActive: !isMuted,
    onPress: onPressUnmute,
  }),
  tracking: ({ isTracking = false, onPressTracking }) => ({
    tx: "deepTiles.camera.standardCamera.tracking",
    icon: "devicesControlsAutoTrackingCamera",
    isActive: isTracking,
    isOn: isTracking,
    onPress: onPressTracking,
  }),
  panTilt: ({ isPanTiltActive = false, onPressPanTilt }) => ({
    tx: "deepTiles.camera.standardCamera.panTilt",
    icon: "devicesControlsPantilt",
    isActive: isPanTiltActive,
    isOn: isPanTiltActive,
    onPress: onPressPanTilt,
  }),
  lullaby: ({ isLullabyActive = false, onPressLullaby }) => ({
    tx: isLullabyActive ? "deepTiles.camera.babyMonitor.turnOff" : "deepTiles.camera.babyMonitor.lullaby",
    icon: "devicesControlsMusicSync",
    isActive: isLullabyActive,
    nameTx: "deepTiles.camera.babyMonitor.lullaby",
    isOn: isLullabyActive,
    onPress: onPressLullaby,
  }),
  feedNow: ({ isFeeding = false, onPressFeedNow }) => ({
    tx: isFeeding ? "deepTiles.camera.petCamera.feeding" : "deepTiles.camera.petCamera.feedNow",
    icon: "devicesControlsFeedNow",
    isActive: isFeeding,
    onPress: onPressFeedNow,
  }),
  // Look and spoken state run opposite to each other: with do not disturb off, the button is lit
  // and `isOn` is false; with it on, the button is unlit and `isOn` is true.
  doNotDisturb: ({ isDoNotDisturbActive = false, onPressDoNotDisturb }) => ({
    tx: isDoNotDisturbActive ? "deepTiles.camera.doorbell.doNotDisturb" : "deepTiles.camera.doorbell.turnOff",
    icon: "devicesControlsChimeDnd",
    isActive: !isDoNotDisturbActive,
    nameTx: "deepTiles.camera.doorbell.doNotDisturb",
    isOn: isDoNotDisturbActive,
    onPress: onPressDoNotDisturb,
  }),
  answer: ({ isTalking = false, isMuted = false, onPressTalk, onPressUnmute, onSettleRing }, { cm }) => ({
    tx: "deepTiles.camera.doorbell.answer",
    icon: "devicesControlsMicrophoneOn",
    isActive: true,
    colors: { surface: cm.accent.accent3, onsurface: cm.accent.onaccent3 },
    // The ring is settled first, then microphone and sound are switched on only where they are
    // off. The same callbacks serve the talk and unmute buttons in both states, so calling them
    // regardless could switch off what is already on. Someone already talking to a muted doorbell
    // triggers only `onPressUnmute`.
    onPress: () => {
      count(AnalyticsEvent.TAP_ANSWER);
      onSettleRing?.(true);
      if (!isTalking) onPressTalk?.();
      if (isMuted) onPressUnmute?.();
    },
  }),
  ignore: ({ onSettleRing }, { cm }) => ({
    tx: "deepTiles.camera.doorbell.ignore",
    icon: "devicesControlsMicrophoneDisabled",
    isActive: true,
    colors: cm.error,
    // Only settles the ring; microphone and sound stay as they are.
    onPress: () => {
      count(AnalyticsEvent.TAP_IGNORE);
      onSettleRing?.(false);
    },
  }),
} satisfies Record<string, (camera: CameraSubControlsInput, theme: AppTheme) => Control>;

type ControlName = keyof typeof controls;

/** The guided tour knows the buttons by their places. */
function namesOf(camera: CameraSubControlsInput): ControlName[] {
  const { variant, screenMode, isChimeActive, supportsPTZController, supportsAutoTracking } = camera;
  // Comes before the variants, so an open pad leaves a single button on any camera: the one that
  // closes it.
  if (camera.isPanTiltActive) return ["panTilt"];
  switch (variant) {
    case CoreControlCameraVariants.BABY_MONITOR:
      return ["talk", "lullaby", "unmute", "capture", "panTilt"];
    case CoreControlCameraVariants.PET_CAMERA: {
      const isFull = screenMode === ScreenModes.FULL || screenMode === ScreenModes.FULL_LANDSCAPE;
      // Both choices take the fourth place, so the other three buttons don't move when the screen
      // mode changes.
      return ["capture", "talk", "record", isFull ? "unmute" : "feedNow"];
    }
    case CoreControlCameraVariants.DOORBELL:
      // While it rings, `answer` takes the second place from `talk`, and `ignore` goes in before
      // `record`. The first, third and fourth buttons stay where they were.
      return isChimeActive
        ? ["unmute", "answer", "doNotDisturb", "capture", "ignore", "record"]
        : ["unmute", "talk", "doNotDisturb", "capture", "record"];
    // Also serves a missing variant. The optional buttons come last, so the first four keep their
    // places whatever the camera supports; one that supports both has six.
    default:
      return [
        "capture",
        "talk",
        "record",
        "unmute",
        ...(supportsPTZController ? (["panTilt"] as const) : []),
        ...(supportsAutoTracking ? (["tracking"] as const) : []),
      ];
  }
}

/** The buttons that belong to a camera's picture as it is now. */
export function useCameraSubControls(camera: CameraSubControlsInput): SubControlItem[] {
  const theme = useTheme();
  const isSmallDevice = useIsSmallDevice();
  // Index 3 is the usual icon size. On a small device the icons use index 2, except `capture`,
  // which keeps the larger one.
  const { sizes } = theme.iconSizes;
  return namesOf(camera).map((name) => {
    // The annotation widens the entry to `Control`, so that fields which only some entries have
    // can be read from each. Without a `nameTx` the visible label is also the spoken name.
    const { tx, nameTx = tx, icon, isActive, isOn, colors, onPress }: Control = controls[name](camera, theme);
    return {
      title: translate(tx),
      onPress: () => void onPress?.(),
      params: {
        icon,
        iconSize: sizes[isSmallDevice && name !== "capture" ? 2 : 3],
        isActive,
        spoken: { name: translate(nameTx), isOn },
        // Without a picture the pad can still be closed.
        disabled: camera.disabled && !camera.isPanTiltActive,
        toggleState: colors && { bgColor: colors.surface, iconAccentColor: colors.onsurface },
      },
    };
  });
}
