import { getRemainingMs } from "@/core/timers";
import { Agenda } from "./agenda";
import { LiveRecord } from "./liveRecord";

/** What a countdown ends with. */
export interface CountdownEnd {
  readonly settingId: string;
  readonly value: unknown;
  readonly turnsOn: boolean;
}

interface Timer {
  readonly id?: string;
  readonly createdAt?: string;
  readonly duration?: number;
}

/** The phone's part is done so long before the cloud's, so that the screen doesn't lag behind. */
const AHEAD_MS = 1000;
/** A phone that slept through the end leaves it to those who were awake. */
const LATE_MS = 5000;

const keyOf = ({ id, createdAt, duration }: Timer) => `${id} ${createdAt} ${duration}`;

const isRunning = (timer: Timer) => (timer.duration ?? 0) > 0 && getRemainingMs(timer) > 0;

/**
 * The countdowns of a device or a group. They end whatever is on the screen. While somebody switches by hand they don't
 * show: when that is done they are over, and when it is refused they go on.
 */
export class Countdowns<Running extends Timer> {
  private readonly agenda = new Agenda<string>();
  /** By countdown, from when it was first seen: what holds at its end may be somebody else's work already. */
  private readonly ends = new Map<string, CountdownEnd>();
  private readonly own = new LiveRecord<{ overruled: readonly string[] }>({ overruled: [] });

  constructor(
    private readonly foresee: (timer: Running) => CountdownEnd | undefined,
    private readonly finish: (timer: Running, end: CountdownEnd) => void,
  ) {}

  /** To be told of every change of the list. */
  follow(timers: readonly Running[]): void {
    const running = new Map(timers.filter(isRunning).map((timer) => [keyOf(timer), timer]));
    for (const key of this.ends.keys()) {
      if (running.has(key)) continue;
      this.ends.delete(key);
      this.agenda.stop(key);
    }
    for (const [key, timer] of running) {
      const end = this.ends.get(key) ?? this.foresee(timer);
      const left = getRemainingMs(timer) - AHEAD_MS;
      if (!end || left <= 0) continue;
      this.ends.set(key, end);
      if (!this.agenda.isRunning(key)) this.agenda.start(key, left, () => this.complete(timer, end));
    }
  }

  private complete(timer: Running, end: CountdownEnd): void {
    const isOverruled = this.own.fields.overruled.includes(keyOf(timer));
    if (!isOverruled && getRemainingMs(timer) > -LATE_MS) this.finish(timer, end);
  }

  endOf(timer: Running): CountdownEnd | undefined {
    return this.ends.get(keyOf(timer)) ?? this.foresee(timer);
  }

  /** Those of a list that run, and that nobody is overruling. */
  select(timers: readonly Running[]): Running[] {
    const { overruled } = this.own.fields;
    return timers.filter((timer) => isRunning(timer) && !overruled.includes(keyOf(timer)));
  }

  /** While `change`, a switch by hand, is under way. It resolves to whether these countdowns are over. */
  async overrule(timers: readonly Running[], change: Promise<boolean>, onDone: () => void): Promise<void> {
    const keys = timers.map(keyOf);
    this.own.assign({ overruled: [...this.own.fields.overruled, ...keys] });
    try {
      if (await change) onDone();
    } finally {
      const left = [...this.own.fields.overruled];
      for (const key of keys) left.splice(left.indexOf(key), 1);
      this.own.assign({ overruled: left });
    }
  }

  stop(): void {
    this.agenda.stopAll();
  }
}
