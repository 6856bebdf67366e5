import { LiveRecord } from "./liveRecord";

/** Actions that go on for a while after they were started, until their time is up or something stops them. */
export class RunningActions<Name extends string> {
  /** When each ends, in milliseconds since 1970. */
  private readonly ends = new LiveRecord<{ [name: string]: number | undefined }>({});
  private readonly timeOuts = new Map<Name, ReturnType<typeof setTimeout>>();

  /** An action that runs already starts anew. */
  start(name: Name, duration: number, onEnd = () => this.stop(name)): void {
    clearTimeout(this.timeOuts.get(name));
    this.timeOuts.set(name, setTimeout(onEnd, duration));
    this.ends.assign({ [name]: Date.now() + duration });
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
