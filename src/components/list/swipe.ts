import { clamp } from "@/common/clamp";

/** How far a finger has to drag a row for what. */
export interface SwipeReach {
  /** How far an open row stands aside, and how wide its action shows then. */
  actionWidth: number;
  /** A drag beyond it acts at once. */
  fullSwipe: number;
}

export type Side = "left" | "right";

/** The sides that a drag can uncover. With "none" the row gives way on both, but never opens. */
export type Opens = "both" | "right" | "none";

interface SwipeSettings extends SwipeReach {
  opens: Opens;
}

/** Where the row stands while the finger has travelled `dx` since it came down. */
export function offsetWhileDragged(rest: number, dx: number, { opens, actionWidth }: SwipeSettings): number {
  if (opens === "none") return rest + clamp(dx, -actionWidth, actionWidth);
  return opens === "right" ? Math.min(rest + dx, 0) : rest + dx;
}

/** What letting go does: the row comes to rest, after a full swipe together with the action of that side. */
export function release(
  dx: number,
  { opens, actionWidth, fullSwipe }: SwipeSettings,
): { rest: number; action?: Side } {
  const side = dx > 0 ? "left" : "right";
  const isOpening = opens === "both" || opens === side;
  if (!isOpening || Math.abs(dx) <= actionWidth) return { rest: 0 };
  if (Math.abs(dx) > fullSwipe) return { rest: 0, action: side };
  return { rest: side === "left" ? actionWidth : -actionWidth };
}
