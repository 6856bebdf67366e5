import { reaction, when } from "mobx";
import { LocalStorage } from "@/common/localStorage";
import { logger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { cloudModule } from "@/core/sdk/native";
import { getAddTileOptions } from "@/dashboard";
import { demoCloud, favourites } from "@/demo-cloud";

const LAID_OUT = "demoDashboard";

/**
 * Tiles are kept on the phone, so a new phone starts with an empty dashboard. The demo home's household has used its
 * phones for a while: whoever opens it for the first time finds the tiles that it would have chosen.
 */
export function layOutDemoDashboard(rootStore: RootStore): void {
  if (cloudModule !== demoCloud) return;
  const { configStore, dashboardStore, devicesStore, groupsStore, locationStore, scenesStore } = rootStore;

  // Asked before the tiles are read: another tab of the browser may be laying them out just now, too late for this one.
  let isLaidOut = LocalStorage.get(LAID_OUT).catch(() => undefined);

  async function layOut(accountId: string): Promise<void> {
    if (await isLaidOut) return;
    if (locationStore.accountId !== accountId || dashboardStore.tiles.length > 0) return;
    const options = getAddTileOptions(
      devicesStore.devices,
      groupsStore.groups,
      scenesStore.scenes,
      configStore.defaultSceneTile,
    );
    const chosen = favourites.flatMap((name) => options.find(({ data }) => data.name === name) ?? []);
    dashboardStore.addPendingTiles(
      chosen.map((option) => ({
        ...option,
        targetLocationId:
          locationStore.getDeviceInfoById(option.data.id)?.locationId ?? locationStore.primaryLocationId,
      })),
    );
    // They get their places when the dashboard shows, which a user who signs out at once doesn't see.
    const isPlaced = () => dashboardStore.tiles.length > 0;
    await when(() => isPlaced() || locationStore.accountId !== accountId);
    if (!isPlaced()) return;
    isLaidOut = Promise.resolve(true);
    await LocalStorage.set(LAID_OUT, true);
  }

  // It happens once, so whatever decides about a tile must be there.
  reaction(
    () =>
      configStore.lastAppConfigFetch !== "" &&
      dashboardStore.loaded &&
      devicesStore.devices.length > 0 &&
      devicesStore.hasLoadedModels &&
      locationStore.locations.length > 0 &&
      groupsStore.groups.some(({ fullModel }) => fullModel) &&
      scenesStore.loaded &&
      locationStore.accountId,
    (accountId) => {
      if (!accountId) return;
      layOut(accountId).catch((error) => logger.error("Failed to lay out the demo home's dashboard:", error));
    },
  );
}
