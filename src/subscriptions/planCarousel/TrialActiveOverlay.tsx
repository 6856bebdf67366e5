/*
 * Shows a greeting when the first paid subscription has a trial end date and local storage holds
 * no mark for the account. The lookup runs per account and its answer is kept as an account id,
 * not as a flag, so it can't apply to another account. Closing hides the greeting first and then
 * stores the mark.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { Image, Overlays, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { formatDuration } from "../planRules";

const log = new VornixLogger({ name: "PlanSelection" });

const SEEN_KEY = "TRIAL_ACTIVE_OVERLAY_SEEN";

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 16 },
  picture: { width: "100%", height: 200 },
  centred: { textAlign: "center" },
});

/** Greets once, on each phone, an account whose free trial has begun. */
export const TrialActiveOverlay = observer(function TrialActiveOverlay() {
  const { authenticationStore, subscriptionsStore } = useStores();
  const { images } = useTheme();
  const accountId = authenticationStore.profile?.accountId ?? "";
  /** The account that hasn't seen it yet. */
  const [newcomer, setNewcomer] = useState<string>();
  // Only the first paid subscription is considered, both for the trial and for the plan named in
  // the text.
  const [subscription] = subscriptionsStore.paidSubscriptions;
  const plan = subscription && subscriptionsStore.planOf(subscription);
  // Comparing ids hides the greeting as soon as the account changes, before the new lookup has
  // answered.
  const isShown = newcomer === accountId && Boolean(subscription?.trial_end_date);

  useEffect(() => {
    // Cleared on unmount or a change of account, so that a late answer for the former account is
    // ignored.
    let isWanted = true;
    LocalStorage.getWithContext(accountId, SEEN_KEY).then(
      (seen) => {
        // Any stored value counts as seen. A failed lookup leaves the greeting hidden.
        if (isWanted && seen === undefined) setNewcomer(accountId);
      },
      (error) => log.error("Failed to look up who has seen the trial's beginning:", error),
    );
    return () => {
      isWanted = false;
    };
  }, [accountId]);

  // Depends on visibility alone, so a view is logged each time the greeting appears, not on every
  // render.
  useEffect(() => {
    if (isShown) Analytics.logEvent(AnalyticsEvent.TRIAL_ACTIVE_OVERLAY_VIEW);
  }, [isShown]);

  // Serves the button and both ways of dismissal. It doesn't wait for storage: if writing fails
  // the greeting still closes, but it can return the next time this component mounts.
  const close = () => {
    Analytics.logEvent(AnalyticsEvent.TRIAL_ACTIVE_OVERLAY_EXIT);
    setNewcomer(undefined);
    LocalStorage.setWithContext(accountId, SEEN_KEY, "true").catch((error) =>
      log.error("Failed to remember who has seen the trial's beginning:", error),
    );
  };
  const trialDuration = plan?.trial ? formatDuration(plan.trial) : "";

  return (
    <Overlays
      footerElement={
        <IdentifiedButton
          onPress={close}
          testID="TrialActiveOverlayCloseButton"
          tx="trialActiveOverlay.close"
        />
      }
      onDismiss={close}
      onRequestClose={close}
      titleTx="trialActiveOverlay.trialActiveHeader"
      visible={isShown}
    >
      <View style={styles.content}>
        <Image source={images.first_time_trial_usage} style={styles.picture} />
        <Text
          style={styles.centred}
          tx="trialActiveOverlay.trialActivePlanAndDurationText"
          txOptions={{ planName: plan?.name ?? "", trialDuration }}
        />
        <Text
          style={styles.centred}
          tx="trialActiveOverlay.trialActiveSubscriptionsInfoText"
          txOptions={{ trialDuration }}
        />
      </View>
    </Overlays>
  );
});
