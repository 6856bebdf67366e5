import type {
  AccountRecord,
  AlarmRequest,
  AppConfigRecord,
  GroupRecord,
  LocationRecord,
  RuleRecord,
  SceneRecord,
  SubscriptionRecord,
} from "@/core/sdk/operations";

export type Json = string | number | boolean | null | Json[] | { [key: string]: Json };
export type JsonRecord = { [key: string]: Json };

/** A device as the cloud lists it; the dotted path of a value is the id of the setting that it holds. */
export type DeviceRecord = JsonRecord & {
  vornixDeviceId: string;
  vornixDevice_ObjectId: string;
  /** The id under which the device reports. */
  deviceId: string;
  name: string;
  provider: string;
  model: string;
  device_type: string;
  status: string;
};

interface TwoStep {
  email: boolean;
  /** The number that gets the codes; empty when none does. The contact number may be another one. */
  phone: string;
  /** Takes its place once a code has proved it. */
  newPhone?: string;
}

/** What is on a camera's card; the names are the times of the recordings. */
export interface MemoryCard {
  images: string[];
  videos: string[];
}

/** Everything that the cloud keeps for one customer. */
export interface CustomerState {
  accountId: string;
  userId: string;
  email: string;
  /** Empty for those who come by Apple or Google. */
  passwordHash: string;
  firstName: string;
  lastName: string;
  emailVerified: boolean;
  phoneNumber: string;
  phoneNumberVerified: boolean;
  twoStep: TwoStep;
  primaryLocationId: string;
  /** "pending_delete" once the customer asked for it. */
  status: string;
  /** Epoch milliseconds. What his devices did before is made up. */
  since: number;
  /** Set for a customer whose account has come from the brand's older system. */
  migratedOn?: string;
  sendHelp: NonNullable<AccountRecord["sendHelp"]>;
  snooze: { snooze: boolean; expiration: string };
  wrongPasswords: number;
  /** Epoch milliseconds until which no sign-in is tried; 0 when the account isn't locked. */
  lockedUntil: number;
  locations: LocationRecord[];
  devices: DeviceRecord[];
  groups: GroupRecord[];
  scenes: SceneRecord[];
  rules: RuleRecord[];
  /** Of the plan that the household pays for; none without one. */
  planCode?: string;
  /** What else is to be said of it: a trial, a pause, a change to come. */
  subscription?: Partial<SubscriptionRecord>;
  /** Nobody tries plans for free twice. */
  hadTrial?: boolean;
  /** The last payment failed. */
  isPastDue?: boolean;
  /** Where the customer's phones get their notifications. */
  pushTokens?: string[];
  /** The latest call for help. */
  alarm?: DemoAlarm;
  /** Newest last. What was before is made up when somebody asks. */
  happenings?: Happening[];
  /** Ids that the history leaves out. */
  deletedActivities?: string[];
  /** By the camera's id, once something was deleted from its card. */
  memoryCards?: Record<string, MemoryCard>;
}

/** A call for help, and what becomes of it by itself. */
export interface DemoAlarm {
  alarmId: string;
  request: AlarmRequest;
  /** In their order; `at` is in epoch milliseconds, and mostly still to come. */
  steps: { status: string; at: number }[];
}

/** Something that a device did or noticed while the demo cloud was in use. Its id says when. */
export interface Happening {
  id: string;
  deviceId: string;
  /** The setting that changed, and its new value. */
  settingId?: string;
  value?: Json;
  /** What was noticed, as the activity's type. */
  type?: string;
  /** How a call for help stood from then on. */
  alarmStatus?: string;
  /** Who or what a camera recognised. */
  sees?: string;
}

export interface SettingChange {
  name: string;
  value: Json;
}

/** A change of a device that is due at some time: a timer that runs out, a door that has finished moving. */
export interface DueChange {
  id: string;
  /** Epoch milliseconds. */
  at: number;
  accountId: string;
  /** The device that changes, or the group whose members do. */
  deviceId?: string;
  groupId?: string;
  changes: SettingChange[];
  /** The countdown that ends with it. */
  timerId?: string;
}

interface SentCode {
  /** The e-mail address or phone number. */
  to: string;
  purpose: CodePurpose;
  code: string;
  /** Epoch milliseconds. */
  sentAt: number;
}

export type CodePurpose = "registration" | "signIn" | "twoStep" | "phoneNumber";

export type PhonePermission = "location" | "bluetooth" | "localNetwork";

/** The phone of whoever tries the app, as far as pairing notices. */
export interface DemoPhoneState {
  /** The network that it is in; empty for none. */
  wifi: string;
  isBluetoothOn: boolean;
  isLocationOn: boolean;
  allows: readonly PhonePermission[];
  /** What its user says no to when he is asked. */
  refuses: readonly PhonePermission[];
}

/** A device that is plugged in and waits to be paired. */
export interface UnpackedProduct {
  /** What phones call it in a Bluetooth search. */
  bluetoothId: string;
  model: string;
  /** Read by the demo's instruction pages. */
  type?: string;
  /** The id under which it is going to report. */
  deviceId: string;
}

export interface CloudState {
  customers: CustomerState[];
  /** Whom the app's module is signed in as. */
  signedIn?: string;
  due: DueChange[];
  codes: SentCode[];
  /** What differs from the brand's usual configuration. */
  appConfig?: Partial<AppConfigRecord>;
  /** What differs from a phone that is ready to pair. */
  phone?: Partial<DemoPhoneState>;
  unpacked?: readonly UnpackedProduct[];
}
