/*
 * Draws a group as a list row: an icon with a count, the group's name, and the names of its
 * members joined by commas. The count comes from the group's own record and the names from the
 * devices store, so the two can differ.
 */
import { observer } from "mobx-react-lite";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { Badge, BadgeSize, BadgeType, Icon, ListItem } from "@/components";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import type { Group } from "@/devices";

interface GroupListItemProps {
  group: Group;
  onPress?: () => void;
  separator?: boolean;
  testId?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

/**
 * The icon of 38 sits at the bottom of a box of 50, which leaves 12 above it for the badge. The
 * badge is positioned absolutely and so does not push the icon.
 */
const styles = StyleSheet.create({
  box: { width: 50, height: 50, justifyContent: "flex-end" },
  badge: { position: "absolute", top: 0, right: 0 },
});

const ICON_SIZE = 38;

/** A group in a list, with the names of its members. */
export const GroupListItem = observer(function GroupListItem(props: GroupListItemProps) {
  const { group, separator = true, testId = "groupListItem" } = props;
  const { cm } = useTheme();
  const { devicesStore } = useStores();
  // By its record: a member that the household no longer has still counts.
  const memberIds = group.data.devices;
  // Looked up while drawing, so the observer can follow changes in the store. The optional access
  // below allows for an entry without a device.
  const members = devicesStore.getDevicesByVornixDeviceObjectIds(memberIds);
  return (
    <ListItem
      leftContent={
        <View style={styles.box}>
          {group.fullModel && <Icon color={cm.onsurface} name="deviceGroup" size={ICON_SIZE} />}
          <Badge
            content={memberIds.length}
            size={BadgeSize.TINY}
            style={styles.badge}
            variant={BadgeType.NUMBER}
          />
        </View>
      }
      onPress={props.onPress}
      separators={separator}
      style={props.containerStyle}
      subtitle={members.map((member) => member?.name ?? "").join(", ")}
      subtitleStyle={props.subtitleStyle}
      testID={testId}
      title={group.name}
      titleStyle={props.titleStyle}
    />
  );
});
