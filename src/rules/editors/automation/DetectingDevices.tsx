/*
 * Offers the devices that can detect motion and makes the chosen one the trigger of the pending
 * rule. The store is changed before the next page opens, and that page gets a callback for undoing
 * the choice.
 */
import { observer } from "mobx-react-lite";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { RuleEventType } from "../../constants";
import { canChooseTrigger, triggerOf } from "../../logic/pendingTrigger";
import { canTrigger } from "../../logic/vocabulary";
import { DeviceRows } from "../pickers/DeviceRows";

/** The devices that can start an automation by what they notice. */
export const DetectingDevices = observer(function DetectingDevices({
  editingRuleId,
}: {
  editingRuleId?: string;
}) {
  const { devicesStore, rulesStore } = useStores();
  const navigation = useAppNavigation();

  const choose = (device: Device) => {
    // Read before the change, as the check and the way back need the rule as it was.
    const before = rulesStore.pendingRule;
    if (!canChooseTrigger(before, device)) return;
    logger.info("Chose device as a trigger with vornixDeviceId = ", device.id);
    rulesStore.changePendingRule(triggerOf(before, device));
    navigation.navigate("automationDeviceTriggers", {
      editingRuleId,
      // Sets the whole earlier rule again, so detections picked on the next page go along with the
      // device.
      onBack: () => rulesStore.setPendingRule(before),
    });
  };

  return (
    <DeviceRows
      devices={devicesStore.devices.filter((device) => canTrigger(device, RuleEventType.MOTION))}
      onChoose={choose}
      testID="automationDetection_deviceSelection"
    />
  );
});
