import { observer } from "mobx-react-lite";
import { useState } from "react";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { type RootStore, useStores } from "@/core/rootStore";
import { getAddTileOptions, sortTileOptionsByPriority } from "@/dashboard";
import type { Device } from "@/devices";
import { BaseDeviceHero } from "./BaseDeviceHero";

/** The tiles of new devices, and those of groups that have none. */
export function findNewTiles(
  { configStore, dashboardStore, groupsStore }: RootStore,
  devices: readonly Device[],
): ReturnType<typeof getAddTileOptions> {
  const taken = new Set(dashboardStore.tiles.map(({ id }) => id));
  const options = getAddTileOptions(devices, groupsStore.groups).filter(({ id }) => !taken.has(id));
  return configStore.tilePriorityEnabled ? sortTileOptionsByPriority(options) : options;
}

/** The new device is at home: it goes on the dashboard and gets a name. */
export const DevicePaired = observer(function DevicePaired() {
  const stores = useStores();
  const { vornixDeviceId } = useRouteParams("devicePaired");
  const navigation = useAppNavigation();
  const device = stores.devicesStore.getDevice(vornixDeviceId);
  const [options] = useState(() => (device ? findNewTiles(stores, [device]) : []));

  const goOn = () => {
    logger.info("Adding device tiles to the dashboard");
    stores.dashboardStore.addPendingTiles(options);
    navigation.navigate("nameDevice", { vornixDeviceId });
  };

  return (
    <BaseDeviceHero
      deviceIcon={device?.fullModel?.icon}
      onPrimaryPress={goOn}
      primaryButtonTx="devicePaired.continue"
      subtitleTx="devicePaired.subtitle"
      testID="devicePaired"
      titleTx="devicePaired.title"
    />
  );
});
