/*
 * Lays a blurred thumbnail under a camera's live video and lets a `VideoStream` settle which of
 * the two shows. An effect opens the stream on mounting and closes it on unmounting, and the app's
 * suspending and resuming are passed on to it. The stream's `look` drives what is mounted and how
 * the two layers fade; the move view answers through `onReady` and `onRemoved`, and a completed
 * fade through `onFaded`. The caller's callbacks reach the stream through a ref, so they may
 * change at any render without a new stream.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useInsertionEffect, useRef, useState } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useAppState } from "@/common/useAppState";
import { Image, LoadingIndicator } from "@/components";
import { moveTo } from "@/components/motion";
import { useStores } from "@/core/rootStore";
import type { CameraView } from "@/devices/videoBridge";
import { VornixMoveView } from "../move/VornixMoveView";
import { type LoadingStateVersion, type StreamCallbacks, VideoStream } from "./VideoStream";

export interface VideoViewProps extends StreamCallbacks {
  deviceId?: string;
  startMuted?: boolean;
  /** Whether the phone's microphone is off at first. */
  startTalkoverMuted?: boolean;
  /** Shows, blurred, while there is no video. */
  thumbnailUrl?: string;
  onTap?(): void;
  videoViewStyle?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  loadingStateVersion?: LoadingStateVersion;
}

const FADE_MS = 400;

const styles = StyleSheet.create({
  fill: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  thumbnailLayer: { alignItems: "center", justifyContent: "center", pointerEvents: "none" },
  thumbnail: { width: "100%", height: "100%", minHeight: 220 },
  video: { flex: 1, width: "100%", minHeight: 200 },
});

/** The opacities of thumbnail and video. The video comes softly and goes at once. */
function useCrossFade(stream: VideoStream) {
  const { isThumbnailVisible, isVideoVisible } = stream.look;
  // Kept in state so that one value lasts for the whole mount; a new one at each render would cut
  // a running fade off from the view. `Number` turns true into opacity 1 and false into 0.
  const [thumbnail] = useState(() => new Animated.Value(Number(isThumbnailVisible)));
  const [video] = useState(() => new Animated.Value(Number(isVideoVisible)));

  useEffect(() => {
    if (isThumbnailVisible) {
      thumbnail.setValue(1);
      video.setValue(Number(isVideoVisible));
      return;
    }
    const duration = FADE_MS;
    const fade = Animated.parallel([moveTo(thumbnail, 0, { duration }), moveTo(video, 1, { duration })]);
    let isWanted = true;
    // Stopping an animation runs this callback too, so the flag keeps an interrupted fade from
    // counting as a completed one.
    fade.start(() => {
      if (isWanted) stream.onFaded();
    });
    return () => {
      // Has to come before `stop()`, which can run the callback above at once.
      isWanted = false;
      fade.stop();
    };
  }, [isThumbnailVisible, isVideoVisible, stream, thumbnail, video]);

  return { thumbnail, video };
}

/** Shows a camera's live stream, and keeps it alive while it is on the screen. Another camera is another stream. */
export function VideoView(props: VideoViewProps) {
  // The key makes React unmount the old view and its stream when the id changes, so the state
  // below never has to move from one camera to another.
  return <StreamView key={props.deviceId} {...props} />;
}

const StreamView = observer(function StreamView(props: VideoViewProps) {
  const { deviceId = "", thumbnailUrl, loadingStateVersion: version = 1 } = props;
  const { devicesStore } = useStores();
  const device = devicesStore.getDevice(deviceId);
  const view = useRef<CameraView>(null);
  const latestProps = useRef(props);
  const { setAppSuspendedHandler, setAppResumedHandler } = useAppState();
  // Built once per mount, with the version of the first render. The device is looked up at each
  // call instead of being captured, so one that is listed only later can still be found.
  const [stream] = useState(
    () =>
      new VideoStream({
        deviceId,
        version,
        findDevice: () => devicesStore.getDevice(deviceId),
        callbacks: () => latestProps.current,
      }),
  );
  const { isViewMounted, isReloading, isThumbnailVisible } = stream.look;
  const opacity = useCrossFade(stream);
  // Version 1 keeps this layer throughout. In version 2, neither thumbnail nor spinner shows until
  // a view is mounted or a reload is running.
  const hasThumbnailLayer = version === 1 || isReloading || isViewMounted;

  // Insertion effects run before the layout and ordinary effects of the same commit, so callbacks
  // fired from those already see the new props.
  useInsertionEffect(() => {
    latestProps.current = props;
  });
  useEffect(() => {
    setAppSuspendedHandler(() => stream.suspend());
    setAppResumedHandler(() => stream.resume());
    void stream.open();
    return () => stream.close();
  }, [stream, setAppSuspendedHandler, setAppResumedHandler]);
  // Photos, recordings and turns go through the view that shows the camera.
  useEffect(() => {
    // Filling a ref causes no render, so `isViewMounted` is a dependency in order to run this
    // again once the view is there.
    if (!device || !isViewMounted) return;
    device.setCameraViewRef({ current: view.current });
    return () => device.setCameraViewRef(null);
  }, [device, isViewMounted]);

  return (
    <View onLayout={props.onLayout} style={styles.fill}>
      {hasThumbnailLayer && (
        <Animated.View style={[styles.fill, styles.thumbnailLayer, { opacity: opacity.thumbnail }]}>
          {thumbnailUrl !== undefined && (
            <Image
              blurRadius={16}
              resizeMode="cover"
              source={{ uri: thumbnailUrl }}
              style={styles.thumbnail}
            />
          )}
          {isThumbnailVisible && (
            <LoadingIndicator size={version === 2 && isReloading ? "extra-large" : "small"} />
          )}
        </Animated.View>
      )}
      <Animated.View style={[styles.fill, { opacity: opacity.video }]}>
        {isViewMounted && deviceId !== "" && (
          <VornixMoveView
            ref={view}
            deviceId={deviceId}
            onTap={() => props.onTap?.()}
            onVideoReady={stream.onReady}
            onVideoRemoved={stream.onRemoved}
            startMuted={props.startMuted}
            startTalkoverMuted={props.startTalkoverMuted ?? true}
            style={[styles.video, props.videoViewStyle]}
          />
        )}
      </Animated.View>
    </View>
  );
});
