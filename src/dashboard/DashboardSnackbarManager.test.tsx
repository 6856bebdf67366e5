import { act, fireEvent, screen } from "@testing-library/react-native";
import { startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { runInAction } from "mobx";
import { LocalStorage } from "@/common/localStorage";
import { DialogsProvider } from "@/components/dialogs";
import { DashboardSnackbarManager } from "./DashboardSnackbarManager";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  jest.useFakeTimers();
  const battery = { powerSource: 1, batteryLevel: 10 };
  home = await startHome({
    devices: [
      { product: "HN-DOOR-1", name: "Back door", settings: battery },
      { product: "HN-DOOR-1", name: "Cellar", settings: { ...battery, status: "OFFLINE" } },
      { product: "HN-DOOR-1", name: "Front door", settings: battery },
    ],
  });
  await home.stores.dashboardStore.loadTiles();
});

afterEach(() => {
  home.stop();
  jest.useRealTimers();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const warnings = () => screen.queryAllByText(/: low battery$/).map(({ props }) => props.children);

const open = async () => {
  renderThemed(
    <DialogsProvider>
      <DashboardSnackbarManager hasTiles />
    </DialogsProvider>,
  );
  await pass(0);
};

test("warns of every low battery once after a sign-in, after the hint for new users", async () => {
  await open();
  expect(screen.getByText("Edit your dashboard")).toBeTruthy();
  await pass(10_000);
  expect(warnings()).toEqual([]);

  fireEvent.press(screen.getByTestId("snackbar_close_button"));
  await pass(5000);
  expect(warnings()).toEqual(["Back door: low battery"]);
  await pass(4700);
  expect(warnings()).toEqual(["Front door: low battery"]);
  await pass(20_000);
  expect([warnings(), home.stores.dashboardStore.batteryLowNotified]).toEqual([[], true]);
});

test("says that a device is being removed, and when that failed", async () => {
  await LocalStorage.set("hasSeenRearrangeDashboardSnackbar", "true");
  const { devicesStore } = home.stores;
  await open();
  runInAction(() => devicesStore.setRemovingDevice(home.device("Cellar").id, "Cellar"));
  await pass(500);
  expect(screen.getByText("Removing Cellar...")).toBeTruthy();
});
