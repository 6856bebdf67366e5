import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

/** When the mouse lets go, a browser sends a click to what it dragged, as if that had been pressed. */
export function useNoClickAfterDrag(ref: RefObject<View | null>, wasDragged: () => boolean): void {
  useEffect(() => {
    const view: unknown = ref.current;
    if (!(view instanceof HTMLElement)) return;
    const listening = new AbortController();
    view.addEventListener("click", (event) => wasDragged() && event.stopPropagation(), {
      capture: true,
      signal: listening.signal,
    });
    return () => listening.abort();
  }, [ref, wasDragged]);
}
