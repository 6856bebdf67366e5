/*
 * Compares the expiration time of the user's credentials with the clock and either renews them or
 * reports a timeout. A reaction to `authenticated` starts and stops a timer for the checks. A
 * check doesn't renew anything itself: it sets a mark, and `keepAsking` runs the renewal while
 * that is set. A successful renewal starts the checks anew, which also clears the mark. The owner
 * has to report when the app goes to the background and returns, and to call `dispose` at the end.
 */
import { observable, reaction, runInAction } from "mobx";
import { SignInMethod } from "@/auth";
import { isSessionEnded } from "@/common/session";
import { keepAsking } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";
import { isRefusal } from "@/core/sdk/refusal";

const logger = new VornixLogger({ name: "AppManager" });

const MINUTE = 60_000;
const CHECK_PERIOD = MINUTE;
const RENEWAL_THRESHOLD_MINUTES = 2;
const MAX_SUSPENSION_MINUTES = 15;

/**
 * Renews the signed-in user's session shortly before it runs out, or ends it: when it can't be renewed, and after a
 * long time in the background unless the user chose to be signed in automatically.
 */
export function keepSession(
  { authenticationStore, configStore }: Pick<StartStores, "authenticationStore" | "configStore">,
  onSessionTimeout: () => void,
) {
  let timer: ReturnType<typeof setInterval> | undefined;
  // Zero until the first suspension; `resumed` then takes it that the app wasn't away too long.
  let suspendedAt = 0;
  // A box rather than a plain variable, so that MobX can follow it where `isMissing` reads it.
  const isRenewalDue = observable.box(false);

  const setRenewalDue = (isDue: boolean) => runInAction(() => isRenewalDue.set(isDue));

  function stopChecks(): void {
    clearInterval(timer);
    setRenewalDue(false);
  }

  function startChecks(): void {
    // Keeps it at one timer, and clears the mark once a renewal has succeeded.
    stopChecks();
    timer = setInterval(() => void checkSession(), CHECK_PERIOD);
  }

  function timeOut(): void {
    onSessionTimeout();
    stopChecks();
  }

  // Read again for each decision, since the method can change during a session. A social sign-in
  // is only logged and doesn't affect the answer.
  async function signsInAutomatically(): Promise<boolean> {
    const method = await authenticationStore.getSignInMethod();
    if (authenticationStore.userPreferences.isSocialSignInUser) logger.debug("User is social sign in user");
    return method === SignInMethod.AUTO;
  }

  async function checkSession(): Promise<void> {
    const expiration = authenticationStore.profile?.vornixUser.awsUserCredentials.Expiration;
    if (!expiration) {
      logger.error(
        "Could not find the expiration time of the users credentials. Session renewal cannot occur, will treat session as expired",
      );
      timeOut();
      return;
    }
    // Rounded down to whole minutes: 2:00 left gives 2 and passes, 1:59 gives 1 and is due. With
    // checks a minute apart, about a minute remains for the renewal.
    const minutesLeft = Math.floor((new Date(expiration).getTime() - Date.now()) / MINUTE);
    const status = `${minutesLeft} minutes until the auth session expires`;
    if (minutesLeft >= RENEWAL_THRESHOLD_MINUTES) {
      logger.debug(status);
      return;
    }
    if (!(await signsInAutomatically())) {
      logger.debug(`${status}, user does not have auto login enabled, will treat session as expired`);
      timeOut();
      return;
    }
    logger.debug(status);
    setRenewalDue(true);
  }

  // An error that is thrown from here leaves the mark set, so the renewal still counts as missing.
  async function renewSession(): Promise<void> {
    // The stored one may be of somebody who has signed in since, in another tab of the browser.
    const refreshToken = authenticationStore.profile?.lrToken;
    if (!refreshToken) {
      logger.warn("Failed to re-authenticate as there is no refresh token, will treat session as expired");
      timeOut();
      return;
    }
    const { brand } = configStore;
    logger.debug(`Re-authenticating now by token for brand ${brand}...`);
    try {
      await authenticationStore.authenticateByToken(brand, refreshToken);
      startChecks();
    } catch (error) {
      // The user signed out in the meantime; there is nothing left to renew or to end.
      if (isSessionEnded(error)) return;
      // The cloud has said nothing, and will be asked again.
      if (!isRefusal(error)) throw error;
      logger.error("Failed to re-authenticate, will treat session as expired. Error:", error);
      timeOut();
    }
  }

  // The timer's first tick is a minute away, but the session may have run out in the background,
  // so one check runs at once. It sets the mark only after an `await`, when `startChecks` has
  // already done its clearing.
  function checkFromNowOn(): void {
    void checkSession();
    startChecks();
  }

  // Firing immediately covers a user who is already signed in when the keeper is made.
  const endReaction = reaction(
    () => authenticationStore.authenticated,
    (authenticated) => (authenticated ? startChecks() : stopChecks()),
    { fireImmediately: true },
  );

  const endRenewals = keepAsking({
    isMissing: () => authenticationStore.authenticated && isRenewalDue.get(),
    isAsked: () => authenticationStore.attempting,
    ask: renewSession,
  });

  return {
    suspended(): void {
      logger.debug("App suspended");
      suspendedAt = Date.now();
      stopChecks();
    },

    async resumed(): Promise<void> {
      const { authenticated } = authenticationStore;
      // Exactly 15 minutes, 900,000 ms, is not yet too long.
      const isTooLong = suspendedAt > 0 && Date.now() - suspendedAt > MAX_SUSPENSION_MINUTES * MINUTE;

      if (!isTooLong && !authenticated) {
        logger.debug(
          "App not suspended too long, and user not authenticated, will not start authentication check",
        );
      } else if (!isTooLong) {
        logger.debug(
          "App not suspended too long and user is authenticated, will begin periodic session refresh",
        );
        checkFromNowOn();
      } else if (!authenticated) {
        logger.debug("App suspended too long, and user not authenticated, will treat session as expired");
        timeOut();
      } else if (await signsInAutomatically()) {
        logger.debug(
          "App suspended too long and user has auto-sign in enabled, will begin periodic session refresh",
        );
        checkFromNowOn();
      } else {
        logger.warn(
          `App was suspended longer than: ${MAX_SUSPENSION_MINUTES} minutes, and user does not have auto-sign in enabled, will treat session as expired`,
        );
        timeOut();
      }
    },

    dispose(): void {
      // The reaction ends before the timer, so that a later sign-in can't start the checks again.
      endReaction();
      endRenewals();
      stopChecks();
    },
  };
}
