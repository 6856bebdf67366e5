/*
 * Drives settings pages and single rows against a simulated cloud, checking both what the screen
 * shows and what the cloud holds afterwards. Each test puts its simulated home into one shared
 * variable; most then open a page through navigation or render one row whose entry is parsed from
 * a literal. A test acts by pressing a control or by changing the cloud behind the page's back,
 * then lets pending work finish with settle() before it looks. Where the moment of an answer
 * matters, the cloud is delayed and fake time is moved on by hand.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { videoBridge } from "@tests/support/liveVideo";
import { renderThemed } from "@tests/support/renderThemed";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { takeAlert } from "@tests/support/takeAlert";
import { SettingEntryModel } from "@/devices/models/settingsSchema";
import { registerVideoBridge } from "@/devices/videoBridge";
import type { CategoryRoute } from "./categoryPages";
import { DeviceSdCard } from "./DeviceSdCard";
import { DeviceSettings } from "./DeviceSettings";
import { choicesOf } from "./items/SelectSettingListItem";
import { SettingListItem } from "./SettingListItem";
import { SettingsPage } from "./SettingsPage";

/**
 * Every test has to assign this, even the one that renders nothing, because the hook below calls
 * stop() on it.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

/**
 * Registers the page beside a stand-by home screen and returns once its first loading is done. The
 * device is named "It", the name by which the tests find it in the home and the cloud.
 */
async function openPage(route: CategoryRoute, product: string, settings = {}) {
  home = await startHome({ devices: [{ product, name: "It", settings }] });
  renderScreens({ home: Elsewhere, [route]: SettingsPage });
  act(() => navigation.navigate(route, { vornixDeviceId: home.device("It").id }));
  await settle();
}

/** Which of these texts the page shows. */
const shown = (...texts: string[]) => texts.filter((text) => screen.queryAllByText(text).length > 0);

// Each case starts with the setting off, so the gated text must first be absent. The values keep
// the type and spelling of their own setting: "off", "OFF", false and 0 all have to count as off.
test.each([
  {
    route: "deviceAudio",
    product: "Indoor Camera",
    settingId: "audio.sensitivityLevel",
    off: "off",
    on: "1",
    gated: "Speaker volume",
  },
  {
    route: "deviceDetections",
    product: "Indoor Camera",
    settingId: "motion.sensitivityLevel",
    off: "off",
    on: 2,
    gated: "Motion zones",
  },
  {
    route: "deviceRecording",
    product: "Indoor Camera",
    settingId: "storage.SD.sdRecordMode",
    off: "OFF",
    on: "event",
    gated: "Total capacity",
  },
  {
    route: "deviceTemperature",
    product: "Video Baby Monitor",
    settingId: "temperature.maxSwitch",
    off: false,
    on: true,
    gated: "Maximum temperature",
  },
  {
    route: "deviceBellAndChime",
    product: "Video Doorbell",
    settingId: "audio.chimePaired",
    off: 0,
    on: 1,
    gated: "Ringtone",
  },
  {
    route: "deviceFloodlight",
    product: "Floodlight Camera",
    settingId: "light.stateOn",
    off: 0,
    on: 1,
    gated: "Floodlight duration",
  },
] as const)("$route shows $gated only while $settingId is on, whoever switches it", async (page) => {
  await openPage(page.route, page.product, { [page.settingId]: page.off });
  expect(shown(page.gated)).toEqual([]);
  // The change is made in the cloud and nothing is pressed, so the page has to follow the device's
  // record and not merely its own switch.
  act(() => home.cloud.change("It", page.settingId, page.on));
  await settle();
  expect(shown(page.gated)).toEqual([page.gated]);
});

test("a thermostat shows the limits whose alerts are on, in the unit in which it measures", async () => {
  const settings = { "temperature.minValue": 36, "temperature.maxValue": 100 };
  home = await startHome({ devices: [{ product: "Thermostat", name: "It", settings }] });
  renderScreens({ home: Elsewhere, deviceSettings: DeviceSettings });
  const device = home.device("It");
  act(() => navigation.navigate("deviceSettings", { vornixDeviceId: device.id }));
  await settle();
  // Picks up texts with a digit and a degree sign, and also a bare "Set", so a row without a
  // number would show up in the list too.
  const limits = () => screen.queryAllByText(/\d° |^Set$/).map(({ props }) => props.children);
  // The maximum of 100 is missing because its alert isn't on yet; it appears only after
  // temperature.maxSwitch changes below.
  expect(limits()).toEqual(["36° F"]);

  // With the answer held back for three seconds, the limits must stay in Fahrenheit until the
  // cloud has confirmed the new mode.
  home.cloud.delay("updateSettings", 3000);
  act(() => void device.updateSetting("temperature.mode", 1));
  expect(limits()).toEqual(["36° F"]);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // The stored 36 is (36 - 32) × 5 / 9 = 2.2, shown as 2. In the same way the maximum of 100
  // becomes 37.8 and is shown as 38.
  expect(limits()).toEqual(["2° C"]);
  act(() => home.cloud.change("It", "temperature.maxSwitch", true));
  await settle();
  expect(limits()).toEqual(["38° C", "2° C"]);
});

// The charge alone doesn't decide the words: 95 reads "Fully charged" with source 2 but "n/a" with
// source 0. With source 1 the level picks the word, 20 still being low and 49 still medium.
test.each([
  { battery: { powerSource: 1, batteryLevel: 20 }, says: ["Low", "Battery"] },
  { battery: { powerSource: 1, batteryLevel: 49 }, says: ["Medium", "Battery"] },
  { battery: { powerSource: 3, batteryLevel: 94 }, says: ["Charging (94%)", "Charging"] },
  { battery: { powerSource: 2, batteryLevel: 95 }, says: ["Fully charged (95%)", "USB (Charging Battery)"] },
  { battery: { powerSource: 0, batteryLevel: 95 }, says: ["n/a", "Wired"] },
])("a battery with $battery reads $says", async ({ battery, says }) => {
  await openPage("deviceBattery", "Wire-Free Camera", battery);
  expect(shown(...says)).toEqual(says);
});

test("a switch that the cloud refuses goes back, and the user is told", async () => {
  await openPage("deviceVideo", "Indoor Camera");
  const flip = screen.getByRole("switch", { name: "Flip image" });
  home.cloud.refuse("updateSettings");
  fireEvent.press(flip);
  // The switch moves at once, before the cloud has answered; only the refusal, which arrives
  // during settle(), moves it back.
  expect(flip).toBeChecked();
  await settle();
  expect(flip).not.toBeChecked();
  expect(home.told()).toEqual(["Sorry, there was an error updating your It. Please try again later."]);
  takeComplaints();

  // The refusal was for one call, so the same switch must work now. The empty list shows that no
  // second message was added.
  fireEvent.press(flip);
  await settle();
  expect([home.cloud.setting("It", "video.flipStatus"), home.told()]).toEqual([1, []]);
});

test("a light that refuses to stay on isn't asked again in other words", async () => {
  home = await startHome({
    devices: [{ product: "Floodlight Camera", name: "It", settings: { "light.autooff": "60" } }],
  });
  const row = SettingEntryModel.parse({
    type: "toggle",
    category: "deviceSettings.floodlight",
    title: "deviceSettings.motionDetection",
    settingId: "light.autooff",
    options: [{ value: false }, { value: 60 }],
  });
  renderThemed(<SettingListItem device={home.device("It")} settingItem={row} />);
  // Only the next call is refused. Were the row to retry with another spelling, that retry would
  // succeed and the value would be "OFF" after the first press already, instead of after the
  // second.
  home.cloud.refuse("updateSettings");
  for (const expected of ["60", "OFF"]) {
    fireEvent.press(screen.getByRole("switch"));
    await settle();
    expect(home.cloud.setting("It", "light.autooff")).toBe(expected);
  }
  // Two presses, one message: only the refused one is reported.
  expect(home.told()).toHaveLength(1);
  takeComplaints();
});

test("a page leads home when its device leaves the household", async () => {
  await openPage("deviceVideo", "Indoor Camera");
  home.cloud.customer.devices = [];
  // The fetch isn't awaited here; settle() below gives it time to finish and the page time to
  // navigate.
  await act(async () => {
    void home.stores.devicesStore.fetchDeviceList();
  });
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});

test("in a scene a choice is noted, and the device left alone", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "It" }] });
  const device = home.device("It");
  const row = SettingEntryModel.parse({
    type: "toggle",
    category: "deviceSettings.sceneSettings",
    title: "deviceSettings.turnDevice",
    settingId: "powerStateOn",
    options: [{ value: 0 }, { value: 1 }],
  });
  renderThemed(<SettingListItem device={device} isSceneAction settingItem={row} />);
  const toggle = screen.getByRole("switch");
  fireEvent.press(toggle);
  await settle();
  expect(toggle).toBeChecked();
  // The choice is kept as JSON text under the setting's id, with the number from the row's options
  // and not a boolean.
  expect(home.stores.scenesStore.temporarySceneActions).toEqual([
    { device_id: device.id, action_type: "setting", target_state: '{"powerStateOn":1}' },
  ]);
  // Both copies are checked, the one in the app and the one in the cloud, since either could have
  // been changed by mistake.
  expect([device.data.powerStateOn, home.cloud.setting("It", "powerStateOn")]).toEqual([0, 0]);
  expect(home.counted()).toEqual(["Tap-SetDeviceOnInScene"]);
});

test("a command keeps its device busy until that is done", async () => {
  home = await startHome({ devices: [{ product: "Pet Feeder", name: "It" }] });
  const row = SettingEntryModel.parse({
    type: "command",
    category: "deviceSettings.general",
    title: "deviceSettings.foodDispenser",
    settingId: "petFeeder.quickFeeding",
    options: [{ value: "petFeeder.feedNow" }, { value: "petFeeder.inProgress" }],
  });
  renderThemed(<SettingListItem device={home.device("It")} settingItem={row} />);
  fireEvent.press(screen.getByText("Feed now"));
  await settle();
  expect(home.cloud.setting("It", "petFeeder.quickFeeding")).toBe(1);
  expect(shown("Feed now", "In progress")).toEqual(["In progress"]);
  await act(() => jest.advanceTimersByTimeAsync(7000));
  expect(shown("Feed now", "In progress")).toEqual(["Feed now"]);

  // The cloud is in no hurry: the portion begins when the row would have counted as free.
  home.cloud.delay("updateSettings", 9000);
  // Counted from this press, the looks come at 8, 13 and 17 seconds, and the answer at 9. At 13
  // seconds the portion is only 4 seconds old, so the row is still busy; at 17 it is 8 seconds old
  // and the row is free.
  fireEvent.press(screen.getByText("Feed now"));
  for (const [ms, state] of [
    [8000, "In progress"],
    [5000, "In progress"],
    [4000, "Feed now"],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    expect(shown("Feed now", "In progress")).toEqual([state]);
  }
});

test("a range offers its numbers, up to the last", async () => {
  home = await startHome({});
  const range = { min: 60, max: 90, step: 5 };
  const title = "deviceSettings.maximumTemperature";
  const choices = choicesOf(SettingEntryModel.parse({ type: "select", category: "", title, range }));
  // The maximum is included: 60 + 6 × 5 = 90, which makes seven choices.
  expect(choices.map(({ label }) => label)).toEqual(["60° ", "65° ", "70° ", "75° ", "80° ", "85° ", "90° "]);
});

test("a memory card is emptied only when its user says yes", async () => {
  home = await startHome({ devices: [{ product: "Indoor Camera", name: "It" }] });
  const video = videoBridge();
  // The record must not be empty, as an empty one counts as no card.
  video.getSdCardInfo.mockResolvedValue({ used: 1, size: 2, images: [], videos: ["1.mp4"] });
  registerVideoBridge(video);
  renderScreens({ home: Elsewhere, deviceSdCard: DeviceSdCard });
  act(() => navigation.navigate("deviceSdCard", { vornixDeviceId: home.device("It").id }));
  await settle();
  // The calls add up over both rounds: "No" leaves the count at 0, and "Yes" brings it to 1.
  for (const [answer, times] of [
    ["No", 0],
    ["Yes", 1],
  ] as const) {
    fireEvent.press(screen.getByRole("button", { name: /^Format/ }));
    await takeAlert(settle).press(answer);
    expect(video.formatSdCard).toHaveBeenCalledTimes(times);
  }
  registerVideoBridge(undefined);
});
