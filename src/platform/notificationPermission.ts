import { checkNotifications, requestNotifications } from "react-native-permissions";

export const areNotificationsAllowed = async (): Promise<boolean> =>
  (await checkNotifications()).status === "granted";

/** Asks the user, where the system still does. */
export const requestNotificationPermission = async (): Promise<boolean> =>
  (await requestNotifications(["alert", "sound", "badge"])).status === "granted";
