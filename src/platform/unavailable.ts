/** What the app runs on, or how it was built, doesn't allow it: trying again won't help. */
export class UnavailableError extends Error {
  override name = "UnavailableError";

  constructor(
    readonly reason: "browser" | "build",
    message: string,
  ) {
    super(message);
  }
}
