/*
 * Mounts the screen over stores filled from a simulated cloud and checks both ends of its work:
 * which cards it offers and which tiles reach the dashboard's queue. One device, one existing tile
 * and one scene have to be left out, for different reasons. The cloud's data is changed before the
 * stores list it, so that they take over the changed home.
 */
import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { tilesOf } from "@tests/support/dashboardTiles";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { DashboardAddTileScreen } from "./AddTileScreen";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("offers what the shown home could still get, and puts in the queue what is chosen", async () => {
  const product = "Smart Plug";
  home = await startHome({ devices: ["Fan", "Heater", "Kettle", "Lamp"].map((name) => ({ product, name })) });
  const { cloud, stores } = home;
  const { dashboardStore, locationStore, scenesStore } = stores;
  const [here] = cloud.customer.locations;
  if (!here) throw new Error("There is no home");
  const cabin = { ...here, locationId: "cabin", devices: [cloud.idOf("Heater")] };
  cloud.customer.locations.push(cabin);
  // Heater now belongs to the cabin alone; the shown home keeps Fan, Kettle and Lamp.
  here.devices = here.devices.filter((id) => !cabin.devices.includes(id));
  cloud.customer.scenes = ["Morning", "Evening"].map((name) => ({ scene_id: name, name, actions: [] }));
  await Promise.all([locationStore.listLocations(), scenesStore.getSceneList(), settle()]);
  scenesStore.setSceneHidden("Evening", true);

  const tileIdOf = (name: string) => `plug_${cloud.idOf(name)}`;
  // Lamp already has a tile, so it must not be offered again.
  act(() => dashboardStore.setTiles(tilesOf("A").map((tile) => ({ ...tile, id: tileIdOf("Lamp") }))));
  renderThemed(
    <NavigationContainer>
      <DashboardAddTileScreen />
    </NavigationContainer>,
  );
  const labels = screen.getAllByRole("checkbox").map(({ props }) => props.accessibilityLabel);
  expect(labels).toEqual(["Fan, Outlet", "Kettle, Outlet", "Morning, Scene"]);

  // The second press on Kettle takes it out of the selection, which leaves Fan alone.
  for (const name of ["Kettle", "Fan", "Kettle"]) fireEvent.press(screen.getByLabelText(`${name}, Outlet`));
  fireEvent.press(screen.getByText("Done"));
  expect(dashboardStore.pendingTiles.map(({ id }) => id)).toEqual([tileIdOf("Fan")]);
});
