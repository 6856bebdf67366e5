import type { ComponentType } from "react";
import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";

type Pages = typeof import("./screens");

const page = (choose: (pages: Pages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./screens")));

const screens: ScreenTable = {
  subscriptions: page(({ Subscriptions }) => Subscriptions),
  accountDashboardWebScreen: page(({ AccountDashboardWebScreen }) => AccountDashboardWebScreen),
};

export const getSubscriptionsScreenStack = (stack: RootStack) => registerScreens(stack, screens);
