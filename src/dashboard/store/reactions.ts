import { compareStructural, reaction } from "mobx";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { getAddTileOptions } from "../tiles/tileOptions";
import type { PlacedTile, TileOption } from "../types";

const log = new VornixLogger({ name: "DashboardStoreSubscriptions", level: LoggerLevel.TRACE });

function logFailure(error: unknown): void {
  log.error("Failed to update the dashboard:", error);
}

/** Keeps the dashboard in step with the session, the household and its locations, for as long as the app runs. */
export function setupRootStoreEventSubscriptions(rootStore: RootStore): () => void {
  log.info("Setting up root store subscriptions");
  const {
    authenticationStore,
    configStore,
    dashboardStore,
    devicesStore,
    groupsStore,
    locationStore,
    scenesStore,
  } = rootStore;

  const tileOptionsOf = (isWanted: (dataId: string) => boolean): TileOption[] => {
    const taken = new Set(dashboardStore.tiles.map(({ id }) => id));
    return getAddTileOptions(devicesStore.devices, groupsStore.groups).filter(
      ({ id, data }) => isWanted(data.id) && !taken.has(id),
    );
  };

  function audit(): void {
    dashboardStore.auditTiles().catch(logFailure);
  }

  function save(): void {
    dashboardStore.saveTiles().catch(logFailure);
  }

  /** Devices take their tiles along; what belongs to no location stays, unless its location is gone. */
  function followLocations(): void {
    const { locations, primaryLocationId } = locationStore;
    if (!dashboardStore.loaded || locations.length === 0) return;
    log.debug("Triggered tile location sync");
    const locationIds = new Set(locations.map(({ locationId }) => locationId));
    const homes = new Map(
      locations.flatMap(({ locationId, devices }) => devices.map((id) => [id, locationId] as const)),
    );
    const homeOf = (id: string, locationId: string): string =>
      homes.get(id) ?? (locationIds.has(locationId) ? locationId : (primaryLocationId ?? locationId));

    // Devices can move on, and their location go, before the user has looked there.
    const moves = authenticationStore.movedDevicesInfo;
    const current = moves.map(({ deviceId, locationId }) => ({
      deviceId,
      locationId: homeOf(deviceId, locationId),
    }));
    if (!compareStructural(current, moves)) authenticationStore.setMovedDevicesInfo(current);

    const isAtHome = ({ data, locationId }: PlacedTile) => homeOf(data.id, locationId) === locationId;
    const staying = dashboardStore.tiles.filter(isAtHome);
    const moving = dashboardStore.tiles.filter((tile) => !isAtHome(tile));
    if (moving.length === 0) return;
    // The grid finds newcomers another place where they meet a tile that comes before them.
    dashboardStore.setTiles([
      ...staying,
      ...moving.map((tile) => ({ ...tile, locationId: homeOf(tile.data.id, tile.locationId) })),
    ]);
  }

  /** Homes that another phone adds don't take the dashboard away from whoever uses it here. */
  function turnToNewLocation(locationId: string | undefined): void {
    if (!locationId || !dashboardStore.loaded) return;
    log.debug("New location added, switching dashboard to location:", locationId);
    dashboardStore.setSelectedLocation(locationId);
    save();
  }

  function chooseLocation(locationIds: readonly string[]): void {
    const { loaded, selectedLocationId = "" } = dashboardStore;
    const { primaryLocationId } = locationStore;
    if (!loaded || !primaryLocationId) return;
    const isGone = locationIds.length > 0 && !locationIds.includes(selectedLocationId);
    if (selectedLocationId && !isGone) return;
    log.debug("The dashboard's location is gone, switching to the primary location");
    dashboardStore.setSelectedLocation(primaryLocationId, false);
  }

  /** Tiles of moved devices leave the grid until the user looks at their new location. */
  function queueMovedTiles(): void {
    if (!dashboardStore.loaded) return;
    const moved = authenticationStore.movedDevicesInfo;
    dashboardStore.removeTilesById(moved);
    const ids = new Set(moved.map(({ deviceId }) => deviceId));
    const queued = new Set(dashboardStore.movedPendingTiles.map(({ id }) => id));
    const options = tileOptionsOf((id) => ids.has(id)).filter(({ id }) => !queued.has(id));
    if (options.length > 0) dashboardStore.addPendingMovedTiles(options);
  }

  const stops = [
    keepAsking({
      isMissing: () =>
        authenticationStore.authenticated &&
        Boolean(locationStore.primaryLocationId) &&
        !dashboardStore.loaded,
      ask: dashboardStore.loadTiles,
    }),
    reaction(
      () => authenticationStore.authenticated,
      (authenticated) => {
        if (authenticated) return;
        dashboardStore.clearStore();
        authenticationStore.setMovedDevicesInfo([]);
      },
    ),
    reaction(
      () => [
        devicesStore.deviceListFetches,
        configStore.displayDeviceGroups && groupsStore.groupListFetches,
        groupsStore.removingGroupIds,
        configStore.lastAppConfigFetch !== "",
        scenesStore.loaded,
      ],
      audit,
      { equals: compareStructural },
    ),
    reaction(
      () => groupsStore.groupId,
      (groupId) => {
        if (groupId) dashboardStore.addPendingTiles(tileOptionsOf((id) => id === groupId));
      },
    ),
    reaction(
      () => [
        dashboardStore.loaded,
        locationStore.primaryLocationId,
        ...locationStore.locations.map(({ locationId, devices }) => [locationId, ...devices]),
      ],
      followLocations,
      { equals: compareStructural },
    ),
    // Nothing announces what other phones do to the locations, so they are asked for whenever the devices are again.
    reaction(
      () => devicesStore.deviceListFetches,
      (fetches) => {
        if (fetches > 1) locationStore.listLocations().catch(logFailure);
      },
    ),
    reaction(() => locationStore.createdLocationId, turnToNewLocation),
    reaction(
      () => ({
        locationIds: locationStore.locations.map(({ locationId }) => locationId),
        loaded: dashboardStore.loaded,
        selectedLocationId: dashboardStore.selectedLocationId,
        primaryLocationId: locationStore.primaryLocationId,
      }),
      ({ locationIds }) => chooseLocation(locationIds),
      { equals: compareStructural },
    ),
    // What the tiles of a device are is known only with the device and its model.
    reaction(
      () => ({
        moved: authenticationStore.movedDevicesInfo,
        loaded: dashboardStore.loaded,
        fetches: devicesStore.deviceListFetches,
        models: devicesStore.hasLoadedModels,
      }),
      ({ moved }, previous) => {
        queueMovedTiles();
        if (dashboardStore.loaded && moved !== previous?.moved) save();
      },
      { equals: compareStructural },
    ),
  ];

  return () => {
    for (const stop of stops) stop();
  };
}
