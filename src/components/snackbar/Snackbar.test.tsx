/*
 * Checks how long a single message stays and who ends it, on a faked clock: its own time, its
 * owner, or a press on its action.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { Snackbar } from "./Snackbar";

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a message goes after its time, and the next one gets its full time", () => {
  const { rerender } = renderThemed(<Snackbar visible title="Saved" duration={1000} />);
  wait(900);
  // At 1800 in all the first message's 1000 would be long over, so the second must have started
  // anew.
  rerender(<Snackbar visible title="Moved" duration={1000} />);
  wait(900);
  screen.getByText("Moved");
  wait(400);
  // The fading out begins only once act has applied the end of the time, so it needs a wait of its
  // own.
  wait(100);
  expect(screen.queryByText("Moved")).toBeNull();
  rerender(<Snackbar visible title="Removed" duration={1000} />);
  screen.getByText("Removed");
});

test("an owner who wants to know hides it himself", () => {
  const onDismiss = jest.fn();
  const snackbar = (visible: boolean) => (
    <Snackbar visible={visible} title="Saved" duration={1000} onDismiss={onDismiss} />
  );
  const { rerender } = renderThemed(snackbar(true));
  wait(5000);
  // With onDismiss the end of the time is only reported; the message stays until visible turns
  // false.
  expect(onDismiss).toHaveBeenCalledTimes(1);
  screen.getByText("Saved");
  rerender(snackbar(false));
  wait(500);
  expect(screen.queryByText("Saved")).toBeNull();
});

test("an action ends the message and its time, even while it comes in", () => {
  const onDismiss = jest.fn();
  const onPress = jest.fn();
  renderThemed(
    <Snackbar
      visible
      title="Removed"
      action={{ label: "Undo", onPress }}
      duration={1000}
      onDismiss={onDismiss}
    />,
  );
  // Pressed without a wait, while the card is still fading in.
  fireEvent.press(screen.getByText("Undo"));
  wait(5000);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("Removed")).toBeNull();
  expect(onDismiss).not.toHaveBeenCalled();
});
