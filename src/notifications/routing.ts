import { CommonActions, StackActions } from "@react-navigation/native";
import { when } from "mobx";
import { inSession } from "@/common/session";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DeepTileTypes } from "@/core/enums";
import { VornixLogger } from "@/core/logger";
import { navigate, navigationRef, openPages } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import { RING_DURATION } from "@/devices/constants";
import type { DevicesStore } from "@/devices/stores/types";
import {
  NotificationActionType,
  NotificationCategoryType,
  type NotificationDisplay,
  type NotificationHandler,
} from "./types";

const log = new VornixLogger({ name: "NotificationStoreSubscriptions" });

/** After the start of the app the devices may not be there yet. */
const DEVICE_TIMEOUT = 20_000;

const atCamera: readonly string[] = [
  NotificationCategoryType.AUDIO,
  NotificationCategoryType.MOTION,
  NotificationCategoryType.SEND_HELP,
  NotificationCategoryType.CHIME,
];

/** Opens a page, in the place of another of its kind: nobody wants a pile of them. */
function lead<Name extends RouteName>(name: Name, params: RouteParams[Name] & object): void {
  if (!navigationRef.isReady()) return;
  const { push, replace } = StackActions;
  navigationRef.dispatch(openPages().at(-1)?.name === name ? replace(name, params) : push(name, params));
}

export const openActivity = (activityId: string) => lead("activityRedirect", { activityId });

/** Opens a camera's page as soon as the app knows the camera and what it can do. */
export async function openLiveView(devicesStore: DevicesStore, deviceId: string): Promise<void> {
  const isKnown = () => devicesStore.hasLoadedModels && devicesStore.getDevice(deviceId) !== undefined;
  try {
    await inSession(when(isKnown, { timeout: DEVICE_TIMEOUT }));
  } catch (error) {
    log.warn("The camera of a notification can't be found:", error);
    return;
  }
  const page = { id: deviceId, deepTileType: DeepTileTypes.DOORBELL_CAMERA, screen: "doorbell" };
  const isOpen = openPages().some(
    ({ name, params }) => name === "deepTile" && params && "id" in params && params.id === deviceId,
  );
  // A camera has one view at a time.
  if (isOpen) navigate("deepTile", page);
  else lead("deepTile", page);
}

/** To whatever is needed: the question what kind of help, or the help that is on its way already. */
function openSendHelp({ sendHelpActions }: DevicesStore, deviceId: string): void {
  Analytics.logEvent(AnalyticsEvent.SEND_HELP_FROM_NOTIFICATION);
  const { dispatchButtonRoute, status } = sendHelpActions;
  if (status && !dispatchButtonRoute) navigationRef.dispatch(CommonActions.navigate(status.route));
  // A call that was being prepared ends here: behind a second one it would go on with that one's camera and address.
  else navigate("sendHelpDispatchOptionsPage", { deviceId });
}

const { DEFAULT, OPEN_LIVEVIEW, SEND_HELP } = NotificationActionType;

/** What a camera has noticed leads to its recording, and to the camera. */
export const motionHandler: NotificationHandler = {
  id: "motion",
  priority: 2,
  handle({ activityId, body = "", deviceId, eventType, receivedAt, title }) {
    if (!atCamera.includes(eventType)) return undefined;
    const age = Date.now() - receivedAt.getTime();
    const isAtDoor = eventType === NotificationCategoryType.CHIME && !(age > RING_DURATION);
    const showActivity = activityId ? () => openActivity(activityId) : undefined;
    const display = { title, text: body, icon: "sendHelpActive", contentAction: DEFAULT } as const;
    if (!deviceId) return { ...display, actions: showActivity ? { [DEFAULT]: showActivity } : {} };

    const showCamera = (devicesStore: DevicesStore) => void openLiveView(devicesStore, deviceId);
    const actions: NotificationDisplay["actions"] = {
      [DEFAULT]: isAtDoor ? showCamera : (showActivity ?? showCamera),
      [OPEN_LIVEVIEW]: showCamera,
      [SEND_HELP]: (devicesStore) => openSendHelp(devicesStore, deviceId),
    };
    return { ...display, actions };
  },
};

/** Whatever else the cloud reports has a place in the history. */
export const activityFallback: NotificationHandler = {
  id: "activityFallback",
  priority: 3,
  handle({ activityId, body = "", title }) {
    if (!activityId) return undefined;
    return {
      title,
      text: body,
      icon: "sendHelpActive",
      contentAction: DEFAULT,
      actions: { [DEFAULT]: () => openActivity(activityId) },
    };
  },
};
