/*
 * Stacks two layers in the same box and crossfades them: a waiting layer that takes no touches,
 * and a picture layer holding either the video or the reason there is none. Readiness and failure
 * come in as props, and together they decide which layer is visible. Touches on the picture layer
 * go through the gestures object, whose transform moves and enlarges that same layer, while the
 * video reports readiness, removal, timeout and taps back through the callbacks in the props.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Size } from "@/common/pageSize";
import { moveTo } from "@/components/motion";
import { CoreControlCameraVariants } from "@/core/enums";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { ScreenModes } from "@/devices/control";
import { FOLLOWS_FINGER } from "@/platform/touchAction";
import type { CoreControlCameraProps } from "./cameraProps";
import { PetCameraVideoView } from "./PetCameraVideoView";
import type { Pinch } from "./PictureGestures";
import { EmptyBattery, NoPicture, type NoPictureReason, Waiting } from "./pictureOverlays";
import { usePictureTouches } from "./usePictureTouches";
import { VideoComponent } from "./VideoComponent";

const FADE = { duration: 400 };

const styles = StyleSheet.create({
  layer: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  untouched: { pointerEvents: "none" },
});

/** The picture comes softly and goes at once; what shows before it does the opposite. */
function useFade(isShown: boolean) {
  // Made once, and at 1 if there is something to show on the first render, so that a picture
  // already there doesn't fade in again.
  const [opacity] = useState(() => new Animated.Value(Number(isShown)));
  useEffect(() => {
    if (!isShown) {
      opacity.setValue(0);
      return;
    }
    // The cleanup stops a running fade before the effect runs again or the component goes, so a
    // hide in the middle of it isn't painted over by later frames.
    const fade = moveTo(opacity, 1, FADE);
    fade.start();
    return () => fade.stop();
  }, [isShown, opacity]);
  // The exact complement of the opacity: at 0.25 this is 0.75, and when the picture is set to 0
  // this is back at 1 at once.
  const [rest] = useState(() => opacity.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }));
  return [opacity, rest];
}

/** Since Android 15 apps reach under the system's buttons, of which not every phone tells how wide they are. */
const BUTTONS_WIDTH = 48;
const EDGE_TO_EDGE_VERSION = 35;

/** The middle of what a bar of the system leaves free. */
function useSidewaysShift(): number {
  const { left, right } = useSafeAreaInsets();
  if (!VornixPlatform.isAndroid) return 0;
  // An inset of 0 on the right counts as unknown, hence || and not ??. With 30 on the left and 0
  // on the right this gives -18 from version 35 on, and 30 below it.
  return left - (right || (VornixPlatform.version >= EDGE_TO_EDGE_VERSION ? BUTTONS_WIDTH : 0));
}

interface CameraPictureProps extends CoreControlCameraProps {
  screenMode: ScreenModes;
  change: (gesture: Pinch | "doubleTap") => void;
  canPinch: boolean;
  isVideoReady: boolean;
  failure: NoPictureReason | undefined;
  /** What it takes while it doesn't fill the screen. */
  place: Size;
  onConnectionTimeout: () => void;
  onTap: () => void;
}

/** The live picture under the fingers, what shows until it is there, or why it isn't. */
export const CameraPicture = observer(function CameraPicture(props: CameraPictureProps) {
  const { deviceId, screenMode, isVideoReady, failure, isLowBattery = false } = props;
  const device = useStores().devicesStore.getDevice(deviceId);
  const isPet = props.variant === CoreControlCameraVariants.PET_CAMERA;
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  // A failure ends the waiting just as a picture does, because its message lies in the picture
  // layer and would stay at opacity 0 otherwise.
  const hasOutcome = isVideoReady || failure !== undefined;
  const [pictureOpacity, waitingOpacity] = useFade(hasOutcome);
  const shift = useSidewaysShift();
  // The handlers are attached only while pinching is allowed, but the transform applies
  // regardless, so an enlargement outlives a moment without handlers.
  const { gestures, pictureRef, touchedPoint, onDoubleTap } = usePictureTouches({
    screenMode,
    change: props.change,
    isPet,
    height: props.place.height,
  });
  const Video = isPet ? PetCameraVideoView : VideoComponent;

  return (
    <>
      <Animated.View style={[styles.layer, styles.untouched, { opacity: waitingOpacity }]}>
        {isLowBattery ? <EmptyBattery /> : <Waiting isOver={hasOutcome} thumbnailUrl={props.thumbnailUrl} />}
      </Animated.View>
      <Animated.View
        ref={pictureRef}
        {...(props.canPinch && gestures.handlers)}
        style={[
          styles.layer,
          !isVideoReady && styles.untouched,
          isTurned && FOLLOWS_FINGER,
          {
            opacity: pictureOpacity,
            transform: [{ translateX: isTurned ? shift : 0 }, ...gestures.transform],
          },
        ]}
      >
        {failure && <NoPicture reason={failure} />}
        {!failure && !isLowBattery && (
          <Video
            deviceId={deviceId}
            isBusy={() => gestures.isBusy}
            isDualLensCamera={device?.isDualLensCamera}
            isVideoReady={isVideoReady}
            label={props.fullScreenTitle}
            loadingStateVersion={2}
            onConnectionTimeout={props.onConnectionTimeout}
            onDoubleTap={onDoubleTap}
            onTap={props.onTap}
            onVideoReady={props.onVideoReady}
            onVideoRemoved={props.onVideoRemoved}
            screenMode={screenMode}
            scrollToPosition={touchedPoint}
            startMuted={props.isMuted}
            startTalkoverMuted={props.startTalkoverMuted}
            thumbnailUrl={props.thumbnailUrl}
            videoViewHeight={props.place.height}
            videoViewWidth={props.place.width}
          />
        )}
      </Animated.View>
    </>
  );
});
