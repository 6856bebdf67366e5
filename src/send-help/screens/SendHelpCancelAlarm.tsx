/*
 * Asks whether an alarm should be cancelled, and leaves by itself once that alarm is over. The
 * alarm in question is the one read when the page mounts, while the store's standing may move on,
 * and comparing the two tells whether the question still makes sense. A successful cancel doesn't
 * navigate: the effect that watches the store closes the page. Keeping the alarm goes back two
 * pages instead of one.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Button, Text } from "@/components";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { endPassingAlerts, showPassingAlert } from "@/platform/passingAlert";
import { describeStatus } from "../statuses";
import { nameWish } from "../wishTexts";
import { AskedFor } from "./AskedFor";
import { InPlaceOf } from "./InPlaceOf";

const styles = StyleSheet.create({ centred: { textAlign: "center" } });

/** Asks whether help is no longer needed, and ends when the call that it asks about does, whoever has ended that. */
export const SendHelpCancelAlarm = observer(function SendHelpCancelAlarm() {
  const { locationStore, sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const [asked] = useState(() => sendHelpStore.standing);
  const { standing } = sendHelpStore;
  // An alarm that has vanished from the store counts as other too: an id against undefined is
  // unequal. Where neither side has an id the two are equal, so the page stays.
  const isOther = standing?.alarmId !== asked?.alarmId;
  // Compared with false on purpose: where describeStatus yields nothing the result is undefined,
  // and a status that nobody can describe must not close the page.
  const isOver = isOther || describeStatus(standing?.status)?.isOpen === false;
  // The hook stands first so that it runs on every render. Behind the && it would be skipped while
  // the alarm is open, which breaks the order of hooks.
  const isDue = useIsFocused() && isOver;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with what is known then
  useEffect(() => {
    if (!isDue) return;
    // That it couldn't be cancelled is no longer true.
    endPassingAlerts();
    navigation.goBack();
    if (isOther && standing?.isOwn === false)
      tellFailure(undefined, {
        titleTx: "sendHelp.otherRequestTitle",
        messageTx: "sendHelp.otherRequestMessage",
        values: { open: nameWish(standing.asked, locationStore) },
      });
  }, [isDue]);

  const { isSaving, save: cancel } = useSaving(async () => {
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_CANCELLED);
    try {
      // Thrown inside the try so that a missing id is told to the user in the same way as a failed
      // request.
      if (!asked?.alarmId) throw new Error("Property 'alarmId' is missing in request");
      await sendHelpStore.cancelAlarm(asked.alarmId);
    } catch (error) {
      tellFailure(error, {
        titleTx: "sendHelp.confirmAlarmCancelAlertTitle",
        messageTx: "sendHelp.confirmAlarmCancelAlertSubtitle",
        show: showPassingAlert,
        logged: "An error occurred while attempting to cancel the user's send help alarm: ",
      });
    }
  });

  const keep = () => {
    if (asked?.alarmId) sendHelpStore.believe(asked.alarmId);
    // Takes away this page and the one beneath it, where goBack would stop at the page that asked
    // to cancel.
    navigation.pop(2);
  };

  return (
    <PicturePage
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      isWaiting={isSaving}
      picture="send_help_alarm_cancel_confirm"
      titleTx="sendHelp.confirmAlarmCancelTitle"
      textsTx={["sendHelp.confirmAlarmCancelSubtitle"]}
      footer={
        <>
          <Button isGrave tx="sendHelp.cancelHelp" disabled={isSaving} onPress={() => void cancel()} />
          <InPlaceOf tx="sendHelp.cancelRequest">
            <Text tx="common.or" style={styles.centred} />
          </InPlaceOf>
          <InPlaceOf tx="sendHelp.createNewHelpRequest">
            <Button preset="secondary" tx="sendHelp.keepHelpRequest" disabled={isSaving} onPress={keep} />
          </InPlaceOf>
        </>
      }
      testID="sendHelpCancelAlarm"
    >
      <AskedFor standing={asked} />
    </PicturePage>
  );
});
