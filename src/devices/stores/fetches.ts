import { action, observable } from "mobx";
import { FreshAnswers } from "@/common/freshAnswers";
import type { VornixLogger } from "@/core/logger";

/** A screen that redraws as each fetch fails must not ask again as fast as the cloud can answer. */
const REQUEST_PAUSE_MS = 5000;

/** The fetches of one store: which are running, and those that screens ask for by looking at data that isn't there. */
export class Fetches extends FreshAnswers {
  private readonly runs = observable.map<string, symbol>();
  private readonly requestedAt = new Map<string, number>();

  constructor(private readonly log: VornixLogger) {
    super();
  }

  get running(): readonly string[] {
    return [...this.runs.keys()];
  }

  isRunning(name: string): boolean {
    return this.runs.has(name);
  }

  /** Marks a fetch as running until the returned function is called, or until a newer run takes its place. */
  begin(name: string): () => void {
    const run = Symbol(name);
    this.runs.set(name, run);
    return action(() => {
      if (this.runs.get(name) === run) this.runs.delete(name);
    });
  }

  /** For views: starts the fetch once the screen is drawn, not again and again, and logs its failure. */
  request(name: string, fetch: () => Promise<unknown>, force = false): void {
    const now = Date.now();
    if (!force && now - (this.requestedAt.get(name) ?? Number.NEGATIVE_INFINITY) < REQUEST_PAUSE_MS) return;
    this.requestedAt.set(name, now);
    Promise.resolve()
      .then(fetch)
      .catch((error) => this.log.error(`Failed to fetch ${name}:`, error));
  }

  /** Forgets everything: what still runs belongs to a session that is over. */
  clear(): void {
    this.runs.clear();
    this.requestedAt.clear();
  }
}
