/*
 * Checks three hooks against a simulated home: the line a tile shows for running countdowns, the
 * sheet behind an add button, and the redirect for an app that must be updated. Each case starts a
 * home, opens a page that does nothing but run the hook, and reads the hook's result or the page's
 * route. A page that was not sent elsewhere reports "deviceSettings", so that name stands for
 * "nothing happened".
 */
import { openPage, startHome } from "@tests/support/devicePage";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { showActionSheet } from "@/platform/actionSheet";
import { useAddButtonPress, useDeviceTimer, useForcedUpdate } from ".";

jest.mock("@/platform/actionSheet", () => ({ showActionSheet: jest.fn() }));

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

// After 62 seconds the first countdown has 180 - 62 = 118 seconds left and reads 2 min. On the
// strip the second one, of 60 seconds, has run out, so the count falls from two to one.
test.each([
  { product: "Smart Plug", outlets: 1, lines: ["On in 3 min ", "On in 2 min "] },
  { product: "Smart Power Strip", outlets: 2, lines: ["2 Timers Active", "1 Timer Active"] },
])("the tile of a $product says $lines while its countdowns run", async ({ product, outlets, lines }) => {
  home = await startHome({ devices: [{ product, name: "It" }] });
  const device = home.device("It");
  const page = await openPage(() => useDeviceTimer(device, false));
  await page.do(() => device.createMultiTimer(180, 1, "powerStateOn", 0, 1));
  if (outlets > 1) await page.do(() => device.createMultiTimer(60, 1, "powerStateOn", 1, 2));
  const said = [page.current.displayTime];
  await page.do(() => jest.advanceTimersByTime(62_000));
  expect([...said, page.current.displayTime]).toEqual(lines);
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
  // The sheet is mocked, so its callback is called by hand. Index 1 is "Group" for the plug but
  // "Cancel" for the feeder, which therefore stays where it is.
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
