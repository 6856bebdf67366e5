/*
 * Shows clips on a horizontal strip that scrolls along with the one playing, and asks the caller
 * for another when the user drags, presses a marker or an arrow, or when the clip is nearly over.
 * The caller answers with a new initialClip, which resets the selection and, while following is
 * on, scrolls the strip. Touching the strip switches following off, and letting go switches it on
 * again after a short delay. Positions on the strip are counted from the start of the shown range,
 * but indexes given to the caller are places in the full list.
 */
import { useEffect, useRef, useState } from "react";
import { type ScrollView as PlatformScrollView, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { DateTimeUtils } from "@/core/dateTime";
import { ScrollView } from "@/platform/scroll";
import { isMotionReduced } from "../motion";
import { ClipMarker } from "./ClipMarker";
import { ClipNavigation } from "./ClipNavigation";
import { getColors } from "./kinds";
import { clipAt, directionsFrom, type Step, stepFromClip, stepFromTime } from "./navigation";
import { TimeMarkers, VerticalMarkerLine } from "./TimeMarkers";
import {
  type Clip,
  DIMENSIONS,
  filterClips,
  getFormattedTime,
  indexOfClip,
  MARGIN_HORIZONTAL,
  MAX_HOUR,
  MIN_HOUR,
  offsetOf,
  rangeOf,
  SHOWN_SECONDS,
  startOf,
  stripWidth,
  type TimeRange,
  timeAt,
  timeOfDay,
} from "./timeScale";

export interface TimeLineProps {
  /** Everything that can be played, the oldest first. */
  clips: readonly Clip[];
  /** The clip that plays, with its position. */
  initialClip?: Clip;
  /** Asks for a clip by its place in `clips`, from a second on. A place outside of the list means no clip. */
  onScrollEnds: (index: number, second: number) => void;
}

/** The strip goes back to following the clip so long after it was let go. */
const FOLLOW_DELAY = 100;
/**
 * Seconds before the end at which the next clip is asked for: at 11.6 of 12 only 0.4 are left.
 */
const NEARLY_OVER = 0.5;

const styles = StyleSheet.create({ frame: { ...DIMENSIONS, overflow: "hidden" } });

interface Strip {
  source?: readonly Clip[];
  shown: readonly Clip[];
  range: TimeRange;
}

/** The shown clips and their range. An empty list leaves the strip as it was. */
function useStrip(clips: readonly Clip[]): Strip {
  const [strip, setStrip] = useState<Strip>({ shown: [], range: { min: MIN_HOUR, max: MAX_HOUR } });
  if (strip.source === clips) return strip;
  const shown = filterClips(clips, SHOWN_SECONDS);
  // source is noted even when nothing is shown. Without that the strip would be set again at every
  // draw, without end.
  const next = { ...strip, source: clips, ...(shown.length > 0 && { shown, range: rangeOf(shown) }) };
  setStrip(next);
  return next;
}

/** The clip that plays, until the user chooses another one. */
function useSelection(initialClip: Clip | undefined) {
  const [selection, setSelection] = useState({ initialClip, clip: initialClip });
  // Each new object counts, even for the same clip with a later position, so a choice of the user
  // lasts until then.
  const isStale = selection.initialClip !== initialClip;
  if (isStale) setSelection({ initialClip, clip: initialClip });
  const select = (clip: Clip | undefined) => setSelection({ initialClip, clip });
  return [isStale ? initialClip : selection.clip, select] as const;
}

/** The clips of a camera by their time of day, below the player that shows them. No page shows it. */
export function TimeLine({ clips, initialClip, onScrollEnds }: TimeLineProps) {
  const theme = useTheme();
  const { shown, range } = useStrip(clips);
  const [selected, select] = useSelection(initialClip);
  const [isFollowing, setFollowing] = useState(true);
  const [noClipTime, setNoClipTime] = useState(() => new Date());
  const [directions, setDirections] = useState({ prev: true, next: false });
  const scrollView = useRef<PlatformScrollView>(null);
  const followTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(followTimer.current), []);

  const { min } = range;
  // onScrollEnds is among the dependencies, so the caller should keep the same function: a new one
  // scrolls again and may ask for the next clip again.
  useEffect(() => {
    if (!selected || !isFollowing) return;
    const { currentSecond = 0, duration } = selected;
    scrollTo(scrollView.current, offsetOf(startOf(selected) + currentSecond, min));
    const index = indexOfClip(clips, selected);
    const hasNext = clips.length > 0 && index !== clips.length - 1;
    if (hasNext && Math.abs(duration - currentSecond) <= NEARLY_OVER) onScrollEnds(index + 1, 0);
  }, [clips, isFollowing, min, onScrollEnds, selected]);

  // Drops a pending return as well, or the strip would move under a finger that came back within
  // the delay.
  const hold = () => {
    clearTimeout(followTimer.current);
    setFollowing(false);
  };
  // Both the end of a touch and the end of a drag get here. Clearing first leaves one timer,
  // counted from the later of them.
  const letGo = () => {
    clearTimeout(followTimer.current);
    followTimer.current = setTimeout(() => setFollowing(true), FOLLOW_DELAY);
  };
  const endDrag = (offset: number) => {
    const time = timeAt(offset, min);
    const stopped = timeOfDay(time);
    // Kept for the pill and for the arrows, which start from it when no clip is selected.
    setNoClipTime(stopped);
    setDirections(directionsFrom(clips, DateTimeUtils.getTotalSecondsFromDate(stopped)));
    onScrollEnds(...clipAt(clips, time));
    // Ends the glide: the strip rests where it was let go.
    scrollTo(scrollView.current, offset);
    letGo();
  };
  const step = (by: -1 | 1) => {
    const { directions: open, index }: Step = selected
      ? stepFromClip(clips, selected, by)
      : stepFromTime(clips, DateTimeUtils.getTotalSecondsFromDate(noClipTime), by);
    setDirections(open);
    // When the step finds no clip, the selection is cleared and the pill shows noClipTime. Without
    // a selection, the caller's answer brings one.
    if (selected) select(index === undefined ? undefined : clips[index]);
    if (index !== undefined) onScrollEnds(index, 0);
  };

  // x is in seconds, margin included; ClipMarker scales it. A clip 600 seconds after min gets 600
  // plus the margin.
  const markerOf = (clip: Clip) => ({
    color: getColors(clip.type ?? [], theme).backgroundColor,
    thumbnail: clip.thumbnail,
    width: clip.duration,
    x: startOf(clip) + MARGIN_HORIZONTAL - min,
  });
  // Compared by time of creation, since the playing clip can be another object than its entry in
  // the list.
  const isSelected = (clip: Clip) => clip.created === selected?.created;
  const active = initialClip && shown.find(isSelected);
  // An earlier clip lies over a later one.
  const others = shown.filter((clip) => !isSelected(clip)).reverse();

  return (
    <View style={[styles.frame, { backgroundColor: theme.cm.surfacedim }]}>
      <ScrollView
        ref={scrollView}
        horizontal
        disableIntervalMomentum
        onLayout={() => {
          // Without a selection the strip opens at the newest clip, as the list ends with it.
          const latest = selected ?? clips[clips.length - 1];
          if (latest) scrollTo(scrollView.current, offsetOf(startOf(latest), min));
        }}
        onScrollBeginDrag={hold}
        onScrollEndDrag={({ nativeEvent }) => endDrag(nativeEvent.contentOffset.x)}
        onTouchEnd={letGo}
        onTouchStart={hold}
        showsHorizontalScrollIndicator={false}
      >
        <View style={{ width: stripWidth(range), height: DIMENSIONS.height }}>
          <TimeMarkers {...range} />
          {others.map((clip) => (
            <ClipMarker
              key={clip.created}
              {...markerOf(clip)}
              accessibilityLabel={getFormattedTime(clip.created)}
              onPress={() => {
                // The place in the full list, not among the markers, which are filtered and
                // reversed.
                const index = indexOfClip(clips, clip);
                select(clips[index]);
                onScrollEnds(index, 0);
              }}
              thumbnailOpacity={initialClip ? 1 : 0.5}
            />
          ))}
          {active && <ClipMarker {...markerOf(active)} active />}
        </View>
      </ScrollView>
      <VerticalMarkerLine />
      <ClipNavigation
        initialClip={initialClip}
        nextClip={directions.next}
        noClipTime={noClipTime}
        onNextClipPress={() => step(1)}
        onPrevClipPress={() => step(-1)}
        prevClip={directions.prev}
        selectedClip={selected}
      />
    </View>
  );
}

function scrollTo(scrollView: PlatformScrollView | null, x: number): void {
  scrollView?.scrollTo({ x, animated: !isMotionReduced() });
}
