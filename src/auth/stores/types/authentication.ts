import type { NextRoute, RouteName } from "@/core/navigation/routes";
import type {
  MfaSettingsAnswer,
  ProfileRecord,
  SecondFactorAnswer,
  SocialCredential,
} from "@/core/sdk/operations";

export const SignInMethod = {
  AUTO: "auto",
  MANUAL: "manual",
  SIGN_IN_FACE: "face_id",
  SIGN_IN_TOUCH: "touch_id",
  SIGN_IN_GOOGLE: "google",
  SIGN_IN_APPLE: "apple",
} as const;
export type SignInMethod = (typeof SignInMethod)[keyof typeof SignInMethod];

export const MfaMethod = { PHONE: "PHONE", EMAIL: "EMAIL" } as const;
export type MfaMethod = (typeof MfaMethod)[keyof typeof MfaMethod];

interface MfaSettings {
  emailMFAEnabled?: boolean;
  smsMFAEnabled?: boolean;
}

export interface MfaFields {
  email?: string;
  emailOTPStatus?: boolean;
  phoneNumber?: string;
  phoneOTPStatus?: boolean;
  /** Present while a sign-in waits for its second factor. */
  secondFactorAuthenticationToken?: string;
  tokenExpiration?: string;
  brandSettings?: MfaSettings;
}

interface MfaData extends Readonly<MfaFields> {
  readonly mfaMethod: MfaMethod | undefined;
  readonly isMfaEnabledForUser: boolean;
  readonly isBrandMFAEnabled: boolean;
}

interface AwsUserCredentials {
  AccessKeyId?: string;
  Expiration?: string;
  SecretAccessKey?: string;
  SessionToken?: string;
  region?: string;
}

export interface UserSendHelp {
  enabled?: boolean;
  dateEnabled?: string;
}

interface UserAccount {
  account_id?: string;
  owner_user_id?: string;
  primary_location_id?: string;
  sendHelp: UserSendHelp;
  status?: string;
  migrationInfo: { status?: string; date?: string };
}

export interface VornixUser {
  account_id?: string;
  user_id?: string;
  awsUserCredentials: AwsUserCredentials;
  account: UserAccount;
  snooze_notifications?: boolean;
  snooze_notifications_expiration?: string;
}

export interface UserProfile {
  readonly brand?: string;
  readonly email?: string;
  readonly fullName?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly phoneNumber?: string;
  readonly phoneNumberVerified?: boolean;
  /** The refresh token. */
  readonly lrToken?: string;
  /** The session token. */
  readonly token?: string;
  readonly cognitoProfile: { readonly IdentityId?: string; readonly Token?: string };
  readonly vornixUser: Readonly<VornixUser>;
  readonly mfaLoginInfo: MfaData;

  readonly userHasSendHelpEnabled: boolean;
  readonly accountId: string | undefined;
  setProfileSendHelpInfo(sendHelp: UserSendHelp): void;
}

export interface MovedDevice {
  deviceId: string;
  locationId: string;
}

/** One screen of the first-run path. */
export interface OnboardingStep {
  action: "navigate" | "reset";
  name: RouteName;
  params?: object;
}

export interface OnboardingStore {
  readonly shouldDisplayOnboardingMfa: boolean;
  /** Leads through the whole first-run path; each screen gets the rest as `nextRoute`. */
  readonly onboardingAction: NextRoute;
  registerOnboardingStep(key: string, step?: OnboardingStep): void;
}

export interface AuthenticationStore {
  readonly attempting: boolean;
  readonly attemptingContactInfo: boolean;
  readonly attemptingLogout: boolean;
  readonly profile: UserProfile | null;
  readonly userPreferences: { readonly authMethod: SignInMethod; readonly isSocialSignInUser?: boolean };
  readonly mfaData: MfaData;
  readonly onboarding: OnboardingStore;
  readonly showSendHelpBadge: boolean;
  /** The last address that the running app was opened with. */
  readonly initialUrl?: string;
  readonly email: string;
  /** The phone has failed to forget a user who is gone. */
  readonly isStillRemembered: boolean;
  /** The user wants his account deleted, which the cloud does some time later. */
  readonly isDeletingAccount: boolean;
  /** Devices whose move to another location the dashboard has not laid out yet. */
  readonly movedDevicesInfo: readonly MovedDevice[];

  readonly authenticated: boolean;
  readonly username: string;
  readonly fullName: string;
  readonly token: string | undefined;

  /** Takes over how the cloud describes the signed-in user. */
  setProfile(answer: ProfileRecord): UserProfile;
  /** Resolves to the profile, or to the two-step data of a sign-in that waits for its second factor. */
  authenticateByEmail(
    brand: string,
    email: string,
    password: string,
  ): Promise<UserProfile | SecondFactorAnswer>;
  authenticateByToken(brand: string, refreshToken: string): Promise<UserProfile>;
  authenticateViaSocial(brand: string, credential: SocialCredential): Promise<UserProfile>;
  mfaValidateLoginOTP(brand: string, oneTimePasscode: string): Promise<UserProfile>;
  mfaResendOTP(brand: string): Promise<unknown>;

  registerUser(
    brand: string,
    email: string,
    password: string,
    firstName: string,
    lastName: string,
    company?: string,
    phoneId?: string,
  ): Promise<void>;
  verifyEmailByOTP(email: string, oneTimePasscode: string, brand: string): Promise<void>;
  resendVerifyEmail(email: string, brand: string): Promise<void>;
  forgotPassword(brand: string, email: string): Promise<void>;

  getMFASettingsByUser(): Promise<MfaSettingsAnswer | undefined>;
  enableMFA(brand: string, oneTimePasscode: string): Promise<unknown>;
  disableMFA(): Promise<unknown>;
  mfaUpdatePhoneNumber(phoneNumber: string): Promise<unknown>;
  mfaTriggerEmailOTP(): Promise<unknown>;
  mfaResendConfigureOTP(phoneNumber: string): Promise<unknown>;

  /** Asks the cloud for the newest profile, and takes it over. */
  readProfile(): Promise<ProfileRecord>;
  updatePersonalDetails(names: { firstName: string; lastName: string }): Promise<void>;
  updatePassword(passwords: { password: string; oldPassword: string }): Promise<void>;
  updateContactPhoneNumber(brand: string, phoneNumber: string, withVerification?: boolean): Promise<void>;
  removeContactPhoneNumber(): Promise<void>;
  verifyContactPhoneNumber(brand: string, phoneNumber: string, otp: string): Promise<UserProfile>;
  snoozeNotificationsForUser(request: { minutes: number; snooze: boolean }): Promise<void>;
  deleteAccount(): Promise<boolean>;
  cancelAccountDeletionRequest(): Promise<boolean>;
  /** For the location store, once the cloud has accepted the change. */
  _setPrimaryLocation(locationId: string): void;

  getSignInMethod(): Promise<SignInMethod>;
  updateSignInMethod(method: SignInMethod): Promise<void>;
  getIsSocialSignInUser(): Promise<boolean>;
  updateIsSocialSignInUser(value: boolean): Promise<void>;

  /** Each sign-in waits for the handler before the user counts as signed in. */
  registerPreLoginHandler(handler: () => Promise<unknown>): void;
  /** Starts what a sign-in waits for, when one is to be expected. */
  prepareLogin(): void;
  /**
   * The handler runs before each sign-out, and after a session that ended otherwise, when nobody is signed in any more. The
   * answer removes it and tells whether it was still there.
   */
  registerPreLogoutHandler(handler: () => Promise<unknown>): () => boolean;
  logout(): Promise<void>;
  /** For a sign-out in another tab of the browser, which has removed what the two share. */
  followLogout(): Promise<void>;
  /** Does what a sign-out does for a user whose session has ended otherwise. Does nothing when that is done. */
  forgetLastUser(): Promise<void>;
  setInitialUrl(url: string): void;
  setMovedDevicesInfo(devices: readonly MovedDevice[]): void;
}
