/*
 * Tests control pages as a user meets them, against a simulated home and cloud. A test starts a
 * home with devices, groups and settings, opens a page by its type and sometimes a tab, presses
 * what is offered, and compares the texts on the page with the state of the devices and the cloud.
 * The helpers read the shared `home`, so a test must assign it before using them. Where the cloud
 * is told to refuse an operation, the refusal spoils one call, and pressing again succeeds.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openControlPage } from "@tests/support/controlPage";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { videoBridge } from "@tests/support/liveVideo";
import { phone } from "@tests/support/phone";
import { Alert } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { registerVideoBridge } from "@/devices/videoBridge";
import { MICROPHONE_PERMISSION } from "@/platform/permissions";

let home: Awaited<ReturnType<typeof startHome>>;

// The video bridge is registered for the whole module, so without this it would stay for the tests
// that follow, and with it the condition for the Music tab.
afterEach(() => {
  home.stop();
  registerVideoBridge(undefined);
});

/**
 * Ids count from 1 while the list counts from 0: `outlets(true, false)` gives outlet "1" on and
 * outlet "2" off.
 */
const outlets = (...states: boolean[]) => ({
  switches: states.map((state, index) => ({
    id: String(index + 1),
    type: "power",
    label: `Outlet ${index + 1}`,
    state,
  })),
});
/**
 * Sorted by id, so that the result lines up with the states a test passed in, whatever order the
 * device holds them in. The copy keeps the device's own list from being reordered.
 */
const statesOf = (name: string) =>
  [...home.device(name).switches].sort((a, b) => a.id.localeCompare(b.id)).map(({ state }) => Boolean(state));
const pressSwitch = async (name: string) => {
  fireEvent.press(screen.getByRole("switch", { name }));
  await settle();
};
/** So long each outlet of a strip may take. */
const settleAll = async () => {
  // Four rounds, one for each outlet of the largest strip used here; devices with fewer outlets
  // merely wait longer.
  for (let outlet = 0; outlet < 4; outlet++) await settle();
};

describe("the middle of a device with several outlets", () => {
  // The two pages decide differently when the outlets disagree. A strip with one of four on offers
  // to turn all on, while a plug with one of two on offers to turn all off.
  test.each([
    ["Smart Power Strip", "power_strip", [true, false, false, false], "Turn all on", true],
    ["Smart Power Strip", "power_strip", [true, true, true, true], "Turn all off", false],
    ["Smart Power Strip", "power_strip", [false, false, false, false], "Turn all on", true],
    ["Outdoor Plug", "plug", [true, false], "Turn all off", false],
    ["Outdoor Plug", "plug", [false, false], "Turn all on", true],
  ])("does what it says: a %s that is %j (%j)", async (product, type, states, offer, result) => {
    home = await startHome({ devices: [{ product, name: "Desk", settings: outlets(...states) }] });
    const page = await openControlPage(home.device("Desk"), type);
    await page.press(offer);
    await settleAll();
    expect(statesOf("Desk")).toEqual(states.map(() => result));
  });
});

test("one outlet is switched alone, and is as before when the cloud refuses", async () => {
  const settings = outlets(true, false, false, false);
  home = await startHome({ devices: [{ product: "Smart Power Strip", name: "Desk", settings }] });
  await openControlPage(home.device("Desk"), "power_strip");
  await pressSwitch("Outlet 3");
  expect(statesOf("Desk")).toEqual([true, false, true, false]);
  // The setting's suffix is one less than the outlet's id, so outlet 3 is written as
  // "powerStateOn-2".
  expect(home.cloud.setting("Desk", "powerStateOn-2")).toBe(1);

  home.cloud.refuse("updateSettings");
  await pressSwitch("Outlet 1");
  takeComplaints();
  // The same list as before the refused press: outlet 1 is on again, and the earlier change to
  // outlet 3 is kept.
  expect(statesOf("Desk")).toEqual([true, false, true, false]);
  expect(home.told()).toEqual([
    "Sorry, there was an error turning the Outlet 1 Off. Please try again later.",
  ]);
});

describe("a countdown", () => {
  // Of 600 seconds 100 have gone, which leaves 500, or 08:20. A moment passes before the page is
  // read, so the tests look for 08:10 to 08:19.
  const running = (id: string) => ({
    timers: [{ id, duration: 600, createdAt: new Date(Date.now() - 100_000).toISOString() }],
  });

  test("is shown as it runs, and goes on when the cloud doesn't cancel it", async () => {
    home = await startHome({ devices: [{ product: "Smart Plug", name: "Desk" }] });
    act(() => home.cloud.change("Desk", "timers", running("timer").timers));
    const page = await openControlPage(home.device("Desk"), "plug", "Timer");
    expect(screen.getByRole("timer").props.accessibilityLabel).toMatch(/^08:1\d$/);
    expect(page.says(/the plug will turn ON\./)).toBe(true);

    home.cloud.refuse("cancelDeviceTimer");
    await page.press("Cancel");
    takeComplaints();
    // After the refusal the button must still offer to cancel, and the message of success must not
    // have appeared.
    expect([page.says("Cancel"), page.says("The Timer has been stopped.")]).toEqual([true, false]);
    expect(home.told()).toHaveLength(1);

    await page.press("Cancel");
    expect([page.says("Start"), page.says("The Timer has been stopped.")]).toEqual([true, true]);
  });

  test("of one outlet is counted in its row alone", async () => {
    const settings = outlets(true, false, false, false);
    home = await startHome({ devices: [{ product: "Smart Power Strip", name: "Desk", settings }] });
    // The suffix of the timer's id ties it to a single outlet. That outlet is off now, so its row
    // announces ON.
    act(() => home.cloud.change("Desk", "timers", running("timer_2").timers));
    const page = await openControlPage(home.device("Desk"), "power_strip", "Timer");
    expect(page.says(/^ON in 08:1\d$/)).toBe(true);
    // The other three of the four rows show no countdown.
    expect(screen.getAllByText(/^Set to turn/)).toHaveLength(3);
  });

  test("of a group ends only when the user is sure, and says so only when it ended", async () => {
    home = await startHome({
      devices: ["Desk", "Shelf"].map((name) => ({ product: "Smart Plug", name })),
      groups: [{ name: "Office", type: "plug_group", members: ["Desk", "Shelf"] }],
    });
    const office = home.group("Office");
    // The promise isn't awaited inside act; settling afterwards gives the timer time to be created
    // before the page opens.
    await act(async () => void office.createTimer(600, false, "powerStateOn"));
    await settle();
    const page = await openControlPage(office, "plug_group", "Timer");
    // Cancelling takes two steps: the button on the page, then the alert's own button, which is
    // found by its text in the last call of the mocked alert. If no alert was raised, nothing more
    // is pressed and the expectations afterwards fail.
    const sure = async () => {
      await page.press("Cancel");
      const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
      act(() => buttons?.find(({ text }) => text === "Cancel timer")?.onPress?.());
      await settle();
    };
    home.cloud.refuse("cancelDeviceGroupTimer");
    await sure();
    takeComplaints();
    const told = 'The timer for the group "Office" was cancelled.';
    // The user confirmed but the cloud refused, so the countdown stays and no success is claimed.
    expect([page.says("Cancel"), page.says(told)]).toEqual([true, false]);
    await sure();
    expect([page.says("Start"), page.says(told)]).toEqual([true, true]);
  });
});

describe("a siren", () => {
  test("can be pressed again after the camera refused it", async () => {
    home = await startHome({ devices: [{ product: "Indoor Camera", name: "Hall" }] });
    const page = await openControlPage(home.device("Hall"), "camera", "Siren");
    home.cloud.refuse("sendDeviceCommand");
    await page.press("Turn on");
    takeComplaints();
    expect(page.says("Unable to turn On the siren, please try again later.")).toBe(true);
    await page.press("Turn on");
    // The page and the device are checked together, so a button that changes without the siren
    // would be noticed.
    expect([page.says("Turn off"), home.device("Hall").isSirenActive]).toEqual([true, true]);
  });

  test("that sounded when the app was left can still be silenced", async () => {
    home = await startHome({ devices: [{ product: "Indoor Camera", name: "Hall" }] });
    const { id } = home.device("Hall");
    // Stands in for a siren started earlier, with 20 seconds to go. It is stored under the
    // device's id before the page opens, so that the page can pick it up.
    await LocalStorage.set(`siren_${id}_endTime`, String(Date.now() + 20_000));
    const page = await openControlPage({ id }, "camera", "Siren");
    expect(page.says("Turn off")).toBe(true);
    await page.press("Turn off");
    expect([page.says("Turn on"), home.device("Hall").isSirenActive]).toEqual([true, false]);
  });
});

test("a scene shows as chosen only while the lamp is in it, and the mode before is remembered", async () => {
  // The settings still name a scene although the mode is "colour". The scene's name alone must
  // therefore not mark it as chosen.
  const settings = { "light.stateOn": 0, "light.mode": "colour", "light.scene": "night" };
  home = await startHome({ devices: [{ product: "Smart Color Bulb", name: "Lamp", settings }] });
  const { id } = home.device("Lamp");
  const page = await openControlPage({ id }, "light", "Scenes");
  const chosen = () => screen.queryAllByRole("radio", { checked: true }).length;
  expect(chosen()).toBe(0);
  await page.press("Rainbow");
  expect([chosen(), home.cloud.setting("Lamp", "light.scene")]).toEqual([1, "rainbow"]);
  // The lamp started switched off, so choosing a scene has to turn it on as well.
  expect(home.cloud.setting("Lamp", "light.stateOn")).toBe(1);
  expect(await LocalStorage.get(`${id}_prev_mode`)).toBe("colour");
});

test("white and coloured lamps in one group are set to a temperature, which all of them have", async () => {
  home = await startHome({
    devices: [
      { product: "Smart White Bulb", name: "Ceiling", settings: { "light.stateOn": 1 } },
      {
        product: "Smart Color Bulb",
        name: "Lamp",
        settings: { "light.stateOn": 1, "light.mode": "colour", "light.color": "#FF0000" },
      },
    ],
    groups: [{ name: "Kitchen", type: "light_group", members: ["Ceiling", "Lamp"] }],
  });
  await openControlPage(home.group("Kitchen"), "light_group");
  // The white bulb can't show colours, so the group's page must not offer them, although the other
  // lamp could.
  expect(screen.queryByLabelText("Colors")).toBeNull();
  // The accessibility action moves the ring by a step without a simulated drag.
  fireEvent(screen.getByLabelText("Temperature"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  await settle();
  // The lamp began in red, so setting a temperature must also take it out of colour mode.
  expect(home.device("Lamp").lightMode).toBe("white");
});

describe("music", () => {
  const lamps = ["Lamp", "Strip"].map((name) => ({
    product: "Smart Color Bulb",
    name,
    settings: { "light.stateOn": 1, "light.mode": "colour" },
  }));

  test("starts once the user knows what to expect, and on one light at a time", async () => {
    const bridge = videoBridge();
    registerVideoBridge(bridge);
    phone.permissions.set(MICROPHONE_PERMISSION, "granted");
    home = await startHome({ devices: lamps });
    const page = await openControlPage(home.device("Lamp"), "light", "Music");
    await page.press("Start sync");
    // The first press only leads to the question whether to try it; nothing may be created before
    // the user agrees.
    expect(bridge.createMusicSync).not.toHaveBeenCalled();

    // Another light is put in music mode between the question and the answer, so the consent is
    // given but the start is turned down.
    act(() => home.cloud.change("Strip", "light.mode", "music"));
    await page.press("Try Sync to Music");
    expect(home.told()).toEqual([
      "Sync to music is already running on another device. Currently it can only run on one device at a time.",
    ]);
    act(() => home.cloud.change("Strip", "light.mode", "colour"));
    // This press starts at once, without the question, because the user has agreed already.
    await page.press("Start sync");
    expect([page.says("Stop sync"), home.device("Lamp").isSyncToMusicActive]).toEqual([true, true]);
    await page.press("Stop sync");
    expect(home.device("Lamp").isSyncToMusicActive).toBe(false);
  });
});

test("a mixed group of plugs becomes one", async () => {
  home = await startHome({
    devices: [
      { product: "Smart Plug", name: "Desk", settings: outlets(true) },
      { product: "Smart Plug", name: "Shelf" },
      { product: "Smart Plug", name: "Floor", settings: { status: "OFFLINE" } },
    ],
    groups: [{ name: "Office", type: "plug_group", members: ["Desk", "Shelf", "Floor"] }],
  });
  // Desk is on, Shelf has no outlet settings and Floor is offline, so the page has both a mixed
  // state and an unreachable device to report.
  const page = await openControlPage(home.group("Office"), "plug_group");
  const mixed = "Mixed states: use the controls to align all devices.";
  expect([page.says(mixed), page.says("1 of 3 devices is currently inaccessible.")]).toEqual([true, true]);
  await page.press("Turn on all");
  // Only the two reachable plugs are compared. Once they agree the notice goes, even though Floor
  // is still offline.
  expect([statesOf("Desk"), statesOf("Shelf"), page.says(mixed)]).toEqual([[true], [true], false]);
  await page.press("Turn off all");
  expect([statesOf("Desk"), statesOf("Shelf")]).toEqual([[false], [false]]);
});
