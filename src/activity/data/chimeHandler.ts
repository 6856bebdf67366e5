import { when } from "mobx";
import { DeepTileTypes } from "@/core/enums";
import { VornixLogger } from "@/core/logger";
import { navigate } from "@/core/navigation/rootNavigation";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { DevicesStore } from "@/devices/stores/types";
import { NotificationActionType, NotificationCategoryType, type NotificationHandler } from "@/notifications";

const log = new VornixLogger({ name: "ActivityStoreSubscriptions" });

/** Nobody waits at the door for longer. */
const PATIENCE_S = 90;
/** After the start of the app the devices may not be there yet. */
const DEVICE_TIMEOUT_MS = 10_000;

/** An activity's id begins with the second of its creation. */
const ageOf = (activityId: string) => Date.now() / 1000 - Number.parseInt(activityId.slice(0, 8), 16);

async function answerDoor(devicesStore: DevicesStore, deviceId: string, activityId: string): Promise<void> {
  VornixSdk.respondToEvent({ eventType: NotificationCategoryType.CHIME }, activityId).catch(
    (error: unknown) => log.error("Error responding to event", error),
  );
  const isThere = () => devicesStore.hasLoadedModels && devicesStore.getDevice(deviceId) !== undefined;
  try {
    await when(isThere, { timeout: DEVICE_TIMEOUT_MS });
    navigate("deepTile", {
      id: deviceId,
      deepTileType: DeepTileTypes.DOORBELL_CAMERA,
      screen: "doorbell",
    });
  } catch {
    log.error("Unable to find the doorbell that rang");
  }
}

/** Somebody rang: while he waits the door's camera opens, later what it saw. */
export const chimeHandler: NotificationHandler = {
  id: "chimeHandler",
  priority: 1,
  handle({ eventType, activityId, deviceId = "", title, body }) {
    if (eventType !== NotificationCategoryType.CHIME) return undefined;
    if (!activityId) {
      log.error("Activity ID not found in notification");
      return undefined;
    }
    const open = (devicesStore: DevicesStore) => {
      if (ageOf(activityId) > PATIENCE_S) navigate("activityRedirect", { activityId });
      else void answerDoor(devicesStore, deviceId, activityId);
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
};
