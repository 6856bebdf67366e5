/*
 * Keeps the tiles placed on a dashboard, the home being shown, two queues of options waiting for a
 * place, and the ids of devices to keep awake. loadTiles fills the store from the account's local
 * storage and marks it loaded; saveTiles writes nothing while it is not loaded. setTiles replaces
 * the list at once and saves in the background, where saveTiles merges what changed here since
 * kept into what storage holds by then. auditTiles loads first and then drops tiles whose device,
 * group or scene is gone, while repopulateDashboard empties the dashboard and queues fresh
 * options.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import type { HomeLocation } from "@/auth/stores/types";
import { LocalStorage } from "@/common/localStorage";
import { createQueue } from "@/common/queue";
import { inSession } from "@/common/session";
import { errorReporter } from "@/core/errorReporter";
import { VornixLogger } from "@/core/logger";
import { withSendHelpBadge } from "@/core/sendHelpBadge";
import { sibling } from "@/core/siblingStores";
import { getAddTileOptions } from "../tiles/tileOptions";
import { organizeTileOptions } from "../tiles/tileOrder";
import type { PlacedTile, TileOption } from "../types";
import { type KeptDashboard, withOwnChange } from "./ownChange";
import { readStoredMoves, readStoredTiles } from "./tileModel";

const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");
const getDevicesStore = sibling("devicesStore");
const getGroupsStore = sibling("groupsStore");
const getLocationStore = sibling("locationStore");
const getSceneStore = sibling("scenesStore");

const log = new VornixLogger({ name: "DashboardStoreModel" });

/**
 * Values already on the phone are found by these names, so renaming one leaves the old value
 * unread.
 */
const TILES_KEY = "dashboardTiles";
const SELECTION_KEY = "selectedLocationId";
const MOVES_KEY = "movedDevices";

/**
 * Shared by new and cleared stores, so it must not be changed in place; a save replaces
 * kept.dashboard instead.
 */
const EMPTY: KeptDashboard = { tiles: [], selection: "", moves: [] };

/** Saving reads what is stored and writes it back changed, so nothing else may come in between. */
const inTurn = createQueue();

async function readDashboard(accountId: string, homeId: string): Promise<KeptDashboard> {
  // The order must match the destructuring below, because Promise.all returns the values in the
  // order of the keys.
  const keys = [TILES_KEY, SELECTION_KEY, MOVES_KEY];
  const [tiles, selection, moves] = await Promise.all(
    keys.map((key) => LocalStorage.getWithContext(accountId, key)),
  );
  return {
    tiles: readStoredTiles(tiles, homeId),
    selection: typeof selection === "string" ? selection : "",
    moves: readStoredMoves(moves),
  };
}

/** Puts the options behind the queue that are neither in it nor on a dashboard. */
function enqueue(
  tiles: readonly PlacedTile[],
  queue: readonly TileOption[],
  options: readonly TileOption[],
): readonly TileOption[] {
  const taken = new Set([...tiles, ...queue].map(({ id }) => id));
  // With tile a placed, b queued and options b, c, c, the first c is added and the other two are
  // logged and dropped, which leaves b, c.
  const added = options.filter(({ id }) => {
    const isNew = !taken.has(id);
    if (!isNew) {
      const reason = "a tile with this tileId already exists";
      log.error(`Failed to add tileId = '${id}' to pending tiles; ${reason}`);
    }
    // Recording the id during the filter is what catches a duplicate within the options
    // themselves.
    taken.add(id);
    return isNew;
  });
  return [...queue, ...added];
}

/**
 * tiles is frozen, so a tile cannot be edited in place and actions assign a new array. These three
 * properties are part of the store's snapshot; the volatile fields below are not.
 */
export const DashboardStoreModel = types
  .model("DashboardStore", {
    tiles: types.frozen<readonly PlacedTile[]>([]),
    selectedLocationId: types.maybe(types.string),
    loaded: false,
  })
  .volatile(() => ({
    pendingTiles: [] as readonly TileOption[],
    movedPendingTiles: [] as readonly TileOption[],
    newTileId: undefined as string | undefined,
    batteryLowNotified: false,
    /** Kept awake whether anybody looks at them or not. */
    listedDeviceIds: [] as readonly string[],
    /** One entry for each page that shows the device. */
    visitedDeviceIds: [] as readonly string[],
    /** By the user, who may have had to leave it since. */
    chosenLocationId: "",
    /** As it was when this store last read or saved it: what differs now has changed here. */
    kept: { dashboard: EMPTY },
  }))
  .extend(withSendHelpBadge)
  .views((self) => ({
    // Falls back to the primary home only while no id is selected. A selected id that the lookup
    // does not know gets no fallback.
    get selectedLocation(): HomeLocation | undefined {
      const { getLocationById, primaryLocation } = getLocationStore(self);
      return self.selectedLocationId ? getLocationById(self.selectedLocationId) : primaryLocation;
    },
    // Tiles of a device or group under removal are hidden here but stay in tiles, so they show
    // again if the removal is given up.
    get selectedLocationTiles(): readonly PlacedTile[] {
      const leaving = [getDevicesStore(self).removingDeviceId, ...getGroupsStore(self).removingGroupIds];
      return self.tiles.filter(
        ({ locationId, data }) => locationId === self.selectedLocationId && !leaving.includes(data.id),
      );
    },
    get keepAwakeDeviceIds(): readonly string[] {
      // The set counts a device once however often it occurs: listed a, b and visited b, c, c give
      // a, b, c.
      return [...new Set([...self.listedDeviceIds, ...self.visitedDeviceIds])];
    },
  }))
  .views((self) => ({
    // Needs a block of its own, because self is typed with only what earlier blocks have added.
    // The later action blocks are split for the same reason.
    get keepAwakeDeviceCount(): number {
      return self.keepAwakeDeviceIds.length;
    },
  }))
  .actions((self) => ({
    /** Reads what the phone keeps for the account; once that is done, the store is ahead of the phone. */
    loadTiles: flow(function* loadTiles() {
      if (self.loaded) return;
      const { accountId = "", primaryLocationId } = getLocationStore(self);
      if (!primaryLocationId)
        throw new Error(
          "Cannot load tiles without a primary location id! This should never happen, as the primary location id exists after the user is logged in, so something very wrong has happened.",
        );
      const dashboard = yield* toGenerator(
        inSession(inTurn(() => readDashboard(accountId, primaryLocationId))),
      );
      // The store may have been loaded or repopulated during the wait, and what was read must not
      // overwrite that.
      if (self.loaded) return;
      self.kept = { dashboard };
      self.chosenLocationId = dashboard.selection;
      if (dashboard.selection) self.selectedLocationId = dashboard.selection;
      self.tiles = dashboard.tiles;
      self.loaded = true;
      resumeMoves(dashboard.moves);

      function resumeMoves(stored: KeptDashboard["moves"]): void {
        const { movedDevicesInfo, setMovedDevicesInfo } = getAuthenticationStore(self);
        // A move already in memory wins over a stored one for the same device. With d1 and d2
        // stored and d1 in memory, only d2 is resumed, giving d2, d1.
        const newer = new Set(movedDevicesInfo.map(({ deviceId }) => deviceId));
        const resumed = stored.filter(({ deviceId }) => !newer.has(deviceId));
        if (resumed.length > 0) setMovedDevicesInfo([...resumed, ...movedDevicesInfo]);
      }
    }),

    async saveTiles(): Promise<void> {
      const { accountId, primaryLocationId = "" } = getLocationStore(self);
      if (!accountId) {
        log.warn("No accountId found, tiles will not be saved");
        errorReporter.captureMessage(
          "Dashboard saveTiles called without accountId — tiles not persisted",
          "warning",
        );
        return;
      }
      // Nothing may take the place of tiles that nobody has read yet.
      if (!self.loaded) return;
      // Taken before the wait for a turn, so a later change or clearStore does not alter what this
      // save writes.
      const { kept, tiles, chosenLocationId: selection, selectedLocationId = "" } = self;
      const own = { tiles, selection, moves: getAuthenticationStore(self).movedDevicesInfo };
      await inTurn(async () => {
        // Another tab of the browser may have changed it as well.
        const newest = await readDashboard(accountId, primaryLocationId);
        // kept.dashboard is read inside the turn, so it already reflects a save that was queued
        // earlier.
        const merged = withOwnChange(newest, kept.dashboard, own);
        // If the user chose A but the store had to show B, a merged selection of A is stored as B.
        // A merged selection of C, coming from elsewhere, is stored as C.
        const shown = merged.selection === selection ? selectedLocationId : merged.selection;
        // A full storage may refuse the tiles and take the rest: devices wait for their places until those are stored.
        await LocalStorage.setWithContext(accountId, TILES_KEY, merged.tiles);
        await LocalStorage.setWithContext(accountId, SELECTION_KEY, shown);
        await LocalStorage.setWithContext(accountId, MOVES_KEY, merged.moves);
        // Reached only when all three writes succeed; after a failure the next save still compares
        // with the old state. The field is set on the captured object because self may not be
        // assigned after an await outside a flow, and because clearStore may have replaced
        // self.kept meanwhile.
        kept.dashboard = own;
      });
      log.debug("Saved tiles to local storage");
    },

    // With isChosen false the shown home changes but the user's choice stays. Nothing is stored
    // here; the selection goes out with the next saveTiles.
    setSelectedLocation(locationId: string, isChosen = true): void {
      self.selectedLocationId = locationId;
      if (isChosen) self.chosenLocationId = locationId;
    },

    clearStore(): void {
      self.tiles = [];
      self.selectedLocationId = undefined;
      self.chosenLocationId = "";
      // A new object, so that a save still waiting its turn updates the old one and not the
      // cleared state.
      self.kept = { dashboard: EMPTY };
      // Keeps saveTiles from writing the emptied list over the stored tiles.
      self.loaded = false;
      self.listedDeviceIds = [];
      self.visitedDeviceIds = [];
      self.pendingTiles = [];
      self.movedPendingTiles = [];
      self.newTileId = undefined;
      self.batteryLowNotified = false;
      log.debug("Cleared dashboard store");
    },

    addPendingTiles(options: readonly TileOption[]): void {
      self.pendingTiles = enqueue(self.tiles, self.pendingTiles, options);
    },
    clearPendingTiles(): void {
      self.pendingTiles = [];
    },
    setNewTileId(tileId?: string): void {
      self.newTileId = tileId;
    },
    addPendingMovedTiles(options: readonly TileOption[]): void {
      // Checks only the placed tiles and its own queue, so the same option may also wait in
      // pendingTiles.
      self.movedPendingTiles = enqueue(self.tiles, self.movedPendingTiles, options);
    },
    clearPendingMovedTiles(tileIds: readonly string[]): void {
      self.movedPendingTiles = self.movedPendingTiles.filter(({ id }) => !tileIds.includes(id));
    },

    setBatteryLowNotified(notified: boolean): void {
      self.batteryLowNotified = notified;
    },

    setKeepAwakeDeviceIds(deviceIds: readonly string[]): void {
      log.debug("Keeping awake:", deviceIds);
      self.listedDeviceIds = [...deviceIds];
    },
    clearKeepAwakeDeviceIds(): void {
      self.listedDeviceIds = [];
    },
    addKeepAwakeDeviceId(deviceId: string): void {
      if (!deviceId || self.listedDeviceIds.includes(deviceId)) return;
      self.listedDeviceIds = [...self.listedDeviceIds, deviceId];
    },
    removeKeepAwakeDeviceId(deviceId: string): void {
      self.listedDeviceIds = self.listedDeviceIds.filter((id) => id !== deviceId);
    },
    beginVisit(deviceId: string): void {
      self.visitedDeviceIds = [...self.visitedDeviceIds, deviceId];
    },
    endVisit(deviceId: string): void {
      // Ends one visit, not all of them: with a, b, a, ending a leaves b, a, and a stays awake.
      // For an unknown id indexOf gives -1, which matches no index, so nothing is removed.
      const visit = self.visitedDeviceIds.indexOf(deviceId);
      self.visitedDeviceIds = self.visitedDeviceIds.filter((_, index) => index !== visit);
    },
  }))
  .actions((self) => ({
    setTiles(tiles: readonly PlacedTile[]): void {
      // Must come before saveTiles, which picks up the tiles as soon as it is called. If saving
      // fails, the new tiles stay on screen and the error is only logged.
      self.tiles = tiles;
      self.saveTiles().catch((error) => log.error("Failed to save tiles:", error));
    },
  }))
  .actions((self) => ({
    auditTiles: flow(function* auditTiles() {
      const { authenticated, profile } = getAuthenticationStore(self);
      const { displayDeviceGroups, lastAppConfigFetch } = getConfigStore(self);
      const devicesStore = getDevicesStore(self);
      const groupsStore = getGroupsStore(self);
      // Before the first fetch an empty list does not mean that the devices or groups are gone,
      // and auditing against it would remove their tiles.
      const isHouseholdKnown =
        // Until the cloud has said whether the brand has groups, their tiles are nobody's to remove.
        lastAppConfigFetch !== "" &&
        devicesStore.deviceListFetches > 0 &&
        (!displayDeviceGroups || groupsStore.groupListFetches > 0);
      if (!authenticated || !profile?.vornixUser.account_id || !isHouseholdKnown) return;
      // Without the stored tiles the audit would compare an empty list and clear the keep-awake
      // ids. A load that fails ends the audit too.
      yield* toGenerator(self.loadTiles());
      if (!self.loaded) return;

      const scenesStore = getSceneStore(self);
      // Runs before the scene ids are collected below, so the filter works with the list it leaves
      // behind.
      if (scenesStore.scenes.length > 0) scenesStore.auditScenes();
      // Unreadable devices count as present, so their tiles stay.
      const deviceIds = new Set([
        ...devicesStore.deviceList.map((record) => record.vornixDeviceId),
        ...devicesStore.unreadableDeviceIds,
      ]);
      const otherIds = new Set([
        ...(displayDeviceGroups ? groupsStore.groupList.map((group) => group._id) : []),
        // The cloud may refuse their removal.
        ...groupsStore.removingGroupIds,
        ...scenesStore.scenes.map((scene) => scene.scene_id),
      ]);
      // Scene tiles are also recognised by their own id prefix, since a missing scene proves
      // nothing until the scenes are loaded.
      const tiles = self.tiles.filter(
        ({ id, data }) =>
          deviceIds.has(data.id) || otherIds.has(data.id) || (!scenesStore.loaded && id.startsWith("scene_")),
      );
      const removed = self.tiles.length - tiles.length;
      // Covers the tiles of every home but leaves out groups and scenes: data ids d1, d1, g1 give
      // only d1. The result replaces the listed ids even if no tile was removed; visited ids are
      // untouched.
      const awake = new Set(tiles.map(({ data }) => data.id).filter((id) => deviceIds.has(id)));
      self.setKeepAwakeDeviceIds([...awake]);
      if (removed > 0) self.setTiles(tiles);
      log.debug(`Tile audit completed. Removed: ${removed}, Active device tiles: ${awake.size}`);
    }),

    removeTilesById(devices: readonly { readonly deviceId: string }[]): void {
      const ids = new Set(devices.map(({ deviceId }) => deviceId));
      const tiles = self.tiles.filter(({ data }) => !ids.has(data.id));
      // With no matching tile, neither the keep-awake list nor the storage is touched.
      if (tiles.length === self.tiles.length) return;
      self.setKeepAwakeDeviceIds(self.listedDeviceIds.filter((id) => !ids.has(id)));
      self.setTiles(tiles);
    },

    repopulateDashboard(): void {
      log.info("Repopulating dashboard tiles from current device list");
      // Has to come first: saveTiles, called through setTiles, returns early while this is false.
      // It also makes a loadTiles still under way discard what it read.
      self.loaded = true;
      // Tiles and queue are emptied before the options are added, because enqueue would reject
      // those already present.
      self.setTiles([]);
      self.clearKeepAwakeDeviceIds();
      self.clearPendingTiles();

      const config = getConfigStore(self);
      const { getDeviceInfoById, primaryLocationId } = getLocationStore(self);
      const options = getAddTileOptions(getDevicesStore(self).devices, getGroupsStore(self).groups);
      // Each option goes to its device's own home, or else to the primary home, or else to the
      // selected one.
      const placed = organizeTileOptions(options, {
        sortByPriority: config.tilePriorityEnabled,
        spotlightWithCamera: config.dashboardSpotlightWithCamera,
        groupLightsByName: config.dashboardGroupLightsByName,
        showSirens: config.dashboardShowSirens,
        showCameras: config.dashboardShowCameras,
        showLights: config.dashboardShowLights,
        showPlugs: config.dashboardShowPlugs,
        showOther: config.dashboardShowOther,
      }).map((option) => ({
        ...option,
        targetLocationId:
          getDeviceInfoById(option.data.id)?.locationId ?? primaryLocationId ?? self.selectedLocationId,
      }));
      log.info(`Generated ${placed.length} tile options across locations, queuing as pending`);
      // The options only wait in the queue; this method itself places none of them.
      self.addPendingTiles(placed);
    },
  }));
