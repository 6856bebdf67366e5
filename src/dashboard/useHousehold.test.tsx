/*
 * Checks that the home recovers by itself when the cloud fails during the start. Each test makes
 * one operation fail, opens a page on `useHousehold`, looks at the state while the data is
 * lacking, and then moves the fake clock on until the data has to be there. `home` is shared with
 * `afterEach`, which stops it, so every test has to assign it.
 */
import { act } from "@testing-library/react-native";
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { openPage, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import type { CloudOperation } from "@/core/sdk/operations";
import { useHousehold } from "./useHousehold";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  home.stop();
  jest.useRealTimers();
});

/**
 * The async variant lets promises settle between timers, and `act` applies the React updates that
 * follow from them.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each<[CloudOperation, boolean]>([
  ["listDevices", false],
  // Scenes are not worth waiting for.
  ["listScenes", true],
])("when %s fails, the home asks again", async (operation, isShownAtOnce) => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Lamp" }] });
  const { cloud, stores } = home;
  // Logging out first makes room for a fresh sign-in that meets the refusal set up on the next
  // line.
  await stores.authenticationStore.logout();
  cloud.refuse(operation, { statusCode: 500 });
  // Not awaited, because the clock stands still until `pass` moves it.
  void stores.authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password);
  await pass(500);

  const page = await openPage(() => useHousehold(true));
  // Without devices the page has to wait though the scenes are there: `[false, true]`. Without
  // scenes it shows at once: `[true, false]`.
  expect([page.current, stores.scenesStore.loaded]).toEqual([isShownAtOnce, !isShownAtOnce]);
  expect(takeComplaints()).not.toEqual([]);

  await pass(10_000);
  expect([page.current, stores.scenesStore.loaded]).toEqual([true, true]);
  page.close();
});

test("a start without a connection goes on as soon as there is one", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Lamp" }] });
  const { cloud, stores } = home;
  await stores.authenticationStore.logout();
  phone.setOnline(false);
  cloud.refuse("listDevices", { statusCode: 500 });
  void stores.authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password);
  await pass(500);
  const page = await openPage(() => useHousehold(true));
  await pass(6000);
  expect([page.current, takeComplaints().length > 0]).toEqual([false, true]);

  act(() => phone.setOnline(true));
  // Much shorter than the ten seconds that the other tests allow, so it is the returning
  // connection that has to set off the new attempt.
  await pass(500);
  expect(page.current).toBe(true);
  page.close();
});

test("the locations are asked for again until they are there", async () => {
  home = await startHome({ devices: [] });
  const { locations } = home.stores.locationStore;
  home.cloud.refuse("listLocationsByAccount", { statusCode: 500 });
  const page = await openPage(() => useHousehold(true));
  expect([locations.length, takeComplaints().length > 0]).toEqual([0, true]);
  await pass(10_000);
  expect(home.stores.locationStore.locations).toHaveLength(1);
  page.close();
});
