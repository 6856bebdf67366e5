/**
 * Pads to two digits; minutes never become hours, so 3600 gives "60:00".
 */
const twoDigits = (value: number) => String(value).padStart(2, "0");

/** "01:05" for 65 seconds. */
export const getRemainingTimeString = (seconds: number): string =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
