import { observer } from "mobx-react-lite";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { canChooseTrigger, triggerOf } from "../../logic/pendingTrigger";
import { canTrigger } from "../../logic/vocabulary";
import { ChoiceRow } from "../ChoiceRow";

/** The devices that can start an automation by what they notice. */
export const DetectingDevices = observer(function DetectingDevices({
  editingRuleId,
}: {
  editingRuleId?: string;
}) {
  const { analyticsStore, devicesStore, locationStore, rulesStore } = useStores();
  const navigation = useAppNavigation();

  const choose = (device: Device) => {
    Analytics.logEvent(AnalyticsEvent.SELECT_DEVICE_AUTOMATION_TAP, {
      page: analyticsStore.getOriginPage(),
      deviceId: device.id,
      timestamp: DateTimeUtils.timestamp,
    });
    const before = rulesStore.pendingRule;
    if (!canChooseTrigger(before, device)) return;
    logger.info("Chose device as a trigger with vornixDeviceId = ", device.id);
    rulesStore.changePendingRule(triggerOf(before, device));
    navigation.navigate("automationDeviceTriggers", {
      editingRuleId,
      onBack: () => rulesStore.setPendingRule(before),
    });
  };

  return devicesStore.devices
    .filter((device) => canTrigger(device, "motion"))
    .map((device, index) => (
      <ChoiceRow
        arrowTestID={`chevronRight_${index}`}
        key={device.id}
        leftImg={device.fullModel?.icon}
        onPress={() => choose(device)}
        subtitle={device.name}
        testID={`automationDetection_deviceSelection_deviceItem_${index}`}
        title={locationStore._locations.find(({ devices }) => devices.includes(device.id))?.name}
      />
    ));
});
