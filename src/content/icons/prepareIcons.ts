import { icons } from "./registry";

/**
 * Works out the outlines of all icons in the moments in which nothing else is to be done, so that a screen that shows
 * many of them for the first time needn't. Where the platform doesn't tell of such moments, the screens do it.
 */
export function prepareIcons(): void {
  if (typeof requestIdleCallback !== "function") return;
  const waiting = Object.values(icons);
  const work = (deadline: IdleDeadline) => {
    while (waiting.length > 0 && deadline.timeRemaining() > 2) waiting.pop()?.({});
    if (waiting.length > 0) requestIdleCallback(work);
  };
  requestIdleCallback(work);
}
