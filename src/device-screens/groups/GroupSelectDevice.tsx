/*
 * Lists the household's groupable devices by name and lets the user pick the one a new group
 * starts from. A press goes on to the page for adding others when at least one more candidate has
 * the same device type; otherwise an alert says that nothing compatible is there and the user
 * stays here. The list is worked out anew on each render from the observed store, so it follows
 * devices that come and go.
 */
import { observer } from "mobx-react-lite";
import { FlatList, StyleSheet } from "react-native";
import { BackHeader, ProgressIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { Alert } from "@/platform/alert";
import { GroupDeviceRow } from "./GroupDeviceRow";
import { sortByName } from "./members";

const styles = StyleSheet.create({ description: { marginHorizontal: 16, marginBottom: 8 } });

/** The first step to a new group: a device, whose type decides which others can join. */
export const GroupSelectDevice = observer(function GroupSelectDevice() {
  // Merely handed on to the next page; nothing here reads it.
  const { backRoute } = useRouteParams("groupSelectDevice");
  const { devicesStore } = useStores();
  const theme = useTheme();
  const navigation = useAppNavigation();
  // The press handler counts within this list too, so a device that can't be grouped never makes
  // another one look compatible.
  const candidates = sortByName(devicesStore.devices.filter(({ isGroupable }) => isGroupable));

  const select = ({ id, deviceType, displayableDeviceType }: Device) => {
    // The pressed device is a candidate itself and counts as one, hence more than 1. With two
    // devices of type A and one of type B, pressing an A counts 2 and goes on, while pressing the
    // B counts 1 and brings the alert.
    if (candidates.filter((device) => device.deviceType === deviceType).length > 1) {
      navigation.navigate("groupAddDevice", { vornixDeviceId: id, backRoute });
      return;
    }
    Alert.alert(
      translate("groupSelectDevice.compatibleAlertTitle"),
      translate("groupSelectDevice.compatibleAlertContent", {
        deviceType: displayableDeviceType,
      }),
      [{ text: translate("groupSelectDevice.okay") }],
    );
  };

  return (
    <Screen header={<BackHeader headerTx="groupSelectDevice.headerTitle" />} testID="groupSelectDevice">
      <ProgressIndicator
        accessibilityLabel={translate("groupSelectDevice.headerTitle")}
        max={100}
        min={0}
        value={50}
      />
      <FlatList
        data={candidates}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={
          <>
            <Text
              accessibilityRole="header"
              style={theme.styles.contentTitle}
              testID="groupSelectDevice_title_text"
              tx="groupSelectDevice.selectDevice"
            />
            <Text
              preset="subtitle"
              style={styles.description}
              testID="groupSelectDevice_description_text"
              tx="groupSelectDevice.selectDeviceDescription"
            />
          </>
        }
        renderItem={({ item: device }) => (
          <GroupDeviceRow
            device={device}
            onPress={() => select(device)}
            testID={`groupSelectDevice_listItem_${device.id}`}
          />
        )}
      />
    </Screen>
  );
});
