import { useEffect, useState } from "react";
import { useConnectionState } from "@/common/useConnectionState";
import { useOnChange } from "@/common/useOnChange";
import { logger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { useStores } from "./useStores";

const RETRY_INTERVAL_MS = 10_000;

const lacksGroups = ({ configStore, groupsStore }: RootStore) =>
  configStore.displayDeviceGroups && (groupsStore.groupListFetches === 0 || !groupsStore.hasLoadedModels);

const lacksDevices = ({ devicesStore }: RootStore) =>
  devicesStore.deviceListFetches === 0 || !devicesStore.hasLoadedModels;

const lacksLocations = ({ locationStore }: RootStore) => locationStore.locations.length === 0;

/** Asks for whatever has not arrived and is not on its way. */
function fetchMissing(stores: RootStore): void {
  const { configStore, dashboardStore, devicesStore, groupsStore, locationStore, scenesStore } = stores;
  if (devicesStore.deviceListFetches === 0 && !devicesStore.attempting) devicesStore.getDeviceList();
  if (!devicesStore.hasLoadedModels && !devicesStore.attemptingModels) devicesStore.getDeviceModels();
  if (configStore.displayDeviceGroups) {
    if (groupsStore.groupListFetches === 0 && !groupsStore.attempting) groupsStore.getGroupList();
    if (!groupsStore.hasLoadedModels && !groupsStore.attemptingModels) groupsStore.getGroupModels();
  }
  if (!scenesStore.loaded && !scenesStore.attempting) void scenesStore.getSceneList();
  if (lacksLocations(stores) && !locationStore.isFetchingLocations) {
    locationStore.listLocations().catch((error) => {
      logger.error("Failed to list the locations:", error);
    });
  }
  dashboardStore.loadTiles().catch((error) => logger.error("Failed to load the dashboard:", error));
}

/**
 * For observers: whether the household with its tiles is there, and from then on always true. Meanwhile, and until the
 * scenes and locations are there too, a screen that is in view asks again for what the cloud failed to give.
 */
export function useHousehold(isInView: boolean): boolean {
  const stores = useStores();
  const { authenticationStore, dashboardStore, scenesStore } = stores;
  const isComplete = !lacksDevices(stores) && !lacksGroups(stores) && dashboardStore.loaded;
  const isLoaded = isComplete && !(scenesStore.attempting && !scenesStore.loaded);
  const [wasLoaded, setWasLoaded] = useState(isLoaded);
  if (isLoaded && !wasLoaded) setWasLoaded(true);

  const hasAll = isComplete && scenesStore.loaded && !lacksLocations(stores);
  const mustAsk = isInView && authenticationStore.authenticated && !hasAll;
  useEffect(() => {
    if (!mustAsk) return;
    fetchMissing(stores);
    const timer = setInterval(() => fetchMissing(stores), RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [mustAsk, stores]);
  useOnChange(useConnectionState().isConnected, (isConnected) => {
    if (isConnected && mustAsk) fetchMissing(stores);
  });

  return isLoaded || wasLoaded;
}
