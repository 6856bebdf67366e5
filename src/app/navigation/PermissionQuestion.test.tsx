import { act, screen } from "@testing-library/react-native";
import { phone } from "@tests/support/phone";
import { openScreen, settle } from "@tests/support/signInScreens";
import { AppState, type AppStateStatus } from "react-native";
import { PermissionQuestion } from "./PermissionQuestion";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Lets the test bring the user back to the app. */
function followAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  return (state: AppStateStatus) => act(() => listeners.forEach((listener) => void listener(state)));
}

it("goes on to Bluetooth when the user comes back from the settings for notifications", async () => {
  const changeAppState = followAppState();
  phone.answers.set("notifications", "blocked");
  phone.answers.set("android.permission.BLUETOOTH_CONNECT", "blocked");
  const app = await openScreen("home", undefined, { home: PermissionQuestion });
  await settle(2000);
  await app.press("Okay");
  await settle(2000);
  await app.press("Change");
  expect(screen.queryByText("Please give access to Bluetooth")).toBeNull();
  changeAppState("active");
  await settle(2000);
  expect(screen.getByText("Please give access to Bluetooth")).toBeTruthy();
});
