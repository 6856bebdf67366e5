import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { BackHeader, ListItem, LoadingIndicator, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { KeepFree } from "@/components/notifications/KeepFree";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { canCallForHelp, toAlarmRequest } from "../alarmRequest";
import { badgeOf } from "./SendHelpDispatchOptionsPage";

/** Where help is to go has to be seen at a glance. */
const DETAILS_HEIGHT = 360;

/** Shows what the agent gets to know, and calls for help when the user says that it is right. */
export const SendHelpConfirmDetailsDispatchPage = observer(function SendHelpConfirmDetailsDispatchPage() {
  const { authenticationStore, sendHelpStore } = useStores();
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { profile } = authenticationStore;
  const { dispatch, isRequesting, userHasActiveAlarm } = sendHelpStore;

  const isDone = isFocused && userHasActiveAlarm;
  useEffect(() => {
    if (!isDone) return;
    navigation.pop(2);
    navigation.navigate("sendHelpDispatchStatus");
  }, [isDone, navigation]);

  const callForHelp = async () => {
    if (!dispatch) return;
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_REQUEST_HELP);
    try {
      await sendHelpStore.createAlarm(toAlarmRequest(dispatch, profile));
    } catch (error) {
      // Wherever the user has gone meanwhile: he counts on help that isn't coming.
      tellFailure(error, {
        titleTx: "sendHelp.unableToContactError",
        messageTx: "sendHelp.unableToContactErrorDescription",
        buttons: [{ tx: "common.okay", style: "cancel" }],
        logged: "An error occurred while creating alarm: ",
      });
    }
  };

  const editAddress = () => navigation.navigate("sendHelpEditDispatchAddressPage");

  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      footer={
        <IdentifiedButton
          tx="sendHelp.requestHelp"
          disabled={!dispatch || !canCallForHelp(dispatch, profile) || isRequesting}
          onPress={() => void callForHelp()}
          testID="sendHelp_RequestHelp_Button"
        />
      }
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="sendHelpConfirmDetailsDispatchPage"
    >
      {isRequesting || !dispatch ? (
        <LoadingIndicator />
      ) : (
        <>
          <KeepFree height={DETAILS_HEIGHT} />
          <Text accessibilityRole="header" version={2} preset="headline3" tx="sendHelp.confirmYourDetails" />
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.address"
            subtitle={dispatch.temporaryAddress.displayAddress ?? translate("sendHelp.addYourLocation")}
            leftIconName="homeRegular"
            rightItem={{ type: "icon", iconName: "chevronRight", onPress: editAddress }}
            onPress={editAddress}
            testID="sendHelp_address"
          />
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.mobilePhone"
            subtitle={profile?.phoneNumber}
            leftIconName="phone"
            testID="sendHelp_phone"
          />
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.emergencyService"
            subtitle={translate(`sendHelp.${dispatch.selectedEmergencyServiceType}`)}
            leftIconName={badgeOf(dispatch.selectedEmergencyServiceType)}
            rightItem={{ type: "icon", iconName: "replace", onPress: navigation.goBack }}
            onPress={navigation.goBack}
            testID="sendHelp_service"
          />
        </>
      )}
    </Screen>
  );
});
