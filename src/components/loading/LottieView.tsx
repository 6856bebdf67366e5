/*
 * Plays a named animation of the theme at a fixed size, and starts it again when the app is
 * resumed. The name lookup and the centring style are exported, so that others can test for an
 * animation or lay out a replacement the same way.
 */
import { useEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useAppState } from "@/common/useAppState";
import type { AppTheme } from "@/content/theme";
import { useTheme } from "@/content/theme";
import { type AnimationPlayer, FrameAnimation, type FrameAnimationProps } from "@/platform/frameAnimation";
import { isAnimationDocument } from "../image/Image";

type LoadingSize = "small" | "large" | "extra-large";

export interface LottieViewProps extends Omit<FrameAnimationProps, "source" | "style" | "ref"> {
  /** Name of an animation of the theme; one that it lacks draws nothing. */
  lottieSrc?: string;
  size?: LoadingSize;
  width?: number;
  height?: number;
  /** Fills the parent and centres the animation over it. */
  absolute?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const SIDES: Record<LoadingSize, number> = { small: 35, large: 65, "extra-large": 125 };

export const centring = StyleSheet.create({
  overParent: {
    position: "absolute",
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
  },
});

/**
 * A name "x" is looked up under "lottie/x" among the theme's images. A missing name, an unknown
 * one and a picture that is no animation document all give undefined.
 */
export function findAnimation({ images }: AppTheme, name: string | undefined) {
  const pictures: Readonly<Record<string, unknown>> = images;
  const picture = name ? pictures[`lottie/${name}`] : undefined;
  return isAnimationDocument(picture) ? picture : undefined;
}

/**
 * `width` and `height` each default to the side for `size`, so "small" with a width of 100 gives
 * 100 by 35.
 */
export function LottieView({
  lottieSrc,
  size = "large",
  width = SIDES[size],
  height = SIDES[size],
  absolute = true,
  style,
  autoPlay = true,
  loop = true,
  ...rest
}: LottieViewProps) {
  const source = findAnimation(useTheme(), lottieSrc);
  const player = useRef<AnimationPlayer>(null);
  const { setAppResumedHandler } = useAppState();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what counts is whether it played when first shown.
  useEffect(() => {
    // Registered once, so it keeps the first `autoPlay`, but it reads the ref at the moment of
    // resuming. The ref is null while nothing is drawn.
    setAppResumedHandler(() => {
      if (autoPlay) player.current?.play();
    });
  }, []);

  if (!source) return null;
  return (
    <View style={[absolute && centring.overParent, style]}>
      <FrameAnimation
        ref={player}
        source={source}
        autoPlay={autoPlay}
        loop={loop}
        style={{ width, height }}
        {...rest}
      />
    </View>
  );
}
