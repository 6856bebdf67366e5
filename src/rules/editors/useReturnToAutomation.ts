import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

type QuickRuleParams = Pick<RouteParams["scenesCreateEdit"], "isQuickRule" | "isScheduling">;

/**
 * Leads from the pages that choose a part of an automation back to the whole of it. Those that have begun it with a
 * template say so.
 */
export function useReturnToAutomation(): (editingRuleId?: string, quickRule?: QuickRuleParams) => void {
  const navigation = useAppNavigation();
  return (editingRuleId, quickRule) =>
    editingRuleId
      ? navigation.navigate("handleAutomationCreateEdit", { editingRuleId })
      : navigation.navigate("scenesCreateEdit", {
          initPage: 2,
          initCreationSelected: "automation",
          ...(quickRule && { turnToPage: 2, ...quickRule }),
        });
}
