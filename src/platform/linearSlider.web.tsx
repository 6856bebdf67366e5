/*
 * Draws a slider from plain views and lays the browser's invisible range input over them to take
 * the gestures. `current` joins the two: the input and the `value` prop both set it, and the fill
 * and thumb are placed by it. Moves are reported through React's `onChange`, the end of one
 * through the native `change` event.
 */
import { useEffect, useRef, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { LinearSliderProps } from "./linearSlider";

const THUMB = 20;

const styles = StyleSheet.create({
  container: { height: 44, justifyContent: "center" },
  track: { height: 4, borderRadius: 2, marginHorizontal: THUMB / 2, flexDirection: "row" },
  fill: { borderRadius: 2 },
  thumb: {
    position: "absolute",
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    marginLeft: -THUMB / 2,
  },
  picture: { width: "100%", height: "100%" },
  focused: { outlineWidth: 2, outlineStyle: "solid", outlineOffset: 2 },
  disabled: { opacity: 0.5 },
});

/**
 * Opacity hides the input yet leaves it open to touch and focus, which `display: none` would not.
 */
const INPUT = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  margin: 0,
  opacity: 0,
} as const;

/** The browser's own slider takes finger, mouse and keys; what shows is drawn below it. */
export function LinearSlider({
  minimumValue = 0,
  maximumValue = 1,
  step,
  value = minimumValue,
  disabled = false,
  thumbImage,
  ...props
}: LinearSliderProps) {
  const input = useRef<HTMLInputElement>(null);
  const [current, setCurrent] = useState(value);
  const [isFocused, setFocused] = useState(false);
  // The `change` listener is added only once. Through this ref it reaches the latest callback
  // instead of the first render's.
  const complete = useRef(props.onSlidingComplete);
  /** Where the thumb was when the finger came down. */
  const start = useRef(value);

  useEffect(() => {
    complete.current = props.onSlidingComplete;
  });
  // Runs only when `value` differs from the last render's: a parent that keeps the old value after
  // a move doesn't pull the thumb back.
  useEffect(() => setCurrent(value), [value]);
  useEffect(() => {
    const element = input.current;
    if (!element) return;
    // React calls its own `onChange` while the thumb still moves.
    const rest = () => complete.current(Number(element.value));
    element.addEventListener("change", rest);
    return () => element.removeEventListener("change", rest);
  }, []);

  const move = (next: number) => {
    setCurrent(next);
    props.onValueChange(next);
  };

  // From 10 to 30, a value of 15 gives 5 / 20 = 0.25, drawn at 25%. Values outside the range stop
  // at its ends, and where both ends are equal, dividing by 1 gives 0 instead of NaN.
  const share =
    (Math.min(Math.max(current, minimumValue), maximumValue) - minimumValue) /
    (maximumValue - minimumValue || 1);
  return (
    <View style={[styles.container, disabled && styles.disabled]}>
      <View style={[styles.track, { backgroundColor: props.maximumTrackTintColor }]}>
        <View
          style={[styles.fill, { width: `${share * 100}%`, backgroundColor: props.minimumTrackTintColor }]}
        />
        <View
          style={[
            styles.thumb,
            { left: `${share * 100}%`, top: 2 - THUMB / 2 },
            thumbImage === undefined && { backgroundColor: props.thumbTintColor },
            isFocused && [styles.focused, { outlineColor: props.thumbTintColor }],
          ]}
        >
          {thumbImage && <Image source={thumbImage} style={styles.picture} />}
        </View>
      </View>
      <input
        ref={input}
        aria-label={props.accessibilityLabel}
        data-testid={props.testID}
        disabled={disabled}
        max={maximumValue}
        min={minimumValue}
        onBlur={() => setFocused(false)}
        onChange={(event) => move(Number(event.target.value))}
        onFocus={(event) => setFocused(event.target.matches(":focus-visible"))}
        // The thumb has jumped to the finger by the time that the browser knows that it scrolls the page.
        onPointerCancel={() => {
          // Both callbacks get the old value, so that a parent that followed the moves and one
          // that stores the result each return to it.
          move(start.current);
          complete.current(start.current);
        }}
        onPointerDown={() => {
          // The press is heard before the input changes its value, so `current` is still the old
          // one. Keys don't come through here.
          start.current = current;
          props.onSlidingStart?.(current);
        }}
        step={step || "any"}
        style={INPUT}
        type="range"
        value={current}
      />
    </View>
  );
}
