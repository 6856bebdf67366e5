/*
 * Runs the control page inside a started home with made-up devices and checks where the user ends
 * up and what the page says. Each test starts its home, opens a page through openControlPage and
 * then changes the stores or the cloud to see the page react. Changes from outside go through act,
 * followed by settle, so that the effects and navigation they cause are done before anything is
 * expected.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openControlPage } from "@tests/support/controlPage";
import { settle, startHome } from "@tests/support/devicePage";

/**
 * Every test has to assign this before it ends, because the hook below stops whatever home it
 * holds.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

// Emptying the store stands for the removal. The user stays signed in, which is what makes the
// screen navigate home.
test("goes home when the device leaves the household", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Desk" }] });
  const page = await openControlPage(home.device("Desk"), "plug");
  expect(page.says("Desk")).toBe(true);
  act(() => home.stores.devicesStore.clearStore());
  await settle();
  expect(page.route).toBe("home");
});

// The type "sensor" has no entry among the configurations, so the page replaces itself with the
// landing page.
test("a device of a kind without a control page shows its landing page", async () => {
  home = await startHome({ devices: [{ product: "Motion Sensor", name: "Stairs" }] });
  const page = await openControlPage(home.device("Stairs"), "sensor");
  expect(page.route).toBe("deviceLanding");
});

// "Scene" finds the tab labelled "Scenes". "doorbell" names no tab of a lamp, so the first one,
// "Light", is selected.
test.each([
  ["Scene", "Scenes"],
  ["doorbell", "Light"],
])("opens at the tab that is asked for, or at the first (%s)", async (asked, shown) => {
  home = await startHome({ devices: [{ product: "Smart Color Bulb", name: "Lamp" }] });
  await openControlPage({ id: home.device("Lamp").id, screen: asked }, "light");
  expect(screen.getByRole("tab", { selected: true })).toHaveAccessibleName(shown);
});

test("says why a device can't be driven, and leads to where it can be mended", async () => {
  home = await startHome({
    devices: [{ product: "Smart Plug", name: "Desk", settings: { status: "OFFLINE" } }],
  });
  const page = await openControlPage(home.device("Desk"), "plug");
  expect(page.says("Your device appears to be offline")).toBe(true);
  await page.press("Go to settings");
  expect(page.route).toBe("deviceLanding");
});

// The device is already offline when the update message is checked: the first sheet stays until it
// is cancelled, and only then does the second appear.
test("says one after the other what has come over a device meanwhile", async () => {
  home = await startHome({
    devices: [{ product: "Smart Plug", name: "Desk", settings: { status: "UPGRADING" } }],
  });
  const page = await openControlPage(home.device("Desk"), "plug");
  act(() => home.cloud.change("Desk", "status", "OFFLINE"));
  await settle();
  expect(page.says("Device update in progress")).toBe(true);
  fireEvent.press(screen.getByTestId("overlay_cancel_button"));
  await settle();
  expect(page.says("Your device appears to be offline")).toBe(true);
});

test("doesn't wait for a lamp with a battery to wake", async () => {
  home = await startHome({ devices: [{ product: "Solar Path Light", name: "Garden" }] });
  const page = await openControlPage(home.device("Garden"), "light");
  expect(page.says("Activating the device...")).toBe(false);
  await page.press("Turn on");
  expect(home.cloud.setting("Garden", "light.stateOn")).toBe(1);
});

// The waking message is expected first, so that its absence after the chime proves it was taken
// away and not merely never shown.
test("a visitor at the door isn't hidden by the news that his camera is waking", async () => {
  home = await startHome({ devices: [{ product: "Video Doorbell", name: "Door" }] });
  const page = await openControlPage(home.device("Door"), "camera");
  expect(page.says("Activating the device...")).toBe(true);
  act(() => home.cloud.change("Door", "audio.chimeActive", true));
  await settle();
  expect(page.says("Activating the device...")).toBe(false);
});
