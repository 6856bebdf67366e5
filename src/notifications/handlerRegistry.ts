/*
 * Keeps the registered handlers and asks them in order of priority how to show a notification. If
 * none answers, its own text is shown, and a press follows its link if it has one.
 */
import { VornixLogger } from "@/core/logger";
import { followLink } from "./followLink";
import {
  NotificationActionType,
  type NotificationDisplay,
  type NotificationHandler,
  type VornixNotification,
} from "./types";

const log = new VornixLogger({ name: "NotificationHandlers" });

const LAST = 3;

/**
 * Keyed by id: registering an id again replaces its handler but keeps its place.
 */
const handlers = new Map<string, NotificationHandler>();

export function registerNotificationHandler(handler: NotificationHandler): void {
  handlers.set(handler.id, handler);
}

/** What the first handler says that knows the notification; a text speaks for itself. */
export function getDisplayForNotification(notification: VornixNotification): NotificationDisplay | undefined {
  // Lower numbers come first. The sort is stable, so equal priorities keep the order of
  // registration.
  const inOrder = [...handlers.values()].sort(
    (one, other) => (one.priority ?? LAST) - (other.priority ?? LAST),
  );
  for (const handler of inOrder) {
    const display = handler.handle(notification);
    if (display) return display;
  }
  const { title, body, url } = notification;
  if (!body) {
    log.warn("Recieved notification did not have body text, cannot display in app.");
    return undefined;
  }
  if (!url) return { title, text: body, actions: {} };
  const { DEFAULT } = NotificationActionType;
  return { title, text: body, actions: { [DEFAULT]: () => followLink(url) }, contentAction: DEFAULT };
}
