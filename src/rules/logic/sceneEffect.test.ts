/*
 * Checks when isInEffect reports a scene as active. Each row's pairs of device id and target state
 * become the scene's actions, which are held against three fixed devices. A row that doesn't set
 * holds expects false, so only the first one is active.
 */
import { Device, DeviceModel } from "@/devices";
import { SceneModel } from "../models/scene";
import { isInEffect } from "./sceneEffect";

/**
 * The lamp holds true where the first row asks for 1, so that row passes only because booleans are
 * compared as numbers.
 */
const household = [
  { vornixDeviceId: "lamp", light: { stateOn: true, brightness: 15 } },
  { vornixDeviceId: "plug", powerStateOn: 0 },
  { vornixDeviceId: "gone", powerStateOn: 0, status: "OFFLINE" },
].map((record) => new Device(DeviceModel.parse(record)));

test.each([
  {
    case: "all devices are as it makes them",
    states: [
      ["lamp", '{"light.stateOn":1}'],
      ["plug", '{"powerStateOn":0}'],
    ],
    holds: true,
  },
  {
    case: "one device differs",
    states: [
      ["plug", '{"powerStateOn":0}'],
      ["lamp", '{"light.brightness":80}'],
    ],
  },
  { case: "nobody knows what a device does", states: [["gone", '{"powerStateOn":0}']] },
  { case: "a state can't be read", states: [["plug", "{powerStateOn"]] },
  { case: "a state is empty", states: [["plug", ""]] },
  { case: "it does nothing", states: [] },
])("a scene counts as active: $case", ({ states, holds = false }) => {
  const actions = states.map(([device_id, target_state]) => ({ device_id, target_state }));
  const findDevice = (id: string) => household.find((device) => device.id === id);
  expect(isInEffect(SceneModel.parse({ scene_id: "scene", actions }), findDevice)).toBe(holds);
});
