import { useEffect } from "react";
import { useStores } from "../useStores";
import { placeOptions, placePendingTiles } from "./pendingTiles";
import type { Grid } from "./placement";

/** For observers: puts the tiles that wait for a place on the dashboard, unless the user is arranging it. */
export function usePendingTiles(grid: Grid, currentPage: number, isArranging: boolean): void {
  const { authenticationStore, dashboardStore, locationStore } = useStores();
  const { loaded, pendingTiles, movedPendingTiles, selectedLocationId } = dashboardStore;
  const { movedDevicesInfo } = authenticationStore;
  const locationId = selectedLocationId ?? locationStore.primaryLocationId;

  const arrived = new Set(
    movedDevicesInfo.filter((move) => move.locationId === locationId).map(({ deviceId }) => deviceId),
  );
  const moved = movedPendingTiles.filter(({ data }) => arrived.has(data.id));

  useEffect(() => {
    if (!loaded || isArranging || !locationId || (pendingTiles.length === 0 && moved.length === 0)) return;
    if (!selectedLocationId) dashboardStore.setSelectedLocation(locationId);

    // They may have been queued before it was known what is on the dashboard.
    const known = new Set(dashboardStore.tiles.map(({ id }) => id));
    const added = placePendingTiles(
      pendingTiles.filter(({ id }) => !known.has(id)),
      dashboardStore.tiles,
      locationId,
      currentPage,
      grid,
    );
    for (const { data } of added) dashboardStore.addKeepAwakeDeviceId(data.id);
    const tiles = [...dashboardStore.tiles, ...added];
    const movedIds = moved.map(({ id }) => id);
    const stayed = tiles.filter(({ id }) => !movedIds.includes(id));
    const here = tiles.filter((tile) => tile.locationId === locationId);
    dashboardStore.setTiles([...stayed, ...placeOptions(moved, here, locationId, 0, grid)]);

    dashboardStore.clearPendingTiles();
    if (moved.length === 0) return;
    authenticationStore.setMovedDevicesInfo(
      movedDevicesInfo.filter((move) => move.locationId !== locationId),
    );
    dashboardStore.clearPendingMovedTiles(movedIds);
  });
}
