/*
 * Checks the order in which useTooltip keeps its entries and the ways in which a shown tooltip
 * closes. The closing tests render a small stack on the real hook and move fake timers forward, so
 * that closing times and animations pass in known steps. Their waits are chosen around the default
 * of 5000 ms and the 200 ms that closing takes.
 */
import { fireEvent, renderHook, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { Tooltip } from "./Tooltip";
import { type NewTooltip, useTooltip } from "./useTooltip";

/**
 * Inside act, so that state set by a timer is rendered before the next check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test("what can be undone lies in front, then errors, each in their order", () => {
  const { result } = renderHook(() => useTooltip());
  const tooltips: NewTooltip[] = [
    { message: "error", variant: "error" },
    { message: "undo", onUndo: jest.fn() },
    { message: "plain" },
    { message: "second error", variant: "error" },
  ];
  act(() => tooltips.forEach(result.current.pushTooltip));
  const messages = () => result.current.tooltips.map(({ message }) => message);
  // The last entry is the one in front. The plain one, pushed third, ends up at the very back.
  expect(messages()).toEqual(["plain", "error", "second error", "undo"]);
  act(() => result.current.discardTooltip(result.current.tooltips[3].id));
  expect(messages()).toEqual(["plain", "error", "second error"]);
});

/**
 * Keeps the entries in the hook, so that a discarded tooltip really leaves the tree. The second
 * lies in front of the first.
 */
function Stack({ first, second }: { first: Partial<NewTooltip>; second?: Partial<NewTooltip> }) {
  const { tooltips, discardTooltip } = useTooltip([
    { id: "1", message: "first", ...first },
    ...(second ? [{ id: "2", message: "second", ...second }] : []),
  ]);
  return <Tooltip discardTooltip={discardTooltip} tooltips={tooltips} />;
}

describe("closing", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test("a tooltip goes by itself without a word, and by its button with one", () => {
    const onClose = jest.fn();
    const { rerender } = renderThemed(<Stack key="short" first={{ onClose }} />);
    wait(4990);
    screen.getByText("first");
    // 5490 ms in all, past the 5000 of the default and the 200 of the closing.
    wait(500);
    expect(screen.queryByText("first")).toBeNull();
    expect(onClose).not.toHaveBeenCalled();

    // The new key mounts a fresh stack. A time of -1 sets no timer and brings the close button.
    rerender(<Stack key="lasting" first={{ autoCloseTime: -1, onClose }} />);
    wait(60_000);
    fireEvent.press(screen.getByTestId("tooltip_close_action"));
    // The second press falls into the closing animation and must not lead to a second onClose.
    fireEvent.press(screen.getByTestId("tooltip_close_action"));
    wait(500);
    expect(screen.queryByText("first")).toBeNull();
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test("its action counts as long as it can be seen", () => {
    const onUndo = jest.fn();
    renderThemed(<Stack first={{ onUndo, autoCloseTime: 1000 }} />);
    // Closing begins at 1000 ms; the press comes 10 ms later, well before the tooltip is removed.
    wait(1000);
    wait(10);
    fireEvent.press(screen.getByTestId("tooltip_undo_action"));
    wait(500);
    expect(onUndo).toHaveBeenCalledTimes(1);
    expect(screen.queryByText("first")).toBeNull();
  });

  test("one that is uncovered while it fades is gone all the same", () => {
    // The front one starts closing at 990 and is gone by 1192, while the first, which started at
    // 1000, is still closing. Being uncovered then cuts its animation short, and it has to be
    // discarded nevertheless.
    renderThemed(<Stack first={{ autoCloseTime: 1000 }} second={{ autoCloseTime: 990 }} />);
    wait(1002);
    wait(180);
    screen.getByText("second");
    wait(10);
    expect(screen.queryByText("second")).toBeNull();
    wait(1000);
    expect(screen.queryByText("first")).toBeNull();
  });
});
