/*
 * Holds the observable state of analytics and of link handling, together with the actions that
 * change it. The subscriptions in reactions.ts watch isReady, shouldHandle and didHandleInitial,
 * and start analytics or follow links when these change. A link that arrives goes through
 * handleUrl, which logs it and hands it to the registered handlers.
 */
import { types } from "mobx-state-tree";
import { noteGuidance } from "../navigation/guidance";
import { getNav } from "../platform";
import { type DeepLinkHandler, dispatchLink, registerDeepLinkHandler } from "./deepLinks";
import { AnalyticsEvent } from "./events";
import { Analytics } from "./facade";
import { withoutQuery } from "./links";
import type { OriginPage } from "./types";

export const DeepLinkingModel = types
  .model("DeepLinkingModel", {
    shouldHandle: false,
    didHandleInitial: false,
    initialUrl: types.maybe(types.string),
  })
  .actions((self) => ({
    setDidHandleInitial(url?: string): void {
      // Set even when no link was found, so that the launch link is not looked up again.
      self.didHandleInitial = true;
      self.initialUrl = url;
    },
    setShouldHandle(value: boolean): void {
      self.shouldHandle = value;
    },
    // Passed around as a bare function by the link listener, which works because it uses self and
    // not this.
    handleUrl({ url }: { url: string }): Promise<void> {
      noteGuidance();
      // The query and fragment stay out of the event, while the handlers below get the full
      // address.
      Analytics.logEvent(AnalyticsEvent.DEEP_LINK, { url: withoutQuery(url) });
      // The navigation is looked up when dispatchLink calls the function, not beforehand.
      return dispatchLink(url, () => getNav(self));
    },
    registerHandler(handler: DeepLinkHandler): void {
      registerDeepLinkHandler(handler);
    },
  }));

export const AnalyticsStoreModel = types
  .model("AnalyticsStoreModel", {
    isReady: false,
    deepLinking: types.optional(DeepLinkingModel, {}),
    originPage: types.optional(types.enumeration<OriginPage>(["rules", "dashboard", "deep tile"]), "rules"),
  })
  .actions((self) => ({
    // The reaction to this runs on a change only, so the subscriptions have to be set up before
    // the first call.
    setReady(): void {
      self.isReady = true;
    },
    setOriginPage(page: OriginPage): void {
      self.originPage = page;
    },
    getOriginPage(): OriginPage {
      return self.originPage;
    },
  }));

/** The store that analytics adds to the root store. */
export const analyticsStoreModel = {
  analyticsStore: types.optional(AnalyticsStoreModel, {}),
};
