/** Tells of errors that nobody caught, before the framework deals with them. */
export function onUncaughtError(listener: (error: unknown, isFatal?: boolean) => void): void {
  // Tests run without the framework's handler.
  if (typeof ErrorUtils === "undefined") return;
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal);
    previous(error, isFatal);
  });
}
