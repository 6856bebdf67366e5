/*
 * Lets the user tick members in two lists, those who belong to the group and other devices of the
 * same type, and saves the outcome in one request. The choice is kept apart from the group until
 * Update is pressed. Update needs at least two chosen devices and a set that differs from the
 * present members, whatever the order.
 */
import { observer } from "mobx-react-lite";
import { isCancelledError } from "@/common/deferred";
import { useSaving } from "@/common/useSaving";
import { BackHeader, LoadingIndicator, Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { GroupDeviceList } from "./GroupDeviceList";
import { haveSameMembers, sortByName, useMemberChoice } from "./members";
import { usePageGroup } from "./usePageGroup";

/** Changes who belongs to a group. */
export const ManageGroup = observer(function ManageGroup() {
  const { groupId } = useRouteParams("manageGroup");
  const { devicesStore, groupsStore } = useStores();
  const navigation = useAppNavigation();
  const group = usePageGroup(groupId);

  // Object ids, not the ids that serve for navigation; the comparisons below have to use the same
  // kind.
  const memberIds = group?.deviceIds ?? [];
  // The first member speaks for the whole group, as compatible devices share its type.
  const deviceType = group?.devices[0]?.deviceType;
  const others = devicesStore.devices.filter(
    (device) => device.deviceType === deviceType && !memberIds.includes(device.vornixDeviceByObjectId),
  );
  const { selectedIds, toggle, reset } = useMemberChoice(memberIds, devicesStore.devices);

  const { isSaving: isBusy, save: onUpdate } = useSaving(async () => {
    try {
      await group?.updateGroup("devices", [...selectedIds]);
      // Runs after the request has succeeded, so a refused change never reaches the store from
      // here.
      groupsStore.updateDevicesDataInGroup(groupId, group?.data.devices ?? []);
      // The user may have left while the request ran; going back then would close whichever page
      // he is on now.
      if (navigation.isFocused()) navigation.goBack();
    } catch (error) {
      // A cancelled request is no failure to report, and the choice stays as it was.
      if (isCancelledError(error)) return;
      // Drops the user's changes, so that the ticks show the group's actual members again beside
      // the error.
      reset();
      tellFailure(error, { titleTx: "manageGroup.updateErrorTitle", messageTx: "manageGroup.updateError" });
    }
  });

  return (
    <Screen
      header={
        <BackHeader
          headerTx="manageGroup.headerTitle"
          isBusy={isBusy}
          rightButtons={[
            {
              preset: "text",
              tx: "manageGroup.update",
              disabled: isBusy || selectedIds.length < 2 || haveSameMembers(selectedIds, memberIds),
              onPress: () => void onUpdate(),
            },
          ]}
        />
      }
      testID="manageGroup"
    >
      <GroupDeviceList
        contextID="manageGroup_context_label"
        contextTx="manageGroup.pageContext"
        disabled={isBusy}
        onPress={toggle}
        sections={[
          {
            titleTx: "manageGroup.pageTitle",
            titleID: "manageGroup_title_label",
            data: sortByName(group?.devices ?? []),
          },
          {
            titleTx: "manageGroup.compatibleDevices",
            titleID: "manageGroup_compatibleDevices_label",
            data: sortByName(others),
          },
        ]}
        selectedIds={selectedIds}
      />
      {isBusy && <LoadingIndicator />}
    </Screen>
  );
});
