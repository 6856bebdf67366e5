/*
 * Registers the send help pages with the root stack, each behind a dynamic import of its own. The
 * pages used during a call for help stand in a separate table, so that `fetchCallPages` can load
 * them ahead; `followOwnCall` starts that once the store allows a dispatch. Both groups meet in
 * `screens`, where the call pages also get the rising options.
 */
import type { ComponentType } from "react";
import { idleMoment } from "@/common/idleMoment";
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  rising,
  type ScreenEntry,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import type { SendHelpRoutes } from "./routes";

/**
 * `screens` wraps these same objects, so a page that was fetched early is the very one that is
 * registered.
 */
const callPages = {
  sendHelpDispatchOptionsPage: lazyScreen(
    async () => (await import("./screens/SendHelpDispatchOptionsPage")).SendHelpDispatchOptionsPage,
  ),
  sendHelpConfirmDetailsDispatchPage: lazyScreen(
    async () =>
      (await import("./screens/SendHelpConfirmDetailsDispatchPage")).SendHelpConfirmDetailsDispatchPage,
  ),
  sendHelpDispatchStatus: lazyScreen(
    async () => (await import("./screens/SendHelpStatusScreen")).SendHelpStatusScreen,
  ),
  sendHelpCancelAlarm: lazyScreen(
    async () => (await import("./screens/SendHelpCancelAlarm")).SendHelpCancelAlarm,
  ),
  sendHelpEditDispatchAddressPage: lazyScreen(
    async () => (await import("./screens/SendHelpEditDispatchAddressPage")).SendHelpEditDispatchAddressPage,
  ),
};

/** Whoever calls for help may hardly have a connection: the pages are there before. */
export async function fetchCallPages(): Promise<void> {
  // One page at a time, in the order of the table: the dispatch options come first, the address
  // editor last.
  for (const page of Object.values(callPages)) {
    await idleMoment();
    await page.fetch();
  }
}

/**
 * An entry is either a bare component, as for the set-up pages, or a component with options, which
 * is what this builds.
 */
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
  sendHelpDispatchOptionsPage: risingPage(callPages.sendHelpDispatchOptionsPage),
  sendHelpConfirmDetailsDispatchPage: risingPage(callPages.sendHelpConfirmDetailsDispatchPage),
  sendHelpDispatchStatus: risingPage(callPages.sendHelpDispatchStatus),
  sendHelpCancelAlarm: risingPage(callPages.sendHelpCancelAlarm),
  sendHelpEditDispatchAddressPage: risingPage(callPages.sendHelpEditDispatchAddressPage),
};

export const getSendHelpScreenStack = (stack: RootStack) => registerScreens(stack, screens);
