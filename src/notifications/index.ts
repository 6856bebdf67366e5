export {
  getDisplayForNotification,
  NotificationActionType,
  NotificationCategoryType,
  type NotificationDisplay,
  type NotificationHandler,
  registerNotificationHandler,
  type VornixNotification,
} from "./handlerRegistry";
export { setNotificationsPluginRootStore } from "./plugin";
