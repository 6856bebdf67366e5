import { type RefObject, useRef, useState } from "react";
import { Animated, PanResponder, type PanResponderInstance, type View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useNoClickAfterDrag } from "@/platform/dragClick";
import { type ScrollViewRef, useScrollLock } from "@/platform/scroll";
import { moveTo } from "../motion";
import { type Opens, offsetWhileDragged, release, type Side, type SwipeReach } from "./swipe";

const CLAIM_TRAVEL = 15;
/** A finger that comes this near to the upper or lower edge is on its way out of the row. */
const EDGE = 5;
const RETURN_TIME = 100;

interface SwipeOptions {
  opens: Opens;
  reach: SwipeReach;
  isFixed?: boolean;
  isHeld?: () => boolean;
  onTouch?: () => void;
  act: (side: Side) => void;
  /** The row is about to stand aside; the owner can close it later. */
  onMoveAside?: (close: () => void) => void;
  scrollRef?: ScrollViewRef;
}

interface Swipe {
  row: RefObject<View | null>;
  /** How far the row stands aside, positive to the right. */
  offset: Animated.Value;
  /** How much of the action beneath shows, positive on the left. */
  uncovered: Animated.Value;
  panHandlers: PanResponderInstance["panHandlers"];
  open: (side: Side) => void;
  close: () => void;
}

/** Lets a row be dragged aside to uncover its actions. */
export function useSwipe(options: SwipeOptions): Swipe {
  const row = useRef<View>(null);
  const lockScroll = useScrollLock(options.scrollRef);
  const latest = useLatest(() => ({ ...options, lockScroll }));

  const [swipe] = useState(() => {
    const offset = new Animated.Value(0);
    const uncovered = new Animated.Value(0);
    /** Where the row rests: at 0, or aside by the width of an action. */
    let rest = 0;
    let isDragging = false;
    let wasDragged = false;
    let edges: { top: number; bottom: number } | undefined;

    const settings = () => ({ opens: latest().opens, ...latest().reach });

    /** Without a place to glide from, the row is there at once. */
    const settle = (next: number, from: number = next) => {
      rest = next;
      isDragging = false;
      uncovered.setValue(next);
      offset.setValue(from);
      if (from !== next) moveTo(offset, next, { duration: RETURN_TIME, onScript: true }).start();
      latest().lockScroll(false);
    };

    const letGo = (dx: number) => {
      // The click comes right after the mouse lets go.
      setTimeout(() => {
        wasDragged = false;
      });
      if (!isDragging) return;
      const { rest: next, action } = release(dx, settings());
      const glides = action !== undefined || latest().opens !== "both";
      settle(next, glides ? offsetWhileDragged(0, dx, settings()) : next);
      if (action) latest().act(action);
    };

    const close = () => settle(0);

    const { panHandlers } = PanResponder.create({
      // A touch closes an open row, and does nothing else.
      onStartShouldSetPanResponderCapture: () => {
        latest().onTouch?.();
        return rest !== 0;
      },
      onMoveShouldSetPanResponderCapture: (_event, { dx }) =>
        !latest().isFixed && Math.abs(dx) > CLAIM_TRAVEL && !latest().isHeld?.(),
      onPanResponderGrant: () => {
        isDragging = true;
        wasDragged = true;
        edges = undefined;
        latest().onMoveAside?.(close);
        latest().lockScroll(true);
        row.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
          edges = { top: pageY + EDGE, bottom: pageY + height - EDGE };
        });
      },
      onPanResponderMove: (_event, { dx, moveY }) => {
        if (!isDragging) return;
        if (edges && (moveY < edges.top || moveY > edges.bottom)) {
          settle(0, offsetWhileDragged(0, dx, settings()));
          return;
        }
        const next = offsetWhileDragged(rest, dx, settings());
        offset.setValue(next);
        uncovered.setValue(next);
      },
      onPanResponderRelease: (_event, { dx }) => letGo(dx),
      onPanResponderTerminate: (_event, { dx }) => letGo(dx),
    });

    return {
      offset,
      uncovered,
      panHandlers,
      wasDragged: () => wasDragged,
      open: (side: Side) => {
        latest().onMoveAside?.(close);
        const { actionWidth } = latest().reach;
        settle(side === "left" ? actionWidth : -actionWidth);
      },
      close,
    };
  });

  useNoClickAfterDrag(row, swipe.wasDragged);
  return { ...swipe, row };
}
