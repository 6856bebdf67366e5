import { type RefObject, useEffect, useRef } from "react";
import type { View, ViewProps } from "react-native";
import type { TouchPoint, TouchTracker } from "./touchTracking";

const noHandlers: ViewProps = {};

/** A finger that moves no farther, however long it rests, presses what lies under it. */
const PRESS_SLOP = 4;

export function useTouchTracking(tracker: TouchTracker): {
  ref: RefObject<View | null>;
  handlers: ViewProps;
} {
  const ref = useRef<View>(null);

  useEffect(() => {
    const view: unknown = ref.current;
    return view instanceof HTMLElement ? follow(view, tracker) : undefined;
  }, [tracker]);

  return { ref, handlers: noHandlers };
}

function follow(view: HTMLElement, tracker: TouchTracker): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  /** The pointer that came down, until it is gone. */
  let pointer: number | undefined;
  let origin = { clientX: 0, clientY: 0 };
  let wasDragged = false;

  const at = ({ clientX, clientY, pointerType }: PointerEvent): TouchPoint => {
    const { left, top, width } = view.getBoundingClientRect();
    // It may be drawn smaller than it is, which the browser only tells in whole pixels.
    const isScaled = Math.abs(width - view.offsetWidth) >= 1;
    const scale = isScaled ? width / view.offsetWidth : 1;
    return {
      x: (clientX - left) / scale,
      y: (clientY - top) / scale,
      absoluteX: clientX,
      absoluteY: clientY,
      isMouse: pointerType === "mouse",
    };
  };
  const whileHolding = (event: Event) => {
    if (tracker.isHolding()) event.preventDefault();
  };
  const track = (type: "pointermove" | "pointerup" | "pointercancel", handle: (point: TouchPoint) => void) =>
    window.addEventListener(
      type,
      (event) => {
        if (event.pointerId !== pointer) return;
        if (type !== "pointermove") pointer = undefined;
        const way = Math.hypot(event.clientX - origin.clientX, event.clientY - origin.clientY);
        if (tracker.isHolding() && way > PRESS_SLOP) wasDragged = true;
        handle(at(event));
        if (!tracker.isHolding()) return;
        // A scroll view that could be dragged with the same mouse leaves it alone then.
        event.preventDefault();
        // The press began on a text, perhaps; it is no selection.
        window.getSelection()?.removeAllRanges();
      },
      { signal },
    );

  view.addEventListener(
    "pointerdown",
    (event) => {
      wasDragged = false;
      if (pointer !== undefined || event.button !== 0) return;
      pointer = event.pointerId;
      origin = event;
      tracker.begin(at(event));
    },
    { signal },
  );
  track("pointermove", tracker.move);
  track("pointerup", tracker.end);
  track("pointercancel", tracker.cancel);

  // Only a listener that isn't passive can keep the browser from scrolling with the finger.
  view.addEventListener("touchmove", whileHolding, { signal, passive: false });
  view.addEventListener("contextmenu", whileHolding, { signal });
  view.addEventListener("selectstart", whileHolding, { signal });
  view.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
  // What was dragged was not pressed.
  view.addEventListener(
    "click",
    (event) => {
      if (wasDragged) event.stopPropagation();
      wasDragged = false;
    },
    { signal, capture: true },
  );
  return () => listening.abort();
}
