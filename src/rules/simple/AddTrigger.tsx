import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { StringUtils } from "@/core/strings";
import type { Device } from "@/devices";
import { canChooseTrigger, triggerOf } from "../logic/pendingTrigger";
import { nameOfDetection } from "../logic/tables";
import { canTrigger } from "../logic/vocabulary";
import { DevicePicker, type DeviceRow } from "./DevicePicker";

const log = new VornixLogger({ name: "AddTrigger" });

/** The devices that can set off the rule: by the clock, or by what they notice. */
export const AddTrigger = observer(function AddTrigger() {
  const { images } = useTheme();
  const navigation = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { pendingRule } = rulesStore;
  const { device_id: chosenId, event_type = "" } = pendingRule;
  const isByClock = event_type === "schedule";

  const choose = (device: Device, isScheduling: boolean) => {
    if (!canChooseTrigger(pendingRule, device)) return;
    log.info("Chose device as a trigger with vornixDeviceId = ", device.id);
    rulesStore.changePendingRule(triggerOf(pendingRule, device, isScheduling));
    navigation.navigate("rulesDeviceTriggers");
  };

  const rowsOf = (device: Device): DeviceRow[] => {
    const isCurrent = device.id === chosenId;
    const rows: DeviceRow[] = [];
    if ((isCurrent || !chosenId) && canTrigger(device, "schedule"))
      rows.push({
        id: `schedule-${device.id}`,
        title: translate("rules.schedule"),
        subtitle: device.name,
        img: images[isCurrent && isByClock ? "icons/schedule_white" : "icons/schedule_dark_brand"],
        isSchedule: true,
        isSelected: isCurrent && isByClock,
        onPress: () => choose(device, true),
      });
    if (canTrigger(device, "motion")) {
      const detection = nameOfDetection(event_type, device.deviceType);
      rows.push({
        id: device.id,
        title: device.name,
        subtitle: StringUtils.sentenceCase(
          isCurrent && !isByClock
            ? translate("rules.detections.type", { detection })
            : (device.fullModel?.brand ?? ""),
        ),
        img: device.fullModel?.icon,
        isSelected: isCurrent && !isByClock,
        onPress: () => choose(device, false),
      });
    }
    return rows;
  };

  return (
    <DevicePicker
      rows={devicesStore.devices.flatMap(rowsOf)}
      subtitleTx="rules.whenSubtitle"
      testID="addTrigger"
      titleTx="rules.when"
    />
  );
});
