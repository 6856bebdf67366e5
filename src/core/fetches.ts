import { action, observable } from "mobx";
import type { VornixLogger } from "./logger";

/** A screen that redraws as each fetch fails must not ask again as fast as the cloud can answer. */
const REQUEST_PAUSE_MS = 5000;

/** In a house where something changes all the time, a list a little behind is better than none. */
const MAX_REPEATS = 2;

/**
 * The fetches of one store: which are running, those that screens ask for by looking at data that isn't there, and those
 * of what this phone also changes itself.
 */
export class Fetches {
  private readonly runs = observable.map<string, symbol>();
  private readonly requestedAt = new Map<string, number>();
  private changes = 0;

  constructor(private readonly log: VornixLogger) {}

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

  /** An answer that was written before a change would undo it, so this asks again when something changed meanwhile. */
  async ask<Answer>(request: () => Promise<Answer>, retries = MAX_REPEATS): Promise<Answer> {
    const { changes } = this;
    const answer = await request();
    return changes === this.changes || retries === 0 ? answer : this.ask(request, retries - 1);
  }

  noteChange(): void {
    this.changes += 1;
  }

  /** Forgets everything: what still runs belongs to a session that is over. */
  clear(): void {
    this.runs.clear();
    this.requestedAt.clear();
  }
}
