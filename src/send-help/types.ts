import type { LocationAddress } from "@/auth/stores/types";
import type { TranslationKey } from "@/content/i18n";
import { type Read, record, required, text } from "@/core/cloudRecords";
import type { NextRoute } from "@/core/navigation/routes";
import type { AddressRecord, AlarmRequest, SendHelpStatusAnswer } from "@/core/sdk/operations";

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

/** Where other features lead. */
export const SendHelpPublicRoutes = {
  dispatch: "sendHelpDispatchOptionsPage",
  status: "sendHelpDispatchStatus",
} as const;

/** Nothing less says how an alarm stands, so a record that lacks any of it is an error. */
export const AlarmModel = record({
  alarmId: required(text),
  status: required(text),
  created: required(text),
  lastUpdated: required(text),
});

export interface Alarm extends Read<typeof AlarmModel> {
  /** The camera from which it was raised. */
  deviceId?: string;
}

/** The call for help that the user is about to make. */
export interface Dispatch {
  readonly selectedEmergencyServiceType: EmergencyServiceType;
  /** Where help is sent this time; it begins as that of the camera's home. */
  readonly temporaryAddress: LocationAddress;
  readonly deviceId: string;
  updateDispatchOption(type: EmergencyServiceType): void;
  updateTemporaryAddress(address: AddressRecord): void;
  followHome(address: AddressRecord | undefined): void;
}

export interface SendHelpStore {
  readonly dispatch?: Dispatch;
  /** The account's latest, as the cloud last reported it. */
  readonly alarm?: Alarm;
  /** While true, a call for help is on its way to the cloud, whichever screen shows. */
  readonly isRequesting: boolean;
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
  initializeDispatch(deviceId: string): void;
  /** Resolves when the cloud has the call for help, and never makes a second one while it may have the first. */
  createAlarm(request: AlarmRequest): Promise<void>;
  cancelAlarm(alarmId: string): Promise<void>;
  setOutdated(): void;
  clearStore(): void;
}
