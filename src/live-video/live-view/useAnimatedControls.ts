import { useCallback, useState } from "react";
import { Animated } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useOrientation } from "@/common/useOrientation";
import { moveTo } from "@/components/motion";
import { VornixPlatform } from "@/core/platform";

const HIDE_HEADER_OFFSET_PORTRAIT = VornixPlatform.isIOS ? 54 : 40;
const HIDE_BOTTOM_CONTROLS_OFFSET = 190;
export const SIDE_CONTROLS_WIDTH = 160;

const MIN_MARGIN = 24;

const MOVE = { duration: 300 };

/** What the controls leave free between themselves and the edges of the screen. */
export function useControlsMargins() {
  const { bottom, right } = useSafeAreaInsets();
  return { bottom: Math.max(bottom, MIN_MARGIN), right: Math.max(right, MIN_MARGIN) };
}

/** Slides the header and the controls of a picture out of its way. */
export function useAnimatedControls() {
  const isLandscape = useOrientation();
  const { bottom, right } = useControlsMargins();
  const [values] = useState(() => ({
    headerY: new Animated.Value(0),
    headerOpacity: new Animated.Value(1),
    footerX: new Animated.Value(0),
    footerY: new Animated.Value(0),
  }));
  const { headerY, headerOpacity, footerX, footerY } = values;

  /** Upright, the flag shows both. In landscape there is never a header, and the flag takes the controls away. */
  const toggleHeaderFooter = useCallback(
    (flag: boolean) => {
      const isShown = flag && !isLandscape;
      Animated.parallel([
        moveTo(headerOpacity, isShown ? 1 : 0, MOVE),
        moveTo(headerY, isShown ? 0 : -HIDE_HEADER_OFFSET_PORTRAIT, MOVE),
        moveTo(footerX, isLandscape && flag ? SIDE_CONTROLS_WIDTH + right : 0, MOVE),
        moveTo(footerY, isLandscape || flag ? 0 : HIDE_BOTTOM_CONTROLS_OFFSET + bottom, MOVE),
      ]).start();
    },
    [isLandscape, bottom, right, headerY, headerOpacity, footerX, footerY],
  );

  return {
    headerTransform: [{ translateY: headerY }],
    headerOpacity,
    footerTransform: [{ translateX: footerX }, { translateY: footerY }],
    toggleHeaderFooter,
  };
}
