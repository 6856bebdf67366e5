/** Without the phone's home bar below it. */
export const TAB_BAR_HEIGHT = 64;
