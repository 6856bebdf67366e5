/*
 * Hands its props unchanged to the community slider, and declares those that the browser's slider
 * takes as well.
 */
import CommunitySlider from "@react-native-community/slider";
import type { ImageURISource } from "react-native";

export interface LinearSliderProps {
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  value?: number;
  disabled?: boolean;
  thumbImage?: ImageURISource;
  thumbTintColor: string;
  minimumTrackTintColor: string;
  maximumTrackTintColor: string;
  onSlidingStart?: (value: number) => void;
  /**
   * Follows the thumb while it moves; `onSlidingComplete` gets the value at which it was let go.
   */
  onValueChange: (value: number) => void;
  onSlidingComplete: (value: number) => void;
  testID: string;
  accessibilityLabel?: string;
}

export function LinearSlider(props: LinearSliderProps) {
  return <CommunitySlider {...props} />;
}
