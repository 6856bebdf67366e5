/*
 * Turns a chime notification into what the phone displays and what its buttons do. Answering and
 * the default tap share one function, which chooses between the live view and the recorded
 * activity.
 */
import { VornixLogger } from "@/core/logger";
import type { DevicesStore } from "@/devices/stores/types";
import {
  hasVisitorGone,
  NotificationActionType,
  NotificationCategoryType,
  type NotificationHandler,
  openActivity,
  openLiveView,
} from "@/notifications";
import type { ActivityStore } from "./storeTypes";

const log = new VornixLogger({ name: "ActivityStoreSubscriptions" });

/** Somebody rang: while he waits the door's camera opens, later what it saw. */
export const makeChimeHandler = ({ noteAnswer }: Pick<ActivityStore, "noteAnswer">): NotificationHandler => ({
  id: "chimeHandler",
  priority: 1,
  handle({ eventType, activityId, deviceId = "", title, body }) {
    if (eventType !== NotificationCategoryType.CHIME) return undefined;
    if (!activityId) {
      log.error("Activity ID not found in notification");
      return undefined;
    }
    // The choice falls when the button is pressed, not when the notification arrives: pressed 60
    // seconds after the ring it opens the live view, after 120 the activity.
    const open = (devicesStore: DevicesStore) => {
      if (hasVisitorGone(activityId)) openActivity(activityId);
      else {
        // Not awaited, and a failure is only logged, so the camera opens even if the answer can't
        // be noted.
        noteAnswer(activityId).catch((error: unknown) => log.error("Error responding to event", error));
        void openLiveView(devicesStore, deviceId);
      }
    };
    return {
      title,
      text: body || "Chime",
      icon: "phone",
      actions: {
        [NotificationActionType.ANSWER_DOORBELL]: open,
        [NotificationActionType.IGNORE_DOORBELL]: () => undefined,
        [NotificationActionType.DEFAULT]: open,
      },
      contentAction: NotificationActionType.DEFAULT,
    };
  },
});
