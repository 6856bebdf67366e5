/*
 * Renders the dashboard page with a simulated web view, route and stores, and checks which account
 * the analytics event names.
 */
import { act } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { remoteConfigManager } from "@/common/firebase";
import { Analytics } from "@/core/analytics";
import { AccountDashboardWebScreen } from "./AccountDashboardWebScreen";

// Draws nothing, so no page is loaded.
jest.mock("@/platform/webView", () => ({ WebView: () => null }));
jest.mock("@/core/navigation/useAppNavigation", () => ({
  useAppNavigation: () => ({ goBack: jest.fn() }),
  useRouteParams: () => ({ nextPath: "subscriptions" }),
}));
// The rest of the module stays real; only the hook is replaced. The two email addresses differ, so
// the test can tell which one was used.
jest.mock("@/core/rootStore", () => ({
  ...jest.requireActual<object>("@/core/rootStore"),
  useStores: () => ({
    // What was typed at the last sign-in may be nothing, or another account's.
    authenticationStore: {
      email: "before@halvo.test",
      profile: { email: "now@halvo.test", lrToken: "token" },
    },
    configStore: { accountDashboard: "https://account.halvo.test" },
    devicesStore: { devices: [] },
    subscriptionsStore: { doubtPlan: () => undefined },
  }),
}));

test("the page's test counts for the account that is signed in", async () => {
  // Ready and true together put the page into variant A without waiting for a remote answer.
  jest.spyOn(remoteConfigManager, "isReady").mockReturnValue(true);
  jest.spyOn(remoteConfigManager, "getBoolean").mockReturnValue(true);
  const logEvent = jest.spyOn(Analytics, "logEvent").mockReturnValue(undefined);
  renderThemed(<AccountDashboardWebScreen />);
  // Lets effects and pending promises finish, since the event is logged from an effect.
  await act(async () => {});
  expect(logEvent).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ variant: "VARIANT_A", username: "now@halvo.test" }),
  );
});
