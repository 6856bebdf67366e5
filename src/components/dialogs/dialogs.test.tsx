/*
 * Tests the snackbar queue through its provider and its display: a press on one button enqueues
 * two messages, so the second has to wait for the first to end. One test ends the first by its
 * action, the other empties the queue by a sign-out.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Button } from "../button/Button";
import { DialogsProvider, GlobalSnackbar, useDialogs } from ".";

const undo = jest.fn();

function Lamps() {
  const { enqueueSnackbar } = useDialogs();
  const remove = () => {
    enqueueSnackbar({ visible: true, title: "Lamp removed", action: { label: "Undo", onPress: undo } });
    enqueueSnackbar({ visible: true, title: "No lamps left" });
  };
  return <Button title="Remove" onPress={remove} />;
}

it("shows one snackbar after the other; an action ends one as its close button does", () => {
  renderThemed(
    <DialogsProvider>
      <Lamps />
      <GlobalSnackbar />
    </DialogsProvider>,
  );
  fireEvent.press(screen.getByRole("button", { name: "Remove" }));
  expect(screen.queryByText("No lamps left")).toBeNull();
  fireEvent.press(screen.getByText("Undo"));
  expect(undo).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("Lamp removed")).toBeNull();
  expect(screen.getByText("No lamps left")).toBeTruthy();
});

it("takes away at the sign-out what was still to be said", () => {
  jest.useFakeTimers();
  const page = (isSignedIn: boolean) => (
    <DialogsProvider isSignedIn={isSignedIn}>
      <Lamps />
      <GlobalSnackbar />
    </DialogsProvider>
  );
  const { rerender } = renderThemed(page(true));
  fireEvent.press(screen.getByRole("button", { name: "Remove" }));
  // Leaving the signed-in state runs the cleanup of the provider's effect, which empties both
  // queues.
  rerender(page(false));
  act(() => jest.advanceTimersByTime(200));
  // The pattern ignores case and so matches both titles, the one shown and the one waiting.
  expect(screen.queryByText(/lamp/i)).toBeNull();
  jest.useRealTimers();
});
