import { ALLOW_APP_PERMISSIONS_OVERLAY } from "@/auth";
import { LocalStorage } from "@/common/localStorage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { arriveHome } from "@/core/navigation/wayHome";
import { areNotificationsAllowed, requestNotificationPermission } from "@/platform/notificationPermission";

const log = new VornixLogger({ name: "NotificationPermissionListener" });

export const NotificationPermissionListener = {
  /** Asks a user who isn't notified yet, once he is home. Resolves with whether he has allowed it now. */
  async init(): Promise<boolean> {
    // On the first visit to the home a sheet explains all permissions, and asks for this one too. Browsers have no such
    // sheet, and let a page ask only when its user presses something.
    const wasExplained = await LocalStorage.get(ALLOW_APP_PERMISSIONS_OVERLAY);
    await arriveHome();
    if (!wasExplained || (await areNotificationsAllowed())) return false;
    log.info("Got to the home page without registering for notification permissions, attempting now");
    const isAllowed = await requestNotificationPermission();
    if (!isAllowed) Analytics.logTimedEvent(AnalyticsEvent.DONT_ALLOW_NOTIFICATIONS_TAP);
    return isAllowed;
  },
};
