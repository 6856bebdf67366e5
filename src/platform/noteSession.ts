/** A phone has all of the app's code from the start. */
export function noteSession(_isSignedIn: boolean): void {}
