let ledAt = 0;

/** A notification or a link leads the user somewhere, or shows him who is at the door. */
export function noteGuidance(): void {
  ledAt = Date.now();
}

/** Whether the user has come to the app by a notification or a link, or has followed one there. */
export const wasLedSince = (time: number): boolean => ledAt >= time;
