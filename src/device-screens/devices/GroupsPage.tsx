/*
 * Shows the household's groups, or a waiting or empty state in their place. It reads both stores,
 * since a group row also names devices, and a refresh fetches both lists together. The section
 * below does the folding and the scrolling.
 */
import { observer } from "mobx-react-lite";
import { memo } from "react";
import { CloudWait } from "@/components";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Group } from "@/devices";
import { DeviceGroupListSection } from "./DeviceGroupListSection";
import { NoDeviceGroups } from "./emptyStates";
import { GroupListItem } from "./GroupListItem";
import { useIsTabInFront } from "./householdLists";
import { useRefresh } from "./useRefresh";

const log = new VornixLogger({ name: "DevicesTabView" });

/**
 * The list gets a new renderItem on each drawing of the page; memo keeps a row whose group is the
 * same object from being drawn again for that.
 */
const GroupRow = memo(function GroupRow({ group }: { group: Group }) {
  const navigation = useAppNavigation();
  return (
    <GroupListItem
      group={group}
      onPress={() => navigation.navigate("groupLanding", { groupId: group.id })}
      testId={`deviceGroupListSection_group_listItem${group.id}`}
    />
  );
});

/**
 * The copy reads the whole observable array during drawing and gives the list a new reference, by
 * which it notices changed contents.
 */
const asTheyAre = (groups: readonly Group[]) => groups.slice();

interface GroupsPageProps {
  /** Chooses and orders the groups; the store's order otherwise. */
  arrange?: (groups: readonly Group[]) => readonly Group[];
}

/** The groups of the household. */
export const GroupsPage = observer(function GroupsPage({ arrange = asTheyAre }: GroupsPageProps) {
  const { devicesStore, groupsStore } = useStores();
  const { groups } = groupsStore;
  const isInFront = useIsTabInFront();
  const refresh = useRefresh({
    isFetching:
      devicesStore.attempting ||
      devicesStore.attemptingModels ||
      groupsStore.attempting ||
      groupsStore.attemptingModels,
    fetch: () => Promise.all([devicesStore.fetchDeviceList(), groupsStore.fetchGroupList()]),
    log,
    failure: "error fetching devices, models, groups or group models: ",
  });
  // Checked before the empty state, so that groups not yet fetched are not reported as none.
  if (devicesStore.deviceListFetches === 0 || groupsStore.groupListFetches === 0) return <CloudWait />;
  if (groups.length === 0) return <NoDeviceGroups />;
  // Out of front the data is empty, which leaves just the heading and no rows to keep up to date.
  return (
    <DeviceGroupListSection
      data={isInFront ? arrange(groups) : []}
      refresh={refresh}
      renderItem={({ item }) => <GroupRow group={item} />}
      testID="deviceGroupListSection_group"
      titleTx="deviceGroupListing.myGroups"
    />
  );
});
