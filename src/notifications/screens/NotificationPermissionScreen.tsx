import { useNavigation } from "@react-navigation/native";
import { StyleSheet } from "react-native";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, Image, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { requestNotificationPermission } from "@/platform/notificationPermission";

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  picture: { width: 220, height: 220 },
  centred: { textAlign: "center" },
});

/** Says what notifications are good for, then has the phone ask. */
export function NotificationPermissionScreen() {
  const { notificationStore } = useStores();
  const { nextRoute } = useRouteParams("notificationPermission") ?? {};
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const { isFocused } = useNavigation();

  const ask = useOneAtATime(async () => {
    try {
      if (!(await requestNotificationPermission()))
        Analytics.logEvent(AnalyticsEvent.DONT_ALLOW_NOTIFICATIONS_TAP);
      await notificationStore.readNotificationPermission();
    } catch (error) {
      logger.error("Failed to request notification permission", error);
    }
    // A browser asks beside the page, which the user may have left meanwhile.
    if (!isFocused()) return;
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.goBack();
  });

  return (
    <Screen
      preset="scroll"
      header={<BackHeader />}
      footer={
        <IdentifiedButton
          tx="common.okay"
          onPress={() => void ask()}
          testID="notificationPermissions_requestPermission_button"
        />
      }
      contentStyle={[styles.content, { padding: spacing.sizes[4], gap: spacing.sizes[4] }]}
      testID="notificationPermissions"
    >
      <Image source={images.notifications} style={styles.picture} />
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline2"
        tx="applicationOnboard.allowNotifications"
        style={styles.centred}
      />
      <Text tx="applicationOnboard.allowNotificationsDesc" style={styles.centred} />
    </Screen>
  );
}
