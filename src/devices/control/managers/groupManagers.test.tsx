/*
 * Runs the hooks for a group of three bulbs in a simulated home, all lit alike before each test.
 * The page in openGroup runs them side by side on one translator, so a change made through one
 * hook can be read through the others. The tests then set the group's view against its members, on
 * the device objects and in the cloud, above all where one member refuses, differs or can't be
 * reached.
 */
import { openPage, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import {
  useBaseGroupUIManager,
  useDeviceOrGroupActionTranslator,
  useDeviceTimer,
  useGroupTimerUIManager,
  useLightGroupDeviceUIManager,
} from "..";

const lit = { "light.stateOn": 1, "light.brightness": 40, "light.colorTemp": 3175 };
const NAMES = ["One", "Two", "Three"];

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: NAMES.map((name) => ({ product: "Smart Color Bulb", name, settings: lit })),
    groups: [{ name: "Lights", type: "light_group", members: NAMES }],
  });
});

afterEach(() => home.stop());

/**
 * The last hook gets the translator and allDevicesOn, so the tile's line follows the same state as
 * the controls.
 */
function openGroup() {
  const { id } = home.group("Lights");
  return openPage(() => {
    const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
      id,
      "light_group",
    );
    const translator = deepTileActionTranslator.current;
    return {
      translator,
      power: useBaseGroupUIManager(group, translator),
      light: useLightGroupDeviceUIManager(group, translator),
      timer: useGroupTimerUIManager(group, deepTileActionTranslator),
      tile: useDeviceTimer(group, translator.allDevicesOn, undefined, translator),
    };
  });
}

const levels = () => NAMES.map((name) => home.device(name).data.light.brightness);
const inCloud = (settingId: string) => NAMES.map((name) => home.cloud.setting(name, settingId));

test("lights are dimmed as one, and the one that refuses goes back and is told of", async () => {
  const page = await openGroup();
  expect(page.current.power.level).toBe(40);
  home.cloud.silence("Two");
  await page.do(({ power }) => {
    // The finger passed over 60.
    void power.setLevelToActionManager(60);
    // The last change can reject, so it is caught. The 60 needs no such care: a replaced change
    // resolves to false.
    power.setLevelToActionManager(70).catch(() => undefined);
    // Checked before any answer can arrive: all members show 70 at once, and "Two" falls back to
    // 40 later.
    expect(levels()).toEqual([70, 70, 70]);
  });
  takeComplaints();
  expect(levels()).toEqual([70, 40, 70]);
  expect(inCloud("light.brightness")).toEqual([70, 40, 70]);
  expect(home.told()).toEqual([
    "Sorry, there was an error updating 1 of the devices in the group. Please try again later.",
  ]);
  // With unequal members the group's level is 50, which is neither a member's level nor their mean
  // of (70 + 40 + 70) / 3 = 60.
  expect([page.current.power.level, page.current.translator.hasSameLevel]).toEqual([50, false]);
});

test("members share a colour, a temperature or a scene, or none", async () => {
  const page = await openGroup();
  await page.do(({ light }) => light.setColorToActionManager("#00ff00"));
  expect(page.current.light.color).toBe("#00ff00");
  expect(inCloud("light.color")).toEqual(["#00ff00", "#00ff00", "#00ff00"]);

  // A temperature ends the shared colour, so the group must report undefined and not the earlier
  // green.
  await page.do(({ light }) => light.setTemperatureToActionManager({ degrees: 4600, index: 1 }));
  expect([page.current.light.color, page.current.light.temperature]).toEqual([undefined, 4600]);
  expect(page.current.light.selectedTemperatureIndex).toBe(1);

  await page.do(({ light }) => light.setSceneModeToActionManager("rainbow"));
  expect([page.current.light.selectedScene, page.current.translator.sceneColors.length]).toEqual([
    "rainbow",
    5,
  ]);
  // One differing member is enough to leave the group without a scene of its own.
  await page.do(() => home.cloud.change("Two", "light.scene", "night"));
  expect([page.current.translator.hasMixedScene, page.current.translator.lightScene]).toEqual([
    true,
    undefined,
  ]);
});

test("a member that refuses a colour keeps its own look", async () => {
  const page = await openGroup();
  home.cloud.silence("Two");
  await page.do(({ light }) => light.setColorToActionManager("#00ff00").catch(() => undefined));
  takeComplaints();
  expect(home.told()).toHaveLength(1);
  // Success is judged for each member: the two that accepted stay in colour, while "Two" goes back
  // to white.
  expect(NAMES.map((name) => home.device(name).lightMode)).toEqual(["colour", "white", "colour"]);
});

test("a group is judged by the members that can be reached", async () => {
  const page = await openGroup();
  const state = () => {
    const { allDevicesOn, allDevicesOff, someDevicesOff, activeDevicesCount, offlineAndUpdateOnly, active } =
      page.current.translator;
    return { allDevicesOn, allDevicesOff, someDevicesOff, activeDevicesCount, offlineAndUpdateOnly, active };
  };
  await page.do(() => home.cloud.change("One", "status", "OFFLINE"));
  // The offline bulb is left out of the count, so two lit members still make allDevicesOn true.
  expect(state()).toEqual({
    allDevicesOn: true,
    allDevicesOff: false,
    someDevicesOff: false,
    activeDevicesCount: 2,
    offlineAndUpdateOnly: false,
    active: true,
  });
  await page.do(() => {
    home.cloud.change("Two", "status", "OFFLINE");
    home.cloud.change("Three", "status", "UPGRADING");
  });
  // With nobody reachable, allDevicesOn and allDevicesOff are both false. A plain `every` over an
  // empty list would make both true.
  expect(state()).toEqual({
    allDevicesOn: false,
    allDevicesOff: false,
    someDevicesOff: false,
    activeDevicesCount: 0,
    offlineAndUpdateOnly: true,
    active: false,
  });
});

test("a group's countdown shows on its tile, and ends when somebody switches the group by hand", async () => {
  const page = await openGroup();
  await page.do(({ timer }) => timer.createTimer(600));
  expect([page.current.timer.totalSeconds, page.current.timer.timerLoading]).toEqual([600, false]);
  // The lights are on, so the countdown is one to "Off", and 600 seconds read as 10 min.
  expect(page.current.tile.displayTime).toBe("Off in 10 min ");
  // Switching by hand makes the countdown pointless, so its line must vanish from the tile while
  // all three members go off.
  await page.do(({ power }) => power.toggleActiveToActionManager(false));
  expect(page.current.tile.displayTime).toBeUndefined();
  expect(inCloud("light.stateOn")).toEqual([0, 0, 0]);
});
