/*
 * Turns whatever payload the phone delivers into one `VornixNotification`. Fields are looked for
 * at the top level and then inside `data`; advertisements get their link and missing texts from
 * keys of their own.
 */
import { VornixPlatform } from "@/core/platform";
import type { SystemNotification } from "@/platform/pushNotifications";
import { isNotificationCategoryType, NotificationCategoryType, type VornixNotification } from "./types";

type Payload = Readonly<Record<string, unknown>>;

/**
 * Anything but an object, such as 7 or null, becomes an empty record, so later lookups find
 * nothing instead of throwing.
 */
const toPayload = (value: unknown): Payload =>
  typeof value === "object" && value !== null ? { ...value } : {};

const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

/** Whether the analytics service has sent it, which marks its notifications in a way of its own on each platform. */
function isCleverTapPayload(payload: Payload): boolean {
  if (!VornixPlatform.isIOS) return "wzrk_pn" in payload;
  return Object.keys(payload).some((key) => key.startsWith("W$") || key.startsWith("wzrk_"));
}

/** Any notification that reaches the app, as the one record that the app knows. */
export function mapNativeNotificationToVornixNotification(native: SystemNotification): VornixNotification {
  const payload = toPayload(native.payload);
  const inner = toPayload(payload.data);
  // An empty outer text still wins here, since `??` passes over only null and undefined.
  // `imageUrl` uses `||` instead, so "" outside gives way to "a.jpg" inside.
  const find = (name: string) => textOf(payload[name]) ?? textOf(inner[name]);
  // The first known kind in this order wins: "party" as event type is passed over, and "chime" as
  // category is taken.
  const kinds = [payload.eventType, inner.eventType, payload.category, inner.category];
  const { notificationId } = payload;

  const notification: VornixNotification = {
    id: native.identifier,
    title: native.title ?? find("title"),
    body: native.body ?? find("body"),
    imageUrl: textOf(payload.imageUrl) || textOf(inner.imageUrl) || undefined,
    eventType: kinds.find(isNotificationCategoryType) ?? NotificationCategoryType.DEFAULT,
    activityId: find("activityId"),
    deviceId: find("deviceId"),
    receivedAt: new Date(),
    source: "vornix",
    notificationId:
      typeof notificationId === "number" || typeof notificationId === "string" ? notificationId : undefined,
  };
  if (!isCleverTapPayload(payload)) return notification;
  return {
    ...notification,
    source: "clevertap",
    url: textOf(payload.wzrk_dl),
    title: notification.title || textOf(payload.nt),
    body: notification.body || textOf(payload.nm),
  };
}
