import { clamp } from "@/common/clamp";

/** How far an open row stands aside, and how wide its action shows then. */
export const ACTION_WIDTH = 60;

export type Side = "left" | "right";

export interface SwipeSettings {
  /** With one side closed off, the row gives way on both, but never opens. */
  hasBothActions: boolean;
  /** A drag beyond it acts at once. */
  fullSwipe: number;
}

/** Where the row stands while the finger has travelled `dx` since it came down. */
export function offsetWhileDragged(rest: number, dx: number, { hasBothActions }: SwipeSettings): number {
  return rest + (hasBothActions ? dx : clamp(dx, -ACTION_WIDTH, ACTION_WIDTH));
}

/** What letting go does: the row comes to rest, after a full swipe together with the action of that side. */
export function release(dx: number, settings: SwipeSettings): { rest: number; action?: Side } {
  if (!settings.hasBothActions || Math.abs(dx) <= ACTION_WIDTH) return { rest: 0 };
  const side = dx > 0 ? "left" : "right";
  if (Math.abs(dx) > settings.fullSwipe) return { rest: 0, action: side };
  return { rest: side === "left" ? ACTION_WIDTH : -ACTION_WIDTH };
}
