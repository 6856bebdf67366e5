import { VornixLogger } from "@/core/logger";
import { RING_DURATION } from "@/devices/constants";
import type { DevicesStore } from "@/devices/stores/types";
import {
  NotificationActionType,
  NotificationCategoryType,
  type NotificationHandler,
  openActivity,
  openLiveView,
} from "@/notifications";
import type { ActivityStore } from "./storeTypes";

const log = new VornixLogger({ name: "ActivityStoreSubscriptions" });

/** An activity's id begins with the second of its creation. */
const ageOf = (activityId: string) => Date.now() - Number.parseInt(activityId.slice(0, 8), 16) * 1000;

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
    const open = (devicesStore: DevicesStore) => {
      if (ageOf(activityId) > RING_DURATION) openActivity(activityId);
      else {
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
