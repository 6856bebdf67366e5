/*
 * Turns a device into a list row with picture, name and one line of text below. The row observes
 * the device it reads, so a change of its state can redraw this row without its parent. State text
 * comes from getStatusText, and the two show flags choose between it and the kind of device.
 */
import { observer } from "mobx-react-lite";
import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { StyleSheet } from "react-native";
import { Image, ListItem } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { describeDeviceType } from "@/devices/helpers";

export interface DeviceListItemProps {
  device: Device;
  onPress?: () => void;
  separator?: boolean;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  /** Without it, the row says of what kind the device is; with `showStatus`, its state as well. */
  showSubtitle?: boolean;
  showStatus?: boolean;
}

const styles = StyleSheet.create({ box: { width: 46 }, picture: { width: 48, height: 48 } });

/**
 * An update outranks the connection: with online false and updating true the text is
 * "common.updatingEllipsis", not "common.offline". The picture goes by online alone, so it is
 * still dimmed in that case.
 */
export function getStatusText({ online, updating }: Device): TranslationKey {
  if (updating) return "common.updatingEllipsis";
  return online ? "common.online" : "common.offline";
}

/** A device in a list, as it is right now. */
export const DeviceListItem = observer(function DeviceListItem(props: DeviceListItemProps) {
  const { device, separator = true, testID = "deviceListItem", showSubtitle = true, showStatus } = props;
  const looks = useTheme().styles;
  // Without a model or its icon, both the picture and the box that would hold it are left out.
  const icon = device.fullModel?.icon;
  const status = translate(getStatusText(device));
  const kind = `${describeDeviceType(device.deviceType)} `;
  return (
    <ListItem
      leftContent={
        icon && <Image source={{ uri: icon }} style={[styles.picture, !device.online && looks.disabled]} />
      }
      leftContentStyle={icon ? styles.box : undefined}
      onPress={props.onPress}
      separators={separator}
      style={props.containerStyle}
      subtitle={showSubtitle ? status : showStatus ? `${kind}. ${status}` : kind}
      subtitleStyle={props.subtitleStyle}
      testID={testID}
      title={device.name}
      titleStyle={props.titleStyle}
    />
  );
});
