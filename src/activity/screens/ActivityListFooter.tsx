/*
 * Ends the list in one of three ways: with a spinner while the store has more, with an offer of a
 * plan that keeps a longer history, or with a plain last line. The store's hasMore is asked first,
 * and what useLongerHistory returns decides between the other two. The offer's button logs the tap
 * and then opens the subscriptions page.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Button, LoadingIndicator, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useLongerHistory } from "./usePlan";

const styles = StyleSheet.create({
  wait: { height: 60, alignItems: "center", justifyContent: "center" },
  end: { textAlign: "center", marginVertical: 48 },
  offer: { alignItems: "center", gap: 12, padding: 24 },
  centred: { textAlign: "center" },
  button: { alignSelf: "stretch" },
});

/** Below the oldest activity: more is coming, a better plan would have more, or that is all. */
export const ActivityListFooter = observer(function ActivityListFooter() {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const { hasMore } = useStores().activityStore;
  const { planName, upgradeRetention, upgradePlanGroupCode, count } = useLongerHistory();

  // Has to come before the other two, or the user would read that this is all while older
  // activities are still on their way.
  if (hasMore) {
    return (
      <View style={styles.wait}>
        <LoadingIndicator absolute={false} size="small" />
      </View>
    );
  }
  // The offer's texts name both the plan and how long it keeps activities, so if either is missing
  // the plain line shows.
  if (!planName || !upgradeRetention) {
    return (
      <Text
        preset="subtitle"
        style={[styles.end, { color: cm.onsurfacevariant }]}
        testID="activity_endOfList_text"
        tx="activityList.noActivity.load"
      />
    );
  }
  // The page is pushed on top, so going back from it returns to the list.
  const seePlans = () => {
    Analytics.logEvent(AnalyticsEvent.TAP_UPGRADE_PLAN);
    navigation.push("subscriptions", { upgradePlanGroupCode });
  };
  return (
    <View style={styles.offer}>
      <Text preset="bold" style={styles.centred} tx="activityList.upgradeForMore.title" />
      <Text
        style={styles.centred}
        text={translate("activityList.upgradeForMore.body", { count, planName, upgradeRetention })}
      />
      <Button
        onPress={seePlans}
        style={styles.button}
        testID="upgrade_for_more_Button"
        title={translate("activityList.upgradeForMore.button", { planName })}
      />
    </View>
  );
});
