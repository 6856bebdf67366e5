import { useState } from "react";
import { useStores } from "./useStores";

/** For observers: whether the household with its tiles is there, and from then on always true. */
export function useHousehold(): boolean {
  const { configStore, dashboardStore, devicesStore, groupsStore, scenesStore } = useStores();
  const lacksDevices = devicesStore.deviceListFetches === 0 || !devicesStore.hasLoadedModels;
  const lacksGroups =
    configStore.displayDeviceGroups && (groupsStore.groupListFetches === 0 || !groupsStore.hasLoadedModels);
  // Scenes that the cloud fails to give are not worth waiting for.
  const mayGetScenes = scenesStore.attempting && !scenesStore.loaded;
  const isLoaded = !lacksDevices && !lacksGroups && dashboardStore.loaded && !mayGetScenes;
  const [wasLoaded, setWasLoaded] = useState(isLoaded);
  if (isLoaded && !wasLoaded) setWasLoaded(true);
  return isLoaded || wasLoaded;
}
