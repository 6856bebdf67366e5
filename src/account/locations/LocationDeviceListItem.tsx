/*
 * Draws one device as a row with its picture, name and translated type, and with a tick mark where
 * choosing applies. It keeps no state: a press hands the id to the parent, which owns the
 * selection and passes the new `selected` back down.
 */
import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Image, ListItem } from "@/components";
import { CheckboxMark } from "@/components/toggles/Checkbox";
import { isTranslationKey, translate } from "@/core/i18n";

interface LocationDeviceListItemProps {
  id: string;
  name: string;
  deviceType: string;
  /** The address of a picture. */
  icon?: string;
  /** Without it the device can't be chosen. */
  selected?: boolean;
  /**
   * Gets the id, so that a list can give the same function to all its rows. A new function on each
   * render would defeat memo.
   */
  onPress?: (id: string) => void;
  style?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44 },
  // In line with the box of the section.
  box: { marginRight: 8 },
});

function describeType(type: string): string {
  // A type "lamp" looks for "deviceType.lamp"; when there is no such key, the row shows the text
  // for an unknown type.
  const key = `deviceType.${type}`;
  return translate(isTranslationKey(key) ? key : "deviceType.unknown");
}

export const LocationDeviceListItem = memo(function LocationDeviceListItem(
  props: LocationDeviceListItemProps,
) {
  const { id, icon, selected, onPress } = props;
  return (
    <ListItem
      accessibilityRole={selected === undefined ? undefined : "checkbox"}
      accessibilityState={selected === undefined ? undefined : { checked: selected }}
      leftContent={
        <View style={styles.icon}>{icon ? <Image source={{ uri: icon }} style={styles.icon} /> : null}</View>
      }
      onPress={onPress && (() => onPress(id))}
      rightContent={
        selected !== undefined && (
          <View style={styles.box}>
            <CheckboxMark value={selected} />
          </View>
        )
      }
      style={props.style}
      subtitle={describeType(props.deviceType)}
      testID={`locationDevice_${id}_listItem`}
      title={props.name}
    />
  );
});
