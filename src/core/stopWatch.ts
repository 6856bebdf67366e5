/**
 * Measures how long named stretches of work take and prints the result to the console. Opening
 * stores the start under a new id, ending completes that same record, and printing reads both, so
 * the calls must come in that order and with the id that opening gave. Sessions stay in the map
 * after their end, so a result can be printed again.
 */
interface StopWatchSession {
  start: number;
  end?: number;
}

/** Times a stretch of work for a developer who watches the console. No page uses it. */
export class StopWatch {
  readonly sessions = new Map<string, StopWatchSession>();

  /** Returns the id for `endSession`. */
  openSession(name: string): string {
    const id = `${name}-${Math.floor(Math.random() * 0xffffffff).toString(16)}`;
    this.sessions.set(id, { start: Date.now() });
    console.log("[StopWatch] Session opened: ", id);
    return id;
  }

  endSession(id: string, print = true): void {
    const session = this.sessions.get(id);
    if (!session) {
      console.error(`Must start a session for ${id} before ending it.`);
      return;
    }
    // The first end counts; a later call leaves the time as it is.
    session.end ??= Date.now();
    if (!print) return;
    console.log("[StopWatch] Ending session: ", id);
    this.printResults(id);
  }

  printResults(id: string): void {
    const session = this.sessions.get(id);
    if (session?.end === undefined) {
      console.error(`Must start & complete session for ${id} before printing results.`);
      return;
    }
    const duration = session.end - session.start;
    // 500 still gets the first mark, 999 none, 1000 the last.
    const mark = duration <= 500 ? "⚡ " : duration < 1000 ? "" : "☠ ";
    console.log(`[StopWatch] ==> ${mark}${id}: ${duration} MS`);
  }
}

export const stopWatch = new StopWatch();
export default stopWatch;
