/*
 * Shows the household's devices in a sectioned list, one section per location, with headings that
 * fold. Devices and locations come from the stores, and the set of folded locations is kept here.
 * On drawing, these are combined into sections, which feed both the list and the calculation of
 * row positions. A press on a heading changes the set, and the next drawing builds the sections
 * again.
 */
import { observer } from "mobx-react-lite";
import { type ReactElement, useCallback, useState } from "react";
import { SectionList, StyleSheet } from "react-native";
import { CloudWait, RefreshLoader, Text } from "@/components";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { DeviceRow } from "./DeviceRow";
import { NoDevices, useEmptyStateMetadata } from "./emptyStates";
import { FoldHeader } from "./FoldHeader";
import {
  getLocationSections,
  idOf,
  LONG_LIST,
  type LocationSection,
  placeSectionRow,
  useHouseholdDevices,
  useIsTabInFront,
  useRowHeight,
} from "./householdLists";
import { useRefresh } from "./useRefresh";

interface LocationDevicesProps {
  layout: "list" | "tabs";
  /** Chooses and orders the devices of a location; the location's order otherwise. */
  arrange?: (devices: readonly Device[]) => readonly Device[];
  footer?: ReactElement;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  nothing: { minHeight: 40, paddingHorizontal: 16, fontStyle: "italic", opacity: 0.4 },
});

const log = new VornixLogger({ name: "DevicesByLocation" });

const asTheyAre = (devices: readonly Device[]) => devices;

interface LocationSectionHeaderProps {
  item: { section: LocationSection };
  /** In a household with one location, its name says nothing. */
  suppressSectionHeader: boolean;
  onSectionChevronPressed: (locationId: string) => void;
}

/**
 * Suppressing the heading also drops the note about an empty location. The note is hidden as well
 * while the section is folded.
 */
export function LocationSectionHeader(props: LocationSectionHeaderProps) {
  const { locationId, locationName, sectionExpanded, hasNoDevices } = props.item.section;
  if (props.suppressSectionHeader) return null;
  return (
    <>
      <FoldHeader
        isOpen={sectionExpanded}
        onToggle={() => props.onSectionChevronPressed(locationId)}
        testID={`devices_locationSectionHeader_${locationName}`}
        title={locationName}
      />
      {hasNoDevices && sectionExpanded && <Text style={styles.nothing} tx="devices.locationHasNoDevices" />}
    </>
  );
}

/** The devices of the household under the names of their locations. */
export const LocationDevices = observer(function LocationDevices({
  layout,
  arrange = asTheyAre,
  footer,
}: LocationDevicesProps) {
  const { devicesStore, locationStore } = useStores();
  const devices = useHouseholdDevices();
  const isInFront = useIsTabInFront();
  const { rowHeight, onLayout } = useRowHeight();
  const emptyStateMetadata = useEmptyStateMetadata(layout);
  // Holds the folded locations rather than the open ones, so a location that is added later starts
  // open.
  const [collapsed, setCollapsed] = useState<ReadonlySet<string>>(new Set());
  const refresh = useRefresh({
    isFetching: devicesStore.attempting || devicesStore.attemptingModels || locationStore.isFetchingLocations,
    // The models are requested alongside, but the returned promise covers just the two lists.
    // Their progress enters through attemptingModels above.
    fetch: () => {
      devicesStore.getDeviceModels();
      return Promise.all([devicesStore.fetchDeviceList(), locationStore.listLocations()]);
    },
    log,
    failure: "error fetching devices, models, or locations: ",
  });
  // Works from the previous set and not from a captured one, which lets the callback keep one
  // identity with no dependencies.
  const toggle = useCallback((locationId: string) => {
    setCollapsed((before) => {
      // React compares state by reference, so the set is copied and not changed in place.
      const after = new Set(before);
      // Deleting returns false when the identifier was absent, and then it is added. From a set
      // holding A, toggling A gives an empty set, and toggling it again gives A back.
      if (!after.delete(locationId)) after.add(locationId);
      return after;
    });
  }, []);

  const { locations } = locationStore;
  // Passed to the position calculation as well as to the heading: if the two disagreed, rows would
  // be placed as though headings took a different amount of room.
  const hasHeaders = locations.length > 1;
  const sections = isInFront ? getLocationSections(locations, devices, collapsed, arrange) : [];
  // Waiting comes before the empty state, because an empty list means nothing until a fetch is
  // counted. These returns stand after the hooks, which must run in the same order on each
  // drawing.
  if (devicesStore.deviceListFetches === 0) return <CloudWait />;
  if (devices.length === 0) return <NoDevices emptyStateMetadata={emptyStateMetadata} />;
  // Every household has one.
  if (locations.length === 0) return <CloudWait />;
  // The index passed to renderItem counts within a section, so the first row of a section reports
  // its height and the numbers in the test identifiers start again at 0.
  return (
    <SectionList
      {...LONG_LIST}
      getItemLayout={placeSectionRow(sections, rowHeight, hasHeaders)}
      keyExtractor={idOf}
      ListFooterComponent={footer}
      refreshControl={<RefreshLoader {...refresh} />}
      renderItem={({ item, index }) => (
        <DeviceRow
          device={item}
          onLayout={index === 0 ? onLayout : undefined}
          testID={`devices_deviceLanding_listItem${index}`}
        />
      )}
      renderSectionHeader={({ section }) => (
        <LocationSectionHeader
          item={{ section }}
          onSectionChevronPressed={toggle}
          suppressSectionHeader={!hasHeaders}
        />
      )}
      sections={sections}
      stickySectionHeadersEnabled
      style={styles.list}
    />
  );
});
