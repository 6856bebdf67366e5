/*
 * Composes the devices page in four layouts: one flat list, a list by location, and two that put
 * devices and groups behind tabs. Each sits in a `DevicesFrame`, whose `onAdd` either goes
 * straight to pairing or comes from `useAdding`. The stores supply the data and observers redraw
 * when it changes; the lists drawn here refresh through `useDevicesRefresh`. The layout with both
 * locations and tabs also sends new devices to an only location.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { FlatList, StyleSheet } from "react-native";
import { CloudWait, RefreshLoader } from "@/components";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useAddButtonPress } from "@/devices";
import { autoAssignDevicesToLocation } from "./autoAssign";
import { DeviceGroupListSection } from "./DeviceGroupListSection";
import { DeviceRow } from "./DeviceRow";
import { DevicesFrame } from "./DevicesFrame";
import { NoDevices, useEmptyStateMetadata } from "./emptyStates";
import { GroupsPage } from "./GroupsPage";
import { byName, idOf, LONG_LIST, placeRow, useHouseholdDevices, useRowHeight } from "./householdLists";
import { LocationDevices } from "./LocationDevices";
import { StoreFooter } from "./StoreFooter";
import { TabbedPages } from "./TabbedPages";
import { useRefresh } from "./useRefresh";

const styles = StyleSheet.create({ list: { flex: 1 } });

const log = new VornixLogger({ name: "DeviceList" });

/**
 * Returns the handler instead of navigating, because the hook itself runs on each draw. For the
 * same reason it must not be called under a condition.
 */
function usePairing(): () => void {
  const navigation = useAppNavigation();
  return () => navigation.navigate("addDevices");
}

/**
 * The texts are translated on each draw, not once when the module loads, so they are in the
 * language set by then.
 */
const useAdding = () =>
  useAddButtonPress(
    "devicesRoot",
    translate("deviceGroupListing.add"),
    [translate("deviceGroupListing.pairNewDevice"), translate("deviceGroupListing.cancel")],
    [translate("deviceGroupListing.createGroup")],
    "addDevices",
    "groupSelectDevice",
  );

/**
 * Reads `attempting` while drawing, so the caller has to be an observer for the loader to stop
 * when the fetch ends.
 */
const useDevicesRefresh = () => {
  const { devicesStore } = useStores();
  return useRefresh({
    isFetching: devicesStore.attempting,
    fetch: () => devicesStore.fetchDeviceList(),
    log,
    failure: "error fetching devices: ",
  });
};

/** One list. */
export const DeviceList = observer(function DeviceList() {
  const { devicesStore } = useStores();
  const devices = useHouseholdDevices();
  const emptyStateMetadata = useEmptyStateMetadata("list");
  const refresh = useDevicesRefresh();
  // Only the row at index 0 gets `onLayout`. Its height redraws the list with a new `placeRow`:
  // the row at index 3 lies at 291 while the height is the usual 97, and at 240 once 80 has been
  // measured.
  const { rowHeight, onLayout } = useRowHeight();
  // The order of the cases matters: an empty list says nothing about the household before the
  // first fetch, so the wait is tried before `NoDevices`.
  return (
    <DevicesFrame onAdd={usePairing()}>
      {devicesStore.deviceListFetches === 0 ? (
        <CloudWait />
      ) : devices.length === 0 ? (
        <NoDevices emptyStateMetadata={emptyStateMetadata} />
      ) : (
        <FlatList
          {...LONG_LIST}
          data={devices}
          getItemLayout={placeRow(rowHeight)}
          keyExtractor={idOf}
          refreshControl={<RefreshLoader {...refresh} />}
          renderItem={({ item, index }) => (
            <DeviceRow
              device={item}
              onLayout={index === 0 ? onLayout : undefined}
              separator={index < devices.length - 1}
              testID={`devices_deviceLanding_listItem${index}`}
            />
          )}
          style={styles.list}
        />
      )}
    </DevicesFrame>
  );
});

/** For households with several homes. */
export function DevicesByLocation() {
  return (
    <DevicesFrame onAdd={usePairing()}>
      <LocationDevices layout="list" />
    </DevicesFrame>
  );
}

/**
 * The devices' side of the tabs. It observes the stores itself, so a change of the devices can
 * redraw this page without the frame and the tabs around it.
 */
const DevicesPage = observer(function DevicesPage() {
  const { devicesStore } = useStores();
  const devices = useHouseholdDevices();
  const emptyStateMetadata = useEmptyStateMetadata("groups");
  const refresh = useDevicesRefresh();
  const { rowHeight, onLayout } = useRowHeight();
  // The early returns stand below all the hooks, because React needs the same hooks in the same
  // order on each draw.
  if (devicesStore.deviceListFetches === 0) return <CloudWait />;
  if (devices.length === 0) return <NoDevices emptyStateMetadata={emptyStateMetadata} />;
  return (
    <DeviceGroupListSection
      data={devices}
      refresh={refresh}
      renderItem={({ item, index }) => (
        <DeviceRow
          device={item}
          onLayout={index === 0 ? onLayout : undefined}
          showStatus
          showSubtitle={false}
          testID={`deviceGroupListSection_device_listItem${item.id}`}
        />
      )}
      rowHeight={rowHeight}
      testID="deviceGroupListSection_device"
      titleTx="deviceGroupListing.myDevices"
    />
  );
});

/** Devices and groups, beside each other. */
export const DeviceGroupListing = observer(function DeviceGroupListing() {
  return (
    <DevicesFrame hasTitleInBar onAdd={useAdding()}>
      <TabbedPages
        pages={[
          { key: "devices", titleTx: "deviceGroupListing.devices", content: <DevicesPage /> },
          { key: "groups", titleTx: "deviceGroupListing.groups", content: <GroupsPage /> },
        ]}
      />
    </DevicesFrame>
  );
});

/** For observers: while the page is in front, devices that arrive go to the household's only location. */
function useAutoAssignment(): void {
  const { devicesStore, locationStore } = useStores();
  const isFocused = useIsFocused();
  // All three have to be idle: in the middle of a fetch the location's device ids could be older
  // than the device list, and devices would be sent that already belong there. Reading the flags
  // while drawing is what makes the observer draw again when they turn.
  const isFetching =
    locationStore.isFetchingLocations || devicesStore.attempting || devicesStore.attemptingModels;
  // Runs when the page comes to the front or a fetch ends, which is also how a failed assignment
  // gets its next try. Nobody awaits the promise, since failed updates are caught and logged
  // inside.
  useEffect(() => {
    if (isFocused && !isFetching) void autoAssignDevicesToLocation({ devicesStore, locationStore });
  }, [devicesStore, isFetching, isFocused, locationStore]);
}

/** The devices by location, and the groups. */
export const DevicesTabView = observer(function DevicesTabView({ firstPage }: { firstPage?: number }) {
  useAutoAssignment();
  // Both pages are handed `byName`, which drops items without a name and sorts the rest. If
  // `firstPage` is undefined, `TabbedPages` falls back to its own default of 0.
  return (
    <DevicesFrame hasTitleInBar onAdd={useAdding()}>
      <TabbedPages
        firstPage={firstPage}
        pages={[
          {
            key: "devices",
            titleTx: "deviceGroupListing.devices",
            content: <LocationDevices arrange={byName} footer={<StoreFooter />} layout="tabs" />,
          },
          {
            key: "groups",
            titleTx: "deviceGroupListing.groups",
            content: <GroupsPage arrange={byName} />,
          },
        ]}
      />
    </DevicesFrame>
  );
});
