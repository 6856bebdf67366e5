/*
 * Frames the later part of pairing several devices with two result pages: one right after pairing,
 * one after naming. Both read their counts from the same bulk session and report them to analytics
 * when they appear. The first leads on to the motion defaults or straight to naming; the second
 * ends the session, whichever button is pressed.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { BaseDeviceHero } from "./BaseDeviceHero";
import { useMotionChoices } from "./BulkMotionDefaults";

const log = new VornixLogger({ name: "BulkDevicesReady" });

/** Several devices are at home, perhaps not all that the user wanted. */
export const BulkDevicesPaired = observer(function BulkDevicesPaired() {
  const { bulkSession } = useStores().pairingStore;
  // Either value being truthy sends the user to the motion defaults first; when neither is, that
  // page is skipped and naming comes next.
  const { record, notify } = useMotionChoices();
  // Both counts go into the texts. With 3 paired and 1 failed, the subtitle is the variant with
  // failures and receives success 3 and failed 1; with none failed, the failure count is left out.
  const { cloudPairedCount: success, failedCount: failed } = bulkSession;
  const navigation = useAppNavigation();

  useEffect(
    () =>
      Analytics.logEvent(AnalyticsEvent.PAIR_NEW_DEVICE_COMPLETED, {
        bulkCount: bulkSession.cloudPairedCount,
        bulkFailed: bulkSession.failedCount,
      }),
    [bulkSession],
  );

  return (
    <BaseDeviceHero
      onPrimaryPress={() => navigation.navigate(record || notify ? "bulkMotionDefaults" : "bulkNameDevices")}
      primaryButtonTx="bulkPairing.paired.continue"
      subtitle={
        failed > 0
          ? translate("bulkPairing.paired.subtitleWithFailures", { count: success, success, failed })
          : translate("bulkPairing.paired.subtitle", { count: success, success })
      }
      testID="bulkDevicesPaired"
      title={translate("bulkPairing.paired.title", { count: success, success })}
    />
  );
});

/** They are named and in their place. Whoever has more goes on with those. */
export const BulkDevicesReady = observer(function BulkDevicesReady() {
  const { bulkSession } = useStores().pairingStore;
  const navigation = useAppNavigation();

  // Depends on the session object and not on its count, so a count that changes later, such as
  // when the session is cleared below, does not send the event again.
  useEffect(
    () =>
      Analytics.logEvent(AnalyticsEvent.PAIR_NEW_DEVICE_COMPLETED, {
        bulkCount: bulkSession.cloudPairedCount,
      }),
    [bulkSession],
  );

  const finish = () => {
    log.info("Bulk pairing complete, clearing session");
    // Both exits clear the session before they navigate, so the screens they lead to do not find
    // this batch in it.
    bulkSession.clearSession();
    navigation.dispatch(resetTo("welcomeHome"));
  };
  const pairMore = () => {
    log.info("Pair more devices requested");
    bulkSession.clearSession();
    // Goes straight to a new scan, whereas finish dispatches a reset to the home screen.
    navigation.navigate("bluetoothScan");
  };

  return (
    <BaseDeviceHero
      onPrimaryPress={finish}
      onSecondaryPress={pairMore}
      primaryButtonTx="bulkPairing.ready.done"
      secondaryButtonTx="bulkPairing.ready.pairMore"
      subtitleTx="bulkPairing.ready.subtitle"
      testID="bulkDevicesReady"
      titleTx="bulkPairing.ready.title"
      transitionType="end"
    />
  );
});
