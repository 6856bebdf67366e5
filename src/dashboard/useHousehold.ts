import { useState } from "react";
import { isCloudFailing } from "@/core/keepAsking";
import { useStores } from "@/core/rootStore";

/** For observers: whether the household with its tiles is there, and from then on always true. */
export function useHousehold(): boolean {
  const { configStore, dashboardStore, devicesStore, groupsStore, scenesStore } = useStores();
  const lacksDevices = devicesStore.deviceListFetches === 0 || !devicesStore.hasLoadedModels;
  const lacksGroups =
    configStore.displayDeviceGroups && (groupsStore.groupListFetches === 0 || !groupsStore.hasLoadedModels);
  // Without them some tiles are empty. That is better than no tiles when the cloud keeps failing.
  const lacksDetails = configStore.lastAppConfigFetch === "" || !scenesStore.loaded;
  const isLoaded =
    !lacksDevices && !lacksGroups && dashboardStore.loaded && (!lacksDetails || isCloudFailing());
  const [wasLoaded, setWasLoaded] = useState(isLoaded);
  if (isLoaded && !wasLoaded) setWasLoaded(true);
  return isLoaded || wasLoaded;
}
