/*
 * Chooses one of four layouts for the devices tab from two brand settings, groups and locations.
 * Both settings are read while drawing, so a new configuration swaps the layout in place.
 */
import { type RouteProp, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { getSharedComponent } from "@/components";
import type { HomeTabParams } from "@/core/navigation/routes";
import { useStores } from "@/core/rootStore";
import { DeviceGroupListing, DeviceList, DevicesByLocation, DevicesTabView } from "./layouts";

/** The devices of the account, and where the brand has them, its locations and groups. */
export const Devices = observer(function Devices() {
  const { displayDeviceGroups, multiLocation } = useStores().configStore;
  const { params } = useRoute<RouteProp<HomeTabParams, "devicesRoot">>();
  // Looked up once per mount: a different component type on a later drawing would make React
  // discard its state and mount it anew.
  const [AutoDiscover] = useState(() => getSharedComponent("AutoDiscover"));
  const hasLocations = multiLocation?.multiLocationEnabled === true;

  const layout = () => {
    if (displayDeviceGroups)
      return hasLocations ? <DevicesTabView firstPage={params?.tabIndex} /> : <DeviceGroupListing />;
    return hasLocations ? <DevicesByLocation /> : <DeviceList />;
  };
  return (
    <>
      {layout()}
      {AutoDiscover && <AutoDiscover />}
    </>
  );
});
