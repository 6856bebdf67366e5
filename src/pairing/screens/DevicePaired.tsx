import { observer } from "mobx-react-lite";
import { useState } from "react";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { findNewTiles } from "../flow/newTiles";
import { BaseDeviceHero } from "./BaseDeviceHero";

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
