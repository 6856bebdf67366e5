/*
 * Lists the account's devices, each with a way to its page and, where possible, a switch. The list
 * and its rows are observers, so a change in the store or in a device shows without a reload. An
 * empty list has two meanings, which the number of list fetches tells apart.
 */
import { observer } from "mobx-react-lite";
import { FlatList, StyleSheet, View } from "react-native";

import { CloudWait, EmptyState, Header, Screen, Switch, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type Device, useStores } from "@/devices";
import { getMainTileActionTranslator } from "@/devices/control";
import { getObstacle, isSwitched, switchDevice } from "@/devices/control/mainSwitch";

/**
 * The names fill the row up to the switch, which stays outside their touchable area, so that
 * switching doesn't open the device's page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 56, borderBottomWidth: 1 },
  names: { flex: 1, minHeight: 56, justifyContent: "center" },
});

const DeviceRow = observer(function DeviceRow({ device }: { device: Device }) {
  const { cm, spacing } = useTheme();
  const navigation = useAppNavigation();
  // Names the text that says why the device can't be switched now. While there is one, it is shown
  // under the name and the switch is left out.
  const obstacle = getObstacle(device);
  return (
    <View style={[styles.row, { borderColor: cm.outlinevariant, paddingHorizontal: spacing.sizes[4] }]}>
      <Touchable
        onPress={() => navigation.navigate("deviceLanding", { vornixDeviceId: device.id })}
        style={styles.names}
      >
        <Text text={device.name} />
        {obstacle && <Text preset="subtitle" tx={obstacle} />}
      </Touchable>
      {isSwitched(device) && !obstacle && (
        <Switch
          accessibilityLabel={device.name}
          onToggle={(isOn) => void switchDevice(device, isOn)}
          value={getMainTileActionTranslator(device).active}
        />
      )}
    </View>
  );
});

/** The devices of the account, as they are right now. */
export const Devices = observer(function Devices() {
  const { devicesStore } = useStores();
  // Devices at hand are shown whatever the count says. With none, a count above 0 means that the
  // account is empty, and 0 that the page still waits for the cloud.
  const { devices, deviceListFetches } = devicesStore;

  return (
    <Screen header={<Header version={2} headerTx="home.devicesTabLabel" />} testID="devices">
      {devices.length > 0 ? (
        <FlatList
          data={devices}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <DeviceRow device={item} />}
        />
      ) : deviceListFetches > 0 ? (
        <EmptyState state={{ subtitleTx: "emptyTabs.devices" }} version={2} />
      ) : (
        <CloudWait />
      )}
    </Screen>
  );
});
