/*
 * Tests the location store against a simulated cloud, with the sign-in stores around it. Most
 * cases start signed in, with one home and one device, make a change through the store and compare
 * its view with the cloud's records. Others hold back, refuse or alter an answer, to show that a
 * late list, a failure or a sign-out leaves the store in a usable state.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { Deferred } from "@/common/deferred";
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { VornixSdk } from "@/core/sdk/vornixSdk";

beforeAll(() => registeri18n(translations));

/**
 * The sign-in must come first, because listing needs the account id from the profile. After it the
 * store knows the one home, "Home", which is also the primary one.
 */
async function startHomes() {
  const layer = startSignInLayer({ devices: [{ product: "Smart Plug", name: "Kettle" }] });
  await layer.signIn();
  await layer.locationStore.listLocations();
  return layer;
}

type Homes = Awaited<ReturnType<typeof startHomes>>;

it("lists the primary home first and the others by name", async () => {
  const { locationStore } = await startHomes();
  await locationStore.createLocation("Cabin");
  const attic = await locationStore.createLocation("Attic");
  // A function, so that each check reads the view afresh after a change.
  const names = () => locationStore.locations.map(({ displayName }) => displayName);
  expect(names()).toEqual(["Home", "Attic", "Cabin"]);

  // With Attic as the primary home, the old one falls back among the others, where Cabin comes
  // before Home.
  await locationStore.updatePrimaryLocation(attic?.locationId ?? "");
  expect(names()).toEqual(["Attic", "Cabin", "Home"]);
  // A name of blanks counts as none, so the default name shows; the home stays first because its
  // id is still the primary one.
  await locationStore.updateLocation(attic?.locationId ?? "", { name: "  " });
  expect(names()[0]).toBe("My Home");
  // Index 1 is Cabin here: the order is My Home, Cabin, Home.
  await locationStore.deleteLocation(locationStore.locations[1]?.locationId ?? "");
  expect(names()).toEqual(["My Home", "Home"]);
});

it("changes only what its user has changed, whatever this phone still knew of the rest", async () => {
  const { locationStore, cloud } = await startHomes();
  const [home] = cloud.customer.locations;
  // Written straight into the cloud's record, as another phone would do it; the store still holds
  // the old address until it lists again.
  home.address = { address_line_1: "1 New Street" };
  await locationStore.updateLocation(home.locationId, { name: "Villa" });
  expect(home).toMatchObject({ name: "Villa", address: { address_line_1: "1 New Street" } });

  home.name = "Castle";
  // The address is replaced as a whole, not merged: only the city is sent, so the street from
  // before must be gone, while the name set in the cloud meanwhile stays.
  await locationStore.updateLocation(home.locationId, { address: { city: "Ely" } });
  expect(home).toMatchObject({ name: "Castle", address: { city: "Ely" } });
  expect(home.address?.address_line_1).toBeUndefined();
  expect(locationStore.primaryLocation).toMatchObject({ name: "Castle", displayAddress: "Ely • " });
});

it.each<[string, (homes: Homes, cabin: string) => Promise<unknown>]>([
  ["a new home", ({ locationStore }) => locationStore.createLocation("Attic")],
  [
    "an address",
    ({ locationStore }, cabin) => locationStore.updateLocation(cabin, { address: { city: "Ely" } }),
  ],
  ["the end of a home", ({ locationStore }, cabin) => locationStore.deleteLocation(cabin)],
  [
    "a device's new place",
    ({ cloud, locationStore }, cabin) => locationStore.updateDeviceLocation(cabin, cloud.idOf("Kettle")),
  ],
])("isn't told otherwise about %s by a list that was written before", async (_what, change) => {
  const homes = await startHomes();
  const { locationStore } = homes;
  const cabin = await locationStore.createLocation("Cabin");
  // A real answer, taken before the change and delivered after it. The mock below serves one call
  // only, so any further listing gets the cloud's present state.
  const before = await VornixSdk.listLocationsByAccount(locationStore.accountId ?? "");
  const late = new Deferred<typeof before>();
  jest.spyOn(VornixSdk, "listLocationsByAccount").mockReturnValueOnce(late.promise);
  const listing = locationStore.listLocations();
  await change(homes, cabin?.locationId ?? "");
  // Text is compared, so a home in another order, an old field or a device in its former place
  // would show as a difference.
  const changed = JSON.stringify(locationStore.locations);
  late.resolve(before);
  await listing;
  expect(JSON.stringify(locationStore.locations)).toBe(changed);
});

it("moves a device from one home to another", async () => {
  const { locationStore, cloud } = await startHomes();
  const deviceId = cloud.idOf("Kettle");
  // The store must be told of the device first: `getDeviceInfoById` gives undefined for an unknown
  // id, even if a home lists it.
  locationStore.updateDeviceInfo(deviceId, { deviceId, name: "Kettle", deviceType: "plug" });
  const cabin = await locationStore.createLocation("Cabin");
  await locationStore.updateDeviceLocation(cabin?.locationId ?? "", deviceId);
  expect(locationStore.getDeviceInfoById(deviceId)?.locationId).toBe(cabin?.locationId);
  expect(locationStore.locations.map(({ devices }) => devices.length)).toEqual([0, 1]);
});

it.each([
  [{ city: "Ely" }, "Ely • "],
  [
    { address_line_1: " 1 Main St ", city: "Ely", state: "MN", postal_code: "55731" },
    "1 Main St\nEly • MN 55731",
  ],
  [{ address_line_1: " ", country: "US" }, undefined],
])("shows the address %j as %j", async (address, shown) => {
  // Each part is trimmed before it is joined. In the last case the street is blank and the country
  // isn't shown, so nothing remains and the result is undefined rather than empty text.
  const { locationStore } = await startHomes();
  expect((await locationStore.createLocation("Cabin", address))?.displayAddress).toBe(shown);
});

it("changes nothing when the cloud refuses, and is ready for the next try", async () => {
  const { locationStore, cloud } = await startHomes();
  cloud.refuse("createLocation");
  await expect(locationStore.createLocation("Cabin")).rejects.toThrow();
  takeComplaints();
  // The flag must be off again although the change threw, and the one home must still be the only
  // one.
  expect(locationStore).toMatchObject({ isUpdatingLocation: false, locations: { length: 1 } });
});

it("shows nobody the homes that were asked for by the user before", async () => {
  const { locationStore, authenticationStore, cloud } = await startHomes();
  // Empties the list that `startHomes` loaded, so that a home found at the end could not be left
  // over from there.
  locationStore.forgetAccount();
  // Keeps the answer on its way while the user signs out.
  cloud.delay("listLocationsByAccount", 20);
  const late = locationStore.listLocations();
  await authenticationStore.logout();
  await expect(late).rejects.toMatchObject({ name: "SessionEndedError" });
  expect(locationStore).toMatchObject({ isFetchingLocations: false, locations: { length: 0 } });
  // With no profile there is no account id, so this fails before the cloud is asked.
  await expect(locationStore.listLocations()).rejects.toThrow("No current accountId defined");
});

it("leaves out a home that lacks what every home has", async () => {
  const { locationStore } = await startHomes();
  const { locations } = await VornixSdk.listLocationsByAccount(locationStore.accountId ?? "");
  // It lacks `accountId` and `isPristine`, which the model requires. The detour through JSON below
  // gets the incomplete record past the type checker.
  const odd = { locationId: "odd" };
  jest
    .spyOn(VornixSdk, "listLocationsByAccount")
    .mockResolvedValueOnce(JSON.parse(JSON.stringify({ locations: [odd, ...locations] })));
  await locationStore.listLocations();
  // One complaint covers the whole list, however many homes it leaves out.
  expect(takeComplaints()).toHaveLength(1);
  expect(locationStore.locations).toHaveLength(1);
});
