/*
 * Tests the grid from outside: through its ref handle, its accessibility actions and the places
 * that end up in the store. Each test calls openGrid, which starts the stores, fills in tiles,
 * renders the grid and sends it a layout. Edits live in the grid until saveChanges writes them, so
 * the tests compare what is on screen with what places() reads from the store.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { tilesOf } from "@tests/support/dashboardTiles";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { createRef } from "react";
import { StyleSheet, Text, type ViewStyle } from "react-native";
import { getConfigTileScene } from "../tiles/tileOptions";
import type { PlacedTile, TileStorageData } from "../types";
import { DashboardGrid, type DashboardGridHandle } from "./DashboardGrid";

jest.useFakeTimers();

/**
 * A mock, so that a test can tell whether a tile was drawn again. The suffix tells a tile in edit
 * mode from the same tile outside it: "A in edit mode" against "A".
 */
const renderTile = jest.fn(({ id }: TileStorageData, editing: boolean) => (
  <Text>{editing ? `${id} in edit mode` : id}</Text>
));

/**
 * openGrid puts this tile of the other location in the store too, so that a save that drops or
 * moves it shows up in places().
 */
const elsewhere = tilesOf("Z..").map((tile) => ({ ...tile, locationId: "cabin" }));

const layout = { x: 0, y: 0, width: 376, height: 660 };

/** The dashboard of "home", one of two locations. */
async function openGrid(tiles: readonly PlacedTile[]) {
  const { stores } = await startHome({ devices: [] });
  const { dashboardStore, locationStore } = stores;
  await Promise.all([locationStore.listLocations(), settle()]);
  await Promise.all([dashboardStore.loadTiles(), settle()]);
  act(() => {
    dashboardStore.setSelectedLocation("home");
    dashboardStore.setTiles([...elsewhere, ...tiles]);
  });

  const grid = createRef<DashboardGridHandle>();
  const element = (editMode: boolean, isSideways = false) => (
    <DashboardGrid
      ref={grid}
      editMode={editMode}
      isSideways={isSideways}
      renderTile={renderTile}
      tileCountX={isSideways ? 6 : 3}
      tileCountY={isSideways ? 2 : 4}
    />
  );
  const { rerender } = renderThemed(element(false));
  // No native layout happens in a test, and the grid draws no tiles before it knows its area.
  fireEvent(screen.getByTestId("dashboard_grid"), "layout", { nativeEvent: { layout } });
  await settle();
  return {
    ...stores,
    handle: grid,
    edit: (editMode: boolean, isSideways?: boolean) => rerender(element(editMode, isSideways)),
    places: () =>
      dashboardStore.tiles.map(({ id, x, y, page, locationId }) => `${locationId} ${id} ${x} ${y} ${page}`),
  };
}

/** As a screen reader does it, to the first, second... tile. */
const arrange = (index: number, actionName: string) =>
  fireEvent(screen.getAllByLabelText(/^Arrange/)[index], "accessibilityAction", {
    nativeEvent: { actionName },
  });

test("edits last when they are saved, and no other location's tiles are touched", async () => {
  const { handle, edit, places } = await openGrid(tilesOf("AB."));
  expect(screen.queryByText("Z")).toBeNull();

  edit(true);
  expect(handle.current?.hasUnsavedChanges()).toBe(false);
  fireEvent.press(screen.getAllByTestId("tileWrapper_remove_button")[0]);
  expect(screen.queryByText("A in edit mode")).toBeNull();
  expect(handle.current?.hasUnsavedChanges()).toBe(true);
  edit(false);
  expect(screen.queryByText("A")).toBeTruthy();

  edit(true);
  // The removal was dropped with edit mode, so A is back and index 1 is B. A move changes the
  // tile's place but not its data, and TileContent is memoised, so renderTile must stay uncalled.
  renderTile.mockClear();
  arrange(1, "dashboard.arrange.moveDown");
  expect(renderTile).not.toHaveBeenCalled();
  expect(places()).toEqual(["cabin Z 0 0 0", "home A 0 0 0", "home B 1 0 0"]);
  act(() => handle.current?.saveChanges());
  expect(places()).toEqual(["cabin Z 0 0 0", "home A 0 0 0", "home B 1 1 0"]);
  expect(handle.current?.hasUnsavedChanges()).toBe(false);
});

test("tiles that are moved on a phone on its side stay where they were upright", async () => {
  const { dashboardStore, handle, edit, places } = await openGrid(tilesOf("ABC", "DEF", "GHI"));
  const upright = places();
  edit(true, true);
  arrange(0, "dashboard.arrange.moveRight");
  arrange(0, "dashboard.arrange.moveDown");
  act(() => handle.current?.saveChanges());
  // places() prints only x, y and page, which keep the upright arrangement. One step right and one
  // down from 0,0 give 1,1, kept apart in the tile's sideways field.
  expect(places()).toEqual(upright);
  expect(dashboardStore.tiles.find(({ id }) => id === "A")?.sideways).toMatchObject({ x: 1, y: 1 });
  expect(handle.current?.hasUnsavedChanges()).toBe(false);
});

test("another location that is chosen in the midst of it has none of the first one's tiles", async () => {
  const { dashboardStore, handle, edit, places } = await openGrid(tilesOf("AB."));
  edit(true);
  arrange(0, "dashboard.arrange.moveDown");
  act(() => dashboardStore.setSelectedLocation("cabin"));
  // The new location mounts a grid of its own, which has to be measured again before it draws
  // tiles.
  fireEvent(screen.getByTestId("dashboard_grid"), "layout", { nativeEvent: { layout } });
  expect(screen.queryByText("Z in edit mode")).toBeTruthy();
  expect(screen.queryByText("A in edit mode")).toBeNull();
  arrange(0, "dashboard.arrange.moveRight");
  act(() => handle.current?.saveChanges());
  expect(places()).toEqual(["home A 0 0 0", "home B 1 0 0", "cabin Z 1 0 0"]);
});

test("tiles that wait get free cells as soon as nobody is arranging the others", async () => {
  const { configStore, authenticationStore, dashboardStore, edit, places } = await openGrid(tilesOf("A.B"));
  const { defaultSceneTile } = configStore;
  if (!defaultSceneTile) throw new Error("There are no scene tiles");
  const optionOf = (id: string) => getConfigTileScene(defaultSceneTile, id, id);

  edit(true);
  act(() => {
    dashboardStore.addPendingTiles([optionOf("one"), { ...optionOf("two"), targetLocationId: "cabin" }]);
    dashboardStore.addPendingMovedTiles([optionOf("three"), optionOf("four")]);
    authenticationStore.setMovedDevicesInfo([
      { deviceId: "three", locationId: "home" },
      { deviceId: "four", locationId: "cabin" },
    ]);
  });
  expect(places()).toHaveLength(3);

  edit(false);
  // A and B hold cells 0 and 2 of the top row, so "one" gets 1, and "three" finds that row full
  // and starts the next. "two" lands beside Z in the cabin.
  expect(places()).toEqual([
    "cabin Z 0 0 0",
    "home A 0 0 0",
    "home B 2 0 0",
    "home scene_one 1 0 0",
    "cabin scene_two 1 0 0",
    "home scene_three 0 1 0",
  ]);
  expect(dashboardStore.pendingTiles).toEqual([]);
  // The device of "four" is listed under the cabin, not the selected home, and both the tile and
  // its entry go on waiting.
  expect(dashboardStore.movedPendingTiles).toEqual([optionOf("four")]);
  expect(authenticationStore.movedDevicesInfo).toEqual([{ deviceId: "four", locationId: "cabin" }]);
});

test("a tile that comes back is at its new place, and covers none that has taken its old one", async () => {
  const { dashboardStore } = await openGrid(tilesOf("AB."));
  const cornerOf = (id: string) => {
    const isPlaced = (style: ViewStyle) => JSON.stringify(style.transform ?? "").includes("translateX");
    let view = screen.getByText(id).parent;
    while (view && !isPlaced(StyleSheet.flatten(view.props.style) ?? {})) view = view.parent;
    return StyleSheet.flatten(view?.props.style)?.transform;
  };
  const [before, next] = [cornerOf("B"), cornerOf("A")];
  expect(before).not.toEqual(next);
  // B leaves at column 1 and returns at column 0, while A takes column 1. The fake timers aren't
  // advanced in between, so B must start at its new corner instead of gliding from the old one.
  act(() => dashboardStore.setTiles(tilesOf("A..")));
  act(() => dashboardStore.setTiles(tilesOf("BA.")));
  expect(cornerOf("B")).toEqual(next);
});
