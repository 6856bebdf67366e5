import type { ComponentType } from "react";
import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { VornixPlatform } from "@/core/platform";

type Pages = typeof import("./screens");

const page = (choose: (pages: Pages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./screens")));

const screens: ScreenTable = {
  subscriptions: page(({ Subscriptions }) => Subscriptions),
  accountDashboardWebScreen: page(({ AccountDashboardWebScreen }) => AccountDashboardWebScreen),
  planSelection: {
    component: page(({ PlanSelectionCarouselScreen }) => PlanSelectionCarouselScreen),
    options: VornixPlatform.isIOS ? { animation: "slide_from_bottom" } : {},
  },
};

export const getSubscriptionsScreenStack = (stack: RootStack) => registerScreens(stack, screens);
