/*
 * Drives the notification stack through pushes, presses and the passing of time, all on fake
 * timers. Messages are pushed on the component itself and live in its module, not in the rendered
 * tree, so one that a test leaves behind is still there for the next. Each wait therefore has to
 * outlast the move or timer that the following check depends on.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { forgetTouches, noteTouch } from "@/platform/meantPress";
import { KeepFree } from "./KeepFree";
import { NotificationStack } from "./NotificationStack";

/**
 * The async act lets promises settle and effects run after the time has passed, so a timer that
 * starts in an effect needs a wait of its own.
 */
const wait = async (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function touch(element: Parameters<typeof fireEvent.press>[0]): void {
  // A fired press carries no place of its own, so one is noted first. It is the same each time,
  // like a finger that stays where it is.
  noteTouch(360, 88);
  fireEvent.press(element);
}

beforeEach(() => jest.useFakeTimers());
afterEach(forgetTouches);
afterEach(() => jest.useRealTimers());

test("the newest message lies in front; a temporary one goes by itself and uncovers the next", async () => {
  const onPress = jest.fn();
  const onDismiss = jest.fn();
  renderThemed(<NotificationStack />);
  act(() => NotificationStack.push({ text: "The bell rang", onPress, onDismiss }));
  await wait(1000);
  act(() => NotificationStack.push({ text: "The code was sent", temporary: true }));
  await wait(500);
  // Covered by the newer message, this one rests at Inactive, where its press area is disabled.
  fireEvent.press(screen.getByText("The bell rang"));
  expect(onPress).not.toHaveBeenCalled();
  // Lets the auto-close timer fire; the next 500 ms outlast the 200 ms that the way out takes.
  await wait(5000);
  await wait(500);
  expect(screen.queryByText("The code was sent")).toBeNull();
  await wait(500);

  fireEvent.press(screen.getByText("The bell rang"));
  await wait(1000);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("The bell rang")).toBeNull();
});

test("an action that fails ends its message too", async () => {
  const undo = jest.fn(() => Promise.reject(new Error("offline")));
  renderThemed(<NotificationStack />);
  act(() =>
    NotificationStack.push({
      text: "Moved",
      temporary: true,
      action: { variant: "text", text: "Undo", onPress: undo },
    }),
  );
  await wait(1000);
  fireEvent.press(screen.getByText("Undo"));
  await wait(1000);
  expect(undo).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("Moved")).toBeNull();
});

test("an action can be pressed as long as its message can be seen", async () => {
  const undo = jest.fn();
  renderThemed(<NotificationStack />);
  act(() =>
    NotificationStack.push({
      text: "Moved",
      temporary: true,
      action: { variant: "text", text: "Undo", onPress: undo },
    }),
  );
  // The 300 ms outlast the move in, the 5000 let the timer fire, and 100 more leave the message
  // halfway through its 200 ms way out.
  await wait(300);
  await wait(5000);
  await wait(100);
  touch(screen.getByText("Undo"));
  expect(undo).toHaveBeenCalledTimes(1);
});

test("a message that has come under the finger isn't hidden unread; a whole stack is cleared in a hurry", async () => {
  renderThemed(<NotificationStack />);
  // Items are drawn from oldest to newest, so the last hide button belongs to the message in
  // front.
  const hideNewest = () => touch(screen.getAllByRole("button", { name: "Hide" }).at(-1) ?? screen.root);
  act(() => NotificationStack.push({ text: "The door is open" }));
  await wait(1000);
  act(() => NotificationStack.push({ text: "The bell rang" }));
  await wait(500);
  // Pressed 500 ms after the push this does nothing; the same press at 1000 ms hides the message.
  // The older one below can then go 500 ms later.
  hideNewest();
  await wait(500);
  expect(screen.getByText("The bell rang")).toBeOnTheScreen();

  hideNewest();
  await wait(500);
  expect(screen.queryByText("The bell rang")).toBeNull();
  hideNewest();
  await wait(500);
  expect(screen.queryByText("The door is open")).toBeNull();
});

test("the next user sees nothing of what the one before was told", async () => {
  renderThemed(<NotificationStack />);
  act(() => {
    NotificationStack.push({ text: "First" });
    NotificationStack.push({ text: "Second" });
  });
  await wait(1000);
  act(NotificationStack.clear);
  // Clearing starts each message's way out instead of dropping it, so the texts are gone only
  // after the move.
  await wait(1000);
  expect(screen.queryByText(/First|Second/)).toBeNull();
});

test("a message waits while a page wants nothing above it", async () => {
  const { rerender } = renderThemed(
    <NotificationStack>
      <KeepFree />
    </NotificationStack>,
  );
  act(() => NotificationStack.push({ text: "The bell rang" }));
  await wait(1000);
  // The message is in the stack already, but a KeepFree without a height makes the strip infinite,
  // and the place for notices gets display none.
  expect(screen.queryByText("The bell rang")).toBeNull();
  rerender(<NotificationStack />);
  expect(screen.getByText("The bell rang")).toBeOnTheScreen();
});
