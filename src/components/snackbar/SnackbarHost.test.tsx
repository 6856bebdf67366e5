/*
 * Checks how several messages share one place: which of them shows, what happens to the time of a
 * covered one, and how touch, focus and a change of screen affect it. The messages are told apart
 * by their accessibility hints, and a faked clock moves them on.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { Snackbar } from "./Snackbar";
import { BottomBar } from "./SnackbarHost";
import type { SnackbarProps } from "./snackbarProps";

/**
 * Wrapped in act so that what the timers change is drawn before the next check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/**
 * Testing ID and hint are passed on to the card, so this lists the names of the messages that are
 * drawn now, and is empty when there are none.
 */
const shown = () => screen.queryAllByTestId("message").map(({ props }) => props.accessibilityHint);
const message = (name: string, props: SnackbarProps) => (
  <Snackbar key={name} accessibilityHint={name} testID="message" title={name} {...props} />
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("the newest message shows; what it covers comes back for the time that it has left", () => {
  const remove = jest.fn();
  const page = (isOffline: boolean) => (
    <>
      {message("hint", { visible: true, duration: 999_999 })}
      {message("removed", { visible: true, duration: 5000, onDismiss: remove })}
      {message("offline", { visible: isOffline, duration: 7000 })}
    </>
  );
  const { rerender } = renderThemed(page(false));
  wait(3000);
  expect(shown()).toEqual(["removed"]);
  rerender(page(true));
  wait(7000);
  // The covered message had used 3000 of its 5000. Seven more seconds would have ended it if its
  // time had gone on.
  expect([shown(), remove.mock.calls.length]).toEqual([["offline"], 0]);
  wait(400);
  expect(shown()).toEqual(["removed"]);
  // The 2000 that were left have passed now, with a little to spare.
  wait(2100);
  expect(remove).toHaveBeenCalledTimes(1);
});

test("whoever touches a message in its last moment gets the time to press its button", () => {
  const remove = jest.fn();
  const undo = jest.fn();
  renderThemed(
    message("removed", {
      visible: true,
      duration: 5000,
      onDismiss: remove,
      action: { label: "Undo", onPress: undo },
    }),
  );
  // Slightly past the 5000, with the message still up: the touch has to win a further second for
  // the press.
  wait(5100);
  const button = screen.getByText("Undo");
  fireEvent(button, "startShouldSetResponderCapture");
  wait(1000);
  fireEvent.press(button);
  wait(5000);
  expect([remove.mock.calls.length, undo.mock.calls.length]).toEqual([0, 1]);
});

test("a message stays while the keyboard is on its button, and until its turn is over when another covers it", () => {
  const remove = jest.fn();
  const page = (isOffline: boolean) => (
    <>
      {message("removed", {
        visible: true,
        duration: 5000,
        onDismiss: remove,
        action: { label: "Undo", onPress: jest.fn() },
      })}
      {message("offline", { visible: isOffline, duration: 1000 })}
    </>
  );
  const { rerender } = renderThemed(page(false));
  fireEvent(screen.getByTestId("message"), "focus");
  // Four times the duration, to show that the focus stops the time altogether.
  wait(20_000);
  expect(remove).not.toHaveBeenCalled();

  rerender(page(true));
  // No blur is fired here. The other owner's card replaces the focused one, and its unmount lets
  // go of the hold.
  wait(2000);
  expect(shown()).toEqual(["removed"]);
  // Longer than the full 5000, so the message has to end however much of its time was left.
  wait(6000);
  expect(remove).toHaveBeenCalledTimes(1);
});

const Stack = createNativeStackNavigator<{ list: undefined; details: undefined }>();
const navigation = createNavigationContainerRef<{ list: undefined; details: undefined }>();

/**
 * Stands outside the test because List, which the navigator needs as a lasting component, reports
 * to it.
 */
const remove = jest.fn();
const List = () => (
  <>
    {message("removed", { visible: true, duration: 5000, onDismiss: remove })}
    <BottomBar height={64} />
  </>
);
const Details = () => message("saved", { visible: true });

test("behind another screen a message doesn't show, but its time goes on", () => {
  renderThemed(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={List} />
        <Stack.Screen name="details" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Climbs from the card to the view that carries the distance from the edge, so it depends on how
  // deep the card is nested.
  const place = () => screen.getByTestId("message").parent?.parent?.parent;
  expect(shown()).toEqual(["removed"]);
  expect(place()).toHaveStyle({ bottom: 64 });
  act(() => navigation.navigate("details"));
  expect(shown()).toEqual(["saved"]);
  // The details have no BottomBar, so the 64 of the list no longer counts.
  expect(place()).toHaveStyle({ bottom: 34 });
  // The stack keeps the list mounted beneath the details, so its message can still run out and
  // report it.
  wait(5300);
  expect(remove).toHaveBeenCalledTimes(1);
});
