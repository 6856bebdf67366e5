/*
 * Pairs two plugs one after the other through the same route and checks that the tiles offered the
 * second time belong to the second plug. The tile store is replaced by a spy, so no dashboard is
 * changed.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { DevicePaired } from "./DevicePaired";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("each device that is paired in a row gets its own tiles", async () => {
  home = await startHome({
    devices: ["Lamp", "Fan"].map((name) => ({ product: "Smart Plug", name })),
  });
  const { dashboardStore } = home.stores;
  const addTiles = jest.spyOn(dashboardStore, "addPendingTiles").mockImplementation(() => undefined);
  const ids = ["Lamp", "Fan"].map((name) => home.device(name).id);
  renderScreens({ home: Elsewhere, devicePaired: DevicePaired, nameDevice: Elsewhere });
  act(() => navigation.navigate("devicePaired", { vornixDeviceId: ids[0] ?? "" }));
  await settle();
  fireEvent.press(screen.getByText("Continue"));
  await settle();
  // Goes back to the page with another id while it may still be mounted, which is where state kept
  // from the first device would show.
  act(() => navigation.dispatch(returnOrOpen("devicePaired", { vornixDeviceId: ids[1] })));
  await settle();
  fireEvent.press(screen.getByText("Continue"));
  await settle();

  // Comparing the whole list checks number and order too: exactly two calls, the first containing
  // the first id and the second the other.
  const offered = addTiles.mock.calls.map(([options]) => JSON.stringify(options));
  expect(offered).toEqual(ids.map((id) => expect.stringContaining(id)));
});
