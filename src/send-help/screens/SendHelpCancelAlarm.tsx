import { useSaving } from "@/common/useSaving";
import { BackHeader, Button } from "@/components";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { AskedFor } from "./AskedFor";

/** Asks whether help is no longer needed. */
export function SendHelpCancelAlarm() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const { isSaving, save: cancel } = useSaving(async () => {
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_CANCELLED);
    try {
      const { alarm } = sendHelpStore;
      if (!alarm) throw new Error("Property 'alarmId' is missing in request");
      await sendHelpStore.cancelAlarm(alarm.alarmId);
      if (navigation.isFocused()) navigation.goBack();
    } catch (error) {
      tellFailure(error, {
        titleTx: "sendHelp.confirmAlarmCancelAlertTitle",
        messageTx: "sendHelp.confirmAlarmCancelAlertSubtitle",
        logged: "An error occurred while attempting to cancel the user's send help alarm: ",
      });
    }
  });

  return (
    <PicturePage
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      isWaiting={isSaving}
      picture="send_help_alarm_cancel_confirm"
      titleTx="sendHelp.confirmAlarmCancelTitle"
      textsTx={["sendHelp.confirmAlarmCancelSubtitle"]}
      footer={
        <>
          <Button
            preset="secondary"
            tx="sendHelp.keepHelpRequest"
            disabled={isSaving}
            onPress={() => navigation.pop(2)}
          />
          <Button tx="sendHelp.cancelHelp" disabled={isSaving} onPress={() => void cancel()} />
        </>
      }
      testID="sendHelpCancelAlarm"
    >
      <AskedFor />
    </PicturePage>
  );
}
