import { observer } from "mobx-react-lite";
import { useState } from "react";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { findNewTiles } from "../flow/newTiles";
import { BaseDeviceHero } from "./BaseDeviceHero";

/** The new device is at home: it goes on the dashboard and gets a name. */
export function DevicePaired() {
  const { vornixDeviceId } = useRouteParams("devicePaired");
  // Whoever pairs another device comes back to the page of the one before.
  return <PairedDevice key={vornixDeviceId} vornixDeviceId={vornixDeviceId} />;
}

const PairedDevice = observer(function PairedDevice({ vornixDeviceId }: { vornixDeviceId: string }) {
  const stores = useStores();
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
