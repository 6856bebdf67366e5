/*
 * Gathers what a group's tile needs: the state of its members, a level drag, a timer line and the
 * props of its frame. The translator made from the group feeds all of these. Switching by the icon
 * and dragging share one failure handler, which is built from the group and its texts.
 */
import { useMemo } from "react";
import { attempt } from "@/core/attempt";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Group } from "@/devices";
import { tellFailedMembers, useDeviceTimer } from "@/devices/control";
import { getTimersLine } from "./groupLines";
import { type GroupTileActionTranslator, getGroupTileActionTranslator } from "./groupTranslator";
import { useLevelDrag } from "./useLevelDrag";

interface GroupTileOptions {
  group: Group;
  editing: boolean;
  texts: "tiles.lightGroup" | "tiles.switchGroup" | "tiles.plugGroup";
  deepTileType: string;
}

/** No member can be reached. */
const isOutOfReach = (status: GroupTileActionTranslator) =>
  status.allDevicesUpdating || status.allDevicesOffline || status.offlineAndUpdateOnly;

/** What the tiles of all groups have in common. */
export function useGroupTile({ group, editing, texts, deepTileType }: GroupTileOptions) {
  const navigation = useAppNavigation();
  // Made anew only when another group object is passed in.
  const status = useMemo(() => getGroupTileActionTranslator(group), [group]);
  const onFailure = tellFailedMembers(group, texts);
  const disabled = isOutOfReach(status);

  const { displayTime } = useDeviceTimer(group, status.allDevicesOn, undefined, status);
  // The range of the drag comes from the group's translator, not from the hook's defaults of 1 to
  // 100.
  const drag = useLevelDrag(status, { min: status.minLevel, max: status.maxLevel, onFailure });

  // While timers are active, a count of 0 is raised to 1, so the line is never asked for zero
  // running timers; without active ones it gets 0.
  return {
    status,
    drag,
    timersLine: disabled
      ? undefined
      : getTimersLine(
          displayTime,
          status.hasActiveTimerDevices ? Math.max(status.activeTimerDevicesCount, 1) : 0,
        ),
    /** Some members can be reached, and some can't. */
    needsAttention: !status.allDevicesOffline && status.offlineOrUpdateOnly,
    frame: {
      active: status.active,
      disabled,
      editing,
      groupDevicesCount: group.deviceIds.length,
      showBottomBand: true,
      title: group.name,
      onIconPress(): void {
        if (disabled || editing) return;
        void attempt(status.setActive(!status.active), onFailure);
      },
      onPress: () => navigation.navigate("deepTile", { id: group.id, deepTileType }),
    },
  };
}
