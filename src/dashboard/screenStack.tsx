import { lazyScreen, type RootStack, registerScreens, rising } from "@/core/navigation/screenStack";
import { Dashboard } from "./DashboardScreen";

export function getScreenStack(stack: RootStack) {
  return registerScreens(stack, {
    dashboard: Dashboard,
    dashboardAddTile: {
      component: lazyScreen(async () => (await import("./AddTileScreen")).DashboardAddTileScreen),
      options: rising,
    },
  });
}
