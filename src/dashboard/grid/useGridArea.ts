import { useEffect, useLayoutEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { IS_ALWAYS_UPRIGHT } from "../gridSize";
import type { Container, LayoutHelper } from "./layoutHelper";

/** Between the cells and around them, in pixels. */
const MARGIN = 4;
/** A phone that comes back from another screen may still have to turn upright. */
const TURN_TIME = IS_ALWAYS_UPRIGHT ? 500 : 0;

/** The room that the pages have, once it is known; `layout` hears of it. Behind another screen it may be wrong for a while. */
export function useGridArea(layout: LayoutHelper, isFocused: boolean) {
  const view = useRef<View>(null);
  const [area, setArea] = useState<Container>();
  /** Heard behind another screen. */
  const missed = useRef<Container>(undefined);

  const measure = useLatest(({ width, height }: Container) => {
    // A browser takes the size from what it hides.
    if (width === 0) return;
    missed.current = area && !isFocused ? { width, height } : undefined;
    const isNew = width !== area?.width || height !== area.height;
    if (!isNew || missed.current) return;
    layout.setLayoutMetrics({ width, height }, MARGIN);
    setArea({ width, height });
  });
  useLayoutEffect(() => {
    // The tiles come with the grid, not a frame after it.
    const { offsetWidth: width, offsetHeight: height } = view.current ?? {};
    if (width && height) measure({ width, height });
  }, [measure]);
  useEffect(() => {
    if (!isFocused) return;
    const catchUp = setTimeout(() => missed.current && measure(missed.current), TURN_TIME);
    return () => clearTimeout(catchUp);
  }, [measure, isFocused]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => measure(nativeEvent.layout);
  return { area, viewProps: { ref: view, onLayout } };
}
