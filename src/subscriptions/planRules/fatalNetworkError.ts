/** The words in which phones say that nothing reached the cloud. */
const LOST_CONNECTION: readonly unknown[] = [
  "The Internet connection appears to be offline.",
  "The request timed out.",
];

export const isFatalNetworkError = (error: unknown): boolean =>
  typeof error === "object" &&
  error !== null &&
  "message" in error &&
  LOST_CONNECTION.includes(error.message);
