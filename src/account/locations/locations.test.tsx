/*
 * Runs the location pages against a simulated cloud, from the press of a button to what the cloud
 * holds afterwards. Each test opens the app on a route, makes the cloud refuse or lose a call
 * where needed, and then compares the route, the alert and the homes with their devices. The app
 * sits in a shared variable that each test must fill before it uses the helpers, since they read
 * the cloud and the stores from it. Changes by another phone are played by writing to the cloud's
 * data directly, behind the store's back.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openAccountPages } from "@tests/support/accountPages";
import { settle } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { NotificationStack } from "@/components";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import * as backButton from "@/platform/backButton";

type App = Awaited<ReturnType<typeof openAccountPages>>;

/**
 * All three start in Home, in this order. Moves follow the order too, so it decides which devices
 * have gone when one is refused.
 */
const devices = ["Kettle", "Heater", "Radio"].map((name) => ({ product: "Smart Plug", name }));
let app: App;

// Messages and spies would otherwise outlast their test and show up in the next one.
afterEach(() => {
  NotificationStack.clear();
  app.stop();
  jest.restoreAllMocks();
});

/** The homes as the cloud knows them, with the names of their devices. */
const homes = () =>
  Object.fromEntries(
    app.cloud.customer.locations.map((location) => [
      location.name,
      location.devices.map(
        (id) => app.cloud.customer.devices.find((device) => device.vornixDeviceId === id)?.name,
      ),
    ]),
  );

/**
 * Goes through the store instead of the pages, for tests where making a home is only the
 * preparation. Gives an empty id if nothing was made.
 */
async function addHome(name: string): Promise<string> {
  const created = app.stores.locationStore.createLocation(name);
  await settle();
  return (await created)?.locationId ?? "";
}

/**
 * Lets every device through but the named one. The refusal is ordered just before the real call,
 * so it meets that very move and not an earlier one.
 */
function refuseToMove(name: string) {
  // Taken before the spy is in place; read inside the mock, it would be the mock itself and call
  // itself without end.
  const { updateDeviceLocation } = VornixSdk;
  return jest.spyOn(VornixSdk, "updateDeviceLocation").mockImplementation((locationId, { deviceId }) => {
    if (deviceId === app.cloud.idOf(name)) app.cloud.refuse("updateDeviceLocation");
    return updateDeviceLocation(locationId, { deviceId });
  });
}

/**
 * Gives the id of Cabin, an empty second home beside Home with its three devices.
 */
async function startWithCabin() {
  app = await openAccountPages({ devices });
  return addHome("Cabin");
}

// Walks through three troubles in a row: a refused creation, a change of name after going back,
// and a lost address update. Each time the entered text must survive, and the final list must hold
// one new home, under its later name.
it("makes one home, however often the user goes back and the cloud refuses", async () => {
  app = await openAccountPages({ devices }, { name: "nameYourLocationCreate" });
  app.cloud.refuse("createLocation");
  await app.type("Enter name", "Boat");
  await app.press("Next");
  expect(app.alert().title).toBe("Error saving changes");
  expect(screen.getByDisplayValue("Boat")).toBeTruthy();

  await app.press("Next");
  expect(app.route()).toBe("editNewLocationAddress");
  // Boat exists in the cloud by now, so the second name has to rename it. Another creation would
  // leave both Boat and House boat in the list.
  await app.press("Back");
  await app.type("Enter name", "House boat");
  await app.press("Next");

  app.cloud.lose("updateLocation");
  await app.type("Enter city", "Ely");
  await app.press("Next");
  expect(app.alert().title).toBe("Error saving changes");
  expect(screen.getByDisplayValue("Ely")).toBeTruthy();
  takeComplaints();
  await app.press("Next");

  await app.press(/^Kettle/);
  await app.press("Confirm");
  expect(app.route()).toBe("home");
  expect(homes()).toEqual({ Home: ["Heater", "Radio"], "House boat": ["Kettle"] });
  // The new home comes second, after Home.
  expect(app.cloud.customer.locations[1]?.address?.city).toBe("Ely");
});

// Skipping the address must not skip the move: Kettle has to be in Boat by the time the next route
// opens.
it("puts a new device into its new home, also when the address has to wait", async () => {
  app = await openAccountPages({ devices });
  const vornixDeviceId = app.cloud.idOf("Kettle");
  await app.open({
    name: "nameYourLocationCreate",
    params: { devices: [vornixDeviceId], nextRoute: returnOrOpen("deviceReady", { vornixDeviceId }) },
  });
  await app.type("Enter name", "Boat");
  await app.press("Next");
  await app.press("Skip");
  expect(app.route()).toBe("deviceReady");
  expect(homes()).toEqual({ Home: ["Heater", "Radio"], Boat: ["Kettle"] });
});

it("gives a new user's own home its name and address, and no second one", async () => {
  app = await openAccountPages({});
  // Written to the cloud only, so the store has to read the list again before the page opens;
  // otherwise it would still take the home for one already set up.
  app.cloud.customer.locations[0] = { ...app.cloud.customer.locations[0], isPristine: true };
  await act(() => app.stores.locationStore.listLocations());
  await app.open({
    name: "editNewLocationAddress",
    params: { showLocationNameField: true, nextRoute: returnOrOpen("home") },
  });
  await app.type("Enter name", "Villa");
  await app.press("Next");
  expect(app.route()).toBe("home");
  // Home is missing from the names because it was renamed. A second home would have left it there
  // beside Villa.
  expect(Object.keys(homes())).toEqual(["Villa"]);
});

it("makes no second home when the first one's device couldn't be moved in", async () => {
  app = await openAccountPages({ devices });
  await app.open({
    name: "editNewLocationAddress",
    params: {
      showLocationNameField: true,
      devices: [app.cloud.idOf("Kettle")],
      nextRoute: returnOrOpen("home"),
    },
  });
  // Boat is created before its device is moved, so this refusal leaves a home without its device,
  // and the second press has only the move to make up for.
  app.cloud.refuse("updateDeviceLocation");
  await app.type("Enter name", "Boat");
  await app.press("Next");
  takeComplaints();
  expect(app.alert().title).toBe("Error saving changes");
  await app.press("Next");
  expect(app.route()).toBe("home");
  // Counted apart from homes(), which is keyed by name: two homes called Boat would fall together
  // there and go unnoticed.
  expect(app.cloud.customer.locations).toHaveLength(2);
  expect(homes()).toEqual({ Home: ["Heater", "Radio"], Boat: ["Kettle"] });
});

it("stops moving devices at the first refusal, and says how far it came", async () => {
  const cabin = await startWithCabin();
  await app.open({ name: "locationDeviceMoveFrom", params: { locationId: cabin } });
  await app.press("Home");
  // Kettle goes first and succeeds, Heater is refused, and Radio is never tried. That makes the
  // count in the message 1 and leaves Radio in Home.
  refuseToMove("Heater");
  await app.press("Confirm");
  takeComplaints();
  expect(app.alert().message).toMatch(/^1 device was moved/);
  expect(app.route()).toBe("locationDeviceMoveFrom");
  expect(homes()).toEqual({ Home: ["Heater", "Radio"], Cabin: ["Kettle"] });
  // Only the device that really moved is recorded, although the attempt as a whole failed.
  expect(app.stores.authenticationStore.movedDevicesInfo).toEqual([
    { deviceId: app.cloud.idOf("Kettle"), locationId: cabin },
  ]);
});

// The first try takes Kettle to Cabin and stops at Heater. Only Heater may stay chosen, or the
// second try would carry Kettle on to Attic as well.
it("leaves a device where it was taken when the others then go elsewhere", async () => {
  await startWithCabin();
  await addHome("Attic");
  const home = app.cloud.customer.primaryLocationId;
  await app.open({ name: "locationDeviceMoveTo", params: { locationId: home } });
  await app.press(/^Kettle/);
  await app.press(/^Heater/);
  await app.press("Next");
  const refusal = refuseToMove("Heater");
  await app.press(/^Cabin/);
  takeComplaints();
  // Without this the spy would refuse Heater again on its way to Attic.
  refusal.mockRestore();
  await app.press(/^Attic/);
  expect(homes()).toEqual({ Home: ["Radio"], Cabin: ["Kettle"], Attic: ["Heater"] });
});

it("takes devices to another home, and back, with word for the dashboard", async () => {
  const cabin = await startWithCabin();
  const home = app.cloud.customer.primaryLocationId;
  await app.open({ name: "locationDeviceMoveTo", params: { locationId: home } });
  await app.press(/^Kettle/);
  await app.press(/^Radio/);
  await app.press("Next");
  await app.press(/^Cabin/);
  expect(app.route()).toBe("home");
  expect(homes()).toEqual({ Home: ["Heater"], Cabin: ["Kettle", "Radio"] });

  await app.press("Undo");
  // Kettle and Radio come back behind Heater, because a moved device joins the end of its new
  // home's list.
  expect(homes()).toEqual({ Home: ["Heater", "Kettle", "Radio"], Cabin: [] });
  const moved = app.stores.authenticationStore.movedDevicesInfo;
  // The undo is a move as well, so the record now names Home for both devices instead of Cabin.
  expect(moved.map(({ locationId }) => locationId)).toEqual([home, home]);
  // If both ids were the same, the check above would hold without any undo.
  expect(cabin).not.toBe(home);
});

// Stands in for the phone's back button by collecting the listeners that the pages add. The device
// choice and the choice of a home share one route, so going back must change the step and not
// leave the page.
it("goes back a step with the phone's back button too, and keeps the chosen devices", async () => {
  const listeners: (() => boolean)[] = [];
  jest.spyOn(backButton, "addBackPressListener").mockImplementation((listener) => {
    listeners.push(listener);
    // Takes out this listener alone, so that a page which has gone no longer answers the button.
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  });
  const pressBack = async () => {
    // The latest listener answers first, as with the real button.
    act(() => void listeners.at(-1)?.());
    await settle();
  };
  await startWithCabin();
  const locationId = app.cloud.customer.primaryLocationId;
  await app.open({ name: "locationDeviceMoveTo", params: { locationId } });
  await app.press(/^Kettle/);
  await app.press("Next");

  await pressBack();
  expect(app.route()).toBe("locationDeviceMoveTo");
  // Nothing is chosen again here: Kettle reaches Cabin only if the choice outlived the step back.
  await app.press("Next");
  await app.press(/^Cabin/);
  expect(homes()).toEqual({ Home: ["Heater", "Radio"], Cabin: ["Kettle"] });
});

describe("removing a home", () => {
  // Two presses, as the button only asks and the alert's own button removes.
  const remove = async () => {
    await app.press("Remove location");
    await app.alert().press("Remove");
  };

  // With Home as the only other place there is nothing to ask, so the removal goes ahead at once
  // and Heater ends up last in Home.
  it("takes its devices to the primary one when there is no other", async () => {
    const cabin = await startWithCabin();
    await app.stores.locationStore.updateDeviceLocation(cabin, app.cloud.idOf("Heater"));
    await app.open({ name: "locationSettings", params: { locationId: cabin } });
    await remove();
    expect(app.route()).toBe("home");
    expect(homes()).toEqual({ Home: ["Kettle", "Radio", "Heater"] });
    expect(screen.getByText(/"Cabin" has been removed and 1 device/)).toBeTruthy();
  });

  it("asks where its devices go, and keeps the home when they can't go there", async () => {
    const cabin = await startWithCabin();
    await addHome("Attic");
    await app.stores.locationStore.updateDeviceLocation(cabin, app.cloud.idOf("Heater"));
    // Opens the list beneath the settings, so that there is a page to return to after the removal.
    // The test above opens the settings alone and ends at home.
    await app.open(
      { name: "locationManagement" },
      { name: "locationSettings", params: { locationId: cabin } },
    );
    await remove();
    // Ordered only once the choice of a home is open. It spoils a single call: the second press on
    // Attic succeeds with nothing restored.
    app.cloud.refuse("updateDeviceLocation");
    await app.press(/^Attic/);
    takeComplaints();
    expect(app.alert().title).toBe("Error");
    expect(app.route()).toBe("removeLocationReassignDevices");

    await app.press(/^Attic/);
    expect(app.route()).toBe("locationManagement");
    expect(homes()).toEqual({ Home: ["Kettle", "Radio"], Attic: ["Heater"] });
  });

  it("leaves its devices where they are when another phone has made it the primary one", async () => {
    const cabin = await startWithCabin();
    await app.stores.locationStore.updateDeviceLocation(cabin, app.cloud.idOf("Heater"));
    await app.open({ name: "locationSettings", params: { locationId: cabin } });
    // The store still takes Home for the primary one. removeLocation reads the profile before it
    // moves anything, finds Cabin to be primary and stops, so Heater stays.
    app.cloud.customer.primaryLocationId = cabin;
    await remove();
    expect(app.alert().message).toBe("You cannot remove your primary location.");
    expect(homes()).toEqual({ Home: ["Kettle", "Radio"], Cabin: ["Heater"] });
    // The same reading has brought the store up to date.
    expect(app.stores.locationStore.primaryLocation?.displayName).toBe("Cabin");
  });

  // Covers both moments at which the home may vanish. With Home as the only target it is gone
  // before Remove is pressed; with Attic it goes while the user is choosing a target.
  it.each(["Home", "Attic"])(
    "says no more than that it is gone when another phone has just removed it: %s",
    async (target) => {
      const cabin = await startWithCabin();
      if (target === "Attic") await addHome("Attic");
      await app.stores.locationStore.updateDeviceLocation(cabin, app.cloud.idOf("Heater"));
      await app.open(
        { name: "locationManagement" },
        { name: "locationSettings", params: { locationId: cabin } },
      );
      const removeElsewhere = () => {
        const { customer } = app.cloud;
        customer.locations = customer.locations.filter(({ locationId }) => locationId !== cabin);
      };
      if (target === "Home") removeElsewhere();
      await remove();
      if (target === "Attic") {
        removeElsewhere();
        await app.press(/^Attic/);
      }
      expect(app.route()).toBe("locationManagement");
      // No count of devices, although Heater was in Cabin: removeLocation no longer finds the
      // location and returns its short message before any move.
      expect(screen.getByText('"Cabin" has been removed.')).toBeTruthy();
    },
  );

  it("leads away from a home that another phone has removed", async () => {
    const cabin = await startWithCabin();
    await app.open(
      { name: "locationManagement" },
      { name: "locationSettings", params: { locationId: cabin } },
    );
    // Cabin was added last, so this takes it away. The page can only notice after the store has
    // read the list again.
    app.cloud.customer.locations.pop();
    await act(() => app.stores.locationStore.listLocations());
    expect(app.route()).toBe("home");
  });
});

it("makes another home the primary one, and takes that back", async () => {
  const cabin = await startWithCabin();
  await app.open({ name: "locationSettings", params: { locationId: cabin } });
  await app.press("Make primary location");
  await app.alert().press("Confirm");
  expect(app.cloud.customer.primaryLocationId).toBe(cabin);
  expect(screen.getByText("You cannot remove your primary location.")).toBeTruthy();
  await app.press("Undo");
  // The undo works on the id held before the change, which was Home's.
  expect(app.cloud.customer.primaryLocationId).not.toBe(cabin);
});

it("keeps the entered address when it can't be saved, and closes when it is", async () => {
  app = await openAccountPages({ devices }, { name: "editAddress" });
  await app.type("Enter city", "Ely");
  // A city alone isn't enough; the ZIP code and the street have to follow before the button works.
  expect(screen.getByRole("button", { name: "Update" })).toBeDisabled();
  await app.type("Enter ZIP code", "55731");
  // Several fields share this placeholder, and the first of them is the street.
  fireEvent.changeText(screen.getAllByPlaceholderText("Enter address")[0], "1 Main St");
  await settle();
  app.cloud.lose("updateLocation");
  await app.press("Update");
  takeComplaints();
  expect(app.alert().title).toBe("Error");
  expect(screen.getByDisplayValue("Ely")).toBeTruthy();
  await app.press("Update");
  expect(app.route()).toBe("home");
  expect(app.stores.locationStore.primaryLocation?.displayAddress).toBe("1 Main St\nEly • AL 55731");
});

// The other phone's address arrives after the page has opened, so the form was filled from one
// that no longer holds. The save has to stop and ask, and the answer decides which street the
// cloud keeps.
it.each([
  { choice: "This one", kept: "9 Mill Lane" },
  { choice: "Mine", kept: "1 Main St" },
])(
  "asks which address holds when another phone has stored one meanwhile: $choice",
  async ({ choice, kept }) => {
    const address = {
      address_line_1: "3 Old Road",
      city: "Ely",
      state: "MN",
      postal_code: "55731",
      country: "US",
    };
    app = await openAccountPages({ devices });
    const [home] = app.cloud.customer.locations;
    home.address = address;
    await app.open({ name: "editAddress" });
    await app.type("Enter city", "Ely ");
    fireEvent.changeText(screen.getByDisplayValue("3 Old Road"), "1 Main St");
    await settle();
    // Differs from the address the form started with, which is what brings up the question.
    home.address = { ...address, address_line_1: "9 Mill Lane" };
    await app.press("Update");
    const question = app.alert();
    expect(question.message).toContain("9 Mill Lane\nEly");
    await question.press(choice);
    // Read from the cloud anew, as saving may have put another object in place of the one changed
    // above.
    expect(app.cloud.customer.locations[0].address?.address_line_1).toBe(kept);
    expect(app.route()).toBe("home");
  },
);
