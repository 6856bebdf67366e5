import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { FlatList, StyleSheet, View } from "react-native";

import { EmptyState, Header, LoadingIndicator, Screen, Switch, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type Device, DeviceType, useStores } from "@/devices";
import { getMainTileActionTranslator } from "@/devices/control";
import { switchDevice } from "./switchDevice";

const SWITCHED_TYPES: readonly string[] = [DeviceType.PLUG, DeviceType.OUTLET, DeviceType.SWITCH];

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 56, borderBottomWidth: 1 },
  names: { flex: 1, minHeight: 56, justifyContent: "center" },
});

const DeviceRow = observer(function DeviceRow({ device }: { device: Device }) {
  const { cm, spacing } = useTheme();
  const navigation = useAppNavigation();
  const hasSwitch = SWITCHED_TYPES.includes(device.deviceType);
  return (
    <View style={[styles.row, { borderColor: cm.outlinevariant, paddingHorizontal: spacing.sizes[4] }]}>
      <Touchable
        onPress={() => navigation.navigate("deviceLanding", { vornixDeviceId: device.id })}
        style={styles.names}
      >
        <Text text={device.name} />
        {!device.online && <Text preset="subtitle" tx="tiles.plug.offline" />}
      </Touchable>
      {hasSwitch && device.online && (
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
  const { devices, deviceListFetches, attempting } = devicesStore;

  useEffect(() => {
    devicesStore.getDeviceList();
  }, [devicesStore]);

  return (
    <Screen header={<Header headerTx="home.devicesTabLabel" />} testID="devices">
      {devices.length > 0 ? (
        <FlatList
          data={devices}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <DeviceRow device={item} />}
        />
      ) : deviceListFetches > 0 ? (
        <EmptyState state={{ subtitleTx: "emptyTabs.devices" }} version={2} />
      ) : (
        attempting && <LoadingIndicator />
      )}
    </Screen>
  );
});
