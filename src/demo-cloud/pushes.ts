import { deliverNotification } from "@/platform/pushNotifications";
import type { CustomerState, DeviceRecord } from "./state";

interface Push {
  /** What it tells of, and the kind of notification that it is. */
  eventType: "chime" | "motion" | "audio" | "default";
  activityId: string;
  body: string;
}

const isSnoozing = ({ snooze: { snooze, expiration } }: CustomerState): boolean =>
  snooze && Date.parse(expiration) > Date.now();

/** Tells the household's phone of something, in the place of a push service. */
export function sendPush(customer: CustomerState, device: DeviceRecord, push: Push): void {
  if (isSnoozing(customer)) return;
  const { eventType, activityId, body } = push;
  const payload = { eventType, activityId, deviceId: device.vornixDeviceId };
  deliverNotification({ identifier: activityId, title: device.name, body, payload }, eventType).catch(
    (error: unknown) => console.warn("The demo cloud could not notify the phone", error),
  );
}
