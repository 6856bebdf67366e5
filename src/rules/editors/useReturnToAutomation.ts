import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** Leads from the pages that choose a part of an automation back to the whole of it. */
export function useReturnToAutomation(): (editingRuleId?: string) => void {
  const navigation = useAppNavigation();
  return (editingRuleId) =>
    editingRuleId
      ? navigation.navigate("handleAutomationCreateEdit", { editingRuleId })
      : navigation.navigate("scenesCreateEdit", { initPage: 2, initCreationSelected: "automation" });
}
