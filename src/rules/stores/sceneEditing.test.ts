/*
 * Checks how settings chosen for a device are staged and then merged into the pending scene, and
 * how deselecting a device removes its actions. The tests drive a real editing model through its
 * actions and compare the parsed target states, so the merging rules are covered along with the
 * store.
 */
import { SceneEditingModel } from "./sceneEditing";

const LAMP = "lamp";

/**
 * Gives each target its own action of the same device, as if it had been applied to the scene
 * earlier.
 */
function editor(committed: object[] = []) {
  const store = SceneEditingModel.create({});
  store.setPendingScene({
    actions: committed.map((target) => ({ device_id: LAMP, target_state: JSON.stringify(target) })),
  });
  return store;
}

/**
 * Parsed back, so the tests compare objects and not JSON text. The order of the actions still
 * counts.
 */
const targets = (actions: readonly { target_state?: string }[]) =>
  actions.map(({ target_state }) => JSON.parse(target_state ?? ""));

test.each([
  {
    case: "the last choice counts",
    chosen: { powerStateOn: 0 },
    before: [{ powerStateOn: 1 }],
    after: [{ powerStateOn: 0 }],
  },
  {
    case: "null takes a setting out",
    chosen: { "siren.turnOn": null },
    before: [{ "siren.turnOn": 1 }],
    after: [],
  },
  {
    case: "a light that is off has nothing else",
    isLight: true,
    chosen: { "light.stateOn": 0 },
    before: [{ "light.color": "#FF0000" }, { "light.brightness": 20 }],
    after: [{ "light.stateOn": 0 }],
  },
  {
    case: "a light that stays off gets nothing else",
    isLight: true,
    chosen: { "light.color": "#FF0000" },
    before: [{ "light.stateOn": 0 }],
    after: [{ "light.stateOn": 0 }],
  },
  {
    case: "a light with a temperature has no colour and no light scene",
    isLight: true,
    chosen: { "light.stateOn": 1, "light.selectingType": "temperature" },
    before: [{ "light.color": "#FF0000" }, { "light.scene": "night" }, { "light.colorTemp": 4000 }],
    after: [{ "light.colorTemp": 4000 }, { "light.stateOn": 1 }],
  },
])("applied to the scene: $case", ({ isLight, chosen, before, after }) => {
  const store = editor(before);
  // Choices are staged in the order of their keys. In the last case the selecting type steers the
  // result but isn't left in the scene itself.
  for (const [key, value] of Object.entries(chosen)) store.addSceneAction(LAMP, key, value);
  store.addActionsToPendingScene(LAMP, isLight);
  expect(targets(store.pendingScene.actions)).toEqual(after);
  expect(store.temporarySceneActions).toEqual([]);
});

test("a light's new temperature takes the place of its colour, and its power stays", () => {
  const store = editor();
  store.addSceneAction(LAMP, "light.stateOn", 1);
  store.addSceneAction(LAMP, "light.selectingType", "color");
  store.addLightSceneAction(LAMP, "light.color", "#FF0000", 50);
  store.addLightSceneAction(LAMP, "light.colorTemp", 4000, 80);
  // The colour stays as a null, which later takes an already applied colour out of the scene.
  // Brightness 80 replaces the 50 that came with the colour.
  expect(targets(store.temporarySceneActions)).toEqual([
    { "light.stateOn": 1 },
    { "light.color": null },
    { "light.colorTemp": 4000 },
    { "light.brightness": 80 },
  ]);
  expect(() => store.addLightSceneAction(LAMP, "light.tint", 1)).toThrow("light.tint");
});

test("a device that is no longer chosen leaves the scene", () => {
  const store = editor([{ powerStateOn: 1 }]);
  store.setListPendingSceneDevice([{ id: LAMP }, { id: "plug" }]);
  store.selectAllDevice();
  store.changePendingSceneDeviceById(LAMP);
  // An id that isn't in the list changes nothing, so the plug stays the one selected device.
  store.selectPendingSceneDevice({ vornixDeviceId: "unheard of" });
  expect(store.selectedDevices.map(({ vornixDeviceId }) => vornixDeviceId)).toEqual(["plug"]);
  store.synchronizeExistingDeviceActions();
  expect(store.pendingScene.actions).toEqual([]);
});
