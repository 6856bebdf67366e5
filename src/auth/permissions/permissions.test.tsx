/*
 * Runs the permission questions from a button press to the final callback, with the real dialogs
 * on screen and the phone's answers simulated. What the phone already allows is set in
 * `phone.permissions`, and what it replies when asked in `phone.answers`. The cases look at which
 * advice appears, in which order, and that `onEnd` comes exactly once and not too early.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { phone } from "@tests/support/phone";
import { renderThemed } from "@tests/support/renderThemed";
import { settle } from "@tests/support/signInScreens";
import { Button } from "@/components";
import { DialogsProvider, GlobalOverlay } from "@/components/dialogs";
import { Analytics } from "@/core/analytics";
import { useAppPermissions } from "./useAppPermissions";

const NOTIFICATIONS = "Please allow notifications";
const BLUETOOTH = "Please give access to Bluetooth";

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Analytics, "logEvent").mockImplementation();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * A hook can only run inside a component, so this one offers its function as a button.
 */
function Asking({ onEnd }: { onEnd: () => void }) {
  const askForPermissions = useAppPermissions(onEnd);
  return <Button title="Ask" onPress={() => void askForPermissions()} />;
}

async function ask() {
  const onEnd = jest.fn();
  renderThemed(
    <DialogsProvider>
      <Asking onEnd={onEnd} />
      <GlobalOverlay />
    </DialogsProvider>,
  );
  fireEvent.press(screen.getByRole("button", { name: "Ask" }));
  // Two seconds of faked time cover the pauses of 500 ms before the notification and the Bluetooth
  // question.
  await settle(2000);
  return onEnd;
}

// With "granted" the phone needn't be asked at all; with "denied" it is asked and gives in.
// Neither way may the advice show.
it.each(["granted", "denied"] as const)(
  "goes on to Bluetooth with notifications %s before",
  async (before) => {
    phone.permissions.set("notifications", before);
    const onEnd = await ask();
    expect(screen.queryByText(NOTIFICATIONS)).toBeNull();
    expect(onEnd).toHaveBeenCalledTimes(1);
  },
);

it("advises the settings for each refusal, one after the other", async () => {
  phone.answers.set("notifications", "blocked");
  phone.answers.set("android.permission.BLUETOOTH_CONNECT", "blocked");
  const onEnd = await ask();
  expect(screen.getByText(NOTIFICATIONS)).toBeTruthy();
  // Closing the advice counts as moving on, so the Bluetooth question follows without a visit to
  // the settings.
  fireEvent.press(screen.getByLabelText("Close"));
  await settle(2000);
  expect(screen.getByText(BLUETOOTH)).toBeTruthy();
  // The Bluetooth advice is still open, and the end is reported only once that is dealt with.
  expect(onEnd).not.toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText("Close"));
  await settle(2000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
