/*
 * Runs the snackbar manager with real stores, a simulated cloud and fake timers, and reads from
 * the screen which message shows at which moment. Three doors with a nearly empty battery, one of
 * them offline, are the ground for the warnings. Tests that aren't about the hint for new users
 * mostly mark it as seen in storage beforehand. Time is moved on in small steps, because one
 * message's end starts the wait for the next.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderThemed } from "@tests/support/renderThemed";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { LocalStorage } from "@/common/localStorage";
import { DialogsProvider, GlobalSnackbar, useDialogs } from "@/components/dialogs";
import { DashboardSnackbarManager } from "./DashboardSnackbarManager";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  jest.useFakeTimers();
  void AsyncStorage.clear();
  const battery = { powerSource: 1, batteryLevel: 10 };
  // Cellar has the same low battery but is offline, so no test may see a warning for it.
  home = await startHome({
    devices: [
      { product: "HN-DOOR-1", name: "Back door", settings: battery },
      { product: "HN-DOOR-1", name: "Cellar", settings: { ...battery, status: "OFFLINE" } },
      { product: "HN-DOOR-1", name: "Front door", settings: battery },
    ],
  });
  // The warnings wait until the dashboard store has loaded, so without this none would come.
  void home.stores.dashboardStore.loadTiles();
  await settle();
});

afterEach(() => {
  // The home is stopped while the fake timers still hold, and only then do the real ones return.
  act(home.stop);
  jest.useRealTimers();
});

/** In steps, because what a message's end brings about is drawn only after each. */
async function pass(ms: number) {
  // A wait of 250 is passed as 100, 100 and 50.
  for (let left = ms; left > 0; left -= 100)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 100)));
}
const warnings = () => screen.queryAllByText(/: low battery$/).map(({ props }) => props.children);

let dialogs: ReturnType<typeof useDialogs>;

/**
 * Sits inside the provider to get hold of its functions, so that a test can send a message as
 * another part of the app would.
 */
function DialogsSpy() {
  dialogs = useDialogs();
  return null;
}

const dashboard = (isEditing = false) => (
  <InternetConnectionProvider>
    <DialogsProvider>
      <DialogsSpy />
      <GlobalSnackbar />
      <DashboardSnackbarManager hasTiles isEditing={isEditing} />
    </DialogsProvider>
  </InternetConnectionProvider>
);

/**
 * The returned edit draws the same tree again with editing on; the manager stays mounted and keeps
 * its state.
 */
const open = async () => {
  const { rerender } = renderThemed(dashboard());
  await pass(1);
  return { edit: () => rerender(dashboard(true)) };
};

test("warns of every low battery once after a sign-in, in front of the hint for new users", async () => {
  await open();
  // Some 4500 ms after opening, the first warning is still waiting and the hint has the place to
  // itself.
  await pass(4500);
  expect(screen.getByText("Edit your dashboard")).toBeTruthy();
  await pass(500);
  expect(warnings()).toEqual(["Back door: low battery"]);
  // Long enough for the first warning to run out and for the gap before the second.
  await pass(4700);
  expect(warnings()).toEqual(["Front door: low battery"]);
  await pass(20_000);
  // The account is marked as notified only after the last warning has gone. The hint was merely
  // hidden meanwhile, not dismissed, so it is back.
  expect([warnings(), home.stores.dashboardStore.batteryLowNotified]).toEqual([[], true]);
  expect(screen.getByText("Edit your dashboard")).toBeTruthy();
});

test("takes the hint away once the user arranges the tiles", async () => {
  const { edit } = await open();
  edit();
  await pass(200);
  expect(screen.queryByText("Edit your dashboard")).toBeNull();
});

test("goes on with the warnings after a message that broke in", async () => {
  // With the hint marked as seen, only warnings and the sent message can show.
  void LocalStorage.set("hasSeenRearrangeDashboardSnackbar", "true");
  await open();
  await pass(5000);
  act(() => dialogs.enqueueSnackbar({ visible: true, title: "Lamp removed", duration: 1000 }));
  expect(warnings()).toEqual([]);
  // The same warning comes back after the 1000 ms of the other message: being interrupted doesn't
  // count as dismissed, so the list hasn't moved on.
  await pass(1300);
  expect(warnings()).toEqual(["Back door: low battery"]);
  await pass(5000);
  expect(warnings()).toEqual(["Front door: low battery"]);
});

test("says that a device is being removed, and when that failed", async () => {
  void LocalStorage.set("hasSeenRearrangeDashboardSnackbar", "true");
  await open();
  const { id, name } = home.device("Cellar");
  home.cloud.refuse("removeDevice");
  const { devicesStore } = home.stores;
  act(() => {
    // The name has to be set before the removal starts, because the message is made from it.
    devicesStore.setRemovingDevice(id, name);
    void devicesStore.removeDevice(id);
  });
  expect(screen.getByText("Removing Cellar...")).toBeTruthy();

  // The failure has no end of its own and still stands after a minute; closing it is what clears
  // the store's flag.
  await pass(60_000);
  expect(screen.getByText("Failed to remove Cellar. Please try again")).toBeTruthy();
  takeComplaints();
  fireEvent.press(screen.getByTestId("snackbar_close_button"));
  expect(devicesStore.removeDeviceFailed).toBe(false);
});

test("says that a payment has failed, until the user goes to mend it", async () => {
  home.cloud.changePlan({ planCode: "plus", isPastDue: true });
  await open();
  await pass(300);
  expect(screen.getByText("Payment Failed")).toBeTruthy();
  fireEvent.press(screen.getByText("Update"));
  await pass(300);
  expect(screen.queryByText("Payment Failed")).toBeNull();
  // Going to mend the payment also leaves a mark in storage.
  expect(await LocalStorage.get("lastPaymentHistoryCheck")).toBeTruthy();
  takeComplaints();
});

test("tells nobody of the payment that the last user has missed", async () => {
  home.cloud.changePlan({ planCode: "plus", isPastDue: true });
  await open();
  await pass(300);
  // The same 300 ms were enough in the test before for the message to show, so it is the sign-out
  // that has to take it away.
  void home.stores.authenticationStore.logout();
  await pass(600);
  expect(screen.queryByText("Payment Failed")).toBeNull();
});
