/*
 * Wires the stores to each other and to the platform through MobX reactions, meant to be set up
 * once: their disposers aren't kept, so a second call would double them. A new profile goes to
 * analytics and to introduceCustomer, and a new account id starts the questions about locations
 * and two-step settings after ending those of the account before. The URL listener and the
 * handlers that a sign-out has to run are added here too.
 */
import { reaction } from "mobx";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { askUntilAnswered, keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";
import type { Customer } from "@/core/sdk/afterSilence";
import { introduceCustomer } from "@/core/sdk/truth";
import { addUrlListener } from "@/platform/linking";
import { endWebSessions } from "@/platform/webSessions";
import { revokeAccessForGoogleUser, signOutGoogleUser } from "../socialSignIn";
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
  Analytics.logout();
  Analytics.login({ account_id: vornixUser.account_id, email });
  Analytics.logEvent(AnalyticsEvent.SIGNIN_USERNAME, { email });
  Analytics.updateProfile({ Name: fullName, FirstName: firstName, LastName: lastName });
}

const asCustomer = (
  { email = "", vornixUser }: UserProfile,
  { authenticationStore, configStore }: StartStores,
): Customer => ({
  accountId: vornixUser.account_id ?? "",
  email,
  brand: configStore.brand,
  readProfile: authenticationStore.readProfile,
});

/** Lets configuration, analytics, links and locations follow who is signed in, for as long as the app runs. */
export function setupRootStoreEventSubscriptions(stores: StartStores): void {
  const { analyticsStore, authenticationStore, configStore, locationStore } = stores;
  let lastAccountId: string | undefined;

  let stopAsking = () => {};

  function askAbout(accountId: string): () => void {
    // The last id outlives a sign-out. Account A, nobody, then A again keeps the locations; A,
    // nobody, then B forgets them first.
    if (lastAccountId && lastAccountId !== accountId) locationStore.forgetAccount();
    lastAccountId = accountId;
    logger.debug("Fetching locations and MFA settings for current account");
    const ends = [
      askUntilAnswered(locationStore.listLocations),
      askUntilAnswered(async () => {
        const settings = await authenticationStore.getMFASettingsByUser();
        // Turns an empty answer into a failure, so that askUntilAnswered doesn't take it for an
        // answer.
        if (!settings) throw new Error("The two-step settings are missing");
      }),
    ];
    return () => {
      for (const end of ends) end();
    };
  }

  logger.info("Setting up root store subscriptions");

  reaction(
    () => authenticationStore.authenticated,
    (authenticated) => logger.info("Authentication status changed to", authenticated),
    { fireImmediately: true },
  );

  // The watched value is a boolean, so the reaction runs when it flips and not at each later
  // fetch.
  reaction(
    () => configStore.lastAppConfigFetch !== "",
    (isConfigured) => {
      if (isConfigured) analyticsStore.setReady();
    },
  );

  // Runs when the profile is replaced, not when a field in it changes. That is why
  // updatePersonalDetails reports a new name to Analytics itself.
  reaction(() => authenticationStore.profile, identifyUser);

  reaction(
    () => authenticationStore.profile,
    (profile) => introduceCustomer(profile ? asCustomer(profile, stores) : undefined),
    { fireImmediately: true },
  );

  reaction(
    () => authenticationStore.authenticated,
    (authenticated) => {
      analyticsStore.deepLinking.setShouldHandle(authenticated);
    },
  );

  reaction(
    () => locationStore.accountId,
    (accountId) => {
      // Has to come before the next line overwrites the function, or the old account's questions
      // could no longer be ended.
      stopAsking();
      stopAsking = accountId ? askAbout(accountId) : () => {};
    },
  );

  // Doesn't run at setup, only on a later change; otherwise each start would clear the
  // configuration.
  reaction(
    () => configStore.environment,
    () => {
      logger.debug("Environment has changed, clearing store");
      configStore.clearStore(true);
    },
  );

  addUrlListener((url) => authenticationStore.setInitialUrl(url));

  // Without a connection, a phone can't even give up its address for notifications.
  keepAsking({
    // A sign-out sets isStillRemembered when one of its handlers failed or ran out of time, so
    // this asks again for whoever hasn't let go of the user.
    isMissing: () => authenticationStore.isStillRemembered && !authenticationStore.authenticated,
    isAsked: () => authenticationStore.attemptingLogout,
    ask: authenticationStore.forgetLastUser,
  });
  authenticationStore.registerPreLogoutHandler(endWebSessions);
  // The flag is read when the handler runs, not when it is registered, so a deletion requested
  // later still counts.
  authenticationStore.registerPreLogoutHandler(() =>
    authenticationStore.isDeletingAccount ? revokeAccessForGoogleUser() : signOutGoogleUser(),
  );
}
