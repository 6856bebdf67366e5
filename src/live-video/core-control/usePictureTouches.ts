import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import type { Point } from "@/core/geometry";
import { ScreenModes } from "@/devices/control";
import { useTwoFingers } from "@/platform/twoFingers";
import { PictureGestures, type Pinch } from "./PictureGestures";

const SMALL_ZOOM = 0.6;

interface TouchedPicture {
  screenMode: ScreenModes;
  change: (gesture: Pinch | "doubleTap") => void;
  /** Two fingers do nothing to it. */
  isPet: boolean;
  /** Of the picture, while it doesn't fill the screen. */
  height: number;
}

/** What fingers do to a camera's picture: on an upright screen it takes more or less of that, on its side it is enlarged. */
export function usePictureTouches({ screenMode, change, isPet, height }: TouchedPicture) {
  const window = useWindowDimensions();
  const [touchedPoint, setTouchedPoint] = useState<Point>();
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  const isFull = isTurned || screenMode === ScreenModes.FULL;

  /** The large picture shows the place that was touched in the small one. */
  const showInFull = ({ x, y }: Point) => {
    const growth = Math.max(window.width, window.height) / height;
    if (!isFull) setTouchedPoint({ x: x * growth, y: y * growth });
  };
  const latest = useLatest(() => ({ isTurned, isPet, window }));
  const onPinch = useLatest((way: Pinch, center: Point) => {
    showInFull(center);
    change(way);
  });
  const [gestures] = useState(
    () =>
      new PictureGestures({
        isTurned: () => latest().isTurned,
        isPinchable: () => !latest().isPet,
        getWindow: () => latest().window,
        onPinch,
      }),
  );

  useOnChange(screenMode, () => {
    gestures.resizeVideoView(screenMode === ScreenModes.SMALL ? SMALL_ZOOM : 1);
    if (!isFull) setTouchedPoint(undefined);
  });

  return {
    gestures,
    pictureRef: useTwoFingers(),
    touchedPoint,
    onDoubleTap({ inView, onScreen }: { inView: Point; onScreen: Point }): void {
      if (isTurned) {
        gestures.toggleZoom(onScreen);
        return;
      }
      showInFull(inView);
      change("doubleTap");
    },
  };
}
