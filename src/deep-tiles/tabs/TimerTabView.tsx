/*
 * Chooses between the device timer and the group timer by looking up the id of the route, first
 * among devices and then among groups. An id that neither store knows draws nothing.
 */
import { observer } from "mobx-react-lite";
import { useStores } from "@/core/rootStore";
import { DeviceTimer } from "./DeviceTimer";
import { GroupTimer } from "./GroupTimer";
import type { DeepTileTabView } from "./tabParams";

export const TimerTabView: DeepTileTabView = observer(function TimerTabView({ route }) {
  const { id, deepTileType, format } = route.params;
  const { devicesStore, groupsStore } = useStores();
  const device = devicesStore.getDevice(id);
  if (device) return <DeviceTimer deepTileType={deepTileType} device={device} format={format} />;
  const group = groupsStore.getGroup(id);
  return group ? <GroupTimer deepTileType={deepTileType} format={format} group={group} /> : null;
});
