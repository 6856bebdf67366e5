import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { NotificationCategoryType, type VornixNotification } from "./types";

interface Events {
  delivered: AnalyticsEvent;
  clicked: AnalyticsEvent;
}

const doorbell: Events = {
  delivered: AnalyticsEvent.DOORBELL_RUNG_NOTIFICATION_APP_DELIVERED,
  clicked: AnalyticsEvent.DOORBELL_RUNG_NOTIFICATION_APP_CLICKED,
};
const camera: Events = {
  delivered: AnalyticsEvent.CAMERA_EVENT_NOTIFICATION_IN_APP_DELIVERED,
  clicked: AnalyticsEvent.CAMERA_EVENT_NOTIFICATION_IN_APP_CLICKED,
};
const lowPower: Events = {
  delivered: AnalyticsEvent.LOW_POWER_MODE_IN_APP_NOTIFICATION_DELIVERED,
  clicked: AnalyticsEvent.LOW_POWER_MODE_IN_APP_NOTIFICATION_CLICKED,
};
const lowBattery: Events = {
  delivered: AnalyticsEvent.LOW_BATTERY_IN_APP_NOTIFICATION_DELIVERED,
  clicked: AnalyticsEvent.LOW_BATTERY_IN_APP_NOTIFICATION_CLICKED,
};

function eventsOf({ eventType, title = "" }: VornixNotification): Events | undefined {
  switch (eventType) {
    case NotificationCategoryType.CHIME:
      return doorbell;
    case NotificationCategoryType.MOTION:
      return camera;
    case NotificationCategoryType.DEFAULT:
      // Nothing but its title tells what it is about.
      if (/low battery/i.test(title)) return lowPower;
      return /battery is low/i.test(title) ? lowBattery : camera;
    default:
      return undefined;
  }
}

function count(event: AnalyticsEvent, { eventType }: VornixNotification): void {
  if (!Analytics.initialized) return;
  Analytics.logTimedEvent(event, { notificationType: eventType });
}

/** Counts what users see of notifications and what they follow. */
export function countNotification(notification: VornixNotification, what: keyof Events): void {
  const events = eventsOf(notification);
  if (events) count(events[what], notification);
}

/** Counts what the phone itself shows while the app is in the background. */
export function countDelivery(notification: VornixNotification): void {
  count(AnalyticsEvent.DOORBELL_RUNG_NATIVE_NOTIFICATION_PUSH_DELIVERED, notification);
}

/** Counts the presses on what the phone itself shows, whatever it tells of. */
export function countPress(notification: VornixNotification): void {
  count(AnalyticsEvent.DOORBELL_RUNG_NATIVE_NOTIFICATION_PUSH_CLICKED, notification);
}
