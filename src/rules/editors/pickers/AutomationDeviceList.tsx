/*
 * Lists devices for either side of an automation and opens deviceCondition for the chosen one,
 * with the same automationType that the list was given. That page then knows whether to offer
 * triggers or actions.
 */
import { observer } from "mobx-react-lite";
import { RuleFlowType } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { hasStateTriggers } from "../../logic/conditionChoice";
import { ChoiceSection } from "./ChoiceSection";
import { DeviceRows } from "./DeviceRows";

interface AutomationDeviceListProps {
  automationType: RuleFlowType;
  editingRuleId?: string;
}

/** The devices that can start an automation by what they do, or do something in it. */
export const AutomationDeviceList = observer(function AutomationDeviceList({
  automationType,
  editingRuleId,
}: AutomationDeviceListProps) {
  const { devices: all } = useStores().devicesStore;
  const navigation = useAppNavigation();
  // Only a trigger narrows the list, to devices with a state to wait for. For actions the whole
  // household is listed.
  const devices = automationType === RuleFlowType.TRIGGER ? all.filter(hasStateTriggers) : all;
  // Without a device the heading goes too, so no empty section is left.
  if (devices.length === 0) return null;
  return (
    <ChoiceSection testID="deviceList" titleTx="automation.devices">
      <DeviceRows
        devices={devices}
        onChoose={({ id: deviceId }) =>
          navigation.navigate("deviceCondition", { deviceId, automationType, editingRuleId })
        }
        testID="deviceList"
      />
    </ChoiceSection>
  );
});
