/** A switch that some answers write as a number or as text. */
export type LooseFlag = boolean | 0 | 1 | "0" | "1";

/** A sign-in that waits for its second factor; even an empty token means that. */
export interface MfaLoginRecord {
  secondFactorAuthenticationToken?: string;
  email?: string;
  emailOTPStatus?: LooseFlag;
  phoneNumber?: string;
  phoneOTPStatus?: LooseFlag;
  tokenExpiration?: string;
}

interface TemporaryCredentialsRecord {
  AccessKeyId?: string;
  /** Without it the session ends at the next check. */
  Expiration?: string;
  SecretAccessKey?: string;
  SessionToken?: string;
  region?: string;
}

export interface AccountRecord {
  account_id: string;
  owner_user_id?: string;
  primary_location_id?: string;
  sendHelp?: { enabled?: boolean; dateEnabled?: string };
  /** "pending_delete" while a request to delete the account runs. */
  status?: string;
  migrationInfo?: { status?: string; date?: string };
}

interface UserRecord {
  account_id: string;
  user_id: string;
  awsUserCredentials?: TemporaryCredentialsRecord;
  account?: AccountRecord;
  snooze_notifications?: boolean;
  snooze_notifications_expiration?: string;
}

export interface ProfileRecord {
  brand?: string;
  email: string;
  fullName?: string;
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
  phoneNumberVerified?: boolean;
  /** The refresh token; a sign-in by refresh token may leave it out. */
  lrToken?: string;
  /** The session token. */
  token?: string;
  cognitoProfile?: { IdentityId?: string; Token?: string };
  vornixUser?: UserRecord;
  mfaLoginInfo?: MfaLoginRecord;
}

/** All that a password sign-in answers when the account asks for a second factor. */
export interface SecondFactorAnswer {
  mfaLoginInfo: MfaLoginRecord;
  /** Tells it from a profile. */
  vornixUser?: undefined;
}

export interface SocialCredential {
  socialProvider: "apple" | "google";
  socialCredential: { authCode?: string; idToken?: string };
}

export interface MfaLoginRequest {
  secondFactorAuthenticationToken: string;
  brand: string;
  email: string;
  userMFASettings: object;
}

export interface MfaSettingsAnswer {
  userSettings?: { phone?: string; email?: string; emailOTPStatus?: LooseFlag; phoneOTPStatus?: LooseFlag };
  siteSettings?: { emailMFAEnabled?: boolean; smsMFAEnabled?: boolean };
}

export interface RegistrationRequest {
  brand: string;
  emailid: string;
  firstname: string;
  lastname: string;
  password: string;
  phoneId?: string;
}

export interface SnoozeAnswer {
  successful: boolean;
  data?: { snooze?: boolean; expiration?: string };
}

export interface AddressRecord {
  address_line_1?: string;
  address_line_2?: string;
  city?: string;
  state?: string;
  country?: string;
  postal_code?: string;
}

export interface LocationRecord {
  accountId: string;
  locationId: string;
  /** Made by the cloud and never edited by a user. */
  isPristine: boolean;
  name?: string;
  address?: AddressRecord;
  devices: string[];
}

/** The brand's texts, addresses, rules and switches; the configuration store checks each field that it takes. */
export type AppConfigRecord = Record<string, unknown>;

export interface AppMetadataRecord {
  app_upgrade?: { force_upgrade?: boolean; upgrade_version?: string };
}
