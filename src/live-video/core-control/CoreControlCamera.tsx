/*
 * Shows a camera either as an inactive ring or as a live picture with its header, indicators,
 * messages, pan-tilt pad and buttons. The picture reports readiness and failure through callbacks,
 * which set local state; that state, the screen mode and the props then decide what is drawn. The
 * screen mode sets the size of the picture's box and moves the surrounding pieces: under the
 * picture on a page, over its lower edge in full screen, at its right side when turned. An ongoing
 * tour keeps the controls in sight and overrides taps that would hide them.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PHONE_WIDTH, usePageSize } from "@/common/pageSize";
import { usePictureRoom, VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { useOnChange } from "@/common/useOnChange";
import { getSharedComponent } from "@/components";
import { TourExit } from "@/components/header/TourExit";
import { useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { CoreControlCameraVariants } from "@/core/enums";
import { useStores } from "@/core/rootStore";
import { useTourGesture } from "@/deep-tiles/core-controls";
import { ScreenModes } from "@/devices/control";
import { REST_OF_CAMERA_PAGE } from "../cameraPage";
import { SendHelpRow } from "../SendHelp";
import { useFreshThumbnail } from "../stream/useFreshThumbnail";
import { useRecordingCountdown } from "../stream/useRecordingCountdown";
import { useTalkInSight } from "../stream/useTalkInSight";
import { CameraPicture } from "./CameraPicture";
import { CameraSubControls } from "./CameraSubControls";
import type { CoreControlCameraProps } from "./cameraProps";
import { DUAL_LENS_ASPECT_RATIO, placePicture } from "./framing";
import { InactiveCameraView } from "./InactiveCameraView";
import { PanTiltControl } from "./PanTiltControl";
import { PrivacyModeView } from "./PrivacyModeView";
import { CameraBattery, CameraMessage, FullScreenHeader, Indicators } from "./pictureOverlays";
import { useKeptAwake } from "./useKeptAwake";
import { useScreenMode } from "./useScreenMode";
import { useTourReports } from "./useTourReports";

/**
 * With box-none the strips themselves take no touches, though their children do, so fingers
 * between the children still reach the picture below.
 */
const styles = StyleSheet.create({
  picture: { overflow: "hidden", alignSelf: "center" },
  top: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "box-none" },
  bottom: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "box-none" },
  exit: { height: 40 },
  corner: { position: "absolute", left: 24, bottom: 24 },
  pad: { position: "absolute", right: 16, bottom: 16 },
  side: { position: "absolute", top: 0, right: 0, bottom: 0, flexDirection: "row", alignItems: "center" },
});

/** A camera's live picture with all that can be done to it. */
export function CoreControlCamera(props: CoreControlCameraProps) {
  // Decided before the live part is rendered, so none of its hooks run for an inactive camera.
  // Switching back mounts it anew, with no picture, no failure and the controls shown.
  const { active = true, topTextInactive, iconNameInactive, onPressTurnOn } = props;
  if (active) return <LiveCamera {...props} />;
  return (
    <InactiveCameraView
      iconNameInactive={iconNameInactive}
      onPress={onPressTurnOn}
      topTextInactive={topTextInactive}
    />
  );
}

/**
 * An observer, because it reads the device from a store during rendering and has to follow its
 * changes.
 */
const LiveCamera = observer(function LiveCamera(props: CoreControlCameraProps) {
  const { deviceId, variant, online = true, isPrivacyModeActive = false } = props;
  const { isPanTiltActive = false, supportsPTZController = false, supportsBattery = false } = props;
  const { cm } = useTheme();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const device = useStores().devicesStore.getDevice(deviceId);
  const { tour, isOngoing } = useTour();
  const [tourGesture, reportGesture] = useTourGesture();
  const [hasPicture, setHasPicture] = useState(false);
  // Privacy mode unmounts the picture, so whatever was last reported about it doesn't count while
  // the mode is on.
  const isVideoReady = hasPicture && !isPrivacyModeActive;
  const { screenMode, change, canPinch, isFocused } = useScreenMode(
    supportsPTZController,
    isVideoReady,
    reportGesture,
  );
  /** Stays so until the page is opened anew. */
  const [hasFailed, setFailed] = useState(false);
  // Matters in full screen alone; on a page the controls are there whatever this says.
  const [wantsControls, setWantsControls] = useState(true);

  const isPet = variant === CoreControlCameraVariants.PET_CAMERA;
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  const isFull = isTurned || screenMode === ScreenModes.FULL;
  const hasControls = !isFull || wantsControls || isOngoing;
  const outage = device?.isRestarting ? "restarting" : "offline";
  // Being offline outranks a failed connection: a restarting camera that isn't online shows
  // "restarting" even after a timeout, and "connection_failed" appears only while it is online.
  // Without a known device the outage is "offline".
  const failure = !online ? outage : hasFailed ? "connection_failed" : undefined;
  // Checks the type and not the truth of the level, so that an empty battery at 0 is still shown.
  const hasBattery = isVideoReady && supportsBattery && typeof props.batteryLevel === "number";
  // The page's width comes after the spread and so replaces the one that the picture's room may
  // bring.
  const room = { ...usePictureRoom(REST_OF_CAMERA_PAGE), width: usePageSize().width };
  /** What surrounds a porthole is the page's. */
  const isDark = isVideoReady && (!isPet || isFull);
  // Worked out in every mode, as CameraPicture gets this size even while the box around it takes
  // the whole window.
  const place = placePicture(room, device?.isDualLensCamera ? DUAL_LENS_ASPECT_RATIO : VIDEO_ASPECT_RATIO);
  const { width, height } = isFull ? window : place;
  /** Then what a phone has below the picture, or at its lower edge, lies over it. */
  const isRoomy = !isFull && room.width > PHONE_WIDTH;

  const countdown = useRecordingCountdown(device, () => void props.onRemainingRecordDurationFinished?.());
  useFreshThumbnail(device);
  useTalkInSight(device);
  // The flag holds for cameras with a battery, and just while isFocused is true.
  useKeptAwake(deviceId, isFocused && supportsBattery);
  useTourReports();

  useOnChange(screenMode, () => {
    // Leaving full screen forgets that the controls were hidden, so the next full screen starts
    // with them.
    if (screenMode === ScreenModes.NORMAL) setWantsControls(true);
    props.onVideoModeResized?.(screenMode);
  });
  // The tour begins with the picture.
  useOnChange(isPanTiltActive && isOngoing && tour.currentStep === 0, (isInTheWay) => {
    // The parent owns whether the pad is open, so it is asked through the same callback as a
    // press. The change back to false must ask nothing, or the pad would be asked for a second
    // time.
    if (isInTheWay) props.onPressPanTilt?.();
  });

  const tap = () => {
    // On a page a tap on a pet camera counts as a double tap, and on other cameras it does
    // nothing. In full screen it shows or hides the controls, except during the tour, which needs
    // them.
    if (isPet && screenMode === ScreenModes.NORMAL) change("doubleTap");
    else if (isFull && !isOngoing) setWantsControls(!wantsControls);
  };

  // Looked up by name and possibly absent, which is why it is tested before it is rendered.
  const Hint = getSharedComponent("OnboardingProcessCoreControl");
  // Has one place per layout: at the top of the picture when turned or roomy, at its lower edge on
  // a phone's page, and above the buttons in upright full screen. The conditions below exclude
  // each other, so it never shows twice.
  const message = isVideoReady && !isPanTiltActive && <CameraMessage text={props.tagMessage} />;
  const sendHelp = props.sendHelpBanner && (
    <SendHelpRow onPress={props.sendHelpBanner.navigateStatus} text={props.sendHelpBanner.text} />
  );
  // Built once for two places: the picture's lower right corner when the page is roomy, otherwise
  // next to the buttons. In full screen it goes and comes with the controls.
  const pad = hasControls && isPanTiltActive && (
    <PanTiltControl
      onPressPanTiltDirection={(direction) => void props.onPressPanTiltDirection?.(direction)}
      onPressTapPanTiltDirection={(direction) => void props.onPressTapPanTiltDirection?.(direction)}
      smoothPtzEnabled={device?.supportsSmoothPtz ?? false}
      transparentMode={isFull || isRoomy}
    />
  );

  // The second inner view has no style of its own on a page and follows the picture in the flow.
  // In full screen it is positioned absolutely against this outer view, which the picture's box
  // then stretches to the window's size.
  return (
    <View>
      {!isFull && sendHelp}
      <View
        style={[
          styles.picture,
          { width, height, backgroundColor: isDark ? cm.neutral.neutral9 : cm.neutral.neutral1 },
        ]}
      >
        {isPrivacyModeActive ? (
          <PrivacyModeView height={height} onPressTurnOffPrivacyMode={props.onPressTurnOffPrivacyMode} />
        ) : (
          <>
            <CameraPicture
              {...props}
              canPinch={canPinch}
              change={change}
              failure={failure}
              isVideoReady={isVideoReady}
              onConnectionTimeout={() => {
                // Both are needed: the first withdraws the picture and disables the buttons, the
                // second puts a reason in its place instead of the waiting view.
                setHasPicture(false);
                setFailed(true);
              }}
              onTap={tap}
              onVideoReady={() => {
                // An earlier failure isn't cleared here, so its message stays even if a picture is
                // reported later.
                setHasPicture(true);
                props.onVideoReady?.();
              }}
              onVideoRemoved={() => {
                // Without a failure this brings the waiting view back at once, until the next
                // picture is ready.
                setHasPicture(false);
                props.onVideoRemoved?.();
              }}
              place={place}
              screenMode={screenMode}
            />
            {Hint && isVideoReady && (
              <Hint
                active
                component="core-control"
                height={height}
                params={{
                  supportedFeature: supportsPTZController ? "ptzCamera" : "default",
                  panTiltStatus: isPanTiltActive ? "active" : undefined,
                  isMainCoreControl: true,
                  onboardingAction: tourGesture,
                }}
              />
            )}
          </>
        )}
        <View style={[styles.top, isFull && { paddingTop: insets.top }]}>
          {screenMode === ScreenModes.FULL && hasControls && (
            <FullScreenHeader
              {...props}
              hasBattery={hasBattery}
              isDark={failure !== undefined}
              title={props.fullScreenTitle}
            />
          )}
          {isTurned && isOngoing && (
            <View style={[styles.exit, { marginLeft: insets.left }]}>
              <TourExit />
            </View>
          )}
          {isFull && hasControls && sendHelp}
          {!isPrivacyModeActive && (
            <Indicators
              isCentred={isPet && !isFull}
              {...props}
              countdown={countdown}
              isVideoReady={isVideoReady}
              screenMode={screenMode}
            />
          )}
          {(isTurned || isRoomy) && message}
        </View>
        {!isFull && !isRoomy && <View style={styles.bottom}>{message}</View>}
        {isTurned && hasBattery && (
          <View style={[styles.corner, { marginLeft: insets.left }]}>
            <CameraBattery {...props} />
          </View>
        )}
        {isRoomy && pad && <View style={styles.pad}>{pad}</View>}
      </View>
      <View
        style={[
          isTurned && [styles.side, { paddingRight: insets.right + 16 }],
          screenMode === ScreenModes.FULL && [styles.bottom, { paddingBottom: insets.bottom }],
        ]}
      >
        {screenMode === ScreenModes.FULL && message}
        {!isRoomy && pad}
        {hasControls && (
          <CameraSubControls
            {...props}
            disabled={!isVideoReady}
            isChimeActive={props.isChimeActive && !device?.isRingSettled}
            isOverPicture={isFull}
            onSettleRing={(isAnswered) => device?.settleRing(isAnswered)}
            screenMode={screenMode}
          />
        )}
      </View>
    </View>
  );
});
