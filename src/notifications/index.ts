export { registerNotificationHandler } from "./handlerRegistry";
export { notificationStoreModel, setNotificationsPluginRootStore } from "./plugin";
export { hasVisitorGone } from "./rings";
export { openActivity, openLiveView } from "./routing";
export { getNotificationsScreenStack } from "./screenStack";
export {
  NotificationActionType,
  NotificationCategoryType,
  type NotificationDisplay,
  type NotificationHandler,
  type VornixNotification,
} from "./types";
