import { flow } from "mobx-state-tree";
import { inTime } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { tellOtherTabs } from "@/platform/otherTabs";
import type { AuthenticationState } from "./authenticationState";
import { logger } from "./logger";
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

/** The end of a sign-in, after which the phone knows nothing of its user. */
export const signOut = (self: AuthenticationState) => {
  const preLogoutHandlers = new Set<() => Promise<unknown>>();

  /** Whoever signs in next waits for the end of the sign-out, so no step may hold it up for good. */
  async function runBeforeLogout(handler: () => Promise<unknown>): Promise<void> {
    const run = async () => handler();
    try {
      await inTime(run(), PRE_LOGOUT_TIMEOUT);
    } catch (error) {
      logger.error("Failed to execute pre-logout handler:", error);
    }
  }

  const prepare = () => Promise.all([...preLogoutHandlers].map(runBeforeLogout));

  function leave(): void {
    // The proxy logs and reports a failure; the phone forgets the user whatever the cloud says.
    VornixSdk.logout().catch(() => undefined);
    self.reset();
  }

  return {
    registerPreLogoutHandler(handler: () => Promise<unknown>): () => boolean {
      preLogoutHandlers.add(handler);
      return () => preLogoutHandlers.delete(handler);
    },

    logout: flow(function* () {
      self.attemptingLogout = true;
      yield prepare();
      leave();
      tellOtherTabs("signedOut");
      if (Analytics.initialized) Analytics.logEvent(AnalyticsEvent.ACCOUNT_SIGN_OUT);
      try {
        yield removeTraces();
      } finally {
        self.attemptingLogout = false;
      }
    }),

    /** For a sign-out in another tab of the browser, which has removed what the two share: nothing can be asked for any more. */
    followLogout: flow(function* () {
      self.attemptingLogout = true;
      leave();
      yield prepare();
      self.attemptingLogout = false;
    }),
  };
};
