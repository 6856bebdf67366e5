import type { TouchPoint, TouchTracker } from "@/platform/touchTracking";

export type HoldState = "began" | "active" | "ended" | "cancelled" | "failed";

/** How far a mouse moves before that is a drag. */
const MOUSE_SLOP = 4;

interface HoldHandlers {
  /** Milliseconds; nothing where there is nothing to hold. */
  delay: (point: TouchPoint) => number | undefined;
  /** A mouse that moves needs no rest. */
  isMouseReady?: () => boolean;
  onStateChange: (state: HoldState, point: TouchPoint) => void;
  onMove: (point: TouchPoint) => void;
}

interface HoldRecognizer extends TouchTracker {
  /** Forgets a touch under way. */
  stop: () => void;
}

/** A finger moves one thing at a time: of views inside each other, the first to become active has it. */
let holder: HoldRecognizer | undefined;

const waiting = new Set<HoldRecognizer>();

/** For a scroll view that starts to follow the finger: what waits for it to rest must not take it any more. */
export function giveUpHolds(): void {
  for (const recognizer of waiting) recognizer.stop();
}

const isDrag = (from: TouchPoint, to: TouchPoint) =>
  Math.hypot(to.absoluteX - from.absoluteX, to.absoluteY - from.absoluteY) >= MOUSE_SLOP;

/** Recognises a finger that stays down for a while, however far it travels. */
export function recognizeHold(handlers: HoldHandlers): HoldRecognizer {
  const { delay, isMouseReady, onStateChange, onMove } = handlers;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let first: TouchPoint | undefined;
  let last: TouchPoint | undefined;

  const finish = (state: "ended" | "cancelled", point: TouchPoint) => {
    if (!last) return;
    const wasActive = holder === recognizer;
    recognizer.stop();
    onStateChange(wasActive || state === "cancelled" ? state : "failed", point);
  };
  const activate = () => {
    clearTimeout(timer);
    waiting.delete(recognizer);
    if (!last) return;
    if (holder) {
      finish("cancelled", last);
      return;
    }
    holder = recognizer;
    onStateChange("active", last);
  };

  const recognizer: HoldRecognizer = {
    begin: (point) => {
      const wait = delay(point);
      if (wait === undefined) return;
      first = point;
      last = point;
      onStateChange("began", point);
      waiting.add(recognizer);
      if (wait > 0) timer = setTimeout(activate, wait);
      else activate();
    },
    move: (point) => {
      if (!first || !last) return;
      last = point;
      if (holder === recognizer) onMove(point);
      else if (point.isMouse && isMouseReady?.() && isDrag(first, point)) activate();
    },
    end: (point) => finish("ended", point),
    cancel: (point) => finish("cancelled", point),
    isHolding: () => holder === recognizer,
    stop: () => {
      clearTimeout(timer);
      waiting.delete(recognizer);
      last = undefined;
      if (holder === recognizer) holder = undefined;
    },
  };
  return recognizer;
}
