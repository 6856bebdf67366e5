import { when } from "mobx";
import { flow, toGenerator } from "mobx-state-tree";
import { inTime } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { leaveTab } from "@/platform/tabUser";
import type { AuthenticationState } from "./authenticationState";
import { lastUserMark } from "./lastUser";
import { logger } from "./logger";
import type { Preparation } from "./preparation";
import { removeRefreshToken } from "./refreshToken";

const PRE_LOGOUT_TIMEOUT = 5_000;

/** What the phone keeps of the signed-in user. How he likes to sign in ("authMethod") outlives the sign-out. */
const traces = [
  () => LocalStorage.remove("wakeupAlertShown"),
  removeRefreshToken,
  () => LocalStorage.remove("isSocialSignInUser"),
];

async function removeTraces(): Promise<void> {
  const failures: unknown[] = [];
  for (const remove of traces) await remove().catch((error: unknown) => failures.push(error));
  if (failures.length > 0) throw failures[0];
}

/** The ends of a sign-in, after which the phone knows nothing of its user. */
export const signOut = (self: AuthenticationState & Preparation) => {
  const preLogoutHandlers = new Set<() => Promise<unknown>>();

  /** Whoever signs in next waits for the end of the sign-out, so no step may hold it up for good. */
  async function succeeds(step: () => Promise<unknown>): Promise<boolean> {
    const run = async () => step();
    try {
      await inTime(run(), PRE_LOGOUT_TIMEOUT);
      return true;
    } catch (error) {
      logger.error("Failed to execute pre-logout handler:", error);
      return false;
    }
  }

  /** Resolves to whether everybody has let go of the user; who hasn't is asked again. */
  function* prepare() {
    const outcomes = yield* toGenerator(Promise.all([...preLogoutHandlers].map(succeeds)));
    const isForgotten = outcomes.every(Boolean);
    self.isStillRemembered = !isForgotten;
    return isForgotten;
  }

  function leave(): void {
    // The proxy logs and reports a failure; the phone forgets the user whatever the cloud says.
    VornixSdk.logout().catch(() => undefined);
    self.reset();
  }

  return {
    /** The handler also runs when the session has ended by itself, and must do without it then. */
    registerPreLogoutHandler(handler: () => Promise<unknown>): () => boolean {
      preLogoutHandlers.add(handler);
      return () => preLogoutHandlers.delete(handler);
    },

    logout: flow(function* () {
      self.attemptingLogout = true;
      // While nobody is signed in, those who have to let go of the last user may still be on their way.
      const { authenticated } = self;
      const isForgotten = (yield* prepare()) && authenticated;
      leave();
      // The last user of a browser may have signed in in another tab, and stays there.
      const isLast = leaveTab();
      if (Analytics.initialized) Analytics.logEvent(AnalyticsEvent.ACCOUNT_SIGN_OUT);
      try {
        if (isLast) yield removeTraces();
        if (isLast && isForgotten) yield lastUserMark.remove();
      } finally {
        self.attemptingLogout = false;
      }
    }),

    /** For a sign-out in another tab of the browser, which has removed what the two share: nothing can be asked for any more. */
    followLogout: flow(function* () {
      self.attemptingLogout = true;
      leave();
      yield* prepare();
      self.attemptingLogout = false;
    }),

    /**
     * Does what a sign-out does for a user whose session has ended otherwise: the cloud refused to renew it, it wasn't to
     * be kept over the end of the app, or somebody else signs in.
     */
    forgetLastUser: flow(function* () {
      yield when(() => !self.attemptingLogout);
      const isRemembered: boolean = yield lastUserMark.isSet().catch(() => false);
      if (!isRemembered) self.isStillRemembered = false;
      if (!isRemembered || self.authenticated || self.attemptingLogout) return;
      self.attemptingLogout = true;
      try {
        const isForgotten = (yield succeeds(self.whenPrepared)) && (yield* prepare());
        if (isForgotten && !self.authenticated) yield lastUserMark.remove();
      } catch (error) {
        logger.error("Failed to forget the last user:", error);
      } finally {
        self.attemptingLogout = false;
      }
    }),
  };
};

export type SignOut = ReturnType<typeof signOut>;
