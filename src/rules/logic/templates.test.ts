/*
 * Checks, in a started home, which devices and groups a template offers for switching on by the
 * clock. The template has a command and no device type, as groupsFor needs both to return any
 * group.
 */
import { startHome } from "@tests/support/devicePage";
import { devicesFor, groupsFor } from "./templates";

test("to be turned on at a set time, only what can be turned on is offered, also together", async () => {
  const home = await startHome({
    devices: [
      { product: "Smart Plug", name: "Fan" },
      { product: "Smart Plug", name: "Kettle" },
      { product: "Indoor Camera", name: "Hall" },
      { product: "Garage Door Opener", name: "Garage" },
    ],
    groups: [{ name: "Plugs", type: "plug_group", members: ["Fan", "Kettle"] }],
  });
  const template = { event_type: "schedule", command: "turn on", description: "" } as const;
  const { devicesStore, groupsStore } = home.stores;
  // The camera and the garage door opener have no such action and drop out; the others keep their
  // order.
  expect(devicesFor(template, devicesStore.devices).map(({ name }) => name)).toEqual(["Fan", "Kettle"]);
  expect(groupsFor(template, groupsStore.groups)).toMatchObject([
    { group: { data: { name: "Plugs" } }, members: [{ name: "Fan" }, { name: "Kettle" }] },
  ]);
  home.stop();
});
