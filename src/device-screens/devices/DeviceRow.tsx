import { memo } from "react";
import { View, type ViewProps } from "react-native";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { DeviceListItem, type DeviceListItemProps } from "./DeviceListItem";

interface DeviceRowProps extends Pick<DeviceListItemProps, "separator" | "showStatus" | "showSubtitle"> {
  device: Device;
  testID: string;
  onLayout?: ViewProps["onLayout"];
}

/** Opens the device. A list that scrolls draws its rows again and again; this one then stays as it is. */
export const DeviceRow = memo(function DeviceRow({ device, onLayout, ...look }: DeviceRowProps) {
  const navigation = useAppNavigation();
  return (
    <View onLayout={onLayout}>
      <DeviceListItem
        {...look}
        device={device}
        onPress={() => navigation.navigate("deviceLanding", { vornixDeviceId: device.id })}
      />
    </View>
  );
});
