/*
 * Drives a wheel with made-up scroll, touch and size events and checks what it reports and when it
 * holds the page still. Timers are faked, so a turn comes to rest when the test moves the clock.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act, createRef } from "react";
import { ScrollView } from "react-native";
import { RollPicker } from "./RollPicker";
import { ROW_HEIGHT } from "./rowLook";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function showWheel() {
  const reports = { onRoll: jest.fn(), onRollEnd: jest.fn(), parentControlCallback: jest.fn() };
  const setNativeProps = jest.fn();
  // Stands for the page around the wheel: it has the prototype of a scroll view, but a mocked
  // `setNativeProps` that shows whether it is locked.
  const page = createRef<ScrollView>();
  page.current = Object.assign(Object.create(ScrollView.prototype), { setNativeProps });
  const { unmount } = renderThemed(
    <RollPicker end={9} initialValue={3} label="cups" scrollRef={page} {...reports} />,
  );
  const wheel = screen.UNSAFE_getByType(ScrollView);
  return {
    ...reports,
    unmount,
    scroll: (row: number) =>
      fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { y: row * ROW_HEIGHT } } }),
    touch: (event: string) => fireEvent(wheel, event),
    // Ten values and three empty rows at each end make 16. This event is what makes the wheel
    // count as placed.
    measure: () => fireEvent(wheel, "contentSizeChange", 85, 16 * ROW_HEIGHT),
    isPageLocked: () => setNativeProps.mock.lastCall?.[0].scrollEnabled === false,
  };
}

test("the beginning of an unmeasured wheel doesn't count as a turn to it", () => {
  const wheel = showWheel();
  wheel.scroll(0);
  expect(wheel.parentControlCallback).not.toHaveBeenCalled();
  wheel.measure();
  wheel.scroll(3);
  // The single report comes from the jump at mounting; a scroll to the row already selected is no
  // turn.
  expect(wheel.onRollEnd.mock.calls).toEqual([[3]]);
});

test("a turn without a glide is reported once, and the page scrolls again", () => {
  const wheel = showWheel();
  wheel.measure();
  wheel.touch("touchStart");
  expect(wheel.isPageLocked()).toBe(true);
  wheel.scroll(4);
  wheel.scroll(5);
  wheel.touch("touchEnd");
  expect(wheel.isPageLocked()).toBe(false);
  // Well past the 150 ms of quiet after which a turn counts as over.
  act(() => jest.advanceTimersByTime(1000));
  expect(wheel.parentControlCallback.mock.calls).toEqual([
    ["cups", 4],
    ["cups", 5],
  ]);
  // The 3 comes from mounting and the 5 from coming to rest; row 4 was passed during the touch,
  // when no rest is awaited.
  expect(wheel.onRollEnd.mock.calls).toEqual([[3], [5]]);
});

test("a wheel that goes while it is touched lets the page scroll", () => {
  const wheel = showWheel();
  wheel.touch("touchStart");
  wheel.unmount();
  expect(wheel.isPageLocked()).toBe(false);
});
