import { reaction } from "mobx";
import { buildSettings } from "@/common/buildInfo";
import { isRestarted } from "@/platform/appRestart";
import { CleverTap } from "@/platform/cleverTap";
import { addUrlListener, forgetInitialURL, getInitialURL } from "@/platform/linking";
import { LoggerLevel, VornixLogger } from "../logger";
import type { RootStore } from "../rootStore";
import { LinkingSubscriptionListener } from "./deepLinks";
import { Analytics, logger as analyticsLogger } from "./facade";
import { withoutQuery } from "./links";
import type { DeepLinking } from "./types";

const logger = new VornixLogger({ name: "AnalyticsStoreSubscriptions", level: LoggerLevel.TRACE });

function startAnalytics(): void {
  if (Analytics.initialized) return;
  const { clevertapAccountId: accountId, clevertapToken: token } = buildSettings;
  Analytics.init(accountId ? { cleverTap: { accountId, token } } : {});
}

/** The link of a tapped notification that started the app. */
function getNotificationLink(): Promise<string | undefined> {
  return new Promise((resolve) => {
    CleverTap.getInitialUrl((_error, url) => resolve(typeof url === "string" && url ? url : undefined));
  });
}

async function findLaunchLink(): Promise<string | undefined> {
  try {
    // It has been followed.
    if (await isRestarted()) return undefined;
    return (await getInitialURL()) || (await getNotificationLink());
  } catch (error) {
    logger.warn("Failed to look up the launch link:", error);
    return undefined;
  }
}

async function handleLaunchLink(deepLinking: DeepLinking): Promise<void> {
  const url = await findLaunchLink();
  // After a sign-out meanwhile, the next sign-in looks again.
  if (!deepLinking.shouldHandle || deepLinking.didHandleInitial) return;
  deepLinking.setDidHandleInitial(url);
  if (!url) return;
  forgetInitialURL();
  logger.info("Handling initial URL:", withoutQuery(url));
  await deepLinking.handleUrl({ url });
}

/** Starts analytics when the app is configured, and handles links while somebody is signed in, as long as it runs. */
export function setupRootStoreEventSubscriptions({
  analyticsStore,
}: Pick<RootStore, "analyticsStore">): void {
  const { deepLinking } = analyticsStore;
  logger.info("Setting up root store subscriptions");
  // Events of a build without an account wait for ever, which is nothing to warn its developers of.
  if (!buildSettings.clevertapAccountId) analyticsLogger.setConsoleEnabled(false);

  reaction(
    () => analyticsStore.isReady,
    (isReady) => {
      if (isReady) startAnalytics();
    },
  );

  addUrlListener((url) => logger.info("App opened from the foreground with a link:", withoutQuery(url)));

  reaction(
    () => deepLinking.shouldHandle,
    (shouldHandle) => {
      logger.info(`Deep link handling ${shouldHandle ? "enabled" : "disabled"}`);
      LinkingSubscriptionListener.setUrlListener(shouldHandle ? deepLinking.handleUrl : undefined);
    },
  );

  reaction(
    () => deepLinking.shouldHandle && !deepLinking.didHandleInitial,
    (isDue) => {
      if (isDue) void handleLaunchLink(deepLinking);
    },
  );
}
