import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { TriggerPage } from "../TriggerPage";
import { useReturnToAutomation } from "../useReturnToAutomation";

/** By the page's button, the phone's, or a swipe. */
const WAYS_BACK = ["GO_BACK", "POP"];

/** On what the chosen device starts the automation. */
export function AutomationDeviceTriggers() {
  const { editingRuleId, onBack } = useRouteParams("automationDeviceTriggers");
  const { goBack } = useAppNavigation();
  const page = useNavigation();
  const isRemoved = useRef(false);
  const { rulesStore } = useStores();
  const returnToAutomation = useReturnToAutomation();

  // Otherwise the device would keep the place, and the list behind this page would take no other.
  useEffect(
    () =>
      page.addListener("beforeRemove", ({ data }) => {
        if (!isRemoved.current && WAYS_BACK.includes(data.action.type)) onBack?.();
      }),
    [onBack, page],
  );

  return (
    <TriggerPage
      doneTx="rules.apply"
      headerTx="automation.setATriggerEvent"
      onBack={goBack}
      onDone={() => returnToAutomation(editingRuleId)}
      onRemove={() => {
        isRemoved.current = true;
        rulesStore.changePendingRule({ device_id: undefined });
        goBack();
      }}
      testID="AutomationDeviceTriggers"
    />
  );
}
