import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useIsSimple } from "../lists/useEditors";
import { quickActionsOf } from "../logic/actionChoice";
import { ParseQuickRule } from "../logic/conversions";
import { isByClock } from "../logic/pendingTrigger";
import { devicesFor } from "../logic/templates";
import { canTrigger } from "../logic/vocabulary";
import type { QuickRuleTemplate } from "../routes";
import { useReturnToAutomation } from "./useReturnToAutomation";

interface QuickRule {
  /** Makes the template the pending rule, for this device or the only one that will do, and leads on. */
  begin(template: QuickRuleTemplate, device?: Device): void;
  /** Gives the rule its device. */
  complete(template: QuickRuleTemplate, device: Device): void;
}

/** Rules that come ready-made but for their device and their time. */
export function useQuickRule(): QuickRule {
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const { devicesStore, rulesStore } = useStores();
  const isSimple = useIsSimple();

  const complete = (template: QuickRuleTemplate, device: Device) => {
    const isScheduling = isByClock(template);
    const actions = quickActionsOf(device, isScheduling, template.command);
    const smart = template.smart_detection_types?.filter((kind) => canTrigger(device, kind));
    const rule = ParseQuickRule.toPendingRule(
      { ...template, actions, smart_detection_types: smart },
      device.id,
    );
    // An automation that runs by the clock has no device to set it off; the simple rules name the one that acts.
    rulesStore.setPendingRule(isScheduling && !isSimple ? { ...rule, device_id: undefined } : rule);
    if (isScheduling) navigation.navigate("rulesTime", { isInitialTimeFrame: true });
    else if (isSimple) navigation.navigate("rulesCreateEdit");
    else returnToAutomation();
  };

  const begin = (template: QuickRuleTemplate, device?: Device) => {
    const { devices } = devicesStore;
    const candidates = isByClock(template) ? devicesFor(template, devices) : devices;
    const only = device ?? (candidates.length === 1 ? candidates[0] : undefined);
    if (only) complete(template, only);
    else {
      rulesStore.setPendingRule(ParseQuickRule.toPendingRule(template));
      navigation.navigate("rulesChooseDevice", { quickRuleOption: template });
    }
  };

  return { begin, complete };
}
