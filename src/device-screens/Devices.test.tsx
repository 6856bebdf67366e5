/*
 * Checks the device list against a demo home in three situations: before and after the first
 * answer of the cloud, while the cloud refuses, and with devices that can or can't be switched.
 * Each test starts its own home, which is stopped afterwards.
 */
import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderThemed } from "@tests/support/renderThemed";
import { Devices } from "./Devices";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("an account has no devices once the cloud has said so, not before", async () => {
  home = await startHome({});
  // Empties what starting the home had already loaded, so that the page begins without an answer.
  act(() => home.stores.devicesStore.clearStore());
  const isCalledEmpty = () => screen.queryByText(/^Your account has no devices/) !== null;
  renderThemed(<Devices />);
  expect(isCalledEmpty()).toBe(false);
  await settle();
  expect(isCalledEmpty()).toBe(true);
});

test("while the cloud keeps failing, the page says so and offers another try", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Kettle" }] });
  // One refusal isn't enough: the page stays quiet after the first and reports the trouble only a
  // second later, when the next try has failed too. Reload then gets the list.
  for (let time = 0; time < 2; time += 1) home.cloud.refuse("listDevices");
  act(() => home.stores.devicesStore.clearStore());
  renderThemed(
    <NavigationContainer>
      <Devices />
    </NavigationContainer>,
  );
  await settle();
  expect(screen.queryByText(/issue loading the page/)).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText(/issue loading the page/)).toBeTruthy();
  fireEvent.press(screen.getByRole("button", { name: "Reload" }));
  await settle();
  expect(screen.getByText("Kettle")).toBeTruthy();
  takeComplaints();
});

test("a device has a switch while it can be switched, and else says why not", async () => {
  const product = "Smart Plug";
  home = await startHome({
    devices: [
      { product, name: "Kettle" },
      { product, name: "Fan", settings: { status: "UPGRADING" } },
      { product, name: "Heater", settings: { status: "OFFLINE" } },
      { product: "Motion Sensor", name: "Stairs" },
    ],
  });
  renderThemed(
    <NavigationContainer>
      <Devices />
    </NavigationContainer>,
  );
  await settle();
  // The whole list is compared, so a switch on the sensor, which has nothing to switch, would fail
  // here as well.
  expect(screen.getAllByRole("switch").map(({ props }) => props.accessibilityLabel)).toEqual(["Kettle"]);
  expect(screen.getAllByText(/^(Updating|Offline)/)).toHaveLength(2);
});
