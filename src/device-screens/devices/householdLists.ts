import { useNavigationState, useRoute } from "@react-navigation/native";
import { useCallback, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import type { HomeLocation } from "@/auth/stores/types";
import { byText } from "@/common/byText";
import { useStores } from "@/core/rootStore";
import type { Device, Group } from "@/devices";

/** Rows are drawn two at a time, ahead of the finger, so that none of the frames is long. */
export const LONG_LIST = {
  initialNumToRender: 10,
  maxToRenderPerBatch: 2,
  updateCellsBatchingPeriod: 0,
  windowSize: 7,
};

/** Until the first row has told its own. */
const USUAL_ROW_HEIGHT = 97;
const HEADER_HEIGHT = 48;
const NOTHING_HEIGHT = 40;

/** The height of the rows, which are all alike; `onLayout` is for the first of them. */
export function useRowHeight() {
  const [rowHeight, setRowHeight] = useState(USUAL_ROW_HEIGHT);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setRowHeight(nativeEvent.layout.height),
    [],
  );
  return { rowHeight, onLayout };
}

/** Where a row lies, so that a list knows how long it is before it has drawn them all. */
export const placeRow = (length: number) => (_rows: unknown, index: number) => ({
  length,
  offset: length * index,
  index,
});

export const idOf = ({ id }: Device | Group): string => id;

/** For observers: all devices but the one that is just being removed. */
export function useHouseholdDevices(): readonly Device[] {
  const { devices, removingDeviceId } = useStores().devicesStore;
  return devices.filter(({ id }) => id !== removingDeviceId);
}

/** Those that have a name, in its order. */
export const byName = <Item extends Device | Group>(items: readonly Item[]): Item[] =>
  items.filter(({ name }) => name !== "").sort(byText(({ name }) => name));

export interface LocationSection {
  locationId: string;
  locationName: string;
  sectionExpanded: boolean;
  hasNoDevices: boolean;
  data: readonly Device[];
}

/** The household by its locations. A device that no location has shows in none. */
export function getLocationSections(
  locations: readonly HomeLocation[],
  devices: readonly Device[],
  collapsed: ReadonlySet<string>,
  arrange: (devices: readonly Device[]) => readonly Device[],
): LocationSection[] {
  const byId = new Map(devices.map((device) => [device.id, device]));
  return locations.map((location) => {
    const sectionExpanded = !collapsed.has(location.locationId);
    const found = location.devices.map((id) => byId.get(id)).filter((device) => device !== undefined);
    return {
      locationId: location.locationId,
      locationName: location.displayName,
      sectionExpanded,
      hasNoDevices: location.devices.length === 0,
      data: sectionExpanded ? arrange(found) : [],
    };
  });
}

/** As `placeRow`, for a list that counts the heading and the end of each section too. */
export const placeSectionRow =
  (sections: readonly LocationSection[], rowHeight: number, hasHeaders: boolean) =>
  (_sections: unknown, index: number) => {
    let offset = 0;
    let inSection = index;
    for (const { data, hasNoDevices, sectionExpanded } of sections) {
      const header = hasHeaders ? HEADER_HEIGHT + (hasNoDevices && sectionExpanded ? NOTHING_HEIGHT : 0) : 0;
      if (inSection === 0) return { length: header, offset, index };
      offset += header;
      if (inSection <= data.length)
        return { length: rowHeight, offset: offset + (inSection - 1) * rowHeight, index };
      offset += data.length * rowHeight;
      inSection -= data.length + 1;
      if (inSection === 0) return { length: 0, offset, index };
      inSection -= 1;
    }
    return { length: 0, offset, index };
  };

/** False while another tab of the home is in front. A page that lies over the home doesn't count. */
export function useIsTabInFront(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ type, routes, index }) => type !== "tab" || routes[index]?.key === key);
}
