import { useLayoutEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, View } from "react-native";
import { useLatest } from "@/devices/control/useOnChange";
import { useIsTurning } from "../gridSize";
import type { Container, LayoutHelper } from "./layoutHelper";

/** Between the cells and around them, in pixels. */
const MARGIN = 4;

/** The room that the pages have, once it is known; `layout` hears of it. Behind another screen it may be wrong for a while. */
export function useGridArea(layout: LayoutHelper, isFocused: boolean) {
  const view = useRef<View>(null);
  const [area, setArea] = useState<Container>();

  const measure = useLatest(({ width, height }: Container) => {
    const isNew = width !== area?.width || height !== area.height;
    if (!isNew || (area && !isFocused)) return;
    layout.setLayoutMetrics({ width, height }, MARGIN);
    setArea({ width, height });
  });
  const isSettled = !useIsTurning() && isFocused;
  useLayoutEffect(() => {
    if (!isSettled) return;
    // The tiles come with the grid, not a frame after it; what changed behind another screen counts now.
    const { offsetWidth: width, offsetHeight: height } = view.current ?? {};
    if (width && height) measure({ width, height });
  }, [measure, isSettled]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => measure(nativeEvent.layout);
  return { area, viewProps: { ref: view, onLayout } };
}
