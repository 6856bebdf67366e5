/*
 * Runs the live view of a camera page: it hands taps to useCameraDeviceUIManager and reports the
 * outcome in tooltips. When that manager rejects, tell turns the rejection into an error tooltip
 * and a false, which decides whether a handler goes on to its success message. Screen mode and
 * pan-tilt state decide which bars of the surrounding page are visible. Two flags, one for the
 * picture and one for the end of privacy mode, together bring up the offer to undo. The result
 * holds props for the live view controls, and beside them values for the page itself.
 */
import { type ReactNode, useContext, useEffect, useState } from "react";
import { useOnChange } from "@/common/useOnChange";
import { Text, TooltipVariants, useTooltip } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "../../Device";
import { CameraFeatures, type PTZDirection } from "../../enums";
import { DeepTileContext } from "../DeepTileContext";
import type { CameraActionTranslator } from "../translators/cameraTranslators";
import type { TranslatorRef } from "../useActionTranslator";
import { useCameraDeviceUIManager } from "./useCameraDeviceUIManager";

/** How much of the screen a camera's picture takes. */
export const ScreenModes = {
  NORMAL: "normal",
  FULL: "full",
  FULL_LANDSCAPE: "fullLandscape",
  SMALL: "small",
} as const;
export type ScreenModes = (typeof ScreenModes)[keyof typeof ScreenModes];

type CameraTexts =
  `deepTiles.camera.${"standardCamera" | "babyMonitor" | "petCamera" | "floodlight" | "doorbell"}`;

/** Some kinds of camera have texts of their own. */
const TEXTS: Readonly<Partial<Record<string, CameraTexts>>> = {
  [DeepTileTypes.BABY_MONITOR]: "deepTiles.camera.babyMonitor",
  [DeepTileTypes.PET_CAMERA]: "deepTiles.camera.petCamera",
  [DeepTileTypes.FLOODLIGHT_CAMERA]: "deepTiles.camera.floodlight",
  [DeepTileTypes.DOORBELL_CAMERA]: "deepTiles.camera.doorbell",
};

/**
 * The autoCloseTime that showTooltipAlert passes on when its caller gives none.
 */
const STAYS = -1;

interface MessageTextProps {
  children: ReactNode;
  /** The words that say what a tap does. */
  look?: "link" | "bold";
}

function MessageText({ children, look }: MessageTextProps) {
  const { cm, v2 } = useTheme();
  const weight = look === "bold" && v2.typography.styles.bold;
  return (
    <Text
      version={2}
      preset={look === "link" ? "button" : "bodySmall"}
      style={[weight, { color: cm.surface }]}
    >
      {children}
    </Text>
  );
}

function reviewNow(): ReactNode {
  const link = translate("deepTiles.camera.tapToReview");
  // The link's words have to occur literally in the translated sentence. If they do not, split
  // returns one piece, after is undefined and the sentence is shown without a link. A link at the
  // very end leaves an empty after, which still counts as found.
  const [before, after] = translate("deepTiles.camera.findItThereMessage").split(link);
  if (after === undefined) return before;
  return (
    <MessageText>
      {before}
      <MessageText look="link">{link}</MessageText>
      {after}
    </MessageText>
  );
}

/** What all pages of cameras share: the buttons of the live view, what they report, and room for the picture. */
export function useCameraCommonActions(device: Device, translator: TranslatorRef<CameraActionTranslator>) {
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  const { tooltips, pushTooltip, discardTooltip } = useTooltip();
  // Outside a DeepTileContext both setters are undefined, and the optional calls in the effect
  // below do nothing.
  const { setHeaderVisible, setTabBarVisible } = useContext(DeepTileContext) ?? {};
  const camera = useCameraDeviceUIManager(device, translator);
  const { isPrivacyModeActive, isDoNotDisturbActive, isTalking, isRecording, isMuted, isTracking } = camera;
  const [isPanTiltActive, setPanTiltActive] = useState(false);
  const [screenMode, setScreenMode] = useState<ScreenModes>(ScreenModes.NORMAL);
  const [isVideoReady, setVideoReady] = useState(false);
  // Set once the camera has left privacy mode at the user's wish, and cleared as soon as the undo
  // has been offered.
  const [hasLeftPrivacy, setHasLeftPrivacy] = useState(false);
  const isFullScreenMode = screenMode === ScreenModes.FULL || screenMode === ScreenModes.FULL_LANDSCAPE;
  // A device type without an entry in TEXTS gets the texts of the standard camera.
  const texts = TEXTS[device.data.device_type ?? ""] ?? "deepTiles.camera.standardCamera";

  useEffect(() => {
    // Pan-tilt in the normal screen mode hides the tab bar but leaves the header; full screen,
    // upright or landscape, hides both.
    setTabBarVisible?.(!isFullScreenMode && !isPanTiltActive);
    setHeaderVisible?.(!isFullScreenMode);
  }, [isFullScreenMode, isPanTiltActive, setHeaderVisible, setTabBarVisible]);

  // Touches reach the picture itself only while nothing else is on the screen.
  useEffect(() => {
    if (screenMode !== ScreenModes.FULL_LANDSCAPE) return;
    device.setInputEnabled(true);
    // Runs when the mode changes, the page closes or another device comes in. It holds the device
    // that was enabled, so that one is switched back and not its successor.
    return () => device.setInputEnabled(false);
  }, [device, screenMode]);

  const showTooltipAlert = (
    title: string,
    message: ReactNode,
    variant: TooltipVariants = TooltipVariants.NORMAL,
    onTap?: () => void,
    iconName?: IconName,
    autoCloseTime = STAYS,
  ) => pushTooltip({ title: title || undefined, message, variant, onTap, iconName, autoCloseTime });

  const showSaved = (title: string) =>
    showTooltipAlert(title, reviewNow(), TooltipVariants.NORMAL, () =>
      navigation.navigate("activityRedirect", { recordedWith: device.id }),
    );

  /** True when the camera did it; otherwise the user has been told. What failed before it is past. */
  const tell = (action: Promise<unknown>, failure: string): Promise<boolean> => {
    // Callers pass a promise, so the action is already under way when the old error tooltips go.
    // Other variants, such as the note of a saved recording, stay.
    for (const { id, variant } of tooltips) if (variant === TooltipVariants.ERROR) discardTooltip(id);
    return attempt(action, () => showTooltipAlert("", failure, TooltipVariants.ERROR));
  };

  const setPrivacyMode = (on: boolean): Promise<boolean> => {
    const toggle = translate(on ? "deepTiles.camera.on" : "deepTiles.camera.off");
    return tell(
      camera.setPrivacyModeToActionManager(on),
      translate("deepTiles.camera.togglePrivacyModeFail", { toggle }),
    );
  };

  // Privacy mode and picture report separately, so the offer waits until both flags are true,
  // whichever comes last.
  useOnChange(isVideoReady && hasLeftPrivacy, (canUndo) => {
    if (!canUndo) return;
    pushTooltip({
      variant: TooltipVariants.NORMAL,
      message: translate("deepTiles.camera.privacyModeTurned", {
        toggle: translate(isPrivacyModeActive ? "deepTiles.camera.on" : "deepTiles.camera.off"),
      }),
      iconName: "devicesTabBarCamera",
      onUndo: () => void setPrivacyMode(true),
    });
    // Makes the watched value false again, and the early return above ends that round. If the flag
    // stayed set, a picture that went and came back would bring the offer a second time.
    setHasLeftPrivacy(false);
  });

  /** A camera that refuses once often obeys the second time, and then there is nothing to complain of. */
  const tellSecond = (ask: () => Promise<void>, failure: string) => tell(ask().catch(ask), failure);

  const onPressRecord = async (): Promise<void> => {
    const failure = translate(isRecording ? `${texts}.stopRecordFail` : `${texts}.recordFail`);
    // Hands over the function and not a promise, because a second try has to call it again. Both
    // calls see the isRecording of the same render, so the retry repeats the first request and
    // does not reverse it.
    const isDone = await tellSecond(camera.toggleRecordToActionManager, failure);
    // isRecording is still the value from before the tap. True means that a recording has just
    // been stopped, so there is something to look at; a start is not announced.
    if (isDone && isRecording) showSaved(translate(`${texts}.recordSuccessTitle`));
  };

  const offerPlan = () => {
    // The space keeps the offer apart from the bold words that follow, as the two are translated
    // separately.
    const offer = `${translate("liveView.upsellMessage")} `;
    const message = (
      <MessageText>
        {offer}
        <MessageText look="bold">{translate("liveView.learnMore")}</MessageText>
      </MessageText>
    );
    const openPlans = () => navigation.push("subscriptions");
    const title = translate("liveView.upsellTitle");
    showTooltipAlert(title, message, TooltipVariants.NORMAL, openPlans, "guidance");
  };

  const movePicture = async (move: Promise<unknown>): Promise<void> => {
    await tell(move, translate(`${texts}.panTiltFail`));
  };

  const commonCoreControlCameraProps = {
    online: device.online,
    fullScreenTitle: device.name,
    deviceId: device.id,
    thumbnailUrl: device.thumbnailUrl,
    supportsAutoTracking: device.supportsFeature(CameraFeatures.AUTO_TRACKING),
    isChimeActive: device.isChimeActive,
    supportsBattery: device.supportsFeature(CameraFeatures.BATTERY),
    batteryLevel: device.data.batteryLevel,
    batteryLowPowerThreshold: device.data.lowPowerThreshold,
    isBatteryCharging: device.isBatteryCharging,
    isPrivacyModeActive,
    isDoNotDisturbActive,
    isTalking,
    isRecording,
    isMuted,
    isTracking,
    remainingRecordDuration: device.remainingRecordDuration,

    async onPressCapture(): Promise<void> {
      const isDone = await tell(camera.triggerCaptureToActionManager(), translate(`${texts}.captureFail`));
      if (isDone) showSaved(translate(`${texts}.captureSuccessTitle`));
    },
    async onPressTalk(): Promise<void> {
      await tell(camera.toggleTalkToActionManager(), translate(`${texts}.talkFail`));
    },
    onPressRecord,
    async onPressUnmute(): Promise<void> {
      // Names what the tap asked for, not the present state: a muted camera that refuses is
      // reported with the word for unmute. The word comes from the baby monitor's texts for all
      // cameras, the sentence around it from the camera's own.
      const status = translate(`deepTiles.camera.babyMonitor.${isMuted ? "unmute" : "mute"}`);
      await tell(camera.toggleUnmuteToActionManager(), translate(`${texts}.muteFail`, { status }));
    },
    async onPressTracking(): Promise<void> {
      // The state asked for: while the camera is tracking, a failed tap reports "off".
      const state = translate(`${texts}.${isTracking ? "off" : "on"}`);
      await tell(camera.toggleTrackingToActionManager(), translate(`${texts}.trackingFail`, { state }));
    },
    async onPressDoNotDisturb(): Promise<void> {
      const status = translate(`deepTiles.camera.doorbell.${isDoNotDisturbActive ? "off" : "on"}`);
      const failure = translate("deepTiles.camera.doorbell.doNotDisturbFail", { status });
      await tell(camera.toggleDoNotDisturbToActionManager(), failure);
    },
    /** Once the picture is there, the user can change his mind. */
    async onPressTurnOffPrivacyMode(): Promise<void> {
      // The picture from before went without a word.
      setVideoReady(false);
      // A refusal has been told by then and leaves the flag alone, so no undo is offered for a
      // change that did not happen.
      if (await setPrivacyMode(false)) setHasLeftPrivacy(true);
    },
    onVideoReady: () => {
      setVideoReady(true);
      // Does nothing unless a talk was put off until the picture returned. It uses attempt and not
      // tell, so error tooltips already on screen stay when a new picture arrives.
      void attempt(camera.beginTalkToActionManager(), () =>
        showTooltipAlert("", translate(`${texts}.talkFail`), TooltipVariants.ERROR),
      );
    },
    onVideoRemoved: () => setVideoReady(false),
    onVideoModeResized: setScreenMode,
    async onRemainingRecordDurationFinished(): Promise<void> {
      const failure = translate(`${texts}.stopRecordFail`);
      // If the camera has stopped by itself, endRecordToActionManager resolves without a request,
      // and the recording is still announced as saved.
      const isDone = await tellSecond(camera.endRecordToActionManager, failure);
      if (isDone) showSaved(translate(`${texts}.recordSuccessTitle`));
      // The strict comparison keeps the offer back while the plan is undefined. The offer does not
      // depend on isDone, so it also follows a failed stop.
      if (devicesStore.hasPaidPlan === false) offerPlan();
    },
  };

  return {
    commonCoreControlCameraProps,
    isFullScreenMode,
    isPanTiltActive,
    onPressPanTilt: () => setPanTiltActive(!isPanTiltActive),
    supportsPtzController: device.supportsFeature(CameraFeatures.PTZ_CONTROLLER),
    // Both ways to move the picture share the message of movePicture, which waits for tell and
    // drops its result, so a refusal ends in the tooltip.
    onPressPanTiltDirection: (direction: PTZDirection) =>
      movePicture(camera.setPanTiltDirectionToActionManager(direction)),
    onPressTapPanTiltDirection: (target: unknown) =>
      movePicture(camera.setTapPanTiltDirectionToActionManager(target)),
    batteryLevel: device.data.batteryLevel,
    batteryLowPowerThreshold: device.data.lowPowerThreshold,
    isLowPowerMode: device.hasLowPowerOverlay && device.isLowPowerMode && !device.isBatteryCharging,
    tooltips,
    discardTooltip,
    showTooltipAlert,
    tell,
  };
}
