/*
 * Shows how the latest call stands and offers what fits: cancelling while it is open, a new call
 * once it is over. Each time the page gets the focus it has the store ask for the status, but what
 * is drawn comes from the store's standing, not from the answer. A call that the store already
 * knows of is therefore shown even if loading fails. As long as the standing has no describable
 * status, the page waits.
 */
import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback } from "react";
import { StyleSheet } from "react-native";
import { Header, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { isOld } from "../call";
import { describeStatus } from "../statuses";
import { CallStatus } from "../types";
import { AskedFor } from "./AskedFor";
import { InPlaceOf } from "./InPlaceOf";
import { isCameraGone, tellCameraGone } from "./useWitness";

const styles = StyleSheet.create({ centred: { textAlign: "center" } });

/** Where the latest call for help stands. */
export const SendHelpStatusScreen = observer(function SendHelpStatusScreen() {
  const stores = useStores();
  const { sendHelpStore } = stores;
  const navigation = useAppNavigation();
  const { call, isRequesting, standing } = sendHelpStore;
  const status = describeStatus(standing?.status);
  // Whoever has just called in vain would take it for an answer.
  const isOldNews = call?.status === CallStatus.Failed && status?.isOpen && standing && isOld(standing.since);

  // Kept stable by useCallback, as a new function on every render would make the focus effect load
  // again each time.
  const load = useCallback(async () => {
    try {
      const { alarmInfo } = await sendHelpStore.getSendHelpStatus();
      // An empty answer is treated like a failed request and reaches the same alert.
      if (!alarmInfo) throw new Error("Send help alarm status is empty");
    } catch (error) {
      // Whoever has left the page meanwhile has nowhere to go back from. A call of this phone says itself how it stands.
      const { standing: latest } = sendHelpStore;
      // Silent if the page is no longer in front, or if there is a standing without an alarmId.
      // With no standing at all, or with one that has an id, the failure is told.
      if (!navigation.isFocused() || (latest && !latest.alarmId)) return;
      tellFailure(error, {
        titleTx: "sendHelp.statusErrorTitle",
        messageTx: "sendHelp.statusErrorMessage",
        buttons: [{ tx: "sendHelp.goBack", onPress: navigation.goBack }, { tx: "sendHelp.continue" }],
        logged: "An error occurred while attempting to retrieve the user's send help alarm status: ",
      });
    }
  }, [navigation, sendHelpStore]);
  // The void makes the callback return nothing; a promise would be taken for the clean-up
  // function. Coming back from the page for cancelling loads again too.
  useFocusEffect(useCallback(() => void load(), [load]));

  // The new call is for the camera of the last one. Whether that camera is gone is checked first,
  // since the page for the choice would otherwise open for a camera that no longer exists. Without
  // a device id there is nowhere to lead, and only an alert remains.
  const startAnew = () => {
    const deviceId = standing?.asked.deviceId;
    if (deviceId && isCameraGone(stores, deviceId)) tellCameraGone();
    else if (deviceId) navigation.navigate("sendHelpDispatchOptionsPage", { deviceId });
    else Alert.alert(translate("sendHelp.oops"), translate("sendHelp.somethingWentWrong"));
  };

  // An unknown status is treated as open in the header, which then says close instead of done, but
  // it gets no footer: there is neither anything to cancel nor an ended call to follow up. Old
  // news keeps its title and time and loses only its text.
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
      isWaiting={!status || isRequesting}
      waitingTx={isRequesting ? "sendHelp.requestingSubtitle" : "sendHelp.awaitingStatusUpdates"}
      picture={status?.picture}
      titleTx={status?.titleTx}
      titleTxOptions={{ time: standing ? DateTimeUtils.formatTime(new Date(standing.since)) : "" }}
      textsTx={status && !isOldNews ? [status.textTx] : []}
      footer={
        status &&
        (status.isOpen ? (
          <>
            {/* What the cloud doesn't list yet can't be cancelled. */}
            {standing?.alarmId && (
              <IdentifiedButton
                preset="dangerInverse"
                tx="sendHelp.cancelRequest"
                onPress={() => navigation.navigate("sendHelpCancelAlarm")}
                testID="sendHelpStatus_footer_button"
              />
            )}
            <InPlaceOf tx="sendHelp.createNewHelpRequest">
              <Text tx="sendHelp.awaitingStatusUpdates" style={styles.centred} />
            </InPlaceOf>
          </>
        ) : (
          <IdentifiedButton
            preset="secondary"
            tx="sendHelp.createNewHelpRequest"
            onPress={startAnew}
            testID="sendHelpStatus_footer_button"
          />
        ))
      }
      testID="sendHelpStatus"
    >
      <AskedFor standing={standing} />
      {!status && <Text tx="sendHelp.contactAuthorities" style={styles.centred} />}
    </PicturePage>
  );
});
