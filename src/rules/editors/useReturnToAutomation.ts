import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** The wizard's page with the whole of an automation. */
const WHOLE = 2;

/** Leads from the pages that choose a part of an automation back to the whole of it. */
export function useReturnToAutomation(): (editingRuleId?: string) => void {
  const navigation = useAppNavigation();
  return (editingRuleId) =>
    editingRuleId
      ? navigation.navigate("handleAutomationCreateEdit", { editingRuleId })
      : navigation.navigate("scenesCreateEdit", {
          initCreationSelected: "automation",
          initPage: WHOLE,
          turnToPage: WHOLE,
        });
}
