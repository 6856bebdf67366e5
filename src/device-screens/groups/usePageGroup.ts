import { useStores } from "@/core/rootStore";
import type { Group } from "@/devices";
import { useHomeWithout } from "../useHomeWithout";

/** The group of an observing page, which leads home once the household no longer has the group. */
export function usePageGroup(groupId: string): Group | undefined {
  const group = useStores().groupsStore.getGroup(groupId);
  useHomeWithout(group);
  return group;
}
