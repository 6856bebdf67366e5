import { when } from "mobx";
import { flow, getSnapshot, toGenerator } from "mobx-state-tree";
import { inSession, isSessionEnded } from "@/common/session";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { ProfileRecord, SocialCredential } from "@/core/sdk/operations";
import { isRefusal } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { freeTab } from "@/platform/tabUser";
import type { AuthenticationState } from "./authenticationState";
import { AccountDeletionStatus } from "./constants";
import { logger } from "./logger";
import { isMfaNeeded } from "./mfa";
import type { preferences } from "./preferences";
import type { Preparation } from "./preparation";
import { storeRefreshToken } from "./refreshToken";
import type { SignOut } from "./signOut";

type Steps<Result> = Generator<PromiseLike<unknown>, Result>;

function requireRefreshToken(answer: ProfileRecord, operation: string): void {
  if (answer.lrToken) return;
  const message = `No refresh token returned from ${operation}`;
  logger.error(message);
  throw new Error(message);
}

/** The ways into the account. A sign-in that was overtaken by a sign-out, or by another one, changes nothing any more. */
export const signIn = (
  self: AuthenticationState & ReturnType<typeof preferences> & Preparation & SignOut,
) => {
  function* whenPrepared<Answer>(request: Promise<Answer>, ...more: Promise<void>[]): Steps<Answer> {
    const [answer] = yield* toGenerator(inSession(Promise.all([request, self.whenPrepared(), ...more])));
    return answer;
  }

  function* signingIn<Result>(operation: string, steps: () => Steps<Result>): Steps<Result> {
    // A sign-out that is still under way would take the next user along.
    if (self.attemptingLogout) yield when(() => !self.attemptingLogout);
    self.attempting = true;
    try {
      const result = yield* steps();
      logger.log(`${operation} SUCCESS!`);
      return result;
    } catch (error) {
      if (!isSessionEnded(error)) logger.error(`${operation} FAILED :`, error);
      // Silence says nothing about whoever is signed in already.
      if (isRefusal(error)) {
        self.dropProfile();
        void self.forgetLastUser();
      }
      throw error;
    } finally {
      self.attempting = false;
    }
  }

  /** Whoever was here before may have come another way. What the phone is to do at its next start outlives him. */
  const keepWay = (isSocial: boolean) =>
    inSession(
      Promise.all([self.updateIsSocialSignInUser(isSocial), self.getSignInMethod()]).catch((error: unknown) =>
        logger.warn("Failed to keep the way of the sign-in:", error),
      ),
    );

  const mfaRequest = (brand: string) => ({
    secondFactorAuthenticationToken: self.mfaData.secondFactorAuthenticationToken ?? "",
    brand,
    email: self.email,
    userMFASettings: getSnapshot(self.mfaData),
  });

  /** What belongs to whoever was about to sign in before, here or as far as his code. */
  function beginAnew(): void {
    self.email = "";
    self.setMfaData({});
    freeTab();
  }

  /** Whoever has yet to say whether he keeps his account isn't in: a restart leads him back to the sign-in. */
  function keepToken(answer: ProfileRecord): Promise<void> {
    const isAsked = answer.vornixUser?.account?.status === AccountDeletionStatus.PENDING_DELETION;
    const keys = isAsked ? { ...answer, lrToken: undefined } : answer;
    return inSession(storeRefreshToken(keys, self.userPreferences.isSocialSignInUser));
  }

  return {
    authenticateByEmail: flow((brand: string, email: string, password: string) =>
      signingIn("authenticateByEmail", function* () {
        beginAnew();
        const answer = yield* whenPrepared(
          VornixSdk.authenticateByEmail(brand, email, password),
          self.forgetLastUser(),
        );
        yield keepWay(false);
        if (isMfaNeeded(answer)) {
          self.email = email;
          self.setMfaData(answer.mfaLoginInfo);
          return answer;
        }
        yield keepToken(answer);
        self.email = email;
        return self.setProfile(answer);
      }),
    ),

    authenticateByToken: flow((brand: string, refreshToken: string) =>
      signingIn("authenticateByToken", function* () {
        const answer = yield* whenPrepared(VornixSdk.authenticateByToken(brand, refreshToken));
        return self.setProfile({ ...answer, lrToken: answer.lrToken || refreshToken });
      }),
    ),

    authenticateViaSocial: flow((brand: string, credential: SocialCredential) =>
      signingIn("authenticateViaSocial", function* () {
        beginAnew();
        const answer = yield* whenPrepared(
          VornixSdk.authenticateViaSocial(brand, credential),
          self.forgetLastUser(),
        );
        requireRefreshToken(answer, "authenticateViaSocial");
        if (Analytics.initialized) Analytics.logEvent(AnalyticsEvent.SIGNIN_SOCIAL);
        yield keepWay(true);
        yield keepToken(answer);
        self.email = answer.email;
        return self.setProfile(answer);
      }),
    ),

    /** Leaves everything as it was on failure, so that the user can enter another code. */
    mfaValidateLoginOTP: flow(function* (brand: string, oneTimePasscode: string) {
      const request = { ...mfaRequest(brand.toLowerCase()), oneTimePasscode };
      const answer = yield* whenPrepared(VornixSdk.mfaValidateLoginOTP(request));
      requireRefreshToken(answer, "mfaValidateLoginOTP");
      yield keepToken(answer);
      logger.log("mfaValidateLoginOTP SUCCESS!");
      self.email = answer.email;
      return self.setProfile(answer);
    }),

    mfaResendOTP: (brand: string): Promise<unknown> => VornixSdk.mfaResendOTP(mfaRequest(brand)),
  };
};
