import type {
  AddressRecord,
  AppConfigRecord,
  AppMetadataRecord,
  LocationRecord,
  MfaLoginRequest,
  MfaSettingsAnswer,
  ProfileRecord,
  RegistrationRequest,
  SecondFactorAnswer,
  SnoozeAnswer,
  SocialCredential,
} from "./records/account";
import type {
  ActivityPage,
  ActivityRecord,
  AlarmRequest,
  PushSubscriptionRequest,
  PushUnsubscriptionRequest,
  SendHelpStatusAnswer,
} from "./records/activity";
import type { RuleRecord, SceneRecord, SceneRequest } from "./records/automation";
import type {
  DocumentsAnswer,
  FoundDocumentsAnswer,
  GroupRecord,
  GroupSettingAnswer,
  GroupSettingRequest,
  GroupTypesDocument,
  IdAnswer,
  LooseRecord,
  TimersRequest,
} from "./records/devices";
import type { PaymentRecord, PlanRecord, SubscriptionsAnswer } from "./records/plans";

export type * from "./records/account";
export type * from "./records/activity";
export type * from "./records/automation";
export type * from "./records/devices";
export type * from "./records/plans";

/** The answer of an operation whose callers only wait for it; an account of what happened, at most. */
type Done = Promise<unknown>;

interface SessionOperations {
  setEnvironment(environment: string): Done;
  /** What the cloud asks for before anybody has signed in. */
  setBearerToken(token: string): Done;
  setCredentials(
    accessKeyId: string | undefined,
    secretAccessKey: string | undefined,
    sessionToken: string | undefined,
    region: string | undefined,
    token: string | undefined,
  ): Done;
  getAppConfig(app: string, brand: string): Promise<{ config?: AppConfigRecord }>;
  getAppMetadata(
    appVersion: string,
    app: string,
    operatingSystem: string,
    brand: string,
  ): Promise<AppMetadataRecord>;
  /** Empty when the address of the app's configuration holds. */
  getWebsocketUrl(): Promise<string>;
  logout(): Done;
}

interface AccountOperations {
  authenticateByEmail(
    brand: string,
    email: string,
    password: string,
  ): Promise<ProfileRecord | SecondFactorAnswer>;
  authenticateByToken(brand: string, refreshToken: string): Promise<ProfileRecord>;
  authenticateViaSocial(brand: string, credential: SocialCredential): Promise<ProfileRecord>;
  initiateTokenRequest(brand: string, email: string): Done;
  validateToken(brand: string, token: string): Done;

  registerUser(request: RegistrationRequest, brand: string): Done;
  verifyEmailByOTP(request: { email: string; oneTimePasscode: string }, brand: string): Done;
  resendVerifyEmail(request: { email: string }, brand: string): Done;
  forgotPassword(request: { email: string }, brand: string): Done;

  updatePassword(passwords: { password: string; oldPassword: string }): Done;
  updatePersonalDetails(names: { firstname: string; lastname: string }): Done;
  /** With verification the number gets a text message with a code. */
  updatePhoneNumber(request: { brand: string; phoneNumber: string; withVerification: boolean }): Done;
  verifyPhoneNumber(request: { brand: string; phoneNumber: string; otp: string }): Promise<ProfileRecord>;
  removePhoneNumber(): Done;

  mfaValidateLoginOTP(request: MfaLoginRequest & { oneTimePasscode: string }): Promise<ProfileRecord>;
  mfaResendOTP(request: MfaLoginRequest): Done;
  mfaResendConfigureOTP(request: { phoneNumber: string }): Done;
  mfaTriggerEmailOTP(): Done;
  mfaUpdatePhoneNumber(request: { phoneNumber: string }): Done;
  getMFASettingsByUser(): Promise<MfaSettingsAnswer>;
  enableMFA(request: { oneTimePasscode: string; brand: string }): Done;
  disableMFA(): Done;

  snoozeNotifications(request: { minutes: number; snooze: boolean }, userId: string): Promise<SnoozeAnswer>;
  createAccountDeletionRequest(): Done;
  cancelAccountDeletionRequest(): Done;
}

interface LocationOperations {
  listLocationsByAccount(accountId: string): Promise<{ locations: LocationRecord[] }>;
  createLocation(request: {
    accountId: string;
    name: string;
    address?: AddressRecord;
  }): Promise<LocationRecord>;
  updateLocation(locationId: string, changes: { name?: string; address?: AddressRecord }): Done;
  deleteLocation(locationId: string): Done;
  updateDeviceLocation(locationId: string, device: { deviceId: string }): Done;
  updateAccountPrimaryLocation(accountId: string, location: { locationId: string }): Done;
}

interface DeviceOperations {
  listDevices(): Promise<LooseRecord[]>;
  getDeviceModelsByBrand(brand: string): Promise<DocumentsAnswer>;
  getDeviceSettingsForBrandModelVersion(
    version: string,
    model: string,
    brand: string,
  ): Promise<FoundDocumentsAnswer>;
  removeDevice(provider: string, deviceId: string, brand: string): Done;
  sendDeviceCommand(command: string, deviceId: string): Done;
  /** The value travels as JSON text of its own. */
  updateSettings(value: { valueJson: string }, settingId: string, deviceId: string): Done;
  createDeviceTimer(request: TimersRequest, deviceId: string): Promise<IdAnswer>;
  cancelDeviceTimer(timerId: string, deviceId: string): Promise<IdAnswer>;
  /** An address that a picture or clip in the cloud's storage can be loaded from for a while. */
  getPresignedS3Url(pathOrAddress: string): Promise<string>;
}

interface GroupOperations {
  listDeviceGroups(): Promise<GroupRecord[]>;
  getDeviceGroupModelsByBrandAndVersion(
    version: string,
    brand: string,
  ): Promise<DocumentsAnswer<GroupTypesDocument>>;
  createDeviceGroup(request: { devices: string[]; name: string; type: string }): Promise<{ _id?: string }>;
  removeDeviceGroup(accountId: string, groupId: string): Done;
  updateDeviceGroup(
    change: Partial<Pick<GroupRecord, "name" | "devices">>,
    accountId: string,
    groupId: string,
  ): Done;
  updateDeviceGroupSetting(
    request: GroupSettingRequest,
    accountId: string,
    groupId: string,
  ): Promise<GroupSettingAnswer>;
  createDeviceGroupTimer(request: TimersRequest, groupId: string): Promise<IdAnswer>;
  cancelDeviceGroupTimer(commandName: string, groupId: string): Promise<IdAnswer>;
}

interface AutomationOperations {
  listRules(): Promise<RuleRecord[]>;
  addRule(rule: Partial<RuleRecord>): Promise<{ id?: string } | undefined>;
  updateRule(rule: RuleRecord): Done;
  deleteRule(ruleId: string): Done;
  listScenes(): Promise<SceneRecord[]>;
  /** The caller reads the new scene's `id`; an empty answer is a failure. */
  addScene(scene: SceneRequest): Promise<{ id?: string } | undefined>;
  /** An empty answer is a failure, here and for `deleteScene`. */
  updateScene(scene: SceneRequest): Done;
  deleteScene(sceneId: string): Done;
  triggerScene(sceneId: string): Done;
}

interface ActivityOperations {
  /** Times as "YYYYMMDDTHHmmssZ", lists joined with ",", the limit as text. */
  listActivityV2(
    startTime?: string,
    endTime?: string,
    deviceIds?: string,
    eventTypes?: string,
    locationIds?: string,
    limit?: string,
    cursor?: string,
    detectionNames?: string,
  ): Promise<ActivityPage>;
  getActivity(activityId: string): Promise<{ activity?: Partial<ActivityRecord> & { _id?: string } }>;
  deleteActivity(request: { activityIds: string[] }, brand: string): Done;
  respondToEvent(event: { eventType: string }, activityId: string): Done;
}

interface PushOperations {
  subscribeForNotifications(request: PushSubscriptionRequest): Done;
  unsubscribeFromNotifications(request: PushUnsubscriptionRequest, userId: string, brand: string): Done;
}

interface EmergencyOperations {
  enableSendHelpOnAccount(request: { enabled: boolean }): Done;
  getSendHelpStatus(): Promise<SendHelpStatusAnswer>;
  createAlarmRequest(request: AlarmRequest): Done;
  updateAlarmStatusRequest(request: { status: "CANCELED" }, alarmId: string): Done;
}

interface PlanOperations {
  getPlansByBrand(brand: string): Promise<{ plans: PlanRecord[] }>;
  listSubscriptionsByAccount(accountId: string): Promise<SubscriptionsAnswer>;
  resumeSubscription(subscriptionId: string): Done;
  getPaymentHistory(): Promise<PaymentRecord[]>;
}

interface LinkOperations {
  /** The shop's address, which signs the user in. */
  getShopifyUrl(): Promise<{ shopifyUrl?: string }>;
  shortenUrl(request: { url: string }): Promise<{ shortUrl?: string }>;
}

/**
 * Everything that the cloud can be asked for. A failure rejects with an error whose `data` is the cloud's answer
 * (`CloudError`).
 */
export interface CloudOperations
  extends SessionOperations,
    AccountOperations,
    LocationOperations,
    DeviceOperations,
    GroupOperations,
    AutomationOperations,
    ActivityOperations,
    PushOperations,
    EmergencyOperations,
    PlanOperations,
    LinkOperations {}

export type CloudOperation = keyof CloudOperations;

/** What the cloud said about a request that it refused. */
export interface CloudRefusal {
  /** The HTTP status. */
  status?: number;
  /** The cloud's own code. */
  statusCode?: number | string;
  description?: string;
}

export interface CloudError extends Error {
  data?: CloudRefusal;
}

/** The cloud as the app reaches it, a native module or the demo cloud: records are JSON text in both directions. */
export type CloudModule = Readonly<Record<string, (...args: unknown[]) => unknown>>;
