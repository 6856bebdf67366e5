/*
 * Tests the pages for light strips, the microphone permission and the food quantity against a
 * simulated home and phone. A test starts its home first, then opens pages on top of a neutral
 * one, presses what a user would press, and looks at the cloud's settings or the current route.
 * The shared variable holds the home of the running test, which the helpers read, so it has to be
 * assigned before they are called.
 */
import { StackActions } from "@react-navigation/native";
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { ScrollView } from "react-native";
import { ROW_HEIGHT } from "@/components/pickers/rowLook";
import type { RouteName } from "@/core/navigation/routes";
import { SegmentModes } from "@/devices/enums";
import { MICROPHONE_PERMISSION } from "@/platform/permissions";
import { DeviceMicPermissions } from "./DeviceMicPermissions";
import { SetFoodQuantity } from "./SetFoodQuantity";
import { createEffectsListByMode } from "./segmentEffects";
import { DeepTileSegmentEffects, DeepTileSegmentModes } from "./stripPages";

let home: Awaited<ReturnType<typeof startHome>>;

/**
 * Takes the light's settings without their prefix: sceneMode becomes light.sceneMode.
 */
const strip = (light: Record<string, string | number | string[]> = {}) =>
  startHome({
    devices: [
      {
        product: "Segmented LED Strip",
        name: "Counter",
        settings: Object.fromEntries(Object.entries(light).map(([name, value]) => [`light.${name}`, value])),
      },
    ],
  });

/**
 * Pushes the pages in the given order, so the last name ends up on top and going back passes
 * through the others.
 */
async function openPages(...names: RouteName[]): Promise<void> {
  renderScreens({
    home: Elsewhere,
    deepTileSegmentModes: DeepTileSegmentModes,
    deepTileSegmentEffects: DeepTileSegmentEffects,
    microphonePermissions: DeviceMicPermissions,
  });
  // The id is that of the first device, so the home must have been started before this.
  const params = { id: home.stores.devicesStore.devices[0]?.id, deepTileType: "light_strip" };
  for (const name of names) act(() => navigation.dispatch(StackActions.push(name, params)));
  await settle();
}

/**
 * Waits twice, as one press can set off two requests in turn: an arrangement first, then its
 * effect.
 */
const press = async (role: "radio" | "button" | "switch", name: string | RegExp) => {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
  await settle();
};
const light = (name: string) => home.cloud.setting("Counter", `light.${name}`);

afterEach(() => home.stop());

// The numbers show which of a motion's two keys is used. Breathing is 8 in a cycle, its main key,
// but 4 elsewhere, its secondary key. A single distributed colour also shortens the list to three
// effects.
test.each([
  [
    "distributed",
    4,
    "Solid 0, Gradient 1, Fading 2, Jumping 3, Breathing 4, Flashing 5, Flowing 10, Rolling 12",
  ],
  ["distributed", 1, "Solid 0, Breathing 4, Flashing 5"],
  ["stripes", 1, "Solid 0, Gradient 1, Fading 2, Jumping 3, Breathing 4, Flashing 5, Flowing 10, Rolling 12"],
  ["cycle", 4, "Fading 6, Jumping 7, Breathing 8, Flashing 9"],
] as const)("what %s colours can do, when there are %i", async (mode, colorCount, effects) => {
  home = await strip();
  const motions = home.device("Counter").fullModel?.display_config.presetMotions ?? [];
  const choices = createEffectsListByMode(motions, mode, colorCount);
  expect(choices.map(({ motion, value }) => `${motion.name} ${value}`).join(", ")).toBe(effects);
});

test("an arrangement brings the effect that it begins with, and a refused one changes nothing", async () => {
  home = await strip();
  await openPages("deepTileSegmentModes");
  await press("radio", /Cycles/);
  expect([light("segmentsMode"), light("sceneMode")]).toEqual(["cycle", 6]);
  await press("radio", /Stripes/);
  expect([light("segmentsMode"), light("sceneMode")]).toEqual(["stripes", 0]);

  home.cloud.refuse("updateSettings");
  await press("radio", /Cycles/);
  expect(home.told()).toEqual([expect.stringMatching("error setting the mode on your Counter")]);
  // The effect counts as much as the arrangement here: after a refusal the second step must not
  // run, or the stripes could end up with the cycle's first effect.
  expect([light("segmentsMode"), light("sceneMode")]).toEqual(["stripes", 0]);
  expect(screen.getByRole("radio", { name: /Stripes/ })).toBeChecked();
  takeComplaints();
});

test("a strip in one colour has nothing to take turns", async () => {
  home = await strip({ userColors: ["#FF0000"] });
  await openPages("deepTileSegmentModes");
  expect(screen.getByRole("radio", { name: /Cycles/ })).toBeDisabled();
});

// Flowing is 10 forwards and 11 in reverse, so the switch changes the effect's number and no
// setting of its own.
test("what moves along the strip can run the other way, also after a refusal", async () => {
  home = await strip({ segmentsMode: SegmentModes.STRIPES, sceneMode: 10 });
  await openPages("deepTileSegmentModes", "deepTileSegmentEffects");
  const reverse = () => screen.getByRole("switch", { name: "Reverse direction" });
  expect(reverse()).not.toBeChecked();
  await press("switch", "Reverse direction");
  expect(light("sceneMode")).toBe(11);
  home.cloud.refuse("updateSettings");
  await press("switch", "Reverse direction");
  // The strip was at 11 when the request was refused, so the switch has to show reversed still.
  expect(reverse()).toBeChecked();
  expect(home.told()).toHaveLength(1);
  takeComplaints();

  // Effect 2 is Fading, which has no direction, so the switch disappears.
  act(() => home.cloud.change("Counter", "light.sceneMode", 2));
  expect(screen.queryByRole("switch")).toBeNull();
  await press("button", "Back");
  // Back skips the page of arrangements and lands on the page below both.
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});

// In the last row nothing is answered, because a permission that is already granted needs no
// request. A blocked one leaves the page open.
test.each([
  ["denied", "granted", "home"],
  ["denied", "blocked", "microphonePermissions"],
  ["granted", undefined, "home"],
] as const)("the microphone that was %s is asked for", async (before, answer, route) => {
  home = await strip();
  phone.permissions.set(MICROPHONE_PERMISSION, before);
  if (answer) phone.answers.set(MICROPHONE_PERMISSION, answer);
  await openPages("microphonePermissions");
  await press("button", "Change");
  expect(navigation.getCurrentRoute()?.name).toBe(route);
});

test("a pet gets the quarters of a cup too", async () => {
  home = await startHome({ devices: [{ product: "Pet Camera", name: "Kitchen" }] });
  const feed = jest.fn();
  renderScreens({ home: Elsewhere, setFoodQuantity: SetFoodQuantity });
  const params = { vornixDeviceId: home.device("Kitchen").id, onQuantityUpdated: feed };
  act(() => navigation.navigate("setFoodQuantity", params));
  await settle();
  // Row 3 of the quarters is 0.75 and row 1 of the cups is 1, which makes the 1.75 expected below.
  // The 0 beside it is the amount before.
  for (const [name, row] of [
    ["quarter cups", 3],
    ["cups", 1],
  ] as const) {
    const wheel = within(screen.getByLabelText(name)).UNSAFE_getByType(ScrollView);
    fireEvent(wheel, "contentSizeChange", 0, 0);
    // The wheel tells its choice by how far it is scrolled, so a row is reached at its index times
    // the row height.
    fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { y: row * ROW_HEIGHT } } });
    await settle();
  }
  await press("button", "Feed");
  expect(feed).toHaveBeenCalledWith(1.75, 0);
});
