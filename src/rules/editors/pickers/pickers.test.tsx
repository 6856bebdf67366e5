/*
 * Drives the device and camera pages through the navigator as a user would and checks the commands
 * and settings that end up in the pending rule. Each test starts a fresh home with the same five
 * devices, so tests share no rule. Within a test the rule carries over from one visit of a page to
 * the next, and the later steps build on the earlier ones.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { RuleFlowType } from "@/core/enums";
import type { RuleAction } from "../../models/rule";
import { AutomationLightColor, AutomationLightSceneSelect, CameraAction, DeviceCondition } from ".";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: [
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Smart Power Strip", name: "Desk" },
      { product: "Smart Plug", name: "Fan" },
      { product: "Floodlight Camera", name: "Drive" },
      { product: "Indoor Camera", name: "Hall" },
    ],
  });
  renderScreens({
    scenesCreateEdit: Elsewhere,
    handleAutomationCreateEdit: Elsewhere,
    deviceCondition: DeviceCondition,
    automationLightColor: AutomationLightColor,
    automationLightScene: AutomationLightSceneSelect,
    automationPushNotification: CameraAction,
    automationSpotlightOn: CameraAction,
  });
});

afterEach(() => home.stop());

const { ACTIONS, TRIGGER } = RuleFlowType;
const pending = () => home.stores.rulesStore.pendingRule;
/**
 * Takes the last match, because several rendered buttons can share a name, such as Apply on the
 * scene page and on the device page. getAllByRole throws when there is none, so the fallback only
 * serves the type.
 */
const button = (name: string) => screen.getAllByRole("button", { name }).at(-1) ?? screen.root;
const isOff = (name: string) => button(name).props.accessibilityState?.disabled === true;

async function press(name: string): Promise<void> {
  fireEvent.press(button(name));
  await settle();
}

async function flip(name: string): Promise<void> {
  fireEvent.press(screen.getByRole("switch", { name }));
  await settle();
}

async function pick(name: string): Promise<void> {
  // Matches the beginning of the label only, since it may go on after the name. The name is used
  // as a pattern, so special characters in it would need escaping.
  fireEvent.press(screen.getByRole("radio", { name: new RegExp(`^${name}`) }));
  await settle();
}

async function open(device: string, automationType: RuleFlowType): Promise<void> {
  act(() => navigation.navigate("deviceCondition", { deviceId: home.cloud.idOf(device), automationType }));
  await settle();
}

/**
 * Gives undefined when the device has no action at all, which is different from an action with an
 * empty list.
 */
const commandsOf = (name: string) =>
  pending().actions.find(({ device_id }) => device_id === home.cloud.idOf(name))?.commands;

test("a lamp goes on in a colour or in one of its scenes, and off without any", async () => {
  await open("Lamp", ACTIONS);
  await press("Select a Scene");
  await pick("Cocktail");
  // The first Apply confirms the scene and returns to the device page; the second writes the
  // action and its setting to the rule.
  await press("Apply");
  await press("Apply");
  expect([commandsOf("Lamp"), pending().settings]).toEqual([
    ["power_on"],
    [{ device_id: home.cloud.idOf("Lamp"), commands: { ledPattern: "cocktail" } }],
  ]);

  await open("Lamp", ACTIONS);
  // Reopened with the stored command and style, the page has nothing new to apply.
  expect(isOff("Apply")).toBe(true);
  // Choosing another kind is a change even though the command remains power_on, so Apply works
  // again.
  await pick("Select Color/Temperature");
  await press("Apply");
  expect(pending().settings[0]?.commands).toEqual({ bulbColor: "FFEEB8", bulbBrightness: 100 });

  await open("Lamp", ACTIONS);
  // Switching off must empty the stored setting as well, or the colour from the step before would
  // remain.
  await flip("Light on or off");
  await press("Apply");
  expect([commandsOf("Lamp"), pending().settings[0]?.commands]).toEqual([["power_off"], {}]);

  await open("Lamp", ACTIONS);
  await press("Remove actions");
  expect(pending().actions).toEqual([]);
});

test("a strip's outlets are set one by one, and an automation waits for one of them", async () => {
  // Only one outlet is touched, yet four commands are expected: each row contributes the state it
  // shows.
  await open("Desk", ACTIONS);
  await flip("Set outlet 2");
  await press("Apply");
  expect(commandsOf("Desk")).toEqual(["power_off_1", "power_on_2", "power_off_3", "power_off_4"]);

  await open("Desk", TRIGGER);
  // No state is chosen yet. Unlike for actions, having several outlets does not make a trigger
  // ready to apply.
  expect(isOff("Apply")).toBe(true);
  await press("Outlet 1 on");
  // Replaces the choice of outlet 1, so a single event, power_off_2, reaches the rule.
  await press("Outlet 2 off");
  await press("Apply");
  expect(pending()).toMatchObject({
    device_id: home.cloud.idOf("Desk"),
    event_type: "power_off_2",
    // As a detection does, until the user says when.
    timeFrames: [{ type: "anytime" }],
  });
  await open("Desk", TRIGGER);
  await press("Remove trigger");
  expect(pending().device_id).toBeUndefined();
});

test("a camera's lamp goes either on or off, and no automation waits for a camera to film", async () => {
  await open("Drive", ACTIONS);
  // The last press changes nothing: light_on was chosen before it and is what the rule is expected
  // to keep.
  for (const name of ["Record video", "Turn light on", "Turn light off"]) await press(name);
  await press("Apply");
  expect(commandsOf("Drive")).toEqual(["record", "light_on"]);
  await open("Drive", TRIGGER);
  // Recording is something the camera can do but not something to wait for, while its lamp offers
  // a state for both.
  expect(screen.queryByText("Record video")).toBeNull();
  expect(screen.getByText("Light on")).toBeTruthy();
});

test.each<{
  route: "automationPushNotification" | "automationSpotlightOn";
  /**
   * Commands the camera has before the page opens. Left out, the camera has no action, and only
   * the page's own command is expected.
   */
  before?: string[];
  after: string[];
}>([
  { route: "automationPushNotification", after: ["notify"] },
  { route: "automationPushNotification", before: ["record"], after: ["record", "notify"] },
  { route: "automationPushNotification", before: ["light_on"], after: ["record", "notify", "light_on"] },
  { route: "automationSpotlightOn", before: ["light_off"], after: ["light_on", "record", "notify"] },
  { route: "automationSpotlightOn", before: ["record"], after: ["light_on", "record", "notify"] },
])("$route adds to $before", async ({ route, before, after }) => {
  const deviceId = home.cloud.idOf("Drive");
  const action: RuleAction = { device_id: deviceId, commands: before ?? [] };
  // Without earlier commands no action is added, which is not the same as adding one with an empty
  // list: addCameraAction treats the two differently.
  if (before) act(() => home.stores.rulesStore.addPendingRuleAction(action));
  act(() => navigation.navigate(route, { deviceId }));
  await settle();
  await press("Save");
  expect(commandsOf("Drive")).toEqual(after);

  // The same route with edit set offers deletion in place of Save.
  act(() => navigation.navigate(route, { deviceId, edit: true }));
  await settle();
  await press("Delete action");
  // What remains once the notification page has deleted notify: from record, notify, light_on it
  // is record and light_on. From notify alone nothing remains, so the action itself must be gone.
  // Both lamp cases end with record and notify, which the expectation spells out.
  const left = after.slice(route === "automationSpotlightOn" ? 1 : 0).filter((one) => one !== "notify");
  expect(commandsOf("Drive")).toEqual(
    route === "automationSpotlightOn" ? ["record", "notify"] : left.length > 0 ? left : undefined,
  );
});
