import { pause } from "@/common/pause";
import { addUrlListener } from "@/platform/linking";
import { VornixLogger } from "../logger";
import type { RouteName } from "../navigation/routes";
import type { NavigationRef } from "../platform";
import { toLocation, withoutQuery } from "./links";
import type { LinkLocation } from "./types";

const logger = new VornixLogger({ name: "DeepLinking" });

export interface DeepLinkHandler {
  /** A second registration under the same id replaces the first, in its place. */
  id: string;
  canHandle(location: LinkLocation): boolean;
  action(location: LinkLocation, navigation: NavigationRef): unknown;
  /** Lower ones are asked first; 3 by default. */
  priority?: number;
}

const DEFAULT_PRIORITY = 3;
const NAVIGATION_TIMEOUT = 5000;
const NAVIGATION_POLL = 100;

const handlers = new Map<string, DeepLinkHandler>();

export function registerDeepLinkHandler(handler: DeepLinkHandler): void {
  handlers.set(handler.id, handler);
}

/** Whoever has just signed in leaves them for his home, and with them whatever a link would open there. */
const LEFT_AT_SIGN_IN: ReadonlySet<string> = new Set<RouteName>(["splash", "login", "signIn", "mfaSignIn"]);

/** A link that starts the app has to wait until it is decided where the user begins. */
async function waitUntilNavReady(navigation: NavigationRef): Promise<void> {
  for (let waited = 0; waited < NAVIGATION_TIMEOUT; waited += NAVIGATION_POLL) {
    if (navigation.isReady() && !LEFT_AT_SIGN_IN.has(navigation.getCurrentRoute()?.name ?? "")) return;
    await pause(NAVIGATION_POLL);
  }
  throw new Error(`Navigation did not become ready after [ ${NAVIGATION_TIMEOUT} ] ms!`);
}

const forLog = ({ url, pathname, protocol }: LinkLocation) => ({
  url: withoutQuery(url),
  pathname: withoutQuery(pathname),
  protocol,
});

const logFailure = (error: unknown) => logger.error("Error handling deep link:", error);

/** Gives the link to the first handler that takes it. Never rejects. */
export async function dispatchLink(url: string, getNavigation: () => NavigationRef): Promise<void> {
  try {
    const navigation = getNavigation();
    const location = toLocation(url);
    const handler = [...handlers.values()]
      .sort((a, b) => (a.priority ?? DEFAULT_PRIORITY) - (b.priority ?? DEFAULT_PRIORITY))
      .find((candidate) => candidate.canHandle(location));
    if (!handler) {
      logger.warn("Deep link not handled by any handler:", forLog(location));
      return;
    }
    await waitUntilNavReady(navigation);
    logger.info(`Deep link handler [ ${handler.id} ] has been triggered:`, forLog(location));
    // What the link began goes on by itself, but its failure is not lost.
    Promise.resolve(handler.action(location, navigation)).catch(logFailure);
  } catch (error) {
    logFailure(error);
  }
}

let endSubscription: (() => void) | undefined;

/** The one listener to which the links that reach the running app are handed. */
export const LinkingSubscriptionListener = {
  /** Replaces the listener; without one, links go unheard. */
  setUrlListener(listener?: (event: { url: string }) => void): void {
    LinkingSubscriptionListener.dispose();
    if (listener) endSubscription = addUrlListener((url) => listener({ url }));
  },

  dispose(): void {
    endSubscription?.();
    endSubscription = undefined;
  },
};
