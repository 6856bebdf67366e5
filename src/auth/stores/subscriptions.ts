/*
 * Wires the root store's parts together with MobX reactions that are set up once and never
 * disposed here. Changes of profile, account, configuration and environment drive analytics, deep
 * links and stored locations, while an incoming link goes to the authentication store. Two
 * requests, for the two-step settings and for the locations, are repeated for each account through
 * a shared helper. Most reactions skip the value found at setup and run only on a later change.
 */
import { observable, reaction, runInAction } from "mobx";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";
import { addUrlListener } from "@/platform/linking";
import type { UserProfile } from "./types";

const logger = new VornixLogger({ name: "AuthStoreSubscriptions", level: LoggerLevel.TRACE });

function identifyUser(profile: UserProfile | null): void {
  if (!profile) {
    logger.debug("Logging out of Analytics...");
    Analytics.logout();
    return;
  }
  if (!Analytics.initialized) return;
  logger.debug("Logging in to Analytics...");
  const { email = "", fullName, firstName, lastName, vornixUser } = profile;
  // Logs out first, so that a switch from one profile straight to another also ends the earlier
  // session.
  Analytics.logout();
  Analytics.login({ account_id: vornixUser.account_id, email });
  Analytics.logEvent(AnalyticsEvent.SIGNIN_USERNAME, { email });
  Analytics.updateProfile({ Name: fullName, FirstName: firstName, LastName: lastName });
}

/** Lets configuration, analytics, links and locations follow who is signed in, for as long as the app runs. */
export function setupRootStoreEventSubscriptions(stores: StartStores): void {
  const { analyticsStore, authenticationStore, configStore, locationStore } = stores;
  let lastAccountId: string | undefined;

  /** Asks at each sign-in, until there is an answer. */
  function askForEachUser(ask: () => Promise<unknown>): void {
    // Each call gets its own flag, so an answer about locations does not count as one about
    // two-step settings.
    const isAnswered = observable.box(false);
    const setAnswered = (answered: boolean) => runInAction(() => isAnswered.set(answered));
    reaction(
      () => locationStore.accountId,
      () => setAnswered(false),
    );
    keepAsking({
      isMissing: () => locationStore.accountId !== undefined && !isAnswered.get(),
      ask: async () => {
        // A rejection skips the next line, so the request still counts as missing.
        await ask();
        setAnswered(true);
      },
    });
  }

  logger.info("Setting up root store subscriptions");

  reaction(
    () => authenticationStore.authenticated,
    (authenticated) => logger.info("Authentication status changed to", authenticated),
    { fireImmediately: true },
  );

  // Compares a boolean, not the time itself: a second fetch with a newer time stays `true` and
  // does not fire again.
  reaction(
    () => configStore.lastAppConfigFetch !== "",
    (isConfigured) => {
      if (isConfigured) analyticsStore.setReady();
    },
  );

  reaction(() => authenticationStore.profile, identifyUser);

  reaction(
    () => authenticationStore.authenticated,
    (authenticated) => {
      analyticsStore.deepLinking.setShouldHandle(authenticated);
    },
  );

  askForEachUser(async () => {
    logger.debug("Getting MFA settings...");
    const settings = await authenticationStore.getMFASettingsByUser();
    // The store resolves to `undefined` on failure instead of rejecting; without this throw, a
    // failed read would count as answered.
    if (!settings) throw new Error("The two-step settings are missing");
  });

  reaction(
    () => locationStore.accountId,
    (accountId) => {
      // A sign-out keeps `lastAccountId`. With A, then `undefined`, then B, B is compared with A
      // and A's data is forgotten; A signing in again forgets nothing.
      if (!accountId) return;
      if (lastAccountId && lastAccountId !== accountId) locationStore.forgetAccount();
      lastAccountId = accountId;
    },
  );

  askForEachUser(() => {
    logger.debug("Fetching locations for current account");
    return locationStore.listLocations();
  });

  reaction(
    () => configStore.environment,
    () => {
      logger.debug("Environment has changed, clearing store");
      configStore.clearStore(true);
    },
  );

  addUrlListener((url) => authenticationStore.setInitialUrl(url));
}
