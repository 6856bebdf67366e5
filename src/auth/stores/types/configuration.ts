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
