/** Android refuses a search when five others have begun within half a minute: whoever asked finds nothing. */
const WINDOW_MS = 30_000;
/** Of these, the app takes so many for itself; the others are left to who wants to pair something. */
const IN_BACKGROUND = 2;

let starts: readonly number[] = [];

export function noteSearch(): void {
  starts = [...starts.filter((start) => start > Date.now() - WINDOW_MS), Date.now()];
}

/** How long a search that nobody has asked for has to wait. */
export function restBeforeNextSearch(): number {
  const earlier = starts.at(-IN_BACKGROUND);
  return earlier === undefined ? 0 : Math.max(earlier + WINDOW_MS - Date.now(), 0);
}
