import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** Ends an editor on the list with what it has saved, unless the user has left the editor meanwhile. */
export function useShowRules(): (initialRulesTab: "Automations" | "Scenes", idNewScene?: string) => void {
  const navigation = useAppNavigation();
  return (initialRulesTab, idNewScene) => {
    if (!navigation.isFocused()) return;
    navigation.dispatch(resetTo("home", { initialRouteName: "rulesRoot", initialRulesTab, idNewScene }));
  };
}
