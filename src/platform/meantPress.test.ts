/*
 * Checks on a fake clock which presses count, by the time their target has lain there and by what
 * the running series of taps was meant for. Times and places are made up with pause, appear and
 * tap; the module under test keeps its touch and page between calls, so the order of the steps
 * decides each answer.
 */
import {
  forgetTouches,
  isHasty,
  isMeantFor,
  notePage,
  noteTouch,
  noteUncovered,
  type Target,
} from "./meantPress";

// Each call would start its clock anew.
beforeAll(() => jest.useFakeTimers());
// Only the touch is cleared between tests. The noted page stays, and noting the same name again
// does nothing, so each test that needs a new page uses a name of its own.
beforeEach(forgetTouches);

const pause = (ms: number) => jest.advanceTimersByTime(ms);
const appear = (): Target => ({ since: performance.now() });
/**
 * The touch is noted before the question, as isMeantFor judges the latest one. Taps without a
 * place share one spot and so join into a series when less than 700 ms lie between them.
 */
function tap(target?: Target, [x, y] = [195, 780]): boolean {
  noteTouch(x, y);
  return target !== undefined && isMeantFor(target);
}

test("a tap counts once its target has lain under the finger for a moment", () => {
  const button = appear();
  pause(600);
  expect(tap(button)).toBe(false);
  pause(800);
  expect(tap(button)).toBe(true);
  // It knows by itself whether it can be pressed twice.
  pause(100);
  expect(tap(button)).toBe(true);
});

// The early tap at 600 ms already ties the series to the button, so the one at 900 ms needs only
// the button's age.
test("whoever was too early is heard with his next tap, however soon that is", () => {
  const button = appear();
  pause(600);
  expect(tap(button)).toBe(false);
  pause(300);
  expect(tap(button)).toBe(true);
});

test.each<[string, (button: Target) => void, boolean]>([
  ["the last page", () => [tap(), notePage("next")], false],
  ["the page that has just come", () => [notePage("newest"), pause(500), tap()], false],
  ["a dialog over it", () => [tap(), noteUncovered()], false],
  ["what made room for it", () => tap(appear()), false],
  ["nothing", () => tap(), true],
  ["the button itself", (button) => [tap(button), tap()], true],
])("taps that go on where %s was hit are meant for that, however long they go on", (_, begin, isMeant) => {
  // The button is 5000 ms old, so its age never refuses a tap here. Gaps of 350 ms keep the series
  // going, and the last tap, 480 away, starts a new one.
  const button = appear();
  pause(5000);
  begin(button);
  for (let taps = 0; taps < 15; taps += 1) {
    pause(350);
    expect(tap(button)).toBe(isMeant);
  }
  expect(tap(button, [195, 300])).toBe(true);
});

test("a clock that is set back changes nothing", () => {
  const button = appear();
  pause(800);
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(tap(button)).toBe(true);
});

test("whoever calls for help in a hurry is heard after a moment, however fast he taps", () => {
  tap();
  pause(100);
  const button = { since: performance.now(), isUrgent: true };
  // The button comes at 100 and is tapped at 400, 700, 1000 and 1300, so its age is 300, 600, 900
  // and 1200 ms.
  const heard = [1, 2, 3, 4].map(() => {
    pause(300);
    return tap(button);
  });
  expect(heard).toEqual([false, false, true, true]);
});

test("what comes to light when a page closes waits as well", () => {
  const button = appear();
  pause(5000);
  notePage("below");
  pause(300);
  expect(tap(button)).toBe(false);
  // More pages have been loaded, behind it.
  pause(500);
  // The same name leaves the page's time alone: the tap comes 800 ms after it, not 0.
  notePage("below");
  expect(tap(button, [195, 300])).toBe(true);
});

test("keys and screen readers press what they have named", () => {
  tap();
  forgetTouches();
  expect(isMeantFor(appear())).toBe(true);
  expect(isHasty(performance.now())).toBe(false);
  tap();
  pause(6000);
  expect(isMeantFor(appear())).toBe(true);
});

test("an alert is hasty to answer only just after it has come", () => {
  tap();
  const shownAt = performance.now();
  pause(500);
  expect(isHasty(shownAt)).toBe(true);
  pause(300);
  expect(isHasty(shownAt)).toBe(false);
});
