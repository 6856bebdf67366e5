import { phone } from "@tests/support/phone";
import "./entry";

// A build without this service's settings goes without its code.
jest.mock("@sentry/react-native", () => ({}));

test("a push that starts the app without a screen finds what to run", async () => {
  expect(await phone.wakeApp({ eventType: "motion" })).toBe(true);
});
