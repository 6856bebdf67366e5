import { useCallback, useEffect, useRef } from "react";
import { draggedSideways, ScrollView, type ScrollViewRef, setScrollEnabled } from "./scrollView";

export type { ScrollViewRef };
export {
  /** A style for what is dragged sideways: without it, a browser takes the touch away to scroll. */
  draggedSideways,
  /**
   * The framework's scroll view. Import it from here where a screen depends on `snapToInterval`, `onMomentumScrollEnd`,
   * `onScrollBeginDrag` or `onScrollEndDrag`, which the framework's browser form ignores.
   */
  ScrollView,
  /** Lets the user scroll a view, or not, without drawing it anew. */
  setScrollEnabled,
};

/**
 * For something that is dragged inside a scroll view: the returned function holds the view still (true) and lets it go
 * (false). Call it with false when the touch ends and also when it is taken away (`onPanResponderTerminate`); when the
 * component goes in mid-drag, the view is let go by itself.
 */
export function useScrollLock(scrollRef: ScrollViewRef | undefined): (isLocked: boolean) => void {
  const free = useRef<() => void>(undefined);
  useEffect(() => () => free.current?.(), []);

  return useCallback(
    (isLocked) => {
      setScrollEnabled(scrollRef, !isLocked);
      free.current = isLocked ? () => setScrollEnabled(scrollRef, true) : undefined;
    },
    [scrollRef],
  );
}
