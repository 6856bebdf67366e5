import { useLayoutEffect, useRef, useState } from "react";
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type PanResponderInstance,
} from "react-native";
import { squareByScreenSize } from "./geometry";

type DragHandler = (event: GestureResponderEvent, gesture: PanResponderGestureState) => void;

export interface DragBounds {
  top: number;
  bottom: number;
  /** The height of the area in which the handle moves. */
  maxYValue: number;
}

interface DragHandlers {
  onMove: DragHandler;
  onGrant: DragHandler;
  onRelease: DragHandler;
  bounds: DragBounds;
}

const at = (event: GestureResponderEvent, locationY: number): GestureResponderEvent => ({
  ...event,
  nativeEvent: { ...event.nativeEvent, locationY },
});

function respondToDrag(current: () => DragHandlers): PanResponderInstance {
  let active = false;
  let offset = 0;

  const stopAt = (edge: number, event: GestureResponderEvent, gesture: PanResponderGestureState) => {
    current().onMove(at(event, edge), gesture);
    active = false;
    offset = edge;
  };

  return PanResponder.create({
    // The drag wins the touch over the controls inside its area.
    onStartShouldSetPanResponderCapture: () => true,
    onMoveShouldSetPanResponderCapture: () => true,
    onStartShouldSetPanResponder: () => active,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => true,

    onPanResponderGrant: (event, gesture) => {
      offset = event.nativeEvent.locationY;
      active = true;
      current().onGrant(event, gesture);
    },
    onPanResponderMove: (event, gesture) => {
      if (!active) return;
      const { onMove, bounds } = current();
      const y = offset + gesture.dy;
      if (y >= bounds.maxYValue) stopAt(bounds.maxYValue, event, gesture);
      else if (y <= 0) stopAt(0, event, gesture);
      else onMove(event, gesture);
    },
    onPanResponderRelease: (event, gesture) => {
      current().onRelease(active ? event : at(event, offset), gesture);
      offset = 0;
      active = false;
    },
  });
}

/**
 * A vertical drag inside a control, to be called while the control renders. Once the handle has reached an edge it
 * stays there until the finger is lifted. The touch responder is the same at each call; it calls the newest handlers.
 */
function useVerticalDrag(
  onMove: DragHandler,
  onGrant: DragHandler,
  onRelease: DragHandler,
  bounds: DragBounds = { top: 10, bottom: squareByScreenSize() - 10, maxYValue: 0 },
): PanResponderInstance {
  const handlers = useRef({ onMove, onGrant, onRelease, bounds });
  useLayoutEffect(() => {
    handlers.current = { onMove, onGrant, onRelease, bounds };
  });
  const [responder] = useState(() => respondToDrag(() => handlers.current));
  return responder;
}

export { useVerticalDrag as createPanResponder };
