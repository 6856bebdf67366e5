/**
 * Tells screen readers through `aria-pressed` whether a toggle button is held down.
 */
export const heldState = (isHeld: boolean) => ({ "aria-pressed": isHeld });
