import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { isCancelledError } from "@/common/deferred";
import { BackHeader, ListItem, LoadingIndicator, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { KeepFree } from "@/components/notifications/KeepFree";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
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
      if (isCancelledError(error)) return;
      logger.error("An error occurred while creating alarm: ", error);
      // Wherever the user has gone meanwhile: he counts on help that isn't coming.
      Alert.alert(
        translate("sendHelp.unableToContactError"),
        translate("sendHelp.unableToContactErrorDescription"),
        [{ text: translate("common.okay"), style: "cancel" }],
      );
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
