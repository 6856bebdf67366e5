/*
 * Checks the reset in two parts: grouping and plan text on plain objects, then the whole run
 * against the stores and cloud that `openAccountPages` sets up.
 */
import { openAccountPages } from "@tests/support/accountPages";
import { applySSIDLocations, describePlan, groupByNetwork } from "./locationReset";

/**
 * Without a name the device still has a `wifi` object, but no network in it.
 */
const device = (id: string, wifiNetworkName?: string) => ({ id, data: { wifi: { wifiNetworkName } } });

it("puts the network with most tiles first, then the larger one", () => {
  const devices = [
    device("1", "Shed"),
    device("2", "Home"),
    device("3", "Home"),
    device("4"),
    device("5", "Barn"),
  ];
  // Barn has the only tile and leads despite its single device. Home and Shed have none, so two
  // devices go before one. Device 4 is in no group.
  const groups = groupByNetwork(devices, ["5"]);
  expect(groups.map(({ ssid }) => ssid)).toEqual(["Barn", "Home", "Shed"]);
  expect(describePlan(["My Home"], groups, ["5"])).toBe(
    [
      "Existing locations will be deleted:\n• My Home\n",
      "Replaced with:\n• Barn (1 device (1 tiled)) ← primary\n• Home (2 devices)\n• Shed (1 device)\n",
      "Devices without an SSID stay on the primary location.",
    ].join("\n"),
  );
});

it("gives the account a location for each network", async () => {
  const app = await openAccountPages({
    devices: [{ product: "Smart Plug" }, { product: "Smart Plug", name: "Heater" }],
  });
  const { locationStore, devicesStore } = app.stores;
  await locationStore.createLocation("Cabin");
  const [plug, heater] = devicesStore.devices;
  const steps: number[] = [];
  await applySSIDLocations(
    app.stores,
    locationStore.primaryLocationId ?? "",
    [
      { ssid: "Home", devices: [plug] },
      { ssid: "Barn", devices: [heater] },
    ],
    (step) => steps.push(step),
  );
  expect(steps).toEqual([1, 2, 3, 4]);
  // Cabin is gone, and the primary location was renamed to Home and not made anew.
  expect(app.cloud.customer.locations.map(({ name, devices }) => [name, devices])).toEqual([
    ["Home", [plug.id]],
    ["Barn", [heater.id]],
  ]);
  app.stop();
});
