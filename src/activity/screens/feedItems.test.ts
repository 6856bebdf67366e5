/*
 * Checks with small numbers how `toFeed` lays out lines and how `findLine` and `findShift` read
 * that layout.
 */
import { ActivityModel } from "../data/records";
import { findLine, findShift, toFeed } from "./feedItems";

test("each line knows its place, below the title of the first day", () => {
  const activity = (id: string) => ActivityModel.parse({ id });
  const sections = [
    { title: new Date(2026, 11, 24), data: [activity("a"), activity("b")] },
    { title: new Date(2026, 11, 23), data: [] },
  ];
  // The second day's title lies at 200 and is 50 high, so its empty line lies at 250 and ends at
  // 350.
  const feed = toFeed(sections, { title: 50, row: 100 });
  expect(feed.items.map(({ top }) => top)).toEqual([0, 100, 200, 250]);
  expect(feed.height).toBe(350);
  expect([-500, 0, 99, 100, 210, 9000].map((distance) => findLine(feed, distance))).toEqual([
    0, 0, 0, 1, 2, 3,
  ]);
});

test("what is being looked at keeps its place, and a gap closes from below", () => {
  const feedOf = (ids: string) =>
    toFeed([{ title: new Date(2026, 11, 24), data: [...ids].map((id) => ActivityModel.parse({ id })) }], {
      title: 50,
      row: 100,
    });
  // A distance of 210 falls on `c`, which lies at 200. With `x` and `y` in front it lies at 400,
  // hence 200; where `c` is gone, `b` counts and hasn't moved.
  const shift = (before: string, after: string) => findShift(feedOf(before), feedOf(after), 210);
  expect(shift("abcd", "xyabcd")).toBe(200);
  expect(shift("abcd", "bcd")).toBe(-100);
  expect(shift("abcd", "abcde")).toBe(0);
  expect(shift("abcd", "abd")).toBe(0);
  expect(shift("abcd", "xyz")).toBe(0);
});
