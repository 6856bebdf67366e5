import type { Activity } from "../data/records";
import type { DaySection } from "../data/sections";

/** A line of the history: the title of a day, something that happened then, or that nothing did. */
export interface FeedItem {
  key: string;
  day: Date;
  content: Activity | "title" | "nothing";
}

export interface Feed {
  items: readonly FeedItem[];
  /** Where the days begin. */
  dayIndexes: readonly number[];
}

export function toFeed(sections: readonly DaySection[]): Feed {
  const items: FeedItem[] = [];
  const dayIndexes: number[] = [];
  for (const { title: day, data } of sections) {
    dayIndexes.push(items.length);
    items.push({ key: `title${day.getTime()}`, day, content: "title" });
    if (data.length === 0) items.push({ key: `nothing${day.getTime()}`, day, content: "nothing" });
    for (const activity of data) items.push({ key: activity.id, day, content: activity });
  }
  return { items, dayIndexes };
}

/** Tells a list where its lines lie, so that it needs to draw only those near the screen. */
export function placeItems({ dayIndexes }: Feed, dayHeight: number, rowHeight: number) {
  const days = new Set(dayIndexes);
  /** How many days begin before a line, by a search in the sorted list. */
  const daysBefore = (index: number) => {
    let [low, high] = [0, dayIndexes.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (dayIndexes[middle] < index) low = middle + 1;
      else high = middle;
    }
    return low;
  };
  return (_items: unknown, index: number) => {
    const before = daysBefore(index);
    return {
      index,
      length: days.has(index) ? dayHeight : rowHeight,
      offset: before * dayHeight + (index - before) * rowHeight,
    };
  };
}
