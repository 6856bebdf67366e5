export { registerNotificationHandler } from "./handlerRegistry";
export { notificationStoreModel, setNotificationsPluginRootStore } from "./plugin";
export { getNotificationsScreenStack } from "./screenStack";
export {
  NotificationActionType,
  NotificationCategoryType,
  type NotificationDisplay,
  type NotificationHandler,
  type VornixNotification,
} from "./types";
