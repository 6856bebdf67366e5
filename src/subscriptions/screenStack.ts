/*
 * Describes the feature's screens and registers them with a navigation stack. All of them come
 * from one module, which is imported within a function and so isn't loaded along with this one.
 */
import type { ComponentType } from "react";
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import { VornixPlatform } from "@/core/platform";
import type { SubscriptionsRoutes } from "./routes";

/**
 * A type only, so it doesn't load the screens.
 */
type Pages = typeof import("./screens");

/**
 * `choose` picks one screen once the module is there.
 */
const page = (choose: (pages: Pages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./screens")));

const screens: ScreensOf<SubscriptionsRoutes> = {
  subscriptions: page(({ Subscriptions }) => Subscriptions),
  accountDashboardWebScreen: page(({ AccountDashboardWebScreen }) => AccountDashboardWebScreen),
  planSelection: {
    component: page(({ PlanSelectionCarouselScreen }) => PlanSelectionCarouselScreen),
    options: VornixPlatform.isIOS ? { animation: "slide_from_bottom" } : {},
  },
};

export const getSubscriptionsScreenStack = (stack: RootStack) => registerScreens(stack, screens);
