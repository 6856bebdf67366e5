/** Hiding something from screen readers leaves it to the Tab key. */
export const outOfReach = (isOut: boolean) => ({ "aria-hidden": isOut, inert: isOut });
