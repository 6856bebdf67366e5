import { LiveRecord } from "./liveRecord";

/** Longer waits overflow the platform's timers. */
const LONGEST_WAIT_MS = 86_400_000;

/**
 * What a live object has begun and will end, or has promised for later, by name: a recording, a siren, a countdown. It
 * is kept whatever is on the screen, until its time is up, something stops it, or the object goes.
 */
export class Agenda<Name extends string> {
  /** When each ends, in milliseconds since 1970. */
  private readonly ends = new LiveRecord<{ [name: string]: number | undefined }>({});
  private readonly timeOuts = new Map<Name, ReturnType<typeof setTimeout>>();

  /** What runs under that name already starts anew. */
  start(name: Name, duration: number, onEnd?: () => void): void {
    const end = Date.now() + duration;
    this.wait(name, end, () => {
      this.stop(name);
      onEnd?.();
    });
    this.ends.assign({ [name]: end });
  }

  private wait(name: Name, end: number, onEnd: () => void): void {
    clearTimeout(this.timeOuts.get(name));
    const left = end - Date.now();
    const next = left > LONGEST_WAIT_MS ? () => this.wait(name, end, onEnd) : onEnd;
    this.timeOuts.set(name, setTimeout(next, Math.min(left, LONGEST_WAIT_MS)));
  }

  stop(name: Name): void {
    clearTimeout(this.timeOuts.get(name));
    this.timeOuts.delete(name);
    this.ends.assign({ [name]: undefined });
  }

  stopAll(): void {
    for (const name of [...this.timeOuts.keys()]) this.stop(name);
  }

  isRunning(name: Name): boolean {
    return this.endOf(name) !== undefined;
  }

  endOf(name: Name): number | undefined {
    return this.ends.fields[name];
  }
}
