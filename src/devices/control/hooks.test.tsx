import { openPage, startHome } from "@tests/support/devicePage";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { showActionSheet } from "@/platform/actionSheet";
import { useAddButtonPress, useDeviceTimer, useForcedUpdate } from ".";

jest.mock("@/platform/actionSheet", () => ({ showActionSheet: jest.fn() }));

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

describe("the countdown of a tile", () => {
  async function openTile(product: string) {
    home = await startHome({ devices: [{ product, name: "It" }] });
    const device = home.device("It");
    const onComplete = jest.fn();
    const page = await openPage(() =>
      useDeviceTimer(
        device,
        device.switches.some(({ state }) => state),
        onComplete,
      ),
    );
    return { device, onComplete, page };
  }
  const pass = async (page: { do: (action: () => unknown) => Promise<void> }, ms: number) =>
    page.do(() => jest.advanceTimersByTime(ms));

  test("counts minutes, and has the tile show the new state when it ends", async () => {
    const { device, onComplete, page } = await openTile("Smart Plug");
    await page.do(() => device.createTimer(120, 1, "powerStateOn"));
    expect(page.current.displayTime).toBe("On in 2 min ");
    await pass(page, 62_000);
    expect(page.current.displayTime).toBe("On in 1 min ");
    expect(onComplete).not.toHaveBeenCalled();
    await pass(page, 58_000);
    expect([onComplete.mock.calls.length, device.timers, page.current.isTimerActive]).toEqual([1, [], false]);
  });

  test("ends in the state that it was set for, though the device has got there already", async () => {
    const { device, onComplete, page } = await openTile("Smart Plug");
    await page.do(() => device.createTimer(60, 1, "powerStateOn"));
    await page.do(() => device.updateSetting("switches", [{ id: "1", state: true }], true));
    expect(page.current.displayTime).toMatch(/^On in/);
    await pass(page, 60_000);
    expect(onComplete.mock.calls).toEqual([[true]]);
  });

  test("waits while the device is offline", async () => {
    const { device, onComplete, page } = await openTile("Smart Plug");
    await page.do(() => device.createTimer(60, 1, "powerStateOn"));
    await page.do(() => home.cloud.change("It", "status", "OFFLINE"));
    await pass(page, 70_000);
    expect(onComplete).not.toHaveBeenCalled();
  });

  test("counts the outlets of a strip, and ends them one by one", async () => {
    const { device, onComplete, page } = await openTile("Smart Power Strip");
    await page.do(() => device.createMultiTimer(60, 1, "powerStateOn", 0, 1));
    await page.do(() => device.createMultiTimer(180, 1, "powerStateOn", 1, 2));
    expect(page.current.displayTime).toBe("2 Timers Active");
    await pass(page, 61_000);
    expect([page.current.displayTime, onComplete.mock.calls.length]).toEqual(["1 Timer Active", 0]);
    await page.do(({ cancelTimer }) => cancelTimer());
    expect(page.current.isTimerActive).toBe(false);
  });
});

test.each([
  { product: "Smart Plug", choices: ["Pair", "Group", "Cancel"], route: "groupSelectDevice" },
  { product: "Pet Feeder", choices: ["Pair", "Cancel"], route: "deviceSettings" },
])("the add button of a home with a $product offers $choices", async ({ product, choices, route }) => {
  home = await startHome({ devices: [{ product }] });
  const page = await openPage(() =>
    useAddButtonPress("devicesRoot", "Add", ["Pair", "Cancel"], ["Group"], "addDevices", "groupSelectDevice"),
  );
  await page.do((press) => press());
  const [sheet, choose] = jest.mocked(showActionSheet).mock.lastCall ?? [];
  expect(sheet).toEqual({ title: "Add", options: choices, cancelButtonIndex: choices.length - 1 });
  await page.do(() => choose?.(1));
  expect(page.route?.name).toBe(route);
});

test.each([
  { force: true, route: "forceUpdate" },
  { force: false, route: "deviceSettings" },
])("an app that must be updated ($force) shows $route", async ({ force, route }) => {
  home = await startHome({});
  jest.spyOn(VornixSdk, "getAppMetadata").mockResolvedValue({ app_upgrade: { force_upgrade: force } });
  const page = await openPage(() => useForcedUpdate());
  expect(page.route?.name).toBe(route);
});
