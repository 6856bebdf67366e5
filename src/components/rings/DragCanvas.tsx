import { createContext, type ReactNode, use, useEffect, useState } from "react";
import { View, type ViewProps } from "react-native";
import { clamp } from "@/common/clamp";
import { useLatest } from "@/common/useLatest";
import type { Point } from "@/core/geometry";
import { type ScrollViewRef, useScrollLock } from "@/platform/scroll";
import { type TouchTracker, useTouchTracking } from "@/platform/touchTracking";

interface DragArea {
  /** Whether a finger that comes down there drags this. All points are in the canvas's coordinates. */
  contains: (point: Point) => boolean;
  onStart?: (point: Point) => void;
  onMove?: (point: Point) => void;
  /** Also when the system takes the touch away: the last point counts then. */
  onEnd?: (point: Point) => void;
  /** The drag stays where it leaves the canvas at the top, or at this height below it. Without, it goes anywhere. */
  maxY?: number;
}

interface DragProps extends DragArea {
  /** What must not scroll during the drag. */
  scrollViewRef?: ScrollViewRef;
  childScrollViewRef?: ScrollViewRef;
}

/** The areas of one canvas, each with how high it lies. */
type Areas = Map<() => DragArea, number>;

function followDrags(areas: Areas): TouchTracker {
  let held: (() => DragArea) | undefined;
  let last: Point = { x: 0, y: 0 };
  let hasLeft = false;

  /** Nothing once the area is gone, as that of a lamp that goes off under the finger. */
  const getHeld = () => (held && areas.has(held) ? held() : undefined);
  const finish = (point: Point) => {
    const area = getHeld();
    held = undefined;
    area?.onEnd?.(point);
  };

  return {
    isHolding: () => getHeld() !== undefined,
    begin: ({ x, y }) => {
      last = { x, y };
      hasLeft = false;
      const touched = [...areas].filter(([area]) => area().contains(last));
      held = touched.sort(([, a], [, b]) => b - a)[0]?.[0];
      held?.().onStart?.(last);
    },
    move: ({ x, y }) => {
      const area = getHeld();
      if (!area || hasLeft) return;
      const { maxY } = area;
      last = { x, y: maxY === undefined ? y : clamp(y, 0, maxY) };
      hasLeft = maxY !== undefined && (y <= 0 || y >= maxY);
      area.onMove?.(last);
    },
    end: ({ x, y }) => finish({ x, y: hasLeft ? last.y : y }),
    cancel: () => finish(last),
  };
}

const AreasContext = createContext<Areas>(new Map());

interface DragCanvasProps extends Omit<ViewProps, "children"> {
  children: ReactNode;
}

/**
 * What a ring's drags are measured in: a view exactly as large as the drawing inside. `useDragArea` makes a part of it
 * draggable, from inside the drawing too.
 */
export function DragCanvas(props: DragCanvasProps) {
  const [areas] = useState<Areas>(() => new Map());
  const [tracker] = useState(() => followDrags(areas));
  const { ref, handlers } = useTouchTracking(tracker);
  return (
    <AreasContext value={areas}>
      <View collapsable={false} {...props} {...handlers} ref={ref} />
    </AreasContext>
  );
}

let drawn = 0;

/** Lets the user drag in an area of the canvas around. As in a drawing, what comes later lies on top. */
export function useDragArea({ scrollViewRef, childScrollViewRef, ...area }: DragProps): void {
  const areas = use(AreasContext);
  const lock = useScrollLock(scrollViewRef);
  const lockChild = useScrollLock(childScrollViewRef);
  const getArea = useLatest(
    (): DragArea => ({
      ...area,
      onStart: (point) => {
        lock(true);
        lockChild(true);
        area.onStart?.(point);
      },
      onEnd: (point) => {
        lock(false);
        lockChild(false);
        area.onEnd?.(point);
      },
    }),
  );
  // Components are called in that order, but take effect from the inside out.
  const [height] = useState(() => {
    drawn += 1;
    return drawn;
  });
  useEffect(() => {
    areas.set(getArea, height);
    return () => void areas.delete(getArea);
  }, [areas, getArea, height]);
}
