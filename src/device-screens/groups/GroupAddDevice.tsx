/*
 * Lets the user tick further devices of the same type as the one that came with the route, then
 * hands the choice to the naming page. Nothing is created here: the ticked ids, the type and
 * `backRoute` only travel on as route parameters. Next stays disabled below two ticked devices, so
 * the first one alone doesn't make a group.
 */
import { observer } from "mobx-react-lite";
import { BackHeader, ProgressIndicator, Screen } from "@/components";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { usePageDevice } from "../settings/usePageDevice";
import { GroupDeviceList } from "./GroupDeviceList";
import { sortByName, useMemberChoice } from "./members";

/** The second step to a new group: all that are to be in it. */
export const GroupAddDevice = observer(function GroupAddDevice() {
  const { vornixDeviceId, backRoute } = useRouteParams("groupAddDevice");
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  const first = usePageDevice(vornixDeviceId);
  // Empty when the page's device isn't found. The choice then starts with nothing ticked, so Next
  // is disabled at first.
  const deviceType = first?.deviceType ?? "";
  const devices = sortByName(devicesStore.devices.filter((device) => device.deviceType === deviceType));
  // Members are counted by their object id, not by the `vornixDeviceId` of the route;
  // `GroupDeviceList` compares and reports the same kind of id.
  const choice = useMemberChoice(first ? [first.vornixDeviceByObjectId] : [], devices);

  // Leaves out `updateGroupName`, by which `GroupName` tells a new group from a renaming.
  const onNext = () =>
    navigation.navigate("groupName", { vornixDeviceIds: choice.selectedIds, deviceType, backRoute });

  return (
    <Screen
      header={
        <BackHeader
          headerTx="groupAddDevice.headerTitle"
          rightButtons={[
            {
              preset: "text",
              tx: "groupAddDevice.next",
              disabled: choice.selectedIds.length < 2,
              onPress: onNext,
            },
          ]}
        />
      }
      testID="groupAddDevice"
    >
      <ProgressIndicator
        accessibilityLabel={translate("groupAddDevice.headerTitle")}
        max={100}
        min={0}
        value={100}
      />
      <GroupDeviceList
        contextID="groupDeviceList_context_text"
        contextTx="groupAddDevice.pageContext"
        onPress={choice.toggle}
        sections={[
          {
            titleTx: "groupAddDevice.pageTitle",
            titleID: "groupDeviceList_title_text",
            descriptionTx: "groupAddDevice.pageDescription",
            data: devices,
          },
        ]}
        selectedIds={choice.selectedIds}
      />
    </Screen>
  );
});
