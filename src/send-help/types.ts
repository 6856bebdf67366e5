import type { HomeLocation, LocationAddress } from "@/auth/stores/types";
import type { TranslationKey } from "@/content/i18n";
import { flag, optionalPart, type Read, record, required, text } from "@/core/cloudRecords";
import type { NextRoute } from "@/core/navigation/routes";
import type { AddressRecord, AlarmRequest, SendHelpStatusAnswer } from "@/core/sdk/operations";
import type { Belief, Call, Standing } from "./call";

export const EmergencyServiceType = { Police: "police", Fire: "fire", Medical: "medical" } as const;
export type EmergencyServiceType = (typeof EmergencyServiceType)[keyof typeof EmergencyServiceType];

/** How far a call for help has got. */
export const AlarmStatus = {
  AlarmRequested: "alarm_requested",
  /** The agent has sent somebody. */
  PsapContacted: "psap_contacted",
  Closed: "closed",
  Canceled: "canceled",
} as const;
export type AlarmStatus = (typeof AlarmStatus)[keyof typeof AlarmStatus];

/** How far a call for help has got on this phone, until the cloud says more. */
export const CallStatus = {
  Sending: "sending",
  /** The cloud has taken it, which is what its own first status says too. */
  Accepted: AlarmStatus.AlarmRequested,
  /** Nobody has answered, so it may have been heard. */
  Unknown: "unknown",
  Failed: "failed",
} as const;
export type CallStatus = (typeof CallStatus)[keyof typeof CallStatus];

/** Nothing less than what is required says how an alarm stands, so a record that lacks any of it is an error. */
export const AlarmModel = record({
  alarmId: required(text),
  status: required(text),
  created: required(text),
  lastUpdated: required(text),
  services: optionalPart(record({ fire: flag, police: flag, medical: flag })),
  location: optionalPart(
    record({ address: optionalPart(record({ line1: text, city: text, state: text, zip: text })) }),
  ),
});

export interface Alarm extends Read<typeof AlarmModel> {
  /** The camera from which it was raised. */
  deviceId?: string;
}

/** The call for help that the user is about to make. */
export interface Dispatch {
  readonly selectedEmergencyServiceType: EmergencyServiceType;
  /** Where help is sent this time: where the user says, or else to the newest address that is known of the home. */
  readonly temporaryAddress: LocationAddress;
  /** The primary home, where its address is offered because that of the camera has none. */
  readonly borrowedFrom: HomeLocation | undefined;
  readonly deviceId: string;
  updateDispatchOption(type: EmergencyServiceType): void;
  updateTemporaryAddress(address: AddressRecord): void;
}

export interface SendHelpStore {
  readonly dispatch?: Dispatch;
  /** The account's latest, as the cloud last reported it. */
  readonly alarm?: Alarm;
  /** This phone's latest. */
  readonly call?: Call;
  /** What its user takes for true of an alarm, until he has seen how that ended. */
  readonly belief?: Belief;
  /** That is no longer so, and he hasn't seen it yet. */
  readonly isMistaken: boolean;
  /** How the latest of all stands; pages, banner, badges and buttons follow it. */
  readonly standing: Standing | undefined;
  /** While true, a call for help is on its way to the cloud, whichever screen shows. */
  readonly isRequesting: boolean;
  /** What this phone has asked for is on its way to the cloud, or being seen to. */
  readonly isOwnCallOpen: boolean;
  /** Rises when a call turns out otherwise than its user was told, or was left open by an earlier run of the app. */
  readonly surprises: number;
  /** What the cloud last said no longer holds, or it hasn't said anything yet. */
  readonly isOutdated: boolean;
  readonly isAsking: boolean;

  /** Leads through the set-up: the address, the phone number unless it is verified, and the switch itself. */
  readonly sendHelpSetupAction: NextRoute;
  readonly userHasActiveAlarm: boolean;
  readonly allowDispatch: boolean;
  readonly statusTranslationString: TranslationKey | undefined;

  enableSendHelpOnAccount(enabled: boolean): Promise<void>;
  getSendHelpStatus(): Promise<SendHelpStatusAnswer>;
  /** The same, at once, for when something has happened. */
  askAnew(): Promise<SendHelpStatusAnswer>;
  initializeDispatch(deviceId: string): void;
  /** Resolves when the cloud has the call for help, and rejects when nobody can count on that. */
  createAlarm(request: AlarmRequest): Promise<void>;
  /** Resolves when the alarm is over, whoever has ended it. */
  cancelAlarm(alarmId: string): Promise<void>;
  /** From now on its user counts on the alarm. */
  believe(alarmId: string): void;
  /** Its user has seen what became of the alarm that he was mistaken about. */
  learnTruth(): void;
  /** Goes on with what was open when the app or the session ended. */
  takeUp(call: Call | undefined, belief: Belief | undefined): void;
  setOutdated(): void;
  clearStore(): void;
}
