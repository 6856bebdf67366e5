import { CommonActions, StackActions } from "@react-navigation/native";
import { when } from "mobx";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DeepTileTypes } from "@/core/enums";
import { VornixLogger } from "@/core/logger";
import { navigate, navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import type { DevicesStore } from "@/devices/stores/types";
import {
  NotificationActionType,
  NotificationCategoryType,
  type NotificationDisplay,
  type NotificationHandler,
} from "./types";

const log = new VornixLogger({ name: "NotificationStoreSubscriptions" });

/** Nobody waits at the door for longer. */
const PATIENCE_S = 90;
/** After the start of the app the devices may not be there yet. */
const DEVICE_TIMEOUT = 20_000;

const atCamera: readonly string[] = [
  NotificationCategoryType.AUDIO,
  NotificationCategoryType.MOTION,
  NotificationCategoryType.SEND_HELP,
  NotificationCategoryType.CHIME,
];

const frontPage = () => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state?.routes[state.index];
};

/** Opens a page, in the place of another of its kind: nobody wants a pile of them. */
function lead<Name extends RouteName>(name: Name, params: RouteParams[Name] & object): void {
  if (!navigationRef.isReady()) return;
  const { push, replace } = StackActions;
  navigationRef.dispatch(frontPage()?.name === name ? replace(name, params) : push(name, params));
}

const navigateToActivity = (activityId: string) => lead("activityRedirect", { activityId });

async function openLiveView(devicesStore: DevicesStore, deviceId: string): Promise<void> {
  try {
    await when(() => devicesStore.getDevice(deviceId)?.fullModel !== undefined, { timeout: DEVICE_TIMEOUT });
  } catch {
    const { attempting, hasLoadedModels } = devicesStore;
    const deviceExists = devicesStore.getDevice(deviceId) !== undefined;
    log.warn("DeviceStore not ready after 20 seconds", { deviceExists, hasLoadedModels, attempting });
    return;
  }
  const { params } = frontPage() ?? {};
  const shown = params && "id" in params ? params.id : undefined;
  if (shown === deviceId) return;
  lead("deepTile", { id: deviceId, deepTileType: DeepTileTypes.DOORBELL_CAMERA, screen: "doorbell" });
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
    const age = (Date.now() - receivedAt.getTime()) / 1000;
    const isAtDoor = eventType === NotificationCategoryType.CHIME && !(age > PATIENCE_S);
    const showActivity = activityId ? () => navigateToActivity(activityId) : undefined;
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
      actions: { [DEFAULT]: () => navigateToActivity(activityId) },
    };
  },
};
