/*
 * Draws the platform's linear slider in the theme's colors and hands the caller's range, step and
 * value straight to it. No value is kept here: changes go out through `onValueChange`, and the
 * value at the end of a slide goes out through `onSlideEnd`.
 */
import { useTheme } from "@/content/theme";
import { LinearSlider, type LinearSliderProps } from "@/platform/linearSlider";

export interface SliderProps
  extends Partial<
    Pick<
      LinearSliderProps,
      | "minimumValue"
      | "maximumValue"
      | "step"
      | "value"
      | "disabled"
      | "thumbImage"
      | "onValueChange"
      | "onSlidingStart"
    >
  > {
  version?: number;
  /** The value at which the user lets go. */
  onSlideEnd?: (value: number) => void;
  testID?: string;
  /** What the slider sets. */
  accessibilityLabel?: string;
}

export function Slider(props: SliderProps) {
  const { cm } = useTheme();
  // A label equal to the identifier, the default "slider" included, is dropped, so that the
  // identifier does not pass for a spoken name.
  const { testID = "slider", accessibilityLabel } = props;
  return (
    <LinearSlider
      accessibilityLabel={accessibilityLabel === testID ? undefined : accessibilityLabel}
      disabled={props.disabled}
      maximumTrackTintColor={cm.surfacecontainer}
      maximumValue={props.maximumValue}
      minimumTrackTintColor={cm.primary.surface}
      minimumValue={props.minimumValue}
      onSlidingComplete={(value) => props.onSlideEnd?.(value)}
      onSlidingStart={props.onSlidingStart}
      onValueChange={(value) => props.onValueChange?.(value)}
      step={props.step}
      testID={testID}
      thumbImage={props.thumbImage}
      thumbTintColor={cm.primary.surface}
      value={props.value}
    />
  );
}
