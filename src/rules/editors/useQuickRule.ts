import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useIsSimple } from "../lists/useEditors";
import { quickActionsOf } from "../logic/actionChoice";
import { ParseQuickRule } from "../logic/conversions";
import { isByClock } from "../logic/pendingTrigger";
import { devicesFor, groupsFor } from "../logic/templates";
import { canTrigger } from "../logic/vocabulary";
import type { QuickRuleTemplate } from "../routes";
import { useReturnToAutomation } from "./useReturnToAutomation";

interface QuickRule {
  /** Makes the template the pending rule, for this device or the only one that will do, and leads on. */
  begin(template: QuickRuleTemplate, device?: Device): void;
  /** Gives the rule its device, or those of a group. */
  complete(template: QuickRuleTemplate, devices: readonly Device[]): void;
}

/** Rules that come ready-made but for their device and their time. */
export function useQuickRule(): QuickRule {
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const { devicesStore, groupsStore, rulesStore } = useStores();
  const isSimple = useIsSimple();

  const complete = (template: QuickRuleTemplate, devices: readonly Device[]) => {
    const [device] = devices;
    if (!device) return;
    const isScheduling = isByClock(template);
    const smart = template.smart_detection_types?.filter((kind) => canTrigger(device, kind));
    const rule = {
      ...ParseQuickRule.toPendingRule({ ...template, smart_detection_types: smart }, device.id),
      actions: devices
        .map((one) => ({
          device_id: one.id,
          commands: quickActionsOf(one, isScheduling, template.command),
        }))
        .filter(({ commands }) => commands.length > 0),
    };
    // An automation that runs by the clock has no device to set it off; the simple rules name the one that acts.
    rulesStore.setPendingRule(isScheduling && !isSimple ? { ...rule, device_id: undefined } : rule);
    if (isScheduling) navigation.navigate("rulesTime", { isInitialTimeFrame: true });
    else if (isSimple) navigation.navigate("rulesCreateEdit");
    else returnToAutomation();
  };

  const begin = (template: QuickRuleTemplate, device?: Device) => {
    const { devices } = devicesStore;
    const candidates = isByClock(template) ? devicesFor(template, devices) : devices;
    const hasGroups = groupsFor(template, groupsStore.groups).length > 0;
    const only = device ?? (candidates.length === 1 && !hasGroups ? candidates[0] : undefined);
    if (only) complete(template, [only]);
    else {
      rulesStore.setPendingRule(ParseQuickRule.toPendingRule(template));
      navigation.navigate("rulesChooseDevice", { quickRuleOption: template });
    }
  };

  return { begin, complete };
}
