/*
 * Shows the devices of one home and leads to the pages that move them. The home comes from the
 * route's id and its devices are looked up in the location store by id, so the list follows the
 * store. The page moves nothing itself: its edit button opens an action sheet, and each choice
 * there logs its event and navigates with the same `locationId`.
 */
import { observer } from "mobx-react-lite";
import { useFreshAccount } from "@/auth";
import { BackHeader, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { showActionSheet } from "@/platform/actionSheet";
import { LocationDeviceListItem } from "./LocationDeviceListItem";
import { usePageLocation } from "./usePageLocation";

/** What is in a home, with the ways to bring devices in and to take them out. */
export const LocationDeviceList = observer(function LocationDeviceList() {
  const { locationId } = useRouteParams("locationDeviceList");
  const { getDeviceInfoById } = useStores().locationStore;
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const location = usePageLocation(locationId);
  useFreshAccount();

  const edit = () => {
    Analytics.logTimedEvent(AnalyticsEvent.EDIT_DEVICES_AT_LOCATION_TAP);
    // These stand in the same order as the sheet's options, since the chosen index picks the
    // action. A new action needs its text at the same place, before the cancel text.
    const choices = [
      () => {
        Analytics.logTimedEvent(AnalyticsEvent.ADD_DEVICES_FROM_ANOTHER_LOCATION_TAP);
        navigation.navigate("locationDeviceMoveFrom", { locationId });
      },
      () => {
        Analytics.logTimedEvent(AnalyticsEvent.MOVE_DEVICES_TO_ANOTHER_LOCATION_TAP);
        navigation.navigate("locationDeviceMoveTo", { locationId });
      },
    ];
    // Cancel has index 2, one past the last action, so `choices[2]` is undefined and nothing runs.
    // A callback without an index gets the same number by default.
    showActionSheet(
      {
        title: translate("locationDeviceList.editActionSheetTitle"),
        options: [
          translate("locationDeviceList.editActionMoveFrom"),
          translate("locationDeviceList.editActionMoveTo"),
          translate("common.cancel"),
        ],
        cancelButtonIndex: choices.length,
      },
      (index = choices.length) => choices[index]?.(),
    );
  };

  // While the home is not found, `location?.devices.length` is undefined and not 0. The page then
  // shows neither the text for an empty home nor any devices.
  return (
    <Screen
      preset="scroll"
      header={
        <BackHeader
          headerTx="locationDeviceList.header"
          rightButtons={[{ preset: "text", tx: "locationDeviceList.editLabel", onPress: edit }]}
        />
      }
      contentStyle={{ paddingHorizontal: spacing.sizes[2], paddingVertical: spacing.sizes[4] }}
      testID="locationDeviceList"
    >
      <Text
        accessibilityRole="header"
        version={2}
        preset="headSection"
        text={location?.displayName}
        style={{ marginHorizontal: spacing.sizes[2] }}
      />
      {location?.devices.length === 0 && (
        <Text tx="locationDeviceList.listEmpty" style={{ margin: spacing.sizes[2] }} />
      )}
      {location?.devices.map((id) => {
        // An id that the store has no device for draws no row, though it still counts as a device
        // for the check above.
        const device = getDeviceInfoById(id);
        return (
          device && (
            <LocationDeviceListItem
              key={id}
              id={id}
              name={device.displayName}
              deviceType={device.deviceType}
              icon={device.icon}
            />
          )
        );
      })}
    </Screen>
  );
});
