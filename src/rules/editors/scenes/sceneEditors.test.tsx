/*
 * These tests drive the real scene pages in a rendered navigator, against a started home with one
 * colour bulb and two plugs. They open a page by its route name, press buttons by their labels,
 * and then compare the route in front, the scenes store and the scenes that the cloud holds. The
 * page of a device's states is replaced by `States`, which hands control on through the callbacks
 * in its route parameters, so the walk from device to device runs with the editors' own code.
 * `home` is shared by all helpers, and set anew before each test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { pass, settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { Button } from "@/components";
import type { RouteParams } from "@/core/navigation/routes";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { ScenesCreateEdit } from "../ScenesCreateEdit";
import { SceneEditDevice, SceneEditName, ScenesEditDetails } from ".";

/**
 * Helpers read this when they are called and not when they are defined, because `beforeEach` puts
 * a new home here for every test.
 */
let home: Awaited<ReturnType<typeof startHome>>;

const nameOf = (id = "") => home.stores.devicesStore.getDevice(id)?.name;

/** Stands for the page of a device's states: it switches the device off. */
function States() {
  // What is left in `steps` are the other route parameters, among them the optional callbacks that
  // decide where the three buttons lead.
  const { vornixDeviceId, ...steps } = useRouteParams("deviceScenesSettings");
  const { devicesStore, scenesStore } = home.stores;
  const device = devicesStore.getDevice(vornixDeviceId);
  // A plug is switched off with `powerStateOn` 0; the bulb gets the colour #00FF00 instead, so the
  // two kinds leave different actions behind.
  const setting = device?.deviceType === "plug" ? "powerStateOn" : "light.color";
  // Takes over when the route brings no `onRightButtonTapped`. In the walk through a new scene
  // that callback adds the actions and moves on itself.
  const apply = () => {
    scenesStore.addActionsToPendingScene(vornixDeviceId);
    navigation.goBack();
  };
  return (
    <>
      <Button onPress={steps.onBack ?? navigation.goBack} title="Before" />
      <Button
        onPress={() => {
          // The action has to be in the store before the page moves on, because `apply` and the
          // walk's callback both go on to call `addActionsToPendingScene` for this device.
          scenesStore.addSceneAction(vornixDeviceId, setting, setting === "light.color" ? "#00FF00" : 0);
          (steps.onRightButtonTapped ?? apply)();
        }}
        title="After"
      />
      <Button
        onPress={() => {
          if (device) steps.onDeviceRemoved?.(device.data);
          navigation.goBack();
        }}
        title="Remove"
      />
    </>
  );
}

beforeEach(async () => {
  // Two plugs let a test change or remove one and check that the other stays as it was.
  home = await startHome({
    devices: [
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Smart Plug", name: "Fan" },
      { product: "Smart Plug", name: "Kettle" },
    ],
  });
  renderScreens({
    home: Elsewhere,
    scenesCreateEdit: ScenesCreateEdit,
    sceneEditName: SceneEditName,
    scenesEditDetails: ScenesEditDetails,
    scenesEditDevice: SceneEditDevice,
    deviceScenesSettings: States,
  });
});

afterEach(() => home.stop());

const route = () => navigation.getCurrentRoute();
/**
 * Gives undefined on pages whose parameters name no device, so a walk that ended too early would
 * show up as a gap in the list.
 */
const shownDevice = () => {
  const params = route()?.params;
  return params && "vornixDeviceId" in params ? nameOf(params.vornixDeviceId) : undefined;
};
/** What is asked for on the page in front, which is the last. */
const button = (name: string) => screen.getAllByRole("button", { name }).at(-1) ?? screen.root;
/**
 * A button without a disabled state counts as on. One that doesn't exist can't pass for enabled,
 * since `getAllByRole` throws when nothing matches.
 */
const isOff = (name: string) => button(name).props.accessibilityState?.disabled === true;

async function press(name: string): Promise<void> {
  fireEvent.press(button(name));
  await settle();
}

async function enterName(name: string): Promise<void> {
  fireEvent.changeText(screen.getByLabelText("Name your Scene"), name);
  await settle();
}

async function open<Name extends "scenesCreateEdit" | "scenesEditDetails" | "sceneEditName">(
  name: Name,
  params: RouteParams[Name],
): Promise<void> {
  // The dispatch comes from outside any React event, so `act` is needed for the navigator's
  // updates to be applied before the test goes on.
  act(() => navigation.dispatch({ type: "NAVIGATE", payload: { name, params } }));
  await settle();
}

test("a new scene goes through its devices, and survives a cloud that makes none", async () => {
  await open("scenesCreateEdit", { initCreationSelected: "scene", initPage: 1, showRuleCreation: false });
  expect(isOff("Next")).toBe(true);
  for (const name of ["Lamp", "Kettle"]) await press(name);
  // The expected order is read from the store and not from the order of the presses, because the
  // walk goes by the index in `selectedDevices`.
  const [first, second] = home.stores.scenesStore.selectedDevices.map((row) => nameOf(row.vornixDeviceId));
  await press("Next");
  const walked = [shownDevice()];
  // With two devices the index goes 0, 1, 0, 1: "After" replaces the page with the next device's,
  // "Before" with the previous one's.
  for (const step of ["After", "Before", "After"]) {
    await press(step);
    walked.push(shownDevice());
  }
  expect(walked).toEqual([first, second, first, second]);
  // This leaves the last device: index 1 + 1 is not below 2, so the walk ends and leads to the
  // page of the whole scene.
  await press("After");
  expect(screen.getByText("Turn off")).toBeTruthy();

  await press("Next");
  await enterName("  Good night ");
  // A refused request and a store that answers false must look the same to the user: one message,
  // and the name still there, without the spaces around it.
  for (const fail of [
    () => home.cloud.refuse("addScene"),
    () => jest.spyOn(home.stores.scenesStore, "addScene").mockResolvedValueOnce(false),
  ]) {
    fail();
    await press("Save");
    expect(home.told()).toEqual([expect.stringMatching(/error creating your Scene/)]);
    expect(screen.getByDisplayValue("Good night")).toBeTruthy();
  }
  takeComplaints();
  await press("Save");
  const [scene] = home.cloud.customer.scenes;
  expect(route()).toMatchObject({
    name: "home",
    params: { initialRouteName: "rulesRoot", initialRulesTab: "Scenes", idNewScene: scene?.scene_id },
  });
  expect(scene?.name).toBe("Good night");
  // Sorting makes the comparison independent of the order of the devices. Only a colour was set
  // for the lamp, yet switching it on is expected among its actions too.
  expect(
    scene?.actions.map(({ device_id, target_state }) => `${nameOf(device_id)} ${target_state}`).sort(),
  ).toEqual(['Kettle {"powerStateOn":0}', 'Lamp {"light.color":"#00FF00"}', 'Lamp {"light.stateOn":1}']);
  expect(home.stores.scenesStore.pendingScene.actions).toEqual([]);
});

test("whoever doesn't wait for the truth about a new scene finds it in the list, once", async () => {
  const { scenesStore } = home.stores;
  // The pending scene is filled directly, so the page for the name can be opened without choosing
  // devices first.
  const actions = [{ device_id: home.cloud.idOf("Fan"), target_state: '{"powerStateOn":1}' }];
  act(() => scenesStore.setPendingScene({ actions }));
  await open("sceneEditName", {});
  await enterName("Breeze");
  // The cloud makes the scene but its answer gets lost, and three lists after it as well, so the
  // app can't yet find out whether the scene exists.
  home.cloud.loseAnswer("addScene");
  for (let look = 0; look < 3; look++) home.cloud.lose("listScenes");
  await press("Save");
  expect(isOff("Back")).toBe(false);
  await press("Back");
  // The user is out of the editor while the store still knows of no scene; it turns up only once
  // time has passed.
  expect([route()?.name, scenesStore.scenes.length]).toEqual(["home", 0]);
  await pass(10_000);
  expect(scenesStore.scenes).toMatchObject([{ name: "Breeze" }]);
  // One scene in the cloud shows that the lost answer didn't lead to a second one being made.
  expect(home.cloud.customer.scenes).toHaveLength(1);
  expect(home.told()).toEqual([]);
  takeComplaints();
});

/**
 * Stores a scene that switches both plugs on, loads it into the store and opens its details. The
 * list has to be loaded first, because the page is given only the id.
 */
async function openStored(): Promise<void> {
  const actions = ["Fan", "Kettle"].map((name) => ({
    device_id: home.cloud.idOf(name),
    action_type: "setting",
    target_state: '{"powerStateOn":1}',
  }));
  home.cloud.customer.scenes = [{ scene_id: "tea", name: "Tea", enabled: true, actions }];
  void home.stores.scenesStore.getSceneList();
  await settle();
  await open("scenesEditDetails", { editingSceneId: "tea", onDeleteScene: () => undefined });
}

test("a changed scene that the cloud refuses stays open with its changes", async () => {
  await openStored();
  // Nothing differs from the stored scene yet, so there is nothing to update.
  expect(isOff("Update")).toBe(true);
  await press("Edit, Kettle");
  await press("After");
  for (const fail of [
    () => home.cloud.refuse("updateScene"),
    () => jest.spyOn(home.stores.scenesStore, "updateScene").mockResolvedValueOnce(false),
  ]) {
    fail();
    await press("Update");
    expect([route()?.name, isOff("Update")]).toEqual(["scenesEditDetails", false]);
    expect(screen.getByText("Turn off")).toBeTruthy();
  }
  // The two failures together leave a single message, unlike the creation of a scene, where each
  // failure is expected to bring its own.
  expect(home.told()).toHaveLength(1);
  takeComplaints();
  await press("Update");
  expect(route()?.name).toBe("home");
  // Fan keeps its 1 and Kettle has the new 0, in the order in which the actions were stored.
  expect(home.cloud.customer.scenes[0]?.actions.map(({ target_state }) => target_state)).toEqual([
    '{"powerStateOn":1}',
    '{"powerStateOn":0}',
  ]);
});

test("of two devices that leave a scene, the one that is taken back has its states again", async () => {
  await openStored();
  for (const name of ["Fan", "Kettle"]) {
    await press(`Edit, ${name}`);
    await press("Remove");
  }
  // The scene has changed, but without any device left it can't be saved.
  expect(isOff("Update")).toBe(true);
  await press("Undo");
  // One "Undo" brings back Kettle, the last to leave, together with its action; Fan stays out.
  expect([screen.queryByText("Fan"), screen.queryAllByText("Turn on").length]).toEqual([null, 1]);
  await press("Update");
  expect(home.cloud.customer.scenes[0]?.actions.map(({ device_id }) => nameOf(device_id))).toEqual([
    "Kettle",
  ]);
});

test("the choice of devices can be taken back", async () => {
  await openStored();
  await press("Edit, Tea");
  expect(route()?.name).toBe("sceneEditName");
  await press("Back");
  await press("Edit, Add or remove devices");
  await press("Fan");
  // Taking Fan out of the choice is a change, but leaving with "Back" instead of "Update" must
  // drop it, so both plugs are chosen again at the end.
  expect(isOff("Update")).toBe(false);
  await press("Back");
  expect(screen.getByText("Fan")).toBeTruthy();
  expect(home.stores.scenesStore.listPendingSceneDevice.filter(({ isChosen }) => isChosen)).toHaveLength(2);
});
