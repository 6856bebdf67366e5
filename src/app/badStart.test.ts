/*
 * Loses the cloud calls of a start and a sign-in, and then checks that the stores were filled all
 * the same, which takes a repeated call. The calls are marked as lost before the stores are set
 * up, so that the first attempts are hit.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import type { CloudOperation } from "@/core/sdk/operations";
import { DEMO_ACCOUNT, favourites } from "@/demo-cloud";
import { keepConfiguration } from "./configurationKeeper";
import { addFeatures } from "./features";
import { setupRootStore } from "./rootStore";

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const operations: CloudOperation[] = [
  "setBearerToken",
  "getAppConfig",
  "listDevices",
  "getDeviceModelsByBrand",
  "listDeviceGroups",
  "getDeviceGroupModelsByBrandAndVersion",
  "listScenes",
  "listLocationsByAccount",
  "getMFASettingsByUser",
];

test("whatever the cloud fails to give at the start is there a moment later", async () => {
  const cloud = startDemoCloud({ demoHome: true, signedIn: false });
  for (const operation of operations) cloud.lose(operation);
  const { rootStore } = addFeatures(await setupRootStore());
  // No `AppManager` is drawn here, so the test runs the keeper itself; without a token it would
  // never ask for the configuration.
  const configuration = keepConfiguration(rootStore, () => "token");
  const { authenticationStore, configStore, dashboardStore, devicesStore, groupsStore } = rootStore;
  await pass(0);
  void authenticationStore.authenticateByEmail("halvo", DEMO_ACCOUNT.email, DEMO_ACCOUNT.password);
  await pass(5000);
  // At least one complaint for each operation shows that the calls were really lost. Repeated
  // failures may add more.
  expect(takeComplaints().length).toBeGreaterThanOrEqual(operations.length);

  expect(configStore.brandName).toBeTruthy();
  expect(rootStore.locationStore.locations.length).toBeGreaterThan(1);
  expect(authenticationStore.mfaData.brandSettings).toBeTruthy();
  expect([devicesStore.hasLoadedModels, groupsStore.hasLoadedModels]).toEqual([true, true]);
  // The demo tiles are chosen only once devices, groups, models and scenes have come, so this
  // covers those as well. They stay pending because no dashboard gives them places.
  expect(dashboardStore.pendingTiles.map(({ data }) => data.name)).toEqual(favourites);
  configuration.dispose();
});
