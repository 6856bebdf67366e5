/*
 * Draws one device with its picture, type and name, as a row to press. `isSelected` decides the
 * right side: undefined gives an arrow that leads on, while true or false gives a checkbox. False
 * and left out are therefore not the same.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { ListItem } from "@/components";
import type { Device } from "@/devices";
import { describeDeviceType } from "@/devices/helpers";

interface GroupDeviceRowProps {
  device: Device;
  /** Shows a checkbox. */
  isSelected?: boolean;
  disabled?: boolean;
  /**
   * Serves the row and its checkbox alike, so pressing either has the same effect.
   */
  onPress: () => void;
  testID: string;
}

const PICTURE_SIDE = 48;
const styles = StyleSheet.create({ picture: { width: PICTURE_SIDE, height: PICTURE_SIDE } });

/** A device that can be put into a group. */
export const GroupDeviceRow = observer(function GroupDeviceRow(props: GroupDeviceRowProps) {
  const { device, isSelected, disabled, onPress, testID } = props;
  return (
    <ListItem
      version={2}
      disabled={disabled}
      leftImg={device.fullModel?.icon}
      leftImgStyle={styles.picture}
      onPress={onPress}
      rightItem={
        isSelected === undefined
          ? { type: "icon", iconName: "chevronRight" }
          : { type: "checkbox", value: isSelected, onToggle: onPress }
      }
      separators
      subtitle={describeDeviceType(device.deviceType)}
      testID={testID}
      title={device.name}
    />
  );
});
