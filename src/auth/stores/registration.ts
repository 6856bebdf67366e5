/*
 * Passes the steps around an account on to VornixSdk: registering, confirming the email and asking
 * for a new password. It keeps no state, and a request that the cloud rejects rejects for the
 * caller too.
 */
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { logger } from "./logger";

/** The ways to an account, and back into one whose password is forgotten. Nobody is signed in by them. */
export const registration = () => ({
  async registerUser(
    brand: string,
    email: string,
    password: string,
    firstName: string,
    lastName: string,
    _company?: string,
    phoneId?: string,
  ): Promise<void> {
    await VornixSdk.registerUser(
      { brand, emailid: email, firstname: firstName, lastname: lastName, password, phoneId },
      brand,
    );
    if (!Analytics.initialized) return;
    // The account exists by now. A failure in Analytics is only logged, as throwing would make the
    // registration look failed.
    try {
      const identity = await Analytics.getProfileProperty("Identity");
      if (identity.cleverTap) Analytics.login({ email });
    } catch (error) {
      logger.error("Failed to switch CleverTap identity during registerUser", error);
    }
  },

  async verifyEmailByOTP(email: string, oneTimePasscode: string, brand: string): Promise<void> {
    await VornixSdk.verifyEmailByOTP({ email, oneTimePasscode }, brand);
    // Reached only when the cloud has accepted the code; a refused one rejects on the line before
    // and logs no event.
    Analytics.logEvent(AnalyticsEvent.ACCOUNT_CREATED, { email, brand });
  },

  async resendVerifyEmail(email: string, brand: string): Promise<void> {
    await VornixSdk.resendVerifyEmail({ email }, brand);
  },

  async forgotPassword(brand: string, email: string): Promise<void> {
    await VornixSdk.forgotPassword({ email }, brand);
  },
});
