/*
 * Runs the landing page inside real navigation, with a simulated home and cloud behind it. Each
 * test opens a single device, presses buttons by their label, answers the alert that follows, and
 * then looks at the text on the page, the current route or what the cloud has stored. The helpers
 * wait for things to settle after each step, so that the expectations see the finished state.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { Alert } from "react-native";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { DeviceLanding } from "./DeviceLanding";

const Landing = () => (
  <InternetConnectionProvider>
    <DeviceLanding />
  </InternetConnectionProvider>
);

/**
 * Set by open, which each test has to call first; the cleanup below relies on it.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

async function open(device: NonNullable<NonNullable<Parameters<typeof startHome>[0]>["devices"]>[number]) {
  // Whatever the product, the device is called "It", so tests can look it up and match messages by
  // that name.
  home = await startHome({ devices: [{ ...device, name: "It" }] });
  renderScreens({ home: Elsewhere, deepTile: Elsewhere, deviceLanding: Landing });
  const { id } = home.device("It");
  act(() => {
    // Both pages go onto the stack, the control page beneath the landing page, so that the way
    // back has a choice between the control page and home.
    navigation.navigate("deepTile", { id });
    navigation.navigate("deviceLanding", { vornixDeviceId: id });
  });
  await settle();
}

const says = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

async function press(name: string): Promise<void> {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

/** Presses a button of the question that is being asked. */
async function answer(label: string): Promise<void> {
  // The third argument of the latest alert holds its buttons. Without an alert or a matching label
  // nothing is pressed, and the expectations that follow have to notice.
  const buttons = jest.mocked(Alert.alert).mock.lastCall?.[2] ?? [];
  act(() => buttons.find(({ text }) => text === label)?.onPress?.());
  await settle();
}

// Restart and the way back go together in these rows: a device that is online offers both Restart
// and its control page, whereas one that is updating or offline offers neither and leads home.
test.each([
  { product: "Smart Plug", status: "ATTACHED", state: "Online", hasRestart: true, backTo: "deepTile" },
  { product: "Smart Plug", status: "UPGRADING", state: "Updating...", hasRestart: false, backTo: "home" },
  { product: "Smart Plug", status: "OFFLINE", state: "Offline", hasRestart: false, backTo: "home" },
  // On a battery, but it speaks by itself.
  { product: "HN-DOOR-1", status: "ATTACHED", state: "Online", hasRestart: true, backTo: "deepTile" },
])(
  "a $product that is $state leads back to $backTo",
  async ({ product, status, state, hasRestart, backTo }) => {
    await open({ product, settings: { status } });
    expect([says(state), says("Restart")]).toEqual([true, hasRestart]);
    await press("Back");
    expect(navigation.getCurrentRoute()?.name).toBe(backTo);
  },
);

test("a reminder counts as reset once the device has taken it, not before", async () => {
  await open({ product: "Air Purifier" });
  home.cloud.refuse("updateSettings");
  // The same steps run twice. The cloud refuses the first update, so no confirmation may appear;
  // the second goes through and brings it.
  for (const isRefused of [true, false]) {
    await press("Reset filter reminder");
    await answer("Reset");
    expect(says("Filter reminder has been reset")).toBe(!isRefused);
  }
  expect(home.cloud.setting("It", "alerts.filterReset")).toBe(1);
  takeComplaints();
});

test("a device that restarts is not lost", async () => {
  await open({ product: "Smart Plug" });
  await press("Restart");
  await answer("Restart");
  // While it restarts, the page explains the state and must not offer to pair the device again.
  expect(["Restarting...", "The device is restarting.", "Re-pair"].map(says)).toEqual([true, true, false]);
  // Fake timers pass ten seconds at once, after which the device has to be back.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(says("Online")).toBe(true);
});

test("a device that refuses to restart doesn't do so in silence", async () => {
  await open({ product: "Smart Plug" });
  home.cloud.refuse("sendDeviceCommand");
  await press("Restart");
  await answer("Restart");
  expect(home.told().at(-1)).toContain("there was an error updating your It");
  takeComplaints();
});

test("the page of a device that somebody else removes leads home", async () => {
  await open({ product: "Smart Plug" });
  home.cloud.customer.devices = [];
  // Fetches the list by hand, so that the app learns of the removal made directly in the cloud.
  await act(async () => void home.stores.devicesStore.fetchDeviceList());
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});
