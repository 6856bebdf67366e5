/*
 * Runs the scene pages against a home with three devices and checks what ends up in the pending
 * scene. Each test seeds the scene and opens the settings page through open, presses what the page
 * shows, and mostly compares the merged actions from result. The first-pass flag in the store
 * decides which button the page offers: tests that set it to true get Apply or Update, the others
 * Next.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import type { RouteParams } from "@/core/navigation/routes";
import { DeviceLightColor, DeviceScenes, DeviceScenesSettings } from ".";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: [
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Smart Plug", name: "Fan" },
      { product: "Floodlight Camera", name: "Yard", settings: { status: "OFFLINE" } },
    ],
  });
  renderScreens({
    home: Elsewhere,
    deviceLightColor: DeviceLightColor,
    deviceScenes: DeviceScenes,
    deviceScenesSettings: DeviceScenesSettings,
  });
});

afterEach(() => home.stop());

/**
 * A function, since home is replaced before each test.
 */
const scenes = () => home.stores.scenesStore;
const says = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const button = (name: string) => screen.getByRole("button", { name });
const isOff = (name: string) => button(name).props.accessibilityState?.disabled === true;

async function press(element: Parameters<typeof fireEvent.press>[0]): Promise<void> {
  fireEvent.press(element);
  await settle();
}

async function open(
  name: string,
  params: Partial<RouteParams["deviceScenesSettings"]> = {},
  states: Record<string, string | number | boolean> = {},
): Promise<void> {
  const { id } = home.device(name);
  // Each state becomes an action of its own: { powerStateOn: 0 } turns into one action with the
  // target state '{"powerStateOn":0}'. With no states, the device is new in the scene.
  const actions = Object.entries(states).map(([key, value]) => ({
    device_id: id,
    action_type: "setting",
    target_state: JSON.stringify({ [key]: value }),
  }));
  // The scene has to be filled before the page opens, because the page adds usual states only
  // where it finds none.
  scenes().setPendingScene({ actions });
  act(() =>
    navigation.navigate("deviceScenesSettings", { vornixDeviceId: id, isSceneAction: true, ...params }),
  );
  await settle();
}

/** What the scene does, setting by setting. */
const result = () =>
  Object.assign(
    {},
    ...scenes().pendingScene.actions.map(({ target_state = "{}" }) => JSON.parse(target_state)),
  );

const NIGHT = { "light.stateOn": 1, "light.scene": "night" };
const WHITE = { "light.stateOn": 1, "light.colorTemp": 4000, "light.brightness": 30 };
const USUAL = { "light.stateOn": 1, "light.color": "#FFEEB8", "light.brightness": 100 };

// Columns: what the lamp does, its states in the scene before, the controls pressed in order, and
// the states after Apply.
test.each<[string, object, string[], object]>([
  ["new in the scene shines as usual", {}, [], USUAL],
  ["keeps its own scene", NIGHT, [], NIGHT],
  ["keeps its white", WHITE, [], WHITE],
  ["that is off stays off", { "light.stateOn": 0 }, [], { "light.stateOn": 0 }],
  ["that is switched off has nothing else", WHITE, ["Turn device"], { "light.stateOn": 0 }],
  ["goes from its own scene to a colour", NIGHT, ["Select Color/Temperature"], USUAL],
  [
    "can change its mind",
    { ...NIGHT, "light.color": "#FF0000" },
    ["Select Color/Temperature", "Night"],
    NIGHT,
  ],
])("a lamp %s", async (_what, before, choices, after) => {
  scenes().setDeviceSettingsInitialised(true);
  await open("Lamp", {}, { ...before });
  for (const name of choices)
    await press(
      name === "Turn device" ? screen.getByRole("switch", { name }) : screen.getByRole("radio", { name }),
    );
  await press(button("Apply"));
  expect(result()).toEqual(after);
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});

test("what other pages choose for a lamp goes into the scene", async () => {
  scenes().setDeviceSettingsInitialised(true);
  await open("Lamp");
  await press(button("Edit"));
  const color = navigation.getCurrentRoute()?.params;
  if (!color || !("onTemperatureChanged" in color)) throw new Error("No page of colours");
  // The colour page isn't pressed here; its callback is called directly with 4000 and 30 percent,
  // which has to give exactly WHITE.
  act(() => color.onTemperatureChanged?.(4000, 30));
  act(() => navigation.goBack());
  await press(button("Apply"));
  expect(result()).toEqual(WHITE);

  await open("Lamp", {}, WHITE);
  await press(screen.getByTestId("deviceLanding_light_scene_listItem_empty"));
  await press(screen.getByRole("radio", { name: "Night" }));
  await press(button("Apply"));
  // The first Apply belongs to the page of scenes and only returns here; the second puts the
  // choice into the scene.
  expect(navigation.getCurrentRoute()?.name).toBe("deviceScenesSettings");
  await press(button("Apply"));
  expect(result()).toEqual(NIGHT);
});

test("a new scene goes through its devices, with the usual states to start from", async () => {
  const onRightButtonTapped = jest.fn();
  scenes().setListPendingSceneDevice(home.stores.devicesStore.devices);
  scenes().selectAllDevice();
  await open("Fan", { onRightButtonTapped });
  // Next is enabled although nothing was touched, as a first pass can accept the usual states.
  expect([says(/Set up device \d of 3/), isOff("Next")]).toEqual([true, false]);
  await press(button("Next"));
  // With a callback, the page neither applies nor leaves; the usual state stays among the
  // temporary actions.
  expect(onRightButtonTapped).toHaveBeenCalledTimes(1);
  expect(scenes().temporarySceneActions.map(({ target_state }) => target_state)).toEqual([
    '{"powerStateOn":1}',
  ]);

  // The walk ends before its last page has closed.
  act(() => {
    scenes().addActionsToPendingScene();
    scenes().setDeviceSettingsInitialised(true);
  });
  // Had the still open page noted its defaults again after the walk, they would show up here.
  expect(scenes().temporarySceneActions).toEqual([]);
});

test.each<[string, Record<string, string | number>]>([
  ["Fan", { powerStateOn: 0 }],
  ["Lamp", { "light.stateOn": 0 }],
  ["Lamp", WHITE],
  ["Lamp", NIGHT],
])("whoever goes back to an earlier device of a new scene finds his choices: %s %j", async (name, states) => {
  const { id } = home.device(name);
  // Plays the part of the walk by applying the page's choices at once; the flag is true for the
  // lamp, as the page itself passes it for lights with a style.
  const onRightButtonTapped = () => scenes().addActionsToPendingScene(id, name === "Lamp");
  await open(name, { onRightButtonTapped }, states);
  await press(button("Next"));
  expect(result()).toEqual(states);
});

test("a device that joins a stored scene can take the usual state as it shows", async () => {
  scenes().setDeviceSettingsInitialised(true);
  // When editing, no usual states are noted on opening; pressing Update adds them.
  await open("Fan", { isEditing: true });
  await press(button("Update"));
  expect(result()).toEqual({ powerStateOn: 1 });
});

test("choices that aren't applied are dropped, however the page closes", async () => {
  scenes().setDeviceSettingsInitialised(true);
  await open("Fan", { isEditing: true }, { powerStateOn: 1 });
  // The fan already has a state here, so there is nothing to update until the switch is touched.
  expect(isOff("Update")).toBe(true);
  await press(screen.getByRole("switch"));
  expect(isOff("Update")).toBe(false);
  act(() => navigation.goBack());
  expect([scenes().temporarySceneActions, result()]).toEqual([[], { powerStateOn: 1 }]);
});

test("a camera that is offline can be in a scene, and taken out of it", async () => {
  const onDeviceRemoved = jest.fn();
  scenes().setDeviceSettingsInitialised(true);
  await open("Yard", { isEditing: true, onDeviceRemoved });
  // Being offline raises no obstacle in a scene, so the rows show and the message doesn't.
  expect(
    ["The device is offline.", "Privacy mode", "Turn floodlight", "Turn siren", "Brightness"].map(says),
  ).toEqual([false, true, true, true, true]);
  await press(button("Remove device"));
  expect(onDeviceRemoved).toHaveBeenCalledWith(home.device("Yard").data);
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});
