/*
 * Puts the live view on a navigation stack; its module is imported only when lazyScreen runs the
 * loader.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import type { LiveViewRoutes } from "./routes";

const screens: ScreensOf<LiveViewRoutes> = {
  liveView: lazyScreen(async () => (await import("./live-view/LiveView")).LiveView),
};

export const getLiveViewScreenStack = (stack: RootStack) => registerScreens(stack, screens);
