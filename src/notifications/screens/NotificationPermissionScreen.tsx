/*
 * Explains notifications and, on the button, has the phone ask for the permission. The answer goes
 * into the notification store, and the page then gives way to the next route or to the one before.
 * A refusal or an error doesn't keep the user here.
 */
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { requestNotificationPermission } from "@/platform/notificationPermission";

/** Says what notifications are good for, then has the phone ask. */
export function NotificationPermissionScreen() {
  const { notificationStore } = useStores();
  // The route may be opened without parameters; then there is no next route and the page goes
  // back.
  const { nextRoute } = useRouteParams("notificationPermission") ?? {};
  const navigation = useAppNavigation();

  const ask = useOneAtATime(async () => {
    try {
      if (!(await requestNotificationPermission()))
        Analytics.logEvent(AnalyticsEvent.DONT_ALLOW_NOTIFICATIONS_TAP);
      // The store has its own copy of the permission. Without this reading the onboarding step
      // would stay open and no push token would be fetched.
      await notificationStore.readNotificationPermission();
    } catch (error) {
      logger.error("Failed to request notification permission", error);
    }
    // A browser asks beside the page, which the user may have left meanwhile.
    if (!navigation.isFocused()) return;
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.goBack();
  });

  return (
    <PicturePage
      header={<BackHeader />}
      picture="notifications"
      titleTx="applicationOnboard.allowNotifications"
      textsTx={["applicationOnboard.allowNotificationsDesc"]}
      footer={
        <IdentifiedButton
          tx="common.okay"
          onPress={() => void ask()}
          testID="notificationPermissions_requestPermission_button"
        />
      }
      testID="notificationPermissions"
    />
  );
}
