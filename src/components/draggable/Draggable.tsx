/*
 * Turns touches on a view into drag reports: useTouchTracking feeds the recognizer, whose state
 * changes pass through start and stop here, while its moves go to the DragReporter. The
 * recognizer, the reporter and the isUnderWay flag are made once per component and outlive its
 * renders. A drag counts as under way once it has passed the checks in start; without that,
 * neither moves nor the end reach the caller.
 */
import { useEffect, useRef, useState } from "react";
import { View, type ViewProps } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { useLatest } from "@/common/useLatest";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { Alert } from "@/platform/alert";
import { type TouchPoint, useTouchTracking } from "@/platform/touchTracking";
import { type DragReport, DragReporter } from "./dragReporter";
import { type HoldState, recognizeHold } from "./holdRecognizer";

export type { DragReport };

export interface DraggableProps extends ViewProps {
  /** Milliseconds for which the finger must rest first; may depend on where, and be nothing where nothing is dragged. */
  longPressDelay?: number | ((point: TouchPoint) => number | undefined);
  /** A mouse drags as soon as it moves. */
  isMouseReady?: boolean;
  onDragStart?: (report: DragReport) => void;
  onDrag?: (report: DragReport) => void;
  onDragEnd?: (report: DragReport) => void;
  /** Starts no drag without a connection. */
  checkInternet?: boolean;
  /** Logs every gesture event. */
  debug?: boolean;
}

const STATE_LOGS: Readonly<Record<HoldState, string>> = {
  began: "[State] Received BEGAN event for dragged",
  active: "[State] Received ACTIVE event for dragged",
  ended: "[State] Stop dragging (END)",
  cancelled: "[State] Stop dragging (CANCELLED)",
  failed: "[State] Received FAILED event for dragged",
};

/** Reports a press-and-drag on its content. It moves nothing itself. */
export function Draggable({
  longPressDelay = 0,
  isMouseReady = false,
  onDragStart,
  onDrag,
  onDragEnd,
  checkInternet = false,
  debug = false,
  style,
  onLayout,
  ...rest
}: DraggableProps) {
  const { isConnected } = useConnectionState();
  const [isDragging, setDragging] = useState(false);
  // The recognizer is built once, so its callbacks ask latest() at each event rather than closing
  // over the first render's props. An unknown connection does not count as offline.
  const latest = useLatest(() => ({
    longPressDelay,
    isMouseReady,
    onDragStart,
    onDrag,
    onDragEnd,
    isOffline: checkInternet && isConnected === false,
    debug,
  }));
  const size = useRef({ width: 0, height: 0 });

  const [recognizer] = useState(() => {
    const reporter = new DragReporter();
    let isUnderWay = false;
    // Takes a function so that the JSON is built only while debug is on.
    const log = (write: () => string) => {
      if (latest().debug) logger.debug(write());
    };
    const start = (point: TouchPoint) => {
      if (latest().isOffline) {
        Alert.alert("", translate("tiles.noInternetConnection"));
        return;
      }
      const { width, height } = size.current;
      // The right and lower edges lie outside: in a width of 200, x = 199 can start a drag and 200
      // cannot. Before the first layout the size is 0 by 0, so none starts.
      isUnderWay = point.x >= 0 && point.x < width && point.y >= 0 && point.y < height;
      if (!isUnderWay) return;
      setDragging(true);
      latest().onDragStart?.(reporter.start(point, size.current));
    };
    const stop = (point: TouchPoint) => {
      // Cancelled drags end with onDragEnd too; a hold that failed or was refused by start has
      // nothing to report.
      if (isUnderWay) latest().onDragEnd?.(reporter.report(point, size.current));
      isUnderWay = false;
      setDragging(false);
    };
    return recognizeHold({
      delay: (point) => {
        const wait = latest().longPressDelay;
        return typeof wait === "function" ? wait(point) : wait;
      },
      isMouseReady: () => latest().isMouseReady,
      onStateChange: (state: HoldState, point) => {
        log(() => `handleGestureStateChange(${JSON.stringify({ state, ...point }, null, 2)})`);
        log(() => STATE_LOGS[state]);
        if (state === "active") start(point);
        else if (state !== "began") stop(point);
      },
      onMove: (point) => {
        log(() => `handleGestureEvent(${JSON.stringify(point, null, 2)})`);
        const report = isUnderWay ? reporter.move(point, size.current) : undefined;
        if (report) latest().onDrag?.(report);
      },
    });
  });
  // Unmounting during a hold must clear the timer and release the shared holder, or later holds
  // elsewhere would be cancelled. stop emits no state, so onDragEnd is not called.
  useEffect(() => recognizer.stop, [recognizer]);

  const { ref, handlers } = useTouchTracking(recognizer);
  return (
    <View
      collapsable={false}
      {...rest}
      {...handlers}
      ref={ref}
      onLayout={(event) => {
        size.current = event.nativeEvent.layout;
        onLayout?.(event);
      }}
      style={[style, isDragging && { zIndex: 999 }]}
    />
  );
}
