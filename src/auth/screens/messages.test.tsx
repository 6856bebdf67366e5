/*
 * Checks what the user is told when a reset mail is requested again and when a document is
 * missing. Both tests open a screen through openScreen and act on it by its visible labels.
 */
import { act, screen } from "@testing-library/react-native";
import { takeComplaints } from "@tests/support/jestSetup";
import { openScreen } from "@tests/support/signInScreens";
import { VornixSdk } from "@/core/sdk/vornixSdk";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("sends the link for a new password again when the user asks for it, and says so only then", async () => {
  const requests = jest.spyOn(VornixSdk, "forgotPassword");
  const app = await openScreen("forgotPassword", undefined, { signedIn: false });
  await app.type("Email address", "kim@halvo.example");
  await app.press("Reset password");
  expect(screen.getByText(/If there is an account associated with kim@halvo.example/)).toBeTruthy();

  // The refusal is set only after the first request has succeeded, so it hits the first resend.
  // The button must survive that, as it is pressed again.
  app.cloud.refuse("forgotPassword");
  await app.press("Resend email");
  takeComplaints();
  expect(app.alert().title).toBeTruthy();
  await app.press("Resend email");
  // One request from "Reset password", one refused resend and one that succeeds make three.
  expect(requests).toHaveBeenCalledTimes(3);
  expect(screen.queryByRole("button", { name: "Resend email" })).toBeNull();
});

it("goes back one screen, not two, from a document that the brand doesn't have", async () => {
  const app = await openScreen("createAccount", undefined, { signedIn: false });
  // Clearing the store takes away the address of the document before its screen opens.
  act(() => app.configStore.clearStore());
  await app.press("Terms of Service", "link");
  expect(app.currentRoute()).toBe("createAccount");
  expect(app.alert().message).toBe(
    "Sorry, there is an issue loading the Terms of Service. Please try again later.",
  );
});
