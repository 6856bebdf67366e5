/*
 * Draws one row per device, with its location as the title and its own name beneath. A press is
 * counted for analytics and then handed to the caller, who decides where it leads.
 */
import { observer } from "mobx-react-lite";
import { AnalyticsEvent } from "@/core/analytics";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useTapEvents } from "../../lists/useEditors";
import { ChoiceRow } from "../ChoiceRow";

interface DeviceRowsProps {
  devices: readonly Device[];
  /**
   * Gets the whole device, so callers take from it what their page needs.
   */
  onChoose: (device: Device) => void;
  /** Begins the name of each row. */
  testID: string;
}

/** Devices for an automation, each with the place where it is. */
export const DeviceRows = observer(function DeviceRows({ devices, onChoose, testID }: DeviceRowsProps) {
  const { locationStore } = useStores();
  const countTap = useTapEvents();
  // Counts the tap first, since onChoose may navigate away. The event carries the id of the
  // device.
  const choose = (device: Device) => {
    countTap(AnalyticsEvent.SELECT_DEVICE_AUTOMATION_TAP, { deviceId: device.id });
    onChoose(device);
  };
  return devices.map((device, index) => (
    <ChoiceRow
      arrowTestID={`chevronRight_${index}`}
      key={device.id}
      leftImg={device.fullModel?.icon}
      onPress={() => choose(device)}
      subtitle={device.name}
      testID={`${testID}_deviceItem_${index}`}
      title={locationStore._locations.find((location) => location.devices.includes(device.id))?.displayName}
    />
  ));
});
