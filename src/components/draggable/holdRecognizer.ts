import type { TouchPoint, TouchTracker } from "@/platform/touchTracking";

export type HoldState = "began" | "active" | "ended" | "cancelled" | "failed";

interface HoldHandlers {
  delay: () => number;
  onStateChange: (state: HoldState, point: TouchPoint) => void;
  onMove: (point: TouchPoint) => void;
}

export interface HoldRecognizer extends TouchTracker {
  /** Forgets a touch under way. */
  stop: () => void;
}

/** A finger moves one thing at a time: of views inside each other, the first to become active has it. */
let holder: HoldRecognizer | undefined;

/** Recognises a finger that stays down for a while, however far it travels. */
export function recognizeHold({ delay, onStateChange, onMove }: HoldHandlers): HoldRecognizer {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let last: TouchPoint | undefined;

  const finish = (state: "ended" | "cancelled", point: TouchPoint) => {
    if (!last) return;
    const wasActive = holder === recognizer;
    recognizer.stop();
    onStateChange(wasActive || state === "cancelled" ? state : "failed", point);
  };
  const activate = () => {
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
      last = point;
      onStateChange("began", point);
      const wait = delay();
      if (wait > 0) timer = setTimeout(activate, wait);
      else activate();
    },
    move: (point) => {
      if (!last) return;
      last = point;
      if (holder === recognizer) onMove(point);
    },
    end: (point) => finish("ended", point),
    cancel: (point) => finish("cancelled", point),
    isHolding: () => holder === recognizer,
    stop: () => {
      clearTimeout(timer);
      last = undefined;
      if (holder === recognizer) holder = undefined;
    },
  };
  return recognizer;
}
