import { useEffect } from "react";
import { useStores } from "@/core/rootStore";
import type { Grid } from "./placement";
import { placeOptions, placePendingTiles } from "./placeNewTiles";

/** For observers: puts the tiles that wait for a place on the dashboard, unless the user is arranging it. */
export function usePendingTiles(grid: Grid, currentPage: number, isArranging: boolean): void {
  const { authenticationStore, dashboardStore, locationStore } = useStores();
  const { loaded, pendingTiles, movedPendingTiles, selectedLocationId } = dashboardStore;
  const { movedDevicesInfo } = authenticationStore;
  const locationId = selectedLocationId ?? locationStore.primaryLocationId;

  const arrivals = movedDevicesInfo.filter((move) => move.locationId === locationId);
  const moved = movedPendingTiles.filter(({ data }) => arrivals.some(({ deviceId }) => deviceId === data.id));

  function addPendingTiles(homeId: string): void {
    const { tiles } = dashboardStore;
    // Some may have been queued before it was known what is on the dashboard.
    const options = pendingTiles.filter(({ id }) => !tiles.some((tile) => tile.id === id));
    const added = placePendingTiles(options, tiles, homeId, currentPage, grid);
    for (const { data } of added) dashboardStore.addKeepAwakeDeviceId(data.id);
    dashboardStore.setTiles([...tiles, ...added]);
    dashboardStore.clearPendingTiles();
    // A dashboard that is laid out for the first time is seen from its beginning.
    if (tiles.some((tile) => tile.locationId === homeId)) dashboardStore.setNewTileId(added[0]?.id);
  }

  function addMovedTiles(homeId: string): void {
    const { tiles } = dashboardStore;
    const ids = moved.map(({ id }) => id);
    const neighbours = tiles.filter((tile) => tile.locationId === homeId);
    const others = tiles.filter(({ id }) => !ids.includes(id));
    dashboardStore.setTiles([...others, ...placeOptions(moved, neighbours, homeId, 0, grid)]);
    authenticationStore.setMovedDevicesInfo(movedDevicesInfo.filter((move) => !arrivals.includes(move)));
    dashboardStore.clearPendingMovedTiles(ids);
  }

  useEffect(() => {
    if (!loaded || isArranging || !locationId) return;
    if (pendingTiles.length + moved.length > 0 && !selectedLocationId)
      dashboardStore.setSelectedLocation(locationId, false);
    if (pendingTiles.length > 0) addPendingTiles(locationId);
    if (moved.length > 0) addMovedTiles(locationId);
  });
}
