/*
 * Runs the devices tab against a simulated household and checks what a user reads on it. A test
 * starts the household, changes the brand or the cloud where it needs to, and then opens the page.
 * Time is held by the test, so calls go through finish and drawing through settle before anything
 * is expected.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderScreens } from "@tests/support/screens";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { appConfig } from "@/demo-cloud/household/appConfig";
import { Devices } from "./Devices";

/**
 * Shared with the clean-up below, which stops it; a test therefore has to assign it first.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

async function open() {
  await finish(home.stores.locationStore.listLocations());
  renderScreens({ devices: Devices });
  await settle();
}

const says = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

/**
 * The later name comes first, so a page that shows Alpha before beta has ordered them itself.
 */
const lamps = ["beta", "Alpha"].map((name) => ({ product: "Smart Color Bulb", name }));

/** Waits for a call, whose answer takes the time that the test holds. */
async function finish(call: Promise<unknown>): Promise<void> {
  // The call is already under way when it is passed in. Awaiting it before settling could wait for
  // ever, because held time would not move.
  await settle();
  await call;
}

/** What the brand has from now on. */
async function setBrand(displayDeviceGroups: boolean, multiLocationEnabled: boolean): Promise<void> {
  // Spreads the usual configuration and replaces two settings. The mock answers one fetch, so a
  // further change needs another call of this helper.
  const config = { ...appConfig("halvo"), displayDeviceGroups, multiLocation: { multiLocationEnabled } };
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValueOnce({ config });
  await finish(home.stores.configStore.fetchAppConfig());
}

test("an account has no devices once the cloud has said so, not before", async () => {
  home = await startHome({});
  act(() => home.stores.devicesStore.clearStore());
  await open();
  expect(says("Let's add a device")).toBe(true);
});

test("while the cloud keeps failing, the page says so and offers another try", async () => {
  home = await startHome({ devices: lamps });
  // Both refusals are set before the page opens. The error is expected after a further second, and
  // Reload then brings the lamps.
  for (let time = 0; time < 2; time += 1) home.cloud.refuse("listDevices");
  act(() => home.stores.devicesStore.clearStore());
  await open();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText(/issue loading the page/)).toBeTruthy();
  fireEvent.press(screen.getByRole("button", { name: "Reload" }));
  await settle();
  expect(says("Alpha")).toBe(true);
  takeComplaints();
});

test("the tab has locations and groups where the brand has them, and changes with it", async () => {
  home = await startHome({ devices: lamps });
  await open();
  const seen = [];
  // The page stays mounted through the four settings, so this also covers switching layouts. A
  // result row holds, in order, the devices heading, the groups label and the two lamps.
  for (const [groups, locations] of [
    [true, true],
    [true, false],
    [false, true],
    [false, false],
  ] as const) {
    await setBrand(groups, locations);
    seen.push([says("MY DEVICES"), says("Groups"), says("Alpha"), says("beta")]);
  }
  expect(seen).toEqual([
    [false, true, true, true],
    [true, true, true, true],
    [false, false, true, true],
    [false, false, true, true],
  ]);
});

test("devices stand under their locations, which fold, and leave with whoever removes them", async () => {
  home = await startHome({ devices: lamps });
  const { locationStore, devicesStore } = home.stores;
  // A second location, left empty, gives the page headings to fold and a place to say that it has
  // no devices.
  await finish(locationStore.createLocation("Cabin"));
  await open();
  const [first] = locationStore.locations;
  expect(says("No devices at this location")).toBe(true);
  const names = screen.getAllByText(/^(Alpha|beta)$/).map(({ props }) => props.children);
  expect(names).toEqual(["Alpha", "beta"]);

  // No list is fetched here: marking the device as being removed is enough to hide it.
  act(() => devicesStore.setRemovingDevice(home.device("beta").id, "beta"));
  expect(says("beta")).toBe(false);
  fireEvent.press(screen.getByRole("button", { name: first?.displayName }));
  expect(says("Alpha")).toBe(false);
});

test("in a household with one location, what has none goes there, whatever fails on the way", async () => {
  home = await startHome({ devices: lamps });
  const [location] = home.cloud.customer.locations;
  if (!location) throw new Error("The household has no location");
  // Two lamps are left without a location and one assignment is refused, so one of the two
  // arrives.
  location.devices = [];
  home.cloud.refuse("updateDeviceLocation");
  await open();
  expect(location.devices).toHaveLength(1);
  expect(takeComplaints().join()).toContain("Failed to auto-assign device");
});
