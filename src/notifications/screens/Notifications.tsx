/*
 * Lets the user change this phone's permission for notifications and snooze them for a while. The
 * permission is read from the notification store, the snooze from the signed-in user's profile.
 * Both the choice in the action sheet and the timer that ends a snooze go through the same call of
 * the authentication store, and the page, an observer, redraws when the stores change. The plan
 * decides whether a snooze can be begun, but one that is on can be ended without it.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useFreshAccount } from "@/auth";
import { useOneAtATime } from "@/common/useOneAtATime";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { showActionSheet } from "@/platform/actionSheet";
import { Alert } from "@/platform/alert";
import { HAS_SETTINGS_PAGE, openSettings } from "@/platform/linking";
import { requestNotificationPermission } from "@/platform/notificationPermission";
import { describeSnooze, readSnooze, snoozeChoices } from "../snooze";

const SECOND = 1_000;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  texts: { flex: 1 },
  // In larger letters a button that has no room beside the texts goes below them.
  wrapping: { flexWrap: "wrap" },
  asWideAsNeeded: { flexGrow: 1, flexShrink: 1 },
  atEnd: { marginLeft: "auto" },
  line: { height: StyleSheet.hairlineWidth },
});

interface SettingProps {
  titleTx: TranslationKey;
  subtitleTx?: TranslationKey;
  children?: ReactNode;
}

/** Its texts are as large as those of the account's other pages. */
function Setting({ titleTx, subtitleTx, children }: SettingProps) {
  const { spacing, typography } = useTheme();
  // Above the normal size, at 1.3 for example, the row may wrap: the texts take the width they
  // need, and the button keeps to the right edge by its automatic margin, also on a line of its
  // own.
  const isLarge = useWindowDimensions().fontScale > 1;
  return (
    <View style={[styles.row, isLarge && styles.wrapping, { gap: spacing.sizes[2] }]}>
      <View style={isLarge ? styles.asWideAsNeeded : styles.texts}>
        <Text preset="listItem" tx={titleTx} style={typography.styles.semiBold} />
        {subtitleTx && (
          <Text preset="subtitle" tx={subtitleTx} style={{ fontSize: typography.sizes.h4, lineHeight: 20 }} />
        )}
      </View>
      <View style={isLarge && styles.atEnd}>{children}</View>
    </View>
  );
}

/** Whether this phone tells of what happens at home, and for how long the user wants to hear nothing. */
export const Notifications = observer(function Notifications() {
  const { authenticationStore, configStore, notificationStore, subscriptionsStore } = useStores();
  const { cm, spacing } = useTheme();
  const navigation = useAppNavigation();
  // Not having a paid plan and not knowing the plan yet are kept apart, so that the advice to
  // upgrade doesn't show while the plan is still unknown.
  const { activeSubscription, hasPaidPlan, isPlanKnown, planOf } = subscriptionsStore;
  const { vornixUser } = authenticationStore.profile ?? {};
  const snooze = readSnooze(vornixUser?.snooze_notifications, vornixUser?.snooze_notifications_expiration);
  useFreshAccount();
  const plan = activeSubscription && planOf(activeSubscription);
  // Without an active subscription, or while its plan can't be found, the snooze counts as not
  // included. The button then shows only if a snooze is on.
  const isInPlan = plan?.features.snoozeNotifications ?? false;

  const { isSaving, save: snoozeFor } = useSaving(async (minutes: number) => {
    try {
      // Zero minutes stands for ending the snooze: 60 sends snooze as true, 0 sends it as false.
      await authenticationStore.snoozeNotificationsForUser({ minutes, snooze: minutes !== 0 });
    } catch (error) {
      tellFailure(error, { logged: "Failed to snooze the notifications:" });
    }
  });

  const { until } = snooze;
  // Ends a snooze whose time runs out while this page is mounted. Without an end there is nothing
  // to watch. The clock is compared each second, so the length doesn't matter; a single timeout
  // can't wait longer than 2^31 - 1 ms, about 24.8 days.
  useEffect(() => {
    if (until === undefined) return;
    const watch = setInterval(() => {
      if (Date.now() < until) return;
      // Stopped before the request, or each further second would send another one until the
      // profile changes. If the request fails, that is only logged, and this watch doesn't try
      // again.
      clearInterval(watch);
      authenticationStore
        .snoozeNotificationsForUser({ minutes: 0, snooze: false })
        .catch((error: unknown) => logger.error("Failed to end the snooze:", error));
    }, SECOND);
    // Runs when the end changes or the page goes, so that no two watches run side by side.
    return () => clearInterval(watch);
  }, [authenticationStore, until]);

  const choose = () => {
    // Cancel comes after the choices, so its index equals their number: with three choices they
    // are 0 to 2 and cancel is 3.
    const choices = snoozeChoices(snooze, isInPlan);
    showActionSheet(
      {
        title: translate("notifications.snooze"),
        options: [...choices.map(({ label }) => label), translate("notifications.cancel")],
        cancelButtonIndex: choices.length,
      },
      (index) => {
        // Cancel, or a sheet closed without an index, points just past the last choice and finds
        // undefined, so nothing is saved. The test is on the choice and not on its minutes, since
        // 0 is a valid value.
        const choice = choices[index ?? choices.length];
        if (choice) void snoozeFor(choice.minutes);
      },
    );
  };

  const changePermission = useOneAtATime(async () => {
    // The store looks again when the user comes back from there.
    if (HAS_SETTINGS_PAGE) await openSettings();
    else {
      // Kept before asking, because the reading below overwrites the store's value. Refused before
      // and after gives false twice, so the user is told to change it in the browser; false and
      // then true needs no message.
      const wasGranted = notificationStore.isNotificationPermissionGranted;
      const isGranted = await requestNotificationPermission();
      await notificationStore.readNotificationPermission();
      // A browser asks but once. Some take their time to say so.
      if (isGranted === wasGranted && navigation.isFocused())
        Alert.alert("", translate("privacy.changeInBrowser"));
    }
  });

  return (
    <Screen
      header={<BackHeader headerTx="notifications.headerTitle" />}
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[4] }}
      testID="notifications"
    >
      <Setting
        titleTx="notifications.headerTitle"
        subtitleTx={
          notificationStore.isNotificationPermissionGranted
            ? "notifications.enabledForThisDevice"
            : "notifications.disabledForThisDevice"
        }
      >
        <IdentifiedButton
          preset="secondary"
          tx="notifications.change"
          onPress={() =>
            void changePermission().catch((error: unknown) =>
              logger.error("Failed to change the notification permission:", error),
            )
          }
          testID="notifications_change_app_notification_permission_button"
        />
      </Setting>
      <View style={[styles.line, { backgroundColor: cm.outlinevariant }]} />
      <Setting titleTx="notifications.snooze">
        {isInPlan || snooze.isOn ? (
          <IdentifiedButton
            accessibilityLabel={`${translate("notifications.snooze")}, ${describeSnooze(snooze)}`}
            disabled={isSaving}
            preset="secondary"
            title={describeSnooze(snooze)}
            onPress={choose}
            testID="notifications_change_snooze_button"
          />
        ) : (
          <Text preset="subtitle" tx="notifications.premiumFeature" />
        )}
      </Setting>
      {hasPaidPlan ? (
        <Text
          preset="subtitle"
          tx="notifications.description"
          txOptions={{ appName: configStore.brandName ?? "" }}
        />
      ) : (
        isPlanKnown && (
          <>
            <Text preset="subtitle" tx="notifications.upgradePlan" />
            <IdentifiedButton
              preset="secondary"
              tx="notifications.learnMore"
              onPress={() => navigation.navigate("subscriptions")}
              testID="notifications_premium_learn_more_button"
            />
          </>
        )
      )}
    </Screen>
  );
});
