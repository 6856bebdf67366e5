import { when } from "mobx";
import { applySnapshot, cast, getSnapshot, types } from "mobx-state-tree";
import { Deferred } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { inSession, isSessionEnded, startSession } from "@/common/session";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { hasHost, postHostMessage } from "@/core/hostBridge";
import { VornixLogger } from "@/core/logger";
import type {
  MfaSettingsAnswer,
  ProfileRecord,
  SecondFactorAnswer,
  SocialCredential,
} from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { tellOtherTabs } from "@/platform/otherTabs";
import { readSwitch } from "./lenient";
import { isMfaNeeded, MfaDataModel, UserPreferencesModel } from "./mfa";
import { OnboardingStoreModel } from "./onboarding";
import { removeRefreshToken, storeRefreshToken } from "./refreshToken";
import { type MovedDevice, SignInMethod, type UserProfile } from "./types";
import { UserProfileModel } from "./userProfile";

const logger = new VornixLogger({ name: "AuthenticationStoreModel" });

interface Names {
  firstName?: string;
  lastName?: string;
  fullName?: string;
}

const PRE_LOGOUT_TIMEOUT = 5_000;

const isSignInMethod = (value: unknown): value is SignInMethod =>
  Object.values<unknown>(SignInMethod).includes(value);

/** The cloud may write a number with blanks that the app writes without. */
const digitsOf = (phoneNumber: string | undefined) => phoneNumber?.replace(/\D/g, "");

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

function requireRefreshToken(answer: ProfileRecord, operation: string): void {
  if (answer.lrToken) return;
  const message = `No refresh token returned from ${operation}`;
  logger.error(message);
  throw new Error(message);
}

/** What the store holds; everything below changes it through these actions. */
const SignInState = types
  .model("AuthenticationStore", {
    attemptingContactInfo: types.optional(types.boolean, false),
    attempting: types.optional(types.boolean, false),
    profile: types.maybeNull(UserProfileModel),
    userPreferences: types.optional(UserPreferencesModel, {}),
    mfaData: types.optional(MfaDataModel, {}),
    onboarding: types.optional(OnboardingStoreModel, {}),
    showSendHelpBadge: types.maybe(types.boolean),
    attemptingLogout: types.optional(types.boolean, false),
    initialUrl: types.maybe(types.string),
  })
  .volatile((): { email: string; movedDevicesInfo: readonly MovedDevice[] } => ({
    email: "",
    movedDevicesInfo: [],
  }))
  .views((self) => ({
    get authenticated(): boolean {
      return Boolean(self.profile?.token);
    },
    get username(): string {
      return self.profile?.email ?? "";
    },
    get fullName(): string {
      return self.profile?.fullName || self.profile?.email || "";
    },
    get token(): string | undefined {
      return self.profile?.token;
    },
  }))
  .actions((self) => ({
    setAttempting(attempting: boolean): void {
      self.attempting = attempting;
    },
    setAttemptingLogout(attempting: boolean): void {
      self.attemptingLogout = attempting;
    },
    setEmail(email: string): void {
      self.email = email;
    },
    /** A new object each time, because others follow the profile as a whole. */
    setProfile(answer: ProfileRecord): UserProfile {
      const isSameUser = self.profile?.vornixUser.user_id === answer.vornixUser?.user_id;
      if (!self.authenticated || !isSameUser) startSession();
      const profile = UserProfileModel.create(answer);
      self.profile = profile;
      return profile;
    },
    dropProfile(): void {
      startSession();
      self.profile = null;
    },
    reset(): void {
      startSession();
      applySnapshot(self, { attemptingLogout: self.attemptingLogout });
    },
    setMfaData(data: object): void {
      self.mfaData = cast(data);
    },
    setNames({ firstName, lastName, fullName }: Names): void {
      if (self.profile) Object.assign(self.profile, { firstName, lastName, fullName });
    },
    setContactPhone(phoneNumber: string | undefined): void {
      if (!self.profile) return;
      const isNew = digitsOf(self.profile.phoneNumber) !== digitsOf(phoneNumber);
      self.profile.phoneNumber = phoneNumber;
      if (isNew) self.profile.phoneNumberVerified = phoneNumber === undefined ? undefined : false;
    },
    setSnooze({ snooze, expiration }: { snooze?: boolean; expiration?: string }): void {
      if (!self.profile) return;
      self.profile.vornixUser.snooze_notifications = snooze;
      self.profile.vornixUser.snooze_notifications_expiration = expiration;
    },
    setAuthMethod(method: SignInMethod): void {
      self.userPreferences.authMethod = method;
    },
    setSocialSignInUser(value: boolean): void {
      self.userPreferences.isSocialSignInUser = value;
    },
    setShowSendHelpBadge(show: boolean): void {
      self.showSendHelpBadge = show;
    },
    setInitialUrl(url: string): void {
      self.initialUrl = url;
    },
    setMovedDevicesInfo(devices: readonly MovedDevice[]): void {
      self.movedDevicesInfo = devices;
    },
    _setPrimaryLocation(locationId: string): void {
      if (!self.profile) {
        throw new Error("Invariant violation: account property on profile must be defined");
      }
      self.profile.vornixUser.account.primary_location_id = locationId;
    },
  }));

const WithPreferences = SignInState.actions((self) => ({
  /** A phone on which nobody has chosen signs in by itself. */
  async getSignInMethod(): Promise<SignInMethod> {
    const stored = await LocalStorage.get("authMethod").catch(() => {
      logger.debug("Could not get authMethod from localStorage, default will be used");
    });
    const method = isSignInMethod(stored) ? stored : SignInMethod.AUTO;
    self.setAuthMethod(method);
    return method;
  },

  async updateSignInMethod(method: SignInMethod): Promise<void> {
    self.setAuthMethod(method);
    await LocalStorage.set("authMethod", method);
    logger.log("updateSignInMethod SUCCESS!");
  },

  async getIsSocialSignInUser(): Promise<boolean> {
    const stored = await LocalStorage.get("isSocialSignInUser").catch(() => {
      logger.debug("Could not get isSocialSignInUser from localStorage, default will be used");
    });
    self.setSocialSignInUser(Boolean(stored));
    return Boolean(stored);
  },

  async updateIsSocialSignInUser(value: boolean): Promise<void> {
    self.setSocialSignInUser(value);
    await LocalStorage.set("isSocialSignInUser", value);
    logger.log("updateIsSocialSignInUser SUCCESS!");
  },
}));

const WithSignIn = WithPreferences.actions((self) => {
  const preLoginHandlers = new Set<() => Promise<unknown>>();

  async function whenPrepared<Answer>(request: Promise<Answer>): Promise<Answer> {
    const [answer] = await Promise.all([request, ...[...preLoginHandlers].map((prepare) => prepare())]);
    return answer;
  }

  /** A sign-in that was overtaken by a sign-out, or by another sign-in, changes nothing any more. */
  async function attempt<Result>(operation: string, signIn: () => Promise<Result>): Promise<Result> {
    // A sign-out that is still under way would take the next user along.
    if (self.attemptingLogout) await when(() => !self.attemptingLogout);
    self.setAttempting(true);
    try {
      const result = await signIn();
      logger.log(`${operation} SUCCESS!`);
      return result;
    } catch (error) {
      if (!isSessionEnded(error)) {
        logger.error(`${operation} FAILED :`, error);
        self.dropProfile();
      }
      throw error;
    } finally {
      self.setAttempting(false);
    }
  }

  const mfaRequest = (brand: string) => ({
    secondFactorAuthenticationToken: self.mfaData.secondFactorAuthenticationToken ?? "",
    brand,
    email: self.email,
    userMFASettings: getSnapshot(self.mfaData),
  });

  return {
    registerPreLoginHandler(handler: () => Promise<unknown>): void {
      preLoginHandlers.add(handler);
    },

    prepareLogin(): void {
      // What fails now is tried again, and told, by the sign-in itself.
      for (const prepare of preLoginHandlers) prepare().catch(() => undefined);
    },

    authenticateByEmail: (
      brand: string,
      email: string,
      password: string,
    ): Promise<UserProfile | SecondFactorAnswer> =>
      attempt("authenticateByEmail", async () => {
        self.setEmail("");
        const answer = await inSession(whenPrepared(VornixSdk.authenticateByEmail(brand, email, password)));
        if (isMfaNeeded(answer)) {
          self.setEmail(email);
          self.setMfaData(answer.mfaLoginInfo);
          return answer;
        }
        await inSession(storeRefreshToken(answer));
        self.setEmail(email);
        return self.setProfile(answer);
      }),

    authenticateByToken: (brand: string, refreshToken: string): Promise<UserProfile> =>
      attempt("authenticateByToken", async () => {
        const answer = await inSession(whenPrepared(VornixSdk.authenticateByToken(brand, refreshToken)));
        return self.setProfile({ ...answer, lrToken: answer.lrToken || refreshToken });
      }),

    authenticateViaSocial: (brand: string, credential: SocialCredential): Promise<UserProfile> =>
      attempt("authenticateViaSocial", async () => {
        self.setEmail("");
        const answer = await inSession(whenPrepared(VornixSdk.authenticateViaSocial(brand, credential)));
        requireRefreshToken(answer, "authenticateViaSocial");
        await inSession(storeRefreshToken(answer));
        if (Analytics.initialized) Analytics.logEvent(AnalyticsEvent.SIGNIN_SOCIAL);
        await inSession(self.updateIsSocialSignInUser(true));
        self.setEmail(answer.email);
        return self.setProfile(answer);
      }),

    /** Leaves everything as it was on failure, so that the user can enter another code. */
    async mfaValidateLoginOTP(brand: string, oneTimePasscode: string): Promise<UserProfile> {
      const request = { ...mfaRequest(brand.toLowerCase()), oneTimePasscode };
      const answer = await inSession(whenPrepared(VornixSdk.mfaValidateLoginOTP(request)));
      requireRefreshToken(answer, "mfaValidateLoginOTP");
      await inSession(storeRefreshToken(answer));
      logger.log("mfaValidateLoginOTP SUCCESS!");
      self.setEmail(answer.email);
      return self.setProfile(answer);
    },

    mfaResendOTP: (brand: string): Promise<unknown> => VornixSdk.mfaResendOTP(mfaRequest(brand)),
  };
});

const WithRegistration = WithSignIn.actions(() => ({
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
    try {
      const identity = await Analytics.getProfileProperty("Identity");
      if (identity.cleverTap) Analytics.login({ email });
    } catch (error) {
      logger.error("Failed to switch CleverTap identity during registerUser", error);
    }
  },

  async verifyEmailByOTP(email: string, oneTimePasscode: string, brand: string): Promise<void> {
    await VornixSdk.verifyEmailByOTP({ email, oneTimePasscode }, brand);
    Analytics.logEvent(AnalyticsEvent.ACCOUNT_CREATED, { email, brand });
  },

  async resendVerifyEmail(email: string, brand: string): Promise<void> {
    await VornixSdk.resendVerifyEmail({ email }, brand);
  },

  async forgotPassword(brand: string, email: string): Promise<void> {
    await VornixSdk.forgotPassword({ email }, brand);
  },
}));

const WithTwoStepSettings = WithRegistration.actions((self) => ({
  async getMFASettingsByUser(): Promise<MfaSettingsAnswer | undefined> {
    try {
      const answer = await VornixSdk.getMFASettingsByUser();
      const { userSettings, siteSettings } = answer;
      if (!userSettings || !siteSettings) throw new Error("The answer lacks the settings");
      const known = getSnapshot(self.mfaData);
      self.setMfaData({
        ...known,
        phoneNumber: userSettings.phone || known.phoneNumber,
        email: userSettings.email || known.email,
        emailOTPStatus: readSwitch(userSettings.emailOTPStatus),
        phoneOTPStatus: readSwitch(userSettings.phoneOTPStatus),
        brandSettings: {
          emailMFAEnabled: Boolean(siteSettings.emailMFAEnabled),
          smsMFAEnabled: Boolean(siteSettings.smsMFAEnabled),
        },
      });
      return answer;
    } catch (error) {
      logger.error("Something went wrong while retrieving MFA settings for brand and user: ", error);
      return undefined;
    }
  },
})).actions((self) => {
  async function thenRefresh(change: Promise<unknown>): Promise<unknown> {
    const answer = await change;
    await self.getMFASettingsByUser();
    return answer;
  }
  return {
    enableMFA: (brand: string, oneTimePasscode: string) =>
      thenRefresh(VornixSdk.enableMFA({ oneTimePasscode, brand })),
    disableMFA: () => thenRefresh(VornixSdk.disableMFA()),
    mfaUpdatePhoneNumber: (phoneNumber: string) =>
      thenRefresh(VornixSdk.mfaUpdatePhoneNumber({ phoneNumber })),
    mfaTriggerEmailOTP: () => thenRefresh(VornixSdk.mfaTriggerEmailOTP()),
    mfaResendConfigureOTP: (phoneNumber: string): Promise<unknown> =>
      VornixSdk.mfaResendConfigureOTP({ phoneNumber }),
  };
});

const WithProfileChanges = WithTwoStepSettings.actions((self) => ({
  /** Shows the new name at once and takes it back when the cloud refuses. */
  async updatePersonalDetails({ firstName, lastName }: { firstName: string; lastName: string }) {
    if (!self.profile) throw new Error("Fetch profile before attempting to update it");
    const before: Names = { ...getSnapshot(self.profile) };
    const fullName = `${firstName} ${lastName}`;
    self.setNames({ firstName, lastName, fullName });
    try {
      await VornixSdk.updatePersonalDetails({ firstname: firstName, lastname: lastName });
    } catch (error) {
      logger.log("updatePersonalDetails FAILED :(");
      if (!isSessionEnded(error)) self.setNames(before);
      throw error;
    }
    logger.log("updatePersonalDetails SUCCESS!");
    if (Analytics.initialized) {
      Analytics.updateProfile({ Name: fullName, FirstName: firstName, LastName: lastName });
      logger.log("CleverTap profile updated with new name");
    }
    if (hasHost()) postHostMessage({ type: "state_update", data: { type: "profile" } });
  },

  async updatePassword(passwords: { password: string; oldPassword: string }): Promise<void> {
    try {
      await VornixSdk.updatePassword(passwords);
      logger.log("updatePassword SUCCESS!");
    } catch (error) {
      logger.log("updatePassword FAILED :(");
      throw error;
    }
  },

  async updateContactPhoneNumber(brand: string, phoneNumber: string, withVerification = true): Promise<void> {
    await VornixSdk.updatePhoneNumber({ brand, phoneNumber, withVerification });
    self.setContactPhone(phoneNumber);
  },

  async removeContactPhoneNumber(): Promise<void> {
    await VornixSdk.removePhoneNumber();
    self.setContactPhone(undefined);
  },

  async verifyContactPhoneNumber(brand: string, phoneNumber: string, otp: string): Promise<UserProfile> {
    return self.setProfile(await VornixSdk.verifyPhoneNumber({ brand, phoneNumber, otp }));
  },

  async snoozeNotificationsForUser(request: { minutes: number; snooze: boolean }): Promise<void> {
    const userId = self.profile?.vornixUser.user_id;
    if (!userId) {
      logger.error("snoozeNotificationsForUser FAILED :(");
      throw new Error("No user id found");
    }
    const { successful, data } = await VornixSdk.snoozeNotifications(request, userId);
    if (!successful || !data) return;
    self.setSnooze(data);
    logger.log("snoozeNotificationsForUser SUCCESS!");
  },

  async deleteAccount(): Promise<boolean> {
    try {
      await VornixSdk.createAccountDeletionRequest();
      logger.log("deleteAccount SUCCESS!");
      return true;
    } catch (error) {
      logger.error("Failed to delete account", error);
      throw error;
    }
  },

  async cancelAccountDeletionRequest(): Promise<boolean> {
    try {
      await VornixSdk.cancelAccountDeletionRequest();
      logger.log("cancelAccountDeletionRequest SUCCESS!");
      return true;
    } catch (error) {
      logger.error("cancelAccountDeletionRequest FAILED", error);
      throw error;
    }
  },
}));

export const AuthenticationStoreModel = WithProfileChanges.actions((self) => {
  const preLogoutHandlers = new Set<() => Promise<unknown>>();

  /** Whoever signs in next waits for the end of the sign-out, so no step may hold it up for good. */
  async function runBeforeLogout(handler: () => Promise<unknown>): Promise<void> {
    const outcome = new Deferred<unknown>(PRE_LOGOUT_TIMEOUT);
    const run = async () => handler();
    run().then(outcome.resolve, outcome.reject);
    try {
      await outcome.promise;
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

    async logout(): Promise<void> {
      self.setAttemptingLogout(true);
      await prepare();
      leave();
      tellOtherTabs("signedOut");
      if (Analytics.initialized) Analytics.logEvent(AnalyticsEvent.ACCOUNT_SIGN_OUT);
      try {
        await removeTraces();
      } finally {
        self.setAttemptingLogout(false);
      }
    },

    /** For a sign-out in another tab of the browser, which has removed what the two share: nothing can be asked for any more. */
    async followLogout(): Promise<void> {
      self.setAttemptingLogout(true);
      leave();
      await prepare();
      self.setAttemptingLogout(false);
    },
  };
});
