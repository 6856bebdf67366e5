/*
 * Checks the pure arithmetic of swiping: what a release leads to, and where a row stands during a
 * drag. The three settings share one reach and differ only in which sides may open.
 */
import { offsetWhileDragged, release } from "./swipe";

const reach = { actionWidth: 60, fullSwipe: 180 };
const both = { opens: "both", ...reach } as const;
const right = { opens: "right", ...reach } as const;
const one = { opens: "none", ...reach } as const;

// Both limits are exclusive: 60 still closes and -180 still opens, while -181 acts.
test.each([
  ["a short drag closes", 60, both, { rest: 0 }],
  ["a drag to the right opens the left action", 100, both, { rest: 60 }],
  ["a long drag still opens", -180, both, { rest: -60 }],
  ["a longer one acts", -181, both, { rest: 0, action: "right" }],
  ["a longer one acts", 200, both, { rest: 0, action: "left" }],
  ["a row with an action on the right opens there", -100, right, { rest: -60 }],
  ["and not on the left", 200, right, { rest: 0 }],
  ["with one action off, nothing opens or acts", 200, one, { rest: 0 }],
])("%s (%i)", (_case, dx, settings, result) => {
  expect(release(dx, settings)).toEqual(result);
});

test("an open row is dragged on from where it rests; with one action off it gives way by 60 at most", () => {
  expect(offsetWhileDragged(60, -100, both)).toBe(-40);
  expect(offsetWhileDragged(0, -100, one)).toBe(-60);
  // -60 + 100 would be 40, but a row that opens only on the right is capped at 0.
  expect(offsetWhileDragged(-60, 100, right)).toBe(0);
});
