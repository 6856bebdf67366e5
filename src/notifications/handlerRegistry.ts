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

export interface VornixNotification {
  id: string;
  title?: string;
  body?: string;
  eventType: NotificationCategoryType;
  /** The activity that it reports. */
  activityId?: string;
  deviceId?: string;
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

const LAST = 3;

const handlers = new Map<string, NotificationHandler>();

export function registerNotificationHandler(handler: NotificationHandler): void {
  handlers.set(handler.id, handler);
}

/** What the first handler says that knows the notification; a text speaks for itself. */
export function getDisplayForNotification(notification: VornixNotification): NotificationDisplay | undefined {
  const inOrder = [...handlers.values()].sort(
    (one, other) => (one.priority ?? LAST) - (other.priority ?? LAST),
  );
  for (const handler of inOrder) {
    const display = handler.handle(notification);
    if (display) return display;
  }
  const { title, body } = notification;
  return body ? { title, text: body, actions: {} } : undefined;
}
