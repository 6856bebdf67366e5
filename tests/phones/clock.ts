/** Whether a timer has to wait, though its time has come: those of an app that the system has stopped. */
type IsHeld = () => boolean;

interface Timer {
  readonly call: () => void;
  /** Of those with the same time, the older goes first. */
  readonly order: number;
  readonly isHeld?: IsHeld;
  readonly every?: number;
  time: number;
}

/** A weekday morning in summer, so that the home does the same each time. */
const START = Date.UTC(2026, 5, 10, 14);

/** Lets all that was promised happen. */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

/** Time that passes only when somebody waits, and then at once. */
export class Clock {
  private readonly timers = new Map<number, Timer>();
  private count = 0;
  private present = START;

  get now(): number {
    return this.present;
  }

  /** Gives the timer's number. */
  start(call: () => void, ms = 0, { repeats = false, isHeld }: { repeats?: boolean; isHeld?: IsHeld } = {}) {
    this.count += 1;
    // As with real ones, what isn't a time counts as none.
    const wait = Math.max(ms, 1) || 1;
    const timer = { call, order: this.count, time: this.present + wait, isHeld };
    this.timers.set(this.count, repeats ? { ...timer, every: wait } : timer);
    return this.count;
  }

  stop(timer: number | undefined): void {
    if (timer !== undefined) this.timers.delete(timer);
  }

  private takeNext(end: number): Timer | undefined {
    let next: [number, Timer] | undefined;
    for (const entry of this.timers) {
      const [, timer] = entry;
      if (timer.time > end || timer.isHeld?.()) continue;
      if (!next || timer.time < next[1].time || (timer.time === next[1].time && timer.order < next[1].order))
        next = entry;
    }
    if (!next) return undefined;
    const [id, timer] = next;
    // What was held runs late, and once.
    this.present = Math.max(this.present, timer.time);
    if (timer.every === undefined) this.timers.delete(id);
    else timer.time = this.present + timer.every;
    return timer;
  }

  async pass(ms: number): Promise<void> {
    const end = this.present + ms;
    await settle();
    for (let timer = this.takeNext(end); timer; timer = this.takeNext(end)) {
      timer.call();
      await settle();
    }
    this.present = end;
  }
}
