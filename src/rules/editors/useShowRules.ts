import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** Ends an editor on the list with what it has saved. */
export function useShowRules(): (initialRulesTab: "Automations" | "Scenes", idNewScene?: string) => void {
  const navigation = useAppNavigation();
  return (initialRulesTab, idNewScene) =>
    navigation.dispatch(resetTo("home", { initialRouteName: "rulesRoot", initialRulesTab, idNewScene }));
}
