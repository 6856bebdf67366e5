/*
 * Shows one camera's stream with header, controls and messages around it, or a text in its place
 * when something stands in the way. An obstacle is looked for on the first render and later
 * whenever the device changes; once there is one, the stream is unmounted and the text stays. A
 * tap on the picture flips `isShown`, and an effect passes this on to the animations that move
 * header and footer. VideoView reports when the video comes and goes, and that state reaches both
 * the live tag and the controls. Orientation decides the layout and what `isShown` means for the
 * controls.
 */
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { Animated, StatusBar, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { usePictureFrame } from "@/common/pictureRoom";
import { useEnableOrientationRotation } from "@/common/useEnableOrientationRotation";
import { useOrientation } from "@/common/useOrientation";
import { Screen, SnackbarDuration, Tag, Text } from "@/components";
import { moveTo } from "@/components/motion";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { SendHelpBanner, SendHelpButton } from "../SendHelp";
import { useFreshThumbnail } from "../stream/useFreshThumbnail";
import { useRecordingCountdown } from "../stream/useRecordingCountdown";
import { useTalkInSight } from "../stream/useTalkInSight";
import { VideoView } from "../stream/VideoView";
import { BACKGROUNDS, ON_PICTURE } from "./colors";
import { ControlsView } from "./controls/ControlsView";
import { InsetToast } from "./InsetToast";
import { LiveViewHeader } from "./LiveViewHeader";
import { type Obstacle, obstacleOf } from "./liveViewState";
import { useAnimatedControls } from "./useAnimatedControls";

/** Where the controls have room in one line, below the picture. */
const WIDTH_FOR_LINE = 720;
/**
 * Used twice: it is the strip kept free below the picture when the controls are in one line, and
 * part of the height that the frame sets aside. A change of the controls' real height has to be
 * followed here.
 */
const LINE_HEIGHT = 132;
const HEADER_HEIGHT = 48;
const LEAVE_DELAY_MS = 100;
const BACKGROUND_CHANGE = { duration: 100, onScript: true };

/**
 * Layers over the picture use "box-none": they take no touches themselves, so a tap between their
 * children still reaches the picture, while buttons in them work.
 */
const styles = StyleSheet.create({
  // A browser shrinks a page until what lies beside the screen, such as hidden controls, fits into it.
  page: { flex: 1, overflow: "hidden" },
  grow: { flex: 1 },
  column: { flex: 1, width: "100%", alignSelf: "center" },
  picture: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  aboveControls: { bottom: LINE_HEIGHT },
  header: { zIndex: 2 },
  hiddenHeader: { position: "absolute", left: 0, right: 0, pointerEvents: "none" },
  message: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 30, gap: 8 },
  messageText: { textAlign: "center", color: ON_PICTURE.dark },
  overPicture: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: "box-none" },
  indicators: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    minHeight: 56,
    pointerEvents: "box-none",
  },
  sideIndicators: { flexDirection: "column", alignItems: "flex-start", paddingTop: 24, paddingLeft: 24 },
  gap: { flex: 1, pointerEvents: "none" },
  footer: { position: "absolute", bottom: 0, right: 0, zIndex: 1, pointerEvents: "box-none" },
  wideFooter: { left: 0 },
  highFooter: { top: 0 },
});

/** The colour behind the picture, which changes softly. */
function useBackground(level: keyof typeof BACKGROUNDS) {
  // Colours are addressed by their position in BACKGROUNDS, since an animated value has to be a
  // number. Keys and values come in the same order, so index and colour match. A change between
  // two that aren't neighbours passes through the colours in between.
  const levels = Object.keys(BACKGROUNDS);
  const target = levels.indexOf(level);
  // Starts at the target, so the first render shows the right colour without a change. The
  // initializer keeps one value for the life of the page.
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => {
    const change = moveTo(value, target, BACKGROUND_CHANGE);
    change.start();
    // Stops a change that is still running before the next one starts, or when the page closes.
    return () => change.stop();
  }, [value, target]);
  return value.interpolate({
    inputRange: levels.map((_, index) => index),
    outputRange: Object.values(BACKGROUNDS),
  });
}

/** One camera, as large as the screen. */
export const LiveView = observer(function LiveView() {
  const { vornixDeviceId, talkEnabled = false, startMuted = true } = useRouteParams("liveView");
  const navigation = useAppNavigation();
  const { typography } = useTheme();
  const insets = useSafeAreaInsets();
  const isLandscape = useOrientation();
  const device = useStores().devicesStore.getDevice(vornixDeviceId);
  // Worked out before the first render, so a camera that is known to be offline never mounts a
  // stream.
  const [obstacle, setObstacle] = useState<Obstacle | undefined>(() => obstacleOf(device));
  const [isVideoReady, setVideoReady] = useState(false);
  // Held here because stream and controls both need it: the button in the controls flips it, and
  // the stream gets the same value.
  const [isMuted, setMuted] = useState(startMuted);
  const [isLeaving, setLeaving] = useState(false);
  const [toast, setToast] = useState<string>();
  // Keeps its identity between renders, so the toast isn't handed a new callback each time the
  // page renders.
  const hideToast = useCallback(() => setToast(undefined), []);
  // Upright it shows header and controls; in landscape it takes the controls away.
  const [isShown, setShown] = useState(!isLandscape);
  const countdown = useRecordingCountdown(device);
  const { headerTransform, headerOpacity, footerTransform, toggleHeaderFooter } = useAnimatedControls();
  const isActive = obstacle === undefined;
  // With an obstacle the header stays in either orientation, since it holds the way back. With a
  // picture it shows upright only, and just while `isShown` is true.
  const hasHeader = !isActive || (isShown && !isLandscape);
  const { width } = useWindowDimensions();
  // At a width of 720 the controls stand in one line below the picture; at 719 they lie over it.
  // Landscape never has the line, however wide it is.
  const hasLine = !isLandscape && width >= WIDTH_FOR_LINE;
  // Header and line together take 48 + 132 = 180. The frame is applied only while the header is
  // there.
  const frame = usePictureFrame(HEADER_HEIGHT + LINE_HEIGHT);
  const backgroundColor = useBackground(!isActive ? "message" : hasHeader ? "withControls" : "alone");
  // Undefined until the device and its full model are known, or if the model has no such widget;
  // ControlsView is rendered all the same.
  const controls = device?.fullModel?.widget_config.find(({ type }) => type === "liveview")?.controls;

  useEnableOrientationRotation();
  // Turning the phone brings the controls back into sight: upright that is `isShown` true, on its
  // side false. The footer's `aria-hidden` relies on this reversal, as it hides the controls when
  // `isShown` equals `isLandscape`.
  useEffect(() => setShown(!isLandscape), [isLandscape]);
  // The one place that starts the animation, so a tap and a turn of the phone both end up here by
  // way of `isShown`.
  useEffect(() => toggleHeaderFooter(isShown), [isShown, toggleHeaderFooter]);
  // What has come in between stays until the camera is opened anew.
  const current = obstacleOf(device);
  // The first obstacle wins: if the camera goes offline and comes back, the offline text stays. A
  // failed connection is set directly by the stream's timeout.
  useEffect(() => setObstacle((known) => known ?? current), [current]);
  // Set when the stream has been suspended too long. The timer is cleared on unmount, so a user
  // who goes back within these 100 ms doesn't go back twice.
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(navigation.goBack, LEAVE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isLeaving, navigation]);
  useFreshThumbnail(device);
  useTalkInSight(device);

  // In landscape the header over an active picture is taken out of the layout, which gives the
  // picture its height; upright it keeps its place even when it is moved away. The message texts
  // are looked up by the obstacle's name, so a new obstacle needs a title and a subtitle under
  // `liveView.failMessages`. The controls need both a device and an active picture, while the help
  // button and the toast stay with an obstacle too.
  return (
    <Screen isWide testID="liveView" unsafe>
      {VornixPlatform.isIOS && (
        <StatusBar animated hidden={isActive && !isLandscape && !isShown} showHideTransition="fade" />
      )}
      <Animated.View style={[styles.page, { backgroundColor, paddingTop: insets.top }]}>
        <View style={[styles.column, hasHeader && frame]}>
          <Animated.View
            aria-hidden={!hasHeader}
            style={[
              styles.header,
              isActive && isLandscape && styles.hiddenHeader,
              isActive && { opacity: headerOpacity, transform: headerTransform },
            ]}
          >
            <LiveViewHeader
              onBack={navigation.goBack}
              onSettings={() => navigation.navigate("deviceLanding", { vornixDeviceId })}
              title={device?.name ?? ""}
            />
          </Animated.View>
          <View style={styles.grow}>
            {isActive ? (
              <View style={[styles.picture, hasLine && hasHeader && styles.aboveControls]}>
                <VideoView
                  deviceId={vornixDeviceId}
                  onConnectionTimeout={() => setObstacle("connection_failed")}
                  onSuspendTimeout={() => setLeaving(true)}
                  onTap={() => setShown((shown) => !shown)}
                  onVideoReady={() => setVideoReady(true)}
                  onVideoRemoved={() => setVideoReady(false)}
                  startMuted={isMuted}
                  startTalkoverMuted
                  thumbnailUrl={device?.thumbnailUrl}
                />
              </View>
            ) : (
              <View style={styles.message}>
                <Text
                  style={[styles.messageText, typography.styles.semiBold]}
                  tx={`liveView.failMessages.${obstacle}.title`}
                />
                <Text style={styles.messageText} tx={`liveView.failMessages.${obstacle}.subtitle`} />
              </View>
            )}
            <View style={styles.overPicture}>
              {!isLandscape && <SendHelpBanner />}
              <View style={[styles.indicators, isLandscape && styles.sideIndicators]}>
                {isActive && isVideoReady && <Tag deviceType="camera" status="LIVE" tx="liveView.live" />}
                {isActive && countdown !== "" && (
                  <Text
                    style={{
                      fontSize: typography.sizes.h3,
                      color: hasHeader ? ON_PICTURE.dark : ON_PICTURE.light,
                    }}
                    text={countdown}
                  />
                )}
                {!isLandscape && <View style={styles.gap} />}
                <SendHelpButton device={device} />
              </View>
              <InsetToast
                duration={SnackbarDuration.SHORT}
                onDismiss={hideToast}
                subtitle={toast}
                visible={toast !== undefined}
              />
            </View>
            {isActive && device && (
              <Animated.View
                aria-hidden={isShown === isLandscape}
                style={[
                  styles.footer,
                  isLandscape ? styles.highFooter : styles.wideFooter,
                  { transform: footerTransform },
                ]}
              >
                <ControlsView
                  controlsConfig={controls}
                  device={device}
                  isInLine={hasLine}
                  isLandscape={isLandscape}
                  onShowToast={setToast}
                  startMuted={isMuted}
                  talkEnabled={talkEnabled}
                  toggleMuted={() => setMuted((muted) => !muted)}
                  videoReady={isVideoReady}
                />
              </Animated.View>
            )}
          </View>
        </View>
      </Animated.View>
    </Screen>
  );
});
