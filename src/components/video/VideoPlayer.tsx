/*
 * Draws a video with its own controls in place of the native ones. Taps, the seek bar and the
 * paused prop only send commands to the player; what the screen shows as playing, loading or
 * failed comes back through the player's events. A separate hook decides whether the controls are
 * visible, from the playing state and the touches it is told of, and reports each change to the
 * owner.
 */
import { useEventListener } from "expo";
import { useVideoPlayer, VideoView } from "expo-video";
import { useCallback, useEffect, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { useLatest } from "@/common/useLatest";
import { translate } from "@/core/i18n";
import { StringUtils } from "@/core/strings";
import { calmPlay } from "@/platform/interruptedPlay";
import { LinearSlider } from "@/platform/linearSlider";
import { Icon } from "../icon/Icon";
import { LoadingIndicator } from "../loading/LoadingIndicator";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";

export interface VideoPlayerProps {
  source: { uri: string };
  /**
   * When left out, the video plays as soon as it is mounted. Only a change of this value commands
   * the player again, so a pause by the user outlasts other renders.
   */
  paused?: boolean;
  /**
   * Shows the spinner in addition to the times when the player itself reports loading.
   */
  isLoading?: boolean;
  onPlay?: () => void;
  /**
   * Follows the player's own event, so it reports every stop of playback and not just a tap on
   * pause.
   */
  onPause?: () => void;
  onEnd?: () => void;
  onBack?: () => void;
  /**
   * Also called once after mounting, because the controls start out visible.
   */
  onShowControls?: () => void;
  onHideControls?: () => void;
  /** Of the played part of the seek bar. */
  seekColor?: string;
  title?: string;
  /** Leaves out the back button and the title. */
  disableTopControls?: boolean;
  /** Offers play and pause in the middle of the picture. */
  enableCenterControls?: boolean;
  /**
   * Only keeps the controls from being drawn; their timer and the two callbacks above run on.
   */
  hideControls?: boolean;
  /** A tap on the picture pauses or plays, too. */
  tapAnywhereToPause?: boolean;
  videoAspectRatio?: number;
  playInBackground?: boolean;
  /** Beneath a call or the phone's own sheets it always plays on. */
  playWhenInactive?: true;
  /** In a window lower than the picture is wide, the picture keeps to its height. */
  isLandscape?: boolean;
  /** The player has no button to delete the video, and none for the full screen. */
  disableDelete?: true;
  toggleResizeModeOnFullscreen?: false;
  style?: StyleProp<ViewStyle>;
}

/**
 * Milliseconds. The test beside this file advances its clock by the same 5000.
 */
const CONTROLS_TIME = 5000;
const WHITE = "#ffffff";

const styles = StyleSheet.create({
  frame: { width: "100%", backgroundColor: "#000000", overflow: "hidden" },
  low: { maxHeight: "100%" },
  fill: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 },
  // A browser stretches a video by its size only, not by its edges.
  video: { width: "100%", height: "100%" },
  controls: {
    justifyContent: "space-between",
    pointerEvents: "box-none",
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  },
  row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 12, gap: 8, minHeight: 44 },
  centre: { alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  seek: { flex: 1 },
  unavailable: { color: WHITE, textAlign: "center", margin: 24 },
  time: { color: WHITE, fontVariant: ["tabular-nums"] },
});

/** A video with controls over it that go by themselves. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { source, paused = false, playInBackground = false, hideControls = false } = props;
  const { uri } = source;
  const player = useVideoPlayer({ uri }, (created) => {
    // In seconds, so the time and the seek bar move four times a second. Without an interval the
    // player sends no timeUpdate events.
    created.timeUpdateEventInterval = 0.25;
  });
  const [isPlaying, setPlaying] = useState(false);
  // Starts from the player's present status, as statusChange tells only of later changes.
  const [status, setStatus] = useState(player.status);
  const [time, setTime] = useState(0);
  const { isShown, toggle, keep } = useControls(props, isPlaying);

  useEffect(() => {
    player.staysActiveInBackground = playInBackground;
  }, [player, playInBackground]);
  // Runs after mounting and then only when the player or the prop changes. Depending on isPlaying
  // here would undo each tap of the user.
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  // The one place that sets isPlaying. The button therefore shows what the player really does,
  // even when playback starts or stops without a tap.
  useEventListener(player, "playingChange", ({ isPlaying: playing }) => {
    setPlaying(playing);
    if (playing) props.onPlay?.();
    else props.onPause?.();
  });
  useEventListener(player, "statusChange", (change) => setStatus(change.status));
  useEventListener(player, "timeUpdate", ({ currentTime }) => setTime(currentTime));
  useEventListener(player, "playToEnd", () => props.onEnd?.());

  const togglePlaying = () => {
    // A video at its end, say at 60 of 60 seconds, has to start over, as play alone would leave it
    // there. The check for a duration above 0 matters before loading, when 0 of 0 would count as
    // the end. An endless duration is never reached, so such a video just plays.
    if (isPlaying) player.pause();
    else if (player.duration > 0 && player.currentTime >= player.duration) player.replay();
    else player.play();
    // Brings the controls back if they had gone and gives them their full time again.
    keep();
  };

  // Unknown until the video is there, and endless for one that is still being filmed.
  const duration = Number.isFinite(player.duration) ? player.duration : 0;
  // Names what a tap will do, not the present state. The picture carries this label when a tap on
  // it pauses, and so does the centre button.
  const playOrPause = translate(isPlaying ? "components.videoPlayer.pause" : "components.videoPlayer.play");

  // Later children lie over earlier ones: picture, tap area, error text, controls, spinner. The
  // tap area must stay below the controls or it would take their presses; box-none on the controls
  // lets taps between their rows fall through to it.
  return (
    <View
      style={[
        styles.frame,
        { aspectRatio: props.videoAspectRatio ?? VIDEO_ASPECT_RATIO },
        props.isLandscape && styles.low,
        props.style,
      ]}
    >
      <VideoView
        ref={calmPlay}
        contentFit="contain"
        nativeControls={false}
        player={player}
        style={styles.video}
      />
      <Touchable
        accessibilityLabel={props.tapAnywhereToPause ? playOrPause : props.title}
        activeOpacity={1}
        onPress={props.tapAnywhereToPause ? togglePlaying : toggle}
        style={styles.fill}
      />
      {status === "error" && (
        <View accessibilityLiveRegion="polite" style={[styles.fill, styles.centre]}>
          <Text version={2} tx="videoPlayer.unavailable" style={styles.unavailable} />
        </View>
      )}
      {isShown && !hideControls && (
        <View style={[styles.fill, styles.controls]}>
          <View style={styles.row}>
            {!props.disableTopControls && (
              <>
                <Touchable accessibilityLabel={translate("common.back")} hitSlop={10} onPress={props.onBack}>
                  <Icon name="back" size={24} color={WHITE} />
                </Touchable>
                <Text version={2} preset="button" numberOfLines={1} text={props.title} style={styles.time} />
              </>
            )}
          </View>
          <View style={styles.row}>
            <Text
              version={2}
              preset="finePrint"
              text={StringUtils.convertTimePlayer(time)}
              style={styles.time}
            />
            <View style={styles.seek}>
              <LinearSlider
                accessibilityLabel={translate("components.videoPlayer.position")}
                maximumTrackTintColor="rgba(255, 255, 255, 0.4)"
                maximumValue={duration || 1}
                minimumTrackTintColor={props.seekColor ?? WHITE}
                onSlidingComplete={keep}
                onValueChange={(next) => {
                  // Setting the time is what seeks; it happens for each value while the thumb is
                  // dragged.
                  player.currentTime = next;
                  // Moves the thumb and the clock at once instead of waiting for the next
                  // timeUpdate.
                  setTime(next);
                }}
                testID="videoPlayer_seek"
                thumbTintColor={props.seekColor ?? WHITE}
                value={time}
              />
            </View>
            <Text
              version={2}
              preset="finePrint"
              text={StringUtils.convertTimePlayer(duration)}
              style={styles.time}
            />
          </View>
          {props.enableCenterControls && status !== "error" && (
            <View style={[styles.fill, styles.centre]}>
              <Touchable
                accessibilityLabel={playOrPause}
                hitSlop={8}
                onPress={togglePlaying}
                testID="videoPlayer_play"
              >
                <Icon
                  name={isPlaying ? "devicesControlsMediaControlsPause" : "devicesControlsMediaControlsPlay"}
                  size={48}
                  color={WHITE}
                />
              </Touchable>
            </View>
          )}
        </View>
      )}
      {(props.isLoading || status === "loading") && <LoadingIndicator />}
    </View>
  );
}

/** The controls go a while after the last touch, but stay while the video stands still. */
function useControls({ onShowControls, onHideControls }: VideoPlayerProps, isPlaying: boolean) {
  const [isShown, setShown] = useState(true);
  // The number itself is never shown. It changes with each touch so that the timer effect runs
  // again even when the controls are already visible and setShown(true) changes nothing.
  const [touches, setTouches] = useState(0);
  const report = useLatest((shown: boolean) => (shown ? onShowControls : onHideControls)?.());
  useEffect(() => {
    report(isShown);
  }, [report, isShown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each touch gives the full time again.
  useEffect(() => {
    // No timer runs while the controls are hidden or the video is paused. Pausing 3 seconds after
    // a touch drops the 2 that were left, and playing again starts a full 5.
    if (!isShown || !isPlaying) return;
    const timer = setTimeout(() => setShown(false), CONTROLS_TIME);
    // Clears the old timer before each new run and on unmounting; otherwise an earlier touch's
    // timer would hide the controls too soon.
    return () => clearTimeout(timer);
  }, [isShown, isPlaying, touches]);
  // Both functions update from the previous state and so need no dependencies. A toggle that shows
  // the controls starts the timer through isShown, without counting a touch.
  return {
    isShown,
    toggle: useCallback(() => setShown((shown) => !shown), []),
    keep: useCallback(() => {
      setShown(true);
      setTouches((count) => count + 1);
    }, []),
  };
}
