import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { DashboardSource } from "./accountDashboard";
import { openAccountDashboard } from "./openAccountDashboard";
import type { DashboardPage } from "./planRules/checkoutPaths";

/** Gives screens their way to the account dashboard, for the account that is signed in by then. */
export function useAccountDashboard() {
  const stores = useStores();
  const navigation = useAppNavigation();
  return (params: DashboardPage, source: DashboardSource): Promise<void> =>
    openAccountDashboard(stores, { navigation, params, source });
}
