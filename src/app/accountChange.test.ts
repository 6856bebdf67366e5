import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { Alert } from "react-native";
import { DEMO_ACCOUNT, demoInternals, EMPTY_ACCOUNT } from "@/demo-cloud";
import { addFeatures } from "./features";
import { setupRootStore } from "./rootStore";

const QUICK_MS = 10;
const SLOW_MS = 200;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

async function startApp() {
  const { rootStore } = addFeatures(await setupRootStore());
  const { authenticationStore, configStore, dashboardStore, devicesStore, groupsStore } = rootStore;
  await pass(0);
  await Promise.all([configStore.fetchAppConfig(), pass(QUICK_MS)]);
  return {
    devicesStore,
    signIn({ email, password }: typeof EMPTY_ACCOUNT): void {
      authenticationStore.authenticateByEmail("halvo", email, password).catch(() => undefined);
    },
    signOut: () => void authenticationStore.logout(),
    user: () => authenticationStore.profile?.email,
    /** All that the stores hold, as text. */
    content(): string {
      const { pendingTiles, movedPendingTiles } = dashboardStore;
      const unsaved = [devicesStore.devices, groupsStore.groups, pendingTiles, movedPendingTiles].flat();
      return JSON.stringify([rootStore, unsaved.map(({ id }) => id)]);
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("whenever somebody signs out, the next user finds nothing of the first", async () => {
  startDemoCloud({ demoHome: true, signedIn: false });
  const { cloud, conditions } = demoInternals;
  const [first] = cloud.state.customers;
  const traces = [first.accountId, first.email, ...first.devices.map(({ vornixDeviceId }) => vornixDeviceId)];
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const app = await startApp();

  const householdSizes = new Set<number>();
  for (let moment = 0; moment <= 4 * SLOW_MS; moment += SLOW_MS / 2) {
    conditions.latencyMs = QUICK_MS;
    app.signIn(DEMO_ACCOUNT);
    await pass(0);
    // What is asked for the first user is answered to the second.
    conditions.latencyMs = SLOW_MS;
    await pass(QUICK_MS + moment);
    householdSizes.add(app.devicesStore.devices.length);

    conditions.latencyMs = QUICK_MS;
    app.signOut();
    await pass(QUICK_MS);
    app.signIn(EMPTY_ACCOUNT);
    for (const wait of [5 * QUICK_MS, 2 * SLOW_MS]) {
      await pass(wait);
      const content = app.content();
      const found = traces.filter((trace) => content.includes(trace));
      expect({ moment, user: app.user(), found }).toEqual({ moment, user: EMPTY_ACCOUNT.email, found: [] });
    }
    app.signOut();
    await pass(SLOW_MS);
  }
  expect([...householdSizes]).toEqual([0, first.devices.length]);
  expect(alert).not.toHaveBeenCalled();
  // This build has no account for usage reports.
  expect(takeComplaints().filter((complaint) => !complaint.includes("VornixAnalytics"))).toEqual([]);
}, 60_000);
