/** Milliseconds since the app started, with fractions; unlike the time of day it never jumps. */
export const now = (): number => performance.now();
