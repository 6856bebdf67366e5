import { offsetWhileDragged, release } from "./swipe";

const both = { opens: "both", fullSwipe: 180 } as const;
const right = { opens: "right", fullSwipe: 180 } as const;
const one = { opens: "none", fullSwipe: 180 } as const;

test.each([
  ["a short drag closes", 60, both, { rest: 0 }],
  ["a drag to the right opens the left action", 100, both, { rest: 60 }],
  ["half the window still opens", -180, both, { rest: -60 }],
  ["beyond half the window acts", -181, both, { rest: 0, action: "right" }],
  ["beyond half the window acts", 200, both, { rest: 0, action: "left" }],
  ["a row with an action on the right opens there", -100, right, { rest: -60 }],
  ["and not on the left", 200, right, { rest: 0 }],
  ["with one action off, nothing opens or acts", 200, one, { rest: 0 }],
])("%s (%i)", (_case, dx, settings, result) => {
  expect(release(dx, settings)).toEqual(result);
});

test("an open row is dragged on from where it rests; with one action off it gives way by 60 at most", () => {
  expect(offsetWhileDragged(60, -100, both)).toBe(-40);
  expect(offsetWhileDragged(0, -100, one)).toBe(-60);
  expect(offsetWhileDragged(-60, 100, right)).toBe(0);
});
