/*
 * Wraps a scrolling list so that pulling it down by touch from its top calls `onRefresh`, with a
 * spinner that follows the finger. The touch listeners sit on the DOM element behind the
 * container, keep the gesture in the effect's closure and pass only the distance to React state
 * for drawing. They are there only while the control is enabled and not refreshing.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from "react-native";

/** How far the finger must pull, and how far the spinner comes down with it. */
const THRESHOLD = 80;
const MAX_PULL = 120;
const SPINNER = 40;

const styles = StyleSheet.create({
  spinner: {
    position: "absolute",
    top: -SPINNER,
    alignSelf: "center",
    zIndex: 1,
    width: SPINNER,
    height: SPINNER,
    borderRadius: SPINNER / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#ffffff",
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.3)",
    pointerEvents: "none",
  },
  clip: { overflow: "hidden" },
});

/** Whether everything that scrolls between the touched element and the list shows its beginning. */
function isAtTop(target: EventTarget | null, list: Element): boolean {
  let element = target instanceof Element ? target : null;
  for (; element && element !== list; element = element.parentElement)
    if (element.scrollTop > 0) return false;
  return true;
}

/** The browser's own has no effect. The framework hands over the scroll view as the child. */
export function RefreshControl(props: RefreshControlProps & { children?: ReactNode }) {
  const { refreshing, onRefresh, enabled = true, colors, tintColor, style, children, testID } = props;
  const container = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const refresh = useRef(onRefresh);
  const idle = enabled && !refreshing;

  // Runs after every render, so that the listeners call the newest callback without being attached
  // anew in the middle of a pull.
  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const list: unknown = container.current;
    if (!idle || !(list instanceof Element)) return;
    let start: number | undefined;
    let travel = 0;
    const begin = (y: number, target: EventTarget | null) => {
      // A touch that begins farther down in the content leaves `start` undefined, and `move` then
      // ignores it.
      start = isAtTop(target, list) ? y : undefined;
    };
    const move = (y: number, target: EventTarget | null) => {
      if (start === undefined) return;
      // From y 100 to 190 gives 90, to 300 gives 120. Once something has scrolled away from its
      // top, the pull falls back to 0.
      travel = isAtTop(target, list) ? Math.min(Math.max(y - start, 0), MAX_PULL) : 0;
      setPull(travel);
    };
    const end = () => {
      const pulled = start !== undefined && travel >= THRESHOLD;
      start = undefined;
      travel = 0;
      setPull(0);
      if (pulled) refresh.current?.();
    };

    const listening = new AbortController();
    const options = { signal: listening.signal, passive: true };
    list.addEventListener("touchstart", (event) => touch(event, begin), options);
    list.addEventListener("touchmove", (event) => touch(event, move), options);
    // Not through `touch`: when the last finger lifts, the event has no touches left, and `touch`
    // passes on only those with exactly one.
    list.addEventListener("touchend", end, options);
    list.addEventListener("touchcancel", end, options);
    return () => {
      // Removes all four listeners at once. `end` can't run any more, so the pull is reset here.
      listening.abort();
      setPull(0);
    };
  }, [idle]);

  // The spinner starts 40 above the edge, so 56 leaves it resting 16 below.
  const offset = refreshing ? SPINNER + 16 : pull;
  return (
    <View ref={container} style={[style, styles.clip]} testID={testID}>
      {children}
      {offset > 0 && (
        <View style={[styles.spinner, { transform: [{ translateY: offset }] }]}>
          <ActivityIndicator
            animating={refreshing || pull >= THRESHOLD}
            color={tintColor ?? colors?.[0]}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
}

function touch(event: Event, handle: (y: number, target: EventTarget | null) => void): void {
  if (event instanceof TouchEvent && event.touches.length === 1)
    handle(event.touches[0].clientY, event.target);
}
