import type { Activity } from "../data/records";
import type { DaySection } from "../data/sections";

/** A line of the history: the title of a day, something that happened then, or that nothing did. */
export interface FeedItem {
  key: string;
  day: Date;
  content: Activity | "title" | "nothing";
  /** Its distance from the beginning of the list. */
  top: number;
}

export interface Feed {
  items: readonly FeedItem[];
  height: number;
}

interface Heights {
  title: number;
  row: number;
}

/** The lines below the first day's title, which stands above the list. */
export function toFeed(sections: readonly DaySection[], heights: Heights): Feed {
  const items: FeedItem[] = [];
  let height = 0;
  for (const { title: day, data } of sections) {
    const add = (key: string, content: FeedItem["content"], itsHeight: number) => {
      items.push({ key, day, content, top: height });
      height += itsHeight;
    };
    if (items.length > 0) add(`title${day.getTime()}`, "title", heights.title);
    if (data.length === 0) add(`nothing${day.getTime()}`, "nothing", heights.row);
    for (const activity of data) add(activity.id, activity, heights.row);
  }
  return { items, height };
}

/** The place of the line that lies at a distance from the beginning. */
export function findLine({ items }: Feed, distance: number): number {
  let [low, high] = [0, items.length - 1];
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (items[middle].top <= distance) low = middle;
    else high = middle - 1;
  }
  return low;
}

/**
 * How far a change of the list has moved what lies at a distance from its beginning. Where that line is gone, the one
 * before it counts, so that the next ones close up.
 */
export function findShift(before: Feed, after: Feed, distance: number): number {
  const tops = new Map(after.items.map(({ key, top }) => [key, top]));
  const kept = before.items.slice(0, findLine(before, distance) + 1).findLast(({ key }) => tops.has(key));
  return kept ? (tops.get(kept.key) ?? 0) - kept.top : 0;
}
