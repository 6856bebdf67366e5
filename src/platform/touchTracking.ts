import { type RefObject, useRef, useState } from "react";
import { type GestureResponderEvent, PanResponder, type View, type ViewProps } from "react-native";

export interface TouchPoint {
  /** In the view. */
  x: number;
  y: number;
  /** In the window. */
  absoluteX: number;
  absoluteY: number;
  isMouse?: boolean;
}

export interface TouchTracker {
  begin: (point: TouchPoint) => void;
  move: (point: TouchPoint) => void;
  end: (point: TouchPoint) => void;
  cancel: (point: TouchPoint) => void;
  /** While true, nothing around or inside the view may take the touch. */
  isHolding: () => boolean;
}

/** A finger that moves no farther, however long it rests, presses what lies under it. */
const PRESS_SLOP = 4;

/** Follows one finger that comes down on a view, wherever it goes, without keeping it from what lies in the view. */
export function useTouchTracking(tracker: TouchTracker): {
  ref: RefObject<View | null>;
  handlers: ViewProps;
} {
  const ref = useRef<View>(null);
  const [handlers] = useState((): ViewProps => {
    let origin = { x: 0, y: 0 };
    let isDown = false;
    const at = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): TouchPoint => ({
      x: pageX - origin.x,
      y: pageY - origin.y,
      absoluteX: pageX,
      absoluteY: pageY,
    });
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        tracker.isHolding() && Math.hypot(dx, dy) > PRESS_SLOP,
      onPanResponderTerminationRequest: () => false,
    });
    return {
      ...panHandlers,
      onTouchStart: (event) => {
        if (event.nativeEvent.touches.length > 1) return;
        isDown = true;
        ref.current?.measureInWindow((x, y) => {
          origin = { x, y };
          if (isDown) tracker.begin(at(event));
        });
      },
      onTouchMove: (event) => tracker.move(at(event)),
      onTouchEnd: (event) => {
        isDown = false;
        tracker.end(at(event));
      },
      onTouchCancel: (event) => {
        isDown = false;
        tracker.cancel(at(event));
      },
    };
  });
  return { ref, handlers };
}
