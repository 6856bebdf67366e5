import { fetchCode } from "@/common/fetchCode";
import { doInOneTab, openTabChannel } from "@/platform/tabs";
import type { CloudState } from "../state";
import { type News, textOf, type Word } from "./words";

/** What a tab needs of its cloud to go along with the others. */
interface TabCloud {
  readonly state: CloudState;
  clock: number;
  ready(): Promise<void>;
  /** Others have changed the state. */
  changedElsewhere(news: readonly News[]): void;
  save(): void;
}

/** Tabs that store the state within so short a time may not have heard of each other. */
const SAME_MOMENT_MS = 2_000;

/**
 * The tabs of a browser are phones of one cloud, of which each has a copy. Every change is told to the others, which make it
 * in theirs. Nothing is read back from the storage that they share: it may be a moment behind, even under a lock.
 */
export class Tabs {
  private readonly tell: ((word: Word) => void) | undefined;
  /** The state as the others have heard of it. */
  private known = "";
  private news: News[] = [];
  private clock = 0;
  /** The newest of this tab. */
  private own: Word[] = [];
  /** Resolves when all that was heard has been taken in. */
  private heard: Promise<void> = Promise.resolve();

  constructor(
    private readonly cloud: TabCloud,
    private readonly name: string,
  ) {
    this.tell = openTabChannel<Word>(name, (word) => this.hear(word));
  }

  begin(): void {
    this.clock = this.cloud.clock;
    if (this.tell) this.known = textOf(this.cloud.state);
  }

  announced(news: News): void {
    if (this.tell) this.news.push(news);
  }

  /** To be called whenever the state was stored. */
  stored(): void {
    if (!this.tell) return;
    const { known: was, news } = this;
    const { clock } = this.cloud;
    const is = textOf(this.cloud.state);
    if (is === was && news.length === 0 && clock === this.clock) return;
    const word = { at: Date.now() + Math.random(), was, is, news, clock };
    this.tell(word);
    this.known = is;
    this.clock = clock;
    this.news = [];
    this.own = [...this.recent, word];
  }

  /** What every tab has planned for this time is done by one. `otherwise` runs in the others. */
  take(turn: number, work: () => void, otherwise: () => void): void {
    // A tab that was asleep has much to hear first.
    doInOneTab(`${this.name} ${turn}`, () => (this.tell ? this.heard.then(work) : work()), otherwise);
  }

  private get recent(): Word[] {
    return this.own.filter(({ at }) => at > Date.now() - SAME_MOMENT_MS);
  }

  private hear(word: Word): void {
    const takeIn = async () => {
      // Most people have one tab.
      const [{ merge }] = await Promise.all([fetchCode(() => import("./merge")), this.cloud.ready()]);
      this.known = merge(this.cloud.state, this.known, word, this.own);
      this.cloud.clock = Math.max(this.cloud.clock, word.clock);
      this.cloud.changedElsewhere(word.news);
      // What both have stored at the same moment lacks what the other has changed.
      if (this.recent.length > 0) this.cloud.save();
    };
    this.heard = this.heard
      .then(takeIn)
      .catch((error: unknown) => console.warn("The demo cloud missed what another tab has changed", error));
  }
}
