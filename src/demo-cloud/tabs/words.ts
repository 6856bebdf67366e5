import type { LiveEvent } from "../liveChannel";
import type { CloudState } from "../state";

/** What the household has heard of a change. */
export interface News {
  accountId: string;
  event: LiveEvent;
}

/** What one tab has changed, as texts of the state before and after. */
export interface Word {
  /** In epoch milliseconds, with a fraction that no other word has. */
  at: number;
  was: string;
  is: string;
  news: News[];
  /** Until when the household's clock has been followed. */
  clock: number;
}

/** Who is signed in is each tab's own matter. */
export const textOf = (state: CloudState): string => JSON.stringify({ ...state, signedIn: undefined });
