/** How long what can't be taken back has to lie under the finger before a press of it counts. */
const MOMENT_MS = 700;
/** Taps of a finger that stays where it is hardly lie further apart. */
const REACH = 40;
/** Nobody holds a button for so long: a later press is one without a finger, whatever its events look like. */
const LONGEST_PRESS_MS = 5000;

/** All times here are `performance.now()`: a phone's clock can be set back while its user looks at a page. */
interface Touch {
  x: number;
  y: number;
  at: number;
  /** When the series of taps began that it goes on with. */
  began: number;
  /** What the series was meant for, as far as that is known. */
  target?: Target;
}

/** Something that can be pressed, since it is there. */
export interface Target {
  readonly since: number;
  /** Whoever presses on and on means it, in his fear or since there is more of the same. */
  readonly isUrgent?: boolean;
}

let touch: Touch | undefined;
let page: string | undefined;
let pageSince = Number.NEGATIVE_INFINITY;

export function noteTouch(x: number, y: number): void {
  const at = performance.now();
  if (touch && at - touch.at < MOMENT_MS && Math.hypot(x - touch.x, y - touch.y) < REACH)
    touch = { ...touch, x, y, at };
  else touch = { x, y, at, began: at };
}

/** Keys, voices and screen readers press what they have named, wherever it lies. */
export function forgetTouches(): void {
  touch = undefined;
}

/** The navigator also tells of changes that leave the page in its place. */
export function notePage(current: string | undefined): void {
  if (current === page) return;
  page = current;
  pageSince = performance.now();
}

/** What lay over the page has gone, and the taps so far were meant for that. */
export function noteUncovered(): void {
  if (touch) touch.target = { since: performance.now() };
}

/** Whether a press of this was meant for it, and not for what lay there a moment ago. */
export function isMeantFor(target: Target): boolean {
  if (!touch || performance.now() - touch.at > LONGEST_PRESS_MS) return true;
  const { at, began } = touch;
  const since = Math.max(target.since, pageSince);
  if (touch.target !== target && !target.isUrgent) {
    const isOlder = began < at && began - since < MOMENT_MS;
    if (touch.target || isOlder) return false;
  }
  touch.target = target;
  return at - since >= MOMENT_MS;
}

/** Whether an alert of the system's is answered before its user can have read it. The app doesn't see where it is touched. */
export const isHasty = (shownAt: number): boolean =>
  touch !== undefined && performance.now() - shownAt < MOMENT_MS;
