/*
 * Shows by which method two-step verification works and lets the user turn it off or, if it works
 * by phone, change the number. A change goes through `twoStepConfigureMethod`, the same screen as
 * a first setup. Turning off takes a confirmation in an alert first; then the store does the work
 * while a loading indicator shows, and success leads back to the settings.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { View } from "react-native";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { showIdentityAlert } from "../identityAlert";
import { MfaMethod } from "../stores/types";

/** How two-step verification works for the user, with the way to change the phone or to turn it off. */
export const TwoStepUpdatePhoneNumberInformation = observer(function TwoStepUpdatePhoneNumberInformation() {
  const { authenticationStore } = useStartStores();
  // Read while an observer renders, so the text, the number and the buttons follow the store when
  // a change or a sign-out alters the data.
  const { mfaMethod, phoneNumber, email } = authenticationStore.mfaData;
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const [isTurningOff, setTurningOff] = useState(false);
  // The number and the button to change it make sense for this method only. Users with codes by
  // e-mail get the explanation and the way to turn it off.
  const byPhone = mfaMethod === MfaMethod.PHONE;

  // Handles its own failures, which is why the alert can call it with `void` and no rejection goes
  // unhandled.
  const turnOff = async () => {
    setTurningOff(true);
    try {
      await authenticationStore.disableMFA();
      // Leaves only if the user is still here. He may have moved on during the request, and
      // `popTo` would then close screens that he opened since.
      if (navigation.isFocused()) navigation.popTo("signInSettings");
    } catch (error) {
      logger.error("Failed to turn two-step verification off:", error);
      showIdentityAlert(error);
    } finally {
      // Runs after a failure too. Otherwise the indicator would stay and the button to change the
      // number would remain disabled on a screen that the user hasn't left.
      setTurningOff(false);
    }
  };

  const askToTurnOff = () =>
    Alert.alert(translate("mfa.turnOffTwoStepAlert"), translate("mfa.turnOffTwoStepAlertActionDesc"), [
      { text: translate("mfa.turnOffTwoStepCancel"), style: "cancel", onPress: navigation.goBack },
      { text: translate("mfa.turnOffTwoStepAction"), onPress: () => void turnOff() },
    ]);

  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="mfa.twoStepVerification" />}
      footer={
        <>
          <Button
            preset="dangerInverse"
            tx="mfa.turnOffTwoStepVerification"
            onPress={askToTurnOff}
            testID="twoStepUpdatePhoneNumberInformation_turnOff_button"
          />
          {byPhone && (
            <Button
              tx="mfa.updatePhoneNumber"
              disabled={isTurningOff}
              onPress={() => navigation.push("twoStepConfigureMethod", {})}
              testID="twoStepUpdatePhoneNumberInformation_updatePhoneNumber_button"
            />
          )}
        </>
      }
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="twoStepUpdatePhoneNumberInformation"
    >
      {mfaMethod && (
        <Text testID="twoStepUpdatePhoneNumberInformation_text1">
          {translate(`mfa.youHaveTwoStepVerificationEnabled.${mfaMethod}`, {
            method: <Text preset="bold" text={authenticationStore.username || email} />,
          })}
        </Text>
      )}
      {byPhone && (
        <View>
          <Text preset="bold" tx="mfa.mobilePhoneNumber" testID="twoStepUpdatePhoneNumberInformation_text2" />
          <Text text={phoneNumber} testID="twoStepUpdatePhoneNumberInformation_text3" />
        </View>
      )}
      {isTurningOff && <LoadingIndicator />}
    </Screen>
  );
});
