import { useEffect, useMemo, useRef } from "react";
import { type ScrollView as PlainScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { Size } from "@/common/pageSize";
import { VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { useLatest } from "@/common/useLatest";
import { Touchable } from "@/components/pressable/Touchable";
import type { Point } from "@/core/geometry";
import { VornixPlatform } from "@/core/platform";
import { ScreenModes } from "@/devices/control";
import { ScrollView } from "@/platform/scroll";
import { VideoView, type VideoViewProps } from "../stream/VideoView";
import { DUAL_LENS_ASPECT_RATIO } from "./framing";
import { useTaps } from "./useTaps";

export interface VideoComponentProps extends VideoViewProps {
  screenMode: ScreenModes;
  isVideoReady: boolean;
  /** Of the picture, while it doesn't fill the screen. */
  videoViewHeight?: number;
  videoViewWidth?: number;
  isDualLensCamera?: boolean;
  /** In a picture that fills an upright screen: what to bring to the middle. */
  scrollToPosition?: Point;
  /** What the camera shows, for those who can't see it. */
  label?: string;
  /** The fingers on the picture are not tapping. */
  isBusy?: () => boolean;
  onDoubleTap?: (touch: { inView: Point; onScreen: Point }) => void;
}

const SCROLL_DELAY_MS = 100;
const HINT_DELAY_MS = 500;
const HINT_MS = 300;
const HINT_TRAVEL = 50;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  untouched: { flex: 1, pointerEvents: "none" },
});

/** What shows of the picture, and the room that it takes, which may be more. */
function useSizes(props: VideoComponentProps): { visible: Size; content: Size } {
  const { screenMode, videoViewHeight = 300, isDualLensCamera } = props;
  const { width, height } = useWindowDimensions();
  const ratio = isDualLensCamera ? DUAL_LENS_ASPECT_RATIO : VIDEO_ASPECT_RATIO;
  const isFull = screenMode === ScreenModes.FULL;
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  const visible =
    isFull || isTurned
      ? { width, height }
      : { width: props.videoViewWidth ?? width, height: videoViewHeight };
  // A window as long as the picture has room for all of it.
  if (isTurned || (isFull && width > height)) return { visible, content: visible };
  if (isDualLensCamera && !isFull)
    return { visible, content: { width: visible.width, height: visible.width / ratio } };
  const { height: side } = visible;
  return { visible, content: { width: Math.max(ratio * side, visible.width), height: side } };
}

/** A live picture that can be moved to and fro where it is larger than its place. */
export function VideoComponent(props: VideoComponentProps) {
  const {
    screenMode,
    isVideoReady,
    videoViewHeight,
    videoViewWidth,
    isDualLensCamera = false,
    scrollToPosition,
    label,
    isBusy,
    onDoubleTap,
    startMuted: isMuted,
    ...stream
  } = props;
  const scrollView = useRef<PlainScrollView>(null);
  const { visible, content } = useSizes(props);
  const isFull = screenMode === ScreenModes.FULL;
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  const isTall = isDualLensCamera && !isFull && !isTurned;
  const { noteTouch, press } = useTaps({
    onTap: () => props.onTap?.(),
    onDoubleTap: (touch) => onDoubleTap?.(touch),
  });
  // A running stream would begin anew with another beginning.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const startMuted = useMemo(() => isMuted, [isVideoReady]);

  const center = useLatest(() => {
    const x = isDualLensCamera || isTurned ? 0 : (content.width - visible.width) / 2;
    scrollView.current?.scrollTo({ x, y: 0, animated: false });
  });

  // The next stream starts from the middle, too.
  useEffect(() => {
    if (!isVideoReady && !isDualLensCamera) center();
  }, [isVideoReady, isDualLensCamera, center]);

  const middle = isFull && scrollToPosition ? scrollToPosition.x - visible.width / 2 : undefined;
  const furthest = content.width - visible.width;
  useEffect(() => {
    if (middle === undefined) return;
    const x = Math.min(Math.max(middle, 0), furthest);
    const timer = setTimeout(
      () => scrollView.current?.scrollTo({ x, y: 0, animated: true }),
      SCROLL_DELAY_MS,
    );
    return () => clearTimeout(timer);
  }, [middle, furthest]);

  const hasHint = isTall && isVideoReady;
  useEffect(() => {
    if (!hasHint) return;
    const scrollTo = (y: number) => scrollView.current?.scrollTo({ y, animated: true });
    const down = setTimeout(() => scrollTo(HINT_TRAVEL), HINT_DELAY_MS);
    const back = setTimeout(() => scrollTo(0), HINT_DELAY_MS + HINT_MS);
    return () => {
      clearTimeout(down);
      clearTimeout(back);
    };
  }, [hasHint]);

  // There the maker's own view takes the touches, and tells of taps.
  const isTouchedItself = VornixPlatform.isIOS && isTurned;
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={content}
      horizontal={!isTall}
      nestedScrollEnabled
      onContentSizeChange={center}
      ref={scrollView}
      scrollEnabled={!isTurned}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={styles.fill}
    >
      <View onStartShouldSetResponderCapture={noteTouch} style={content}>
        <Touchable
          accessibilityLabel={label}
          activeOpacity={1}
          disabled={isTouchedItself}
          onPress={() => !isBusy?.() && press()}
          style={styles.fill}
          testID="VideoContent"
        >
          <View style={isTouchedItself ? styles.fill : styles.untouched}>
            <VideoView {...stream} startMuted={startMuted} />
          </View>
        </Touchable>
      </View>
    </ScrollView>
  );
}
