/** Android refuses a search when five others have begun within half a minute: whoever asked finds nothing. */
const WINDOW_MS = 30_000;
/** Of these, the app takes so many for itself; the others are left to who wants to pair something. */
const IN_BACKGROUND = 2;

let starts: readonly number[] = [];

/** Somebody may have set the clock back. */
const isRecent = (start: number) => Math.abs(Date.now() - start) < WINDOW_MS;

export function noteSearch(): void {
  starts = [...starts.filter(isRecent), Date.now()];
}

/** How long a search that nobody has asked for has to wait. */
export function restBeforeNextSearch(): number {
  const earlier = starts.filter(isRecent).at(-IN_BACKGROUND);
  return earlier === undefined ? 0 : earlier + WINDOW_MS - Date.now();
}
