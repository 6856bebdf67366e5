/*
 * Draws sections of devices with a checkbox on each row and a closing text below. It holds no
 * choice of its own: the caller passes the ticked ids in, a press reports one id back, and the
 * tick changes only when new `selectedIds` arrive. Sections without devices are filtered out
 * before drawing, so their headings vanish as well.
 */
import { SectionList, StyleSheet, View } from "react-native";
import { Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import type { Device } from "@/devices";
import { GroupDeviceRow } from "./GroupDeviceRow";

interface DeviceSection {
  titleTx: TranslationKey;
  titleID: string;
  descriptionTx?: TranslationKey;
  data: readonly Device[];
}

interface GroupDeviceListProps {
  /** Those without devices are left out. */
  sections: readonly DeviceSection[];
  /** The object ids of those that are ticked. */
  selectedIds: readonly string[];
  /**
   * Gets `vornixDeviceByObjectId`, the id that `selectedIds` is searched for. The plain `id` of a
   * device serves only as row key and in the test id, so the two must not be mixed up.
   */
  onPress: (objectId: string) => void;
  /** What follows the list. */
  contextTx: TranslationKey;
  contextID: string;
  disabled?: boolean;
}

const styles = StyleSheet.create({
  list: { paddingBottom: 40 },
  description: { marginHorizontal: 16, marginBottom: 8 },
  context: { margin: 24, textAlign: "center" },
});

/** Devices to be ticked as the members of a group. */
export function GroupDeviceList(props: GroupDeviceListProps) {
  const { sections, selectedIds, onPress, contextTx, contextID, disabled = false } = props;
  const theme = useTheme();
  // The list skips drawing while its props are shallowly equal, and ticks are no part of
  // `sections`. `extraData` tells it of them, so a changed choice must come as a new array, not as
  // the old one altered in place.
  return (
    <SectionList
      contentContainerStyle={styles.list}
      extraData={selectedIds}
      keyExtractor={({ id }) => id}
      ListFooterComponent={
        <Text preset="subtitle" style={styles.context} testID={contextID} tx={contextTx} />
      }
      renderItem={({ item: device }) => (
        <GroupDeviceRow
          device={device}
          disabled={disabled}
          isSelected={selectedIds.includes(device.vornixDeviceByObjectId)}
          onPress={() => onPress(device.vornixDeviceByObjectId)}
          testID={`groupDeviceList_${device.id}`}
        />
      )}
      renderSectionHeader={({ section }) => (
        <View>
          <Text
            accessibilityRole="header"
            style={theme.styles.contentTitle}
            testID={section.titleID}
            tx={section.titleTx}
          />
          {section.descriptionTx && (
            <Text
              preset="subtitle"
              style={styles.description}
              testID="groupDeviceList_description_text"
              tx={section.descriptionTx}
            />
          )}
        </View>
      )}
      sections={sections.filter(({ data }) => data.length > 0)}
      stickySectionHeadersEnabled={false}
    />
  );
}
