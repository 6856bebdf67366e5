import type { ComponentType } from "react";
import { lazyScreen, type RootStack, registerScreens, type ScreenEntry } from "@/core/navigation/screenStack";

const modal = (component: ComponentType): ScreenEntry => ({ component, options: { presentation: "modal" } });

export const getSendHelpScreenStack = (stack: RootStack) =>
  registerScreens(stack, {
    sendHelpSetupConfirmationPage: lazyScreen(
      async () => (await import("./screens/SendHelpSetupConfirmationPage")).SendHelpSetupConfirmationPage,
    ),
    sendHelpSetupPage: lazyScreen(
      async () => (await import("./screens/SendHelpSetupPage")).SendHelpSetupPage,
    ),
    sendHelpEnterAddress: lazyScreen(
      async () => (await import("./screens/SendHelpEnterAddress")).SendHelpEnterAddress,
    ),
    sendHelpDetailsPage: lazyScreen(
      async () => (await import("./screens/SendHelpDetailsPage")).SendHelpDetailsPage,
    ),
    sendHelpDispatchOptionsPage: modal(
      lazyScreen(
        async () => (await import("./screens/SendHelpDispatchOptionsPage")).SendHelpDispatchOptionsPage,
      ),
    ),
    sendHelpConfirmDetailsDispatchPage: modal(
      lazyScreen(
        async () =>
          (await import("./screens/SendHelpConfirmDetailsDispatchPage")).SendHelpConfirmDetailsDispatchPage,
      ),
    ),
    sendHelpDispatchStatus: modal(
      lazyScreen(async () => (await import("./screens/SendHelpStatusScreen")).SendHelpStatusScreen),
    ),
    sendHelpCancelAlarm: modal(
      lazyScreen(async () => (await import("./screens/SendHelpCancelAlarm")).SendHelpCancelAlarm),
    ),
    sendHelpEditDispatchAddressPage: modal(
      lazyScreen(
        async () =>
          (await import("./screens/SendHelpEditDispatchAddressPage")).SendHelpEditDispatchAddressPage,
      ),
    ),
  });
