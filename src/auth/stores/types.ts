import type { ReactNode } from "react";
import type { TranslationKey } from "@/content/i18n";
import type { AnalyticsEvent } from "@/core/analytics";
import type { NextRoute, RouteName } from "@/core/navigation/routes";
import type {
  AddressRecord,
  MfaSettingsAnswer,
  ProfileRecord,
  SecondFactorAnswer,
  SocialCredential,
} from "@/core/sdk/operations";

export const ENVIRONMENTS = [
  "development",
  "development2",
  "staging",
  "stagingUsEast1",
  "stagingUsEast2",
  "stagingUsWest2",
  "uat",
  "uatUsEast1",
  "uatUsEast2",
  "uatUsWest2",
  "production",
  "prodUsEast1",
  "prodUsEast2",
  "prodUsWest2",
] as const;
export type Environment = (typeof ENVIRONMENTS)[number];

export const BRANDS = ["vornix", "tarquess", "halvo", "zarn", "tessak", "duvo", "brimvale"] as const;
export type Brand = (typeof BRANDS)[number];

/* ---------- configuration ---------- */

interface AuthOptions {
  appleSignin?: boolean;
  googleSignin?: boolean;
  includePhoneInRegistration?: boolean;
  iosSignInRedirectURI?: string;
  googleAPIConsoleWebClientId?: string;
  googleAPIConsoleIosClientId?: string;
  mfaRegistrationRequired?: boolean;
  mfaRegistrationPrompt?: boolean;
  displayMfa?: boolean;
}

/** "1" switches a rule on. */
type RuleSwitch = "0" | "1";

export interface PasswordPolicy {
  lowercaseChar?: RuleSwitch;
  uppercaseChar?: RuleSwitch;
  number?: RuleSwitch;
  specialChars?: RuleSwitch;
  minLength?: number;
  maxLength?: number;
}

export interface DefaultSceneTile {
  type: string;
  rows: number;
  columns: number;
  icon_active: string;
  icon_inactive: string;
  background_color: string;
  background_color_active: string;
  dashboard_default: boolean;
  display_type: string;
  props?: object;
}

/** Switches that developers can set for the running app; the cloud's configuration overrules them. */
export interface DeveloperFlags {
  tilePriorityEnabled: boolean;
  bulkPairingEnabled: boolean;
  bulkPairingByTypeEnabled: boolean;
  dashboardShowSirens: boolean;
  dashboardSpotlightWithCamera: boolean;
  dashboardGroupLightsByName: boolean;
  dashboardShowCameras: boolean;
  dashboardShowLights: boolean;
  dashboardShowPlugs: boolean;
  dashboardShowOther: boolean;
  figmaCaptureButtonEnabled: boolean;
  useAsThumbnailEnabled: boolean;
}

/** What the cloud says about the brand: addresses, contacts, sign-in options and features. */
export interface AppConfig extends DeveloperFlags {
  auth?: AuthOptions;
  accountDashboard?: string;
  appTestId?: string;
  animatedLogo?: string;
  apiBaseUrl?: string;
  appStoreId?: string;
  shoppingUrl?: string;
  supportUrl?: string;
  authProvider?: string;
  brandName?: string;
  email?: string;
  emailTemplates?: { forgotPassword: string };
  displaySubscriptions: boolean;
  displayDeviceGroups: boolean;
  faqPage?: string;
  includeLocationSetupInSignup?: boolean;
  loadingIndicator?: string;
  moveUrl?: string;
  pairingSupportedModels: readonly string[];
  passwordPolicy?: PasswordPolicy;
  vornixContentUrl?: string;
  vornixWebsocketUrl?: string;
  phone?: string;
  playStoreId?: string;
  primaryColor?: string;
  privacyPolicy?: string;
  providers?: { kaltrex?: { serverUrl: string }; vornix?: { serverUrl: string } };
  recordingBucket?: string;
  supportEmail?: string;
  supportChatUrl?: string;
  supportTypes: readonly string[];
  staticLogo?: string;
  termsOfService?: string;
  displaySendHelp: boolean;
  sendHelpTestAlarm: boolean;
  externalForceUpgrade: boolean;
  multiLocation?: { multiLocationEnabled?: boolean };
  multiUser?: { multiUserMVPEnabled?: boolean };
  rules?: { simpleRulesUXEnabled: boolean };
  defaultSceneTile?: DefaultSceneTile;
}

interface AppUpgrade {
  force_upgrade: boolean;
  upgrade_version?: string;
}

type FlagSetters = {
  [Flag in keyof DeveloperFlags as `set${Capitalize<Flag>}`]: (value: boolean) => void;
};

export interface ConfigStore extends Readonly<AppConfig>, FlagSetters {
  readonly isLoadingConfig: boolean;
  /** True while the cloud module is being pointed at another environment. */
  readonly isChangingEnvironment: boolean;
  readonly brand: Brand;
  readonly environment: Environment;
  /** What the cloud module presents before anybody has signed in; in memory only. */
  readonly configToken?: string;
  readonly app_upgrade?: AppUpgrade;
  /** ISO time of the last successful `fetchAppConfig`; empty when there was none for this environment. */
  readonly lastAppConfigFetch: string;

  setBrand(brand: Brand): void;
  setEnvironment(environment: Environment): Promise<void>;
  setConfigToken(token: string): Promise<void>;
  fetchAppConfig(): Promise<void>;
  fetchAppMetadata(): Promise<void>;
  /** `keep` spares the brand, the environment and the upgrade information. */
  clearStore(keep?: boolean): void;
}

/* ---------- authentication ---------- */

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
  /** The handler runs before each sign-out; the answer removes it and tells whether it was still there. */
  registerPreLogoutHandler(handler: () => Promise<unknown>): () => boolean;
  logout(): Promise<void>;
  /** For a sign-out in another tab of the browser, which has removed what the two share. */
  followLogout(): Promise<void>;
  setInitialUrl(url: string): void;
  setMovedDevicesInfo(devices: readonly MovedDevice[]): void;
}

/* ---------- locations ---------- */

export interface LocationAddress extends Readonly<AddressRecord> {
  readonly displayAddress: string | undefined;
}

export interface HomeLocation {
  readonly accountId: string;
  readonly locationId: string;
  readonly isPristine: boolean;
  readonly name?: string;
  readonly address?: LocationAddress;
  readonly devices: readonly string[];

  readonly displayName: string;
  readonly displayAddress: string | undefined;
  readonly isPrimary: boolean;
}

export interface LocationDeviceFields {
  deviceId: string;
  name?: string;
  deviceType: string;
  icon?: string;
}

export interface LocationDevice extends Readonly<LocationDeviceFields> {
  readonly displayName: string;
  readonly locationId: string | undefined;
}

/** What the user has changed of a home, and nothing else: the rest may be newer in the cloud than here. */
export interface LocationData {
  name?: string;
  address?: AddressRecord;
}

export interface LocationStore {
  readonly isFetchingLocations: boolean;
  readonly isUpdatingLocation: boolean;
  /** As the cloud lists them; `locations` is the list to show. */
  readonly _locations: readonly HomeLocation[];
  /** The newest home that was made on this phone. */
  readonly createdLocationId: string | undefined;

  readonly accountId: string | undefined;
  readonly primaryLocationId: string | undefined;
  readonly primaryLocation: HomeLocation | undefined;
  readonly locations: readonly HomeLocation[];
  getLocationById(locationId: string): HomeLocation | undefined;
  getHomeOfDevice(deviceId: string): HomeLocation | undefined;
  getDeviceInfoById(deviceId: string): LocationDevice | undefined;

  listLocations(): Promise<readonly HomeLocation[]>;
  createLocation(name: string, address?: AddressRecord): Promise<HomeLocation | undefined>;
  updateLocation(locationId: string, data: LocationData): Promise<HomeLocation>;
  deleteLocation(locationId: string): Promise<void>;
  updateDeviceLocation(locationId: string, deviceId: string): Promise<void>;
  updatePrimaryLocation(locationId: string): Promise<void>;
  updateDeviceInfo(deviceId: string, device: LocationDeviceFields): void;
  forgetAccount(): void;
}

/* ---------- account rows ---------- */

/** A row of the account screens; other features add theirs. */
export interface AccountListItem {
  sectionTitleTx: TranslationKey;
  sectionTitleTxOptions?: Record<string, string | number>;
  /** Shown as it is. */
  subtitle?: string;
  subtitleTx?: TranslationKey;
  subtitleTxOptions?: Record<string, string | number>;
  testID: string;
  /** Counted when the row is pressed. */
  analyticEvent?: AnalyticsEvent;
  navigationAction: NextRoute;
  chip?: { text: string; color?: string; textColor?: string };
  leftContent?: ReactNode;
}

export interface AccountStore {
  readonly subscriptionsListItem: AccountListItem | undefined;
  readonly notificationListItem: AccountListItem | undefined;
  readonly sendHelpListItem: AccountListItem | undefined;
  setConfigureSubscriptionInfo(item?: AccountListItem): void;
  setConfigureNotificationInfo(item?: AccountListItem): void;
  setConfigureSendHelpInfo(item?: AccountListItem): void;
}
