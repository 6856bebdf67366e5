/*
 * Plays a phone that has blocked both notifications and Bluetooth, and follows the user through
 * the first question to the settings and back.
 */
import { screen } from "@testing-library/react-native";
import { followAppState } from "@tests/support/appState";
import { phone } from "@tests/support/phone";
import { openScreen, settle } from "@tests/support/signInScreens";
import { PermissionQuestion } from "./PermissionQuestion";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("goes on to Bluetooth when the user comes back from the settings for notifications", async () => {
  const changeAppState = followAppState();
  phone.answers.set("notifications", "blocked");
  phone.answers.set("android.permission.BLUETOOTH_CONNECT", "blocked");
  const app = await openScreen("home", undefined, { home: PermissionQuestion });
  await settle(2000);
  await app.press("Okay");
  await settle(2000);
  await app.press("Change");
  // Without this check the test would also pass if the second question came up at the press,
  // before the user is back.
  expect(screen.queryByText("Please give access to Bluetooth")).toBeNull();
  changeAppState("active");
  await settle(2000);
  expect(screen.getByText("Please give access to Bluetooth")).toBeTruthy();
});
