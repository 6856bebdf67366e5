import type { IconName } from "@/content/icons";
import type { DevicesStore } from "@/devices/stores/types";

/** What a press on a notification, or on one of its buttons, carries. */
export const NotificationActionType = {
  ANSWER_DOORBELL: "ANSWER_DOORBELL",
  IGNORE_DOORBELL: "IGNORE_DOORBELL",
  OPEN_LIVEVIEW: "OPEN_LIVEVIEW",
  SEND_HELP: "SEND_HELP",
  DEFAULT: "default_action",
} as const;
export type NotificationActionType = (typeof NotificationActionType)[keyof typeof NotificationActionType];

/** The kind of event that a notification reports. */
export const NotificationCategoryType = {
  DEFAULT: "default",
  CHIME: "chime",
  SEND_HELP: "send_help",
  MOTION: "motion",
  AUDIO: "audio",
} as const;
export type NotificationCategoryType =
  (typeof NotificationCategoryType)[keyof typeof NotificationCategoryType];

export const isNotificationActionType = (value: unknown): value is NotificationActionType =>
  Object.values<unknown>(NotificationActionType).includes(value);

export const isNotificationCategoryType = (value: unknown): value is NotificationCategoryType =>
  Object.values<unknown>(NotificationCategoryType).includes(value);

export interface VornixNotification {
  /** Without one it is neither shown nor followed. */
  id?: string;
  title?: string;
  body?: string;
  imageUrl?: string;
  eventType: NotificationCategoryType;
  /** The activity that it reports. */
  activityId?: string;
  deviceId?: string;
  receivedAt: Date;
  /** The cloud, or the analytics service with something to sell. */
  source: "vornix" | "clevertap";
  /** By which Android takes it away. */
  notificationId?: number | string;
  /** Where an advertisement leads. */
  url?: string;
}

/** What shows of a notification while the app is open, and what its buttons do. */
export interface NotificationDisplay {
  title?: string;
  text: string;
  icon?: IconName;
  actions: { readonly [Type in NotificationActionType]?: (devicesStore: DevicesStore) => void };
  /** The one that a press on the notification itself stands for. */
  contentAction?: NotificationActionType;
}

export interface NotificationHandler {
  id: string;
  /** The smallest is asked first. */
  priority?: number;
  /** Nothing for notifications that somebody else knows better. */
  handle(notification: VornixNotification): NotificationDisplay | undefined;
}

export interface NotificationsStore {
  readonly isNotificationPermissionGranted: boolean;
  /** This installation's address at the push service. */
  readonly pushToken?: string;
  /** The cloud sends this user's notifications here. */
  readonly isSubscribed: boolean;

  setPushToken(token?: string): void;
  readNotificationPermission(): Promise<boolean>;
  /** Has the phone get its address, and asks the user first where that is needed. */
  requestNotificationPermission(): Promise<boolean>;
  registerPushToken(vornixUserId: string, locale?: string): Promise<void>;
  unregisterPushToken(): Promise<void>;
  dispatchInAppNotification(notification: VornixNotification): void;
  /** The phone itself shows it. */
  noteSystemNotification(notification: VornixNotification): void;
  /** Follows a press as soon as somebody is signed in; of several until then, the first. */
  handleNotificationAction(
    notification: VornixNotification,
    action: NotificationActionType,
    isStart?: boolean,
  ): Promise<void>;
  /** Follows the press that has been waiting, if one has. */
  releaseHeld(): Promise<void>;
  clearStore(): void;
}
