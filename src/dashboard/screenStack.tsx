/*
 * Registers the dashboard and the screen for adding tiles on the stack it is given; the second
 * one's module is imported on demand, through `lazyScreen`.
 */
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  rising,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import { Dashboard } from "./DashboardScreen";
import type { DashboardRoutes } from "./routes";

const screens: ScreensOf<DashboardRoutes> = {
  dashboard: Dashboard,
  dashboardAddTile: {
    component: lazyScreen(async () => (await import("./AddTileScreen")).DashboardAddTileScreen),
    options: rising,
  },
};

export const getScreenStack = (stack: RootStack) => registerScreens(stack, screens);
