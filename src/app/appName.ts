/**
 * Holds the app's name in two constants with the same text.
 */
export const name = "HalvoApp";
export const displayName = "HalvoApp";
