import type { ComponentType } from "react";
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  rising,
  type ScreenEntry,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import type { SendHelpRoutes } from "./routes";

const risingPage = (component: ComponentType): ScreenEntry => ({ component, options: rising });

const screens: ScreensOf<SendHelpRoutes> = {
  sendHelpSetupConfirmationPage: lazyScreen(
    async () => (await import("./screens/SendHelpSetupConfirmationPage")).SendHelpSetupConfirmationPage,
  ),
  sendHelpSetupPage: lazyScreen(async () => (await import("./screens/SendHelpSetupPage")).SendHelpSetupPage),
  sendHelpEnterAddress: lazyScreen(
    async () => (await import("./screens/SendHelpEnterAddress")).SendHelpEnterAddress,
  ),
  sendHelpDetailsPage: lazyScreen(
    async () => (await import("./screens/SendHelpDetailsPage")).SendHelpDetailsPage,
  ),
  sendHelpDispatchOptionsPage: risingPage(
    lazyScreen(
      async () => (await import("./screens/SendHelpDispatchOptionsPage")).SendHelpDispatchOptionsPage,
    ),
  ),
  sendHelpConfirmDetailsDispatchPage: risingPage(
    lazyScreen(
      async () =>
        (await import("./screens/SendHelpConfirmDetailsDispatchPage")).SendHelpConfirmDetailsDispatchPage,
    ),
  ),
  sendHelpDispatchStatus: risingPage(
    lazyScreen(async () => (await import("./screens/SendHelpStatusScreen")).SendHelpStatusScreen),
  ),
  sendHelpCancelAlarm: risingPage(
    lazyScreen(async () => (await import("./screens/SendHelpCancelAlarm")).SendHelpCancelAlarm),
  ),
  sendHelpEditDispatchAddressPage: risingPage(
    lazyScreen(
      async () => (await import("./screens/SendHelpEditDispatchAddressPage")).SendHelpEditDispatchAddressPage,
    ),
  ),
};

export const getSendHelpScreenStack = (stack: RootStack) => registerScreens(stack, screens);
