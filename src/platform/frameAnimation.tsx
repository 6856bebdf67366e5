/*
 * Plays a Lottie animation in the native view, and declares the props that the browser's player
 * shares. `ref` is kept apart from the other props, since callers get a handle with `play` alone.
 */
import LottieView, { type AnimationObject } from "lottie-react-native";
import { type Ref, useImperativeHandle, useRef } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type AnimationDocument = AnimationObject;

export interface AnimationPlayer {
  play(): void;
}

export interface FrameAnimationProps {
  source: AnimationDocument | { uri: string };
  autoPlay?: boolean;
  loop?: boolean;
  /** From 0 to 1; holds the animation at that moment. */
  progress?: number;
  /** Recolours the layers of these names. */
  colorFilters?: { keypath: string; color: string }[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<AnimationPlayer>;
}

export function FrameAnimation({ ref, ...props }: FrameAnimationProps) {
  const view = useRef<LottieView>(null);
  // Looks the view up at each call, so `play` does nothing while none is mounted.
  useImperativeHandle(ref, () => ({ play: () => view.current?.play() }), []);
  return <LottieView {...props} ref={view} />;
}
