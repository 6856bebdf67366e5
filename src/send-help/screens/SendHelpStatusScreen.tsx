import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { Header } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { AlarmStatus } from "../types";

interface ShownStatus {
  picture: ImageKey;
  titleTx: TranslationKey;
  textTx: TranslationKey;
  isOpen: boolean;
}

const shownStatuses: Readonly<Record<AlarmStatus, ShownStatus>> = {
  [AlarmStatus.AlarmRequested]: {
    picture: "send_help_dispatch_pending",
    titleTx: "sendHelp.alarmRequestedTitle",
    textTx: "sendHelp.alarmRequestedSubtitle",
    isOpen: true,
  },
  [AlarmStatus.PsapContacted]: {
    picture: "send_help_dispatch_pending",
    titleTx: "sendHelp.psapContactedTitle",
    textTx: "sendHelp.psapContactedSubtitle",
    isOpen: true,
  },
  [AlarmStatus.Closed]: {
    picture: "send_help_alarm_resolved",
    titleTx: "sendHelp.alarmClosedTitle",
    textTx: "sendHelp.alarmClosedSubtitle",
    isOpen: false,
  },
  [AlarmStatus.Canceled]: {
    picture: "send_help_alarm_is_canceled",
    titleTx: "sendHelp.alarmCanceledTitle",
    textTx: "sendHelp.alarmCanceledSubtitle",
    isOpen: false,
  },
};

const isAlarmStatus = (status: string | undefined): status is AlarmStatus =>
  status !== undefined && Object.hasOwn(shownStatuses, status);

/** Where the latest call for help stands. */
export const SendHelpStatusScreen = observer(function SendHelpStatusScreen() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const [isLoading, setLoading] = useState(true);
  const { alarm } = sendHelpStore;
  const status = isAlarmStatus(alarm?.status) ? shownStatuses[alarm.status] : undefined;

  const load = useCallback(async () => {
    setLoading(true);
    try {
      const { alarmInfo } = await sendHelpStore.getSendHelpStatus();
      if (!alarmInfo) throw new Error("Send help alarm status is empty");
    } catch (error) {
      if (isCancelledError(error)) return;
      logger.error(
        "An error occurred while attempting to retrieve the user's send help alarm status: ",
        error,
      );
      // Whoever has left the page meanwhile has nowhere to go back from.
      if (!navigation.isFocused()) return;
      Alert.alert(translate("sendHelp.statusErrorTitle"), translate("sendHelp.statusErrorMessage"), [
        { text: translate("sendHelp.goBack"), onPress: navigation.goBack },
        { text: translate("sendHelp.continue") },
      ]);
    } finally {
      setLoading(false);
    }
  }, [navigation, sendHelpStore]);
  useFocusEffect(useCallback(() => void load(), [load]));

  const startAnew = () => {
    if (alarm?.deviceId) navigation.navigate("sendHelpDispatchOptionsPage", { deviceId: alarm.deviceId });
    else Alert.alert(translate("sendHelp.oops"), translate("sendHelp.somethingWentWrong"));
  };

  return (
    <PicturePage
      header={
        <Header
          headerTx="sendHelp.sendHelp"
          rightButtons={[
            {
              preset: "text",
              tx: !status || status.isOpen ? "sendHelp.close" : "sendHelp.done",
              onPress: navigation.goBack,
            },
          ]}
          version={2}
        />
      }
      isWaiting={isLoading || !status}
      waitingTx="sendHelp.awaitingStatusUpdates"
      picture={status?.picture}
      titleTx={status?.titleTx}
      titleTxOptions={{ time: alarm ? DateTimeUtils.formatTime(new Date(alarm.lastUpdated)) : "" }}
      textsTx={status && [status.textTx]}
      footer={
        status && (
          <IdentifiedButton
            preset={status.isOpen ? "dangerInverse" : "secondary"}
            tx={status.isOpen ? "sendHelp.cancelRequest" : "sendHelp.createNewHelpRequest"}
            onPress={status.isOpen ? () => navigation.navigate("sendHelpCancelAlarm") : startAnew}
            testID="sendHelpStatus_footer_button"
          />
        )
      }
      testID="sendHelpStatus"
    />
  );
});
