import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { TriggerPage } from "../TriggerPage";
import { useReturnToAutomation } from "../useReturnToAutomation";

/** On what the chosen device starts the automation. */
export function AutomationDeviceTriggers() {
  const { editingRuleId, onBack } = useRouteParams("automationDeviceTriggers");
  const { goBack } = useAppNavigation();
  const { rulesStore } = useStores();
  const returnToAutomation = useReturnToAutomation();
  return (
    <TriggerPage
      doneTx="rules.apply"
      headerTx="automation.setATriggerEvent"
      onBack={() => {
        onBack?.();
        goBack();
      }}
      onDone={() => returnToAutomation(editingRuleId)}
      onRemove={() => {
        rulesStore.changePendingRule({ device_id: undefined });
        goBack();
      }}
      testID="AutomationDeviceTriggers"
    />
  );
}
