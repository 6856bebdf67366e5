/*
 * Shows devices grouped by location, with a checkbox for each device and one for each whole
 * section. The parent owns the selection; on each render the sections are worked out anew from the
 * store and the selected ids. Presses go back through setSelectedDevices as updater functions, and
 * the counts and ticks follow from the next render. Since the component is an observer and reads
 * the store while rendering, changes to the observable data it reads show up too.
 */
import { observer } from "mobx-react-lite";
import { type Dispatch, type SetStateAction, useCallback, useMemo } from "react";
import { SectionList, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { LocationStore } from "@/auth/stores/types";
import { toggled } from "@/common/toggled";
import { Checkbox, Text } from "@/components";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { LocationDeviceListItem } from "./LocationDeviceListItem";

/**
 * A snapshot for one render. The counts are derived from `data`, so they can't be changed apart
 * from it.
 */
interface Section {
  locationName: string;
  selectedCount: number;
  totalCount: number;
  data: readonly {
    id: string;
    name: string;
    deviceType: string;
    icon?: string;
    selected: boolean;
  }[];
}

/** The known devices of each of these locations that has any. */
function getDeviceSections(
  { locations, getDeviceInfoById }: Pick<LocationStore, "locations" | "getDeviceInfoById">,
  locationIds: readonly string[],
  selectedDevices: readonly string[],
): Section[] {
  // Sections come in the order of the store, not in that of locationIds, and an id the store
  // doesn't have adds no section. The lookup is taken off the store and called as a plain
  // function, so it must work without `this`.
  return locations
    .filter(({ locationId }) => locationIds.includes(locationId))
    .map(({ displayName, devices }) => {
      // An empty array drops an id without known details. Of the devices a, b and c with b
      // unknown, two rows remain and totalCount is 2, so the section can still become fully
      // selected.
      const data = devices.flatMap((id) => {
        const device = getDeviceInfoById(id);
        if (!device) return [];
        const { displayName: name, deviceType, icon } = device;
        return [{ id, name, deviceType, icon, selected: selectedDevices.includes(id) }];
      });
      const selectedCount = data.filter(({ selected }) => selected).length;
      // Sections without devices are dropped below. Kept, they would have 0 of 0 selected, which
      // the header's comparison would show as a ticked box.
      return { locationName: displayName, selectedCount, totalCount: data.length, data };
    })
    .filter(({ totalCount }) => totalCount > 0);
}

/** All of a section, or none of it when all are selected already. */
function toggleSection(selected: readonly string[], { data }: Pick<Section, "data">): string[] {
  // For a section of a, b and c with a and x selected, b and c are missing and the result is a, x,
  // b, c. Toggled again, nothing is missing and only x is left: ids of other sections are kept
  // both ways, and none is added twice.
  const ids = data.map(({ id }) => id);
  const missing = ids.filter((id) => !selected.includes(id));
  return missing.length === 0 ? selected.filter((id) => !ids.includes(id)) : [...selected, ...missing];
}

interface LocationDeviceSectionListProps {
  title?: string;
  subtitle?: string;
  /** Stands in the place of the list when it would have no devices. */
  emptyText?: string;
  selectedDevices: readonly string[];
  setSelectedDevices: Dispatch<SetStateAction<readonly string[]>>;
  /** The ids of those whose devices show. */
  locations: readonly string[];
  contentContainerStyle?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  // Rows have some space of their own at the sides.
  page: { paddingHorizontal: 8, paddingVertical: 16 },
  heading: { gap: 8, marginBottom: 16, marginHorizontal: 8 },
  section: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingHorizontal: 8 },
  empty: { marginHorizontal: 8 },
  sectionTitle: { flex: 1 },
});

/** Devices to choose from, by location. */
export const LocationDeviceSectionList = observer(function LocationDeviceSectionList(
  props: LocationDeviceSectionListProps,
) {
  const { title, subtitle, emptyText, selectedDevices, setSelectedDevices } = props;
  const sections = getDeviceSections(useStores().locationStore, props.locations, selectedDevices);

  // The updater starts from the latest selection, so two quick presses don't undo each other. As
  // the function stays the same and the fields of an item are plain values, memo can skip the rows
  // that didn't change, even though the items are rebuilt on each render.
  const toggle = useCallback(
    (id: string) => setSelectedDevices((selected) => toggled(selected, id)),
    [setSelectedDevices],
  );
  // The subtitle shows only together with a title. Without one the value is falsy and the list
  // gets null as its header.
  const heading = useMemo(
    () =>
      title && (
        <View style={styles.heading}>
          <Text accessibilityRole="header" version={2} preset="headline2" text={title} />
          {subtitle ? <Text version={2} text={subtitle} /> : null}
        </View>
      ),
    [title, subtitle],
  );

  return (
    <SectionList
      contentContainerStyle={[styles.page, props.contentContainerStyle]}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={emptyText ? <Text style={styles.empty} text={emptyText} /> : null}
      ListHeaderComponent={heading || null}
      renderItem={({ item }) => <LocationDeviceListItem {...item} onPress={toggle} />}
      renderSectionHeader={({ section }) => {
        const { locationName, selectedCount, totalCount } = section;
        const text = translate("locationDeviceMoveFrom.sectionTitle", {
          locationName,
          selectedCount,
          totalCount,
        });
        // With 1 of 3 selected the box is indeterminate, with 3 of 3 it is ticked, and with none
        // it is neither. The press uses the section of this render only for its ids and takes the
        // selection from the updater.
        return (
          <View style={styles.section}>
            <Text
              accessibilityRole="header"
              version={2}
              preset="headline3"
              text={text}
              style={styles.sectionTitle}
            />
            <Checkbox
              version={2}
              accessibilityLabel={locationName}
              indeterminate={selectedCount > 0 && selectedCount < totalCount}
              onToggle={() => setSelectedDevices((selected) => toggleSection(selected, section))}
              value={selectedCount === totalCount}
            />
          </View>
        );
      }}
      sections={sections}
      stickySectionHeadersEnabled={false}
    />
  );
});
