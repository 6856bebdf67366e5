/** How long what can't be taken back has to lie under the finger before a press of it counts. */
const MOMENT_MS = 700;
/** Taps of a finger that stays where it is hardly lie further apart. */
const REACH = 40;
/** Nobody holds a button for so long: a later press is one of the keyboard's or a screen reader's. */
const LONGEST_PRESS_MS = 5000;

interface Touch {
  x: number;
  y: number;
  at: number;
  /** What it was meant for, as far as that is known. */
  target?: Target;
}

/** Something that can be pressed, since it is there. */
export interface Target {
  readonly since: number;
  /** Whoever presses on and on means it, in his fear or since there is more of the same. */
  readonly isUrgent?: boolean;
}

let touch: Touch | undefined;
let touchBefore: Touch | undefined;
let page: string | undefined;
let pageSince = Number.NEGATIVE_INFINITY;

export function noteTouch(x: number, y: number): void {
  touchBefore = touch;
  touch = { x, y, at: Date.now() };
}

/** Keys press what has the focus, wherever it lies. */
export function forgetTouches(): void {
  touch = undefined;
}

/** The navigator also tells of changes that leave the page in its place. */
export function notePage(current: string | undefined): void {
  if (current === page) return;
  page = current;
  pageSince = Date.now();
}

/** Whether a press of this was meant for it, and not for what lay there a moment ago. */
export function isMeantFor(target: Target): boolean {
  if (!touch || Date.now() - touch.at > LONGEST_PRESS_MS) return true;
  const { x, y, at } = touch;
  const isSeries =
    touchBefore !== undefined &&
    at - touchBefore.at < MOMENT_MS &&
    Math.hypot(x - touchBefore.x, y - touchBefore.y) < REACH;
  // What a series of taps was meant for is what its first one hit.
  if (isSeries && !target.isUrgent && touchBefore?.target !== target) return false;
  touch.target = target;
  return at - Math.max(target.since, pageSince) >= MOMENT_MS;
}

/** Whether an alert of the system's is answered before its user can have read it. The app doesn't see where it is touched. */
export const isHasty = (shownAt: number): boolean => touch !== undefined && Date.now() - shownAt < MOMENT_MS;
