/** A page can't light the screen. */
export const holdBrightness =
  (_level: number): (() => void) =>
  () =>
    undefined;
