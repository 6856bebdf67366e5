import { type RefObject, useEffect, useRef } from "react";
import type { View } from "react-native";

/** Keeps the browser from enlarging or scrolling the page with two fingers that are on the view. */
export function useTwoFingers(): RefObject<View | null> {
  const ref = useRef<View>(null);
  useEffect(() => {
    const view: unknown = ref.current;
    if (!(view instanceof HTMLElement)) return;
    const keep = (event: TouchEvent) => {
      if (event.touches.length > 1 && event.cancelable) event.preventDefault();
    };
    // Only a listener that isn't passive can.
    view.addEventListener("touchmove", keep, { passive: false });
    return () => view.removeEventListener("touchmove", keep);
  });
  return ref;
}
