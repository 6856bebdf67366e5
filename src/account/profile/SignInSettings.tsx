/*
 * Leads to changing the password and to two-step sign-in, and switches automatic sign-in on or
 * off. What it shows comes from the authentication store, which is asked to refresh the sign-in
 * method whenever the page gains focus. The two-step row appears when the brand has it enabled and
 * the user didn't sign in through a social account. The switch keeps no state of its own: a toggle
 * goes to the store, and the page follows the store's value.
 */
import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback } from "react";
import { SignInMethod } from "@/auth";
import { ListItem, WordedSwitch } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { AccountPage } from "../AccountPage";

export const SignInSettings = observer(function SignInSettings() {
  const { authenticationStore } = useStores();
  const { mfaData, userPreferences } = authenticationStore;
  const navigation = useAppNavigation();
  // It may have been switched in another tab of the browser.
  useFocusEffect(useCallback(() => void authenticationStore.getSignInMethod(), [authenticationStore]));
  // A method other than AUTO, a missing one included, shows the switch as off.
  const isAuto = userPreferences.authMethod === SignInMethod.AUTO;

  const openTwoStep = () => {
    Analytics.logTimedEvent(AnalyticsEvent.CHANGE_PASSWORD_TAP);
    // A user who already has two-step sign-in goes to the page about updating the number; one who
    // doesn't starts the initial setup, whose route is given an empty parameter object.
    if (mfaData.isMfaEnabledForUser) navigation.push("twoStepUpdatePhoneNumberInformation");
    else navigation.push("twoStepInitialSetupInformation", {});
  };
  const toggleAuto = () => {
    // The new value is the opposite of what the store held at the last render: with AUTO showing,
    // a tap sends MANUAL. A failed update is logged without a message to the user.
    const newValue = isAuto ? SignInMethod.MANUAL : SignInMethod.AUTO;
    Analytics.logTimedEvent(AnalyticsEvent.AUTO_SIGN_IN_TOGGLE_TAP, { newValue });
    authenticationStore
      .updateSignInMethod(newValue)
      .catch((error: unknown) => logger.error("Failed to keep the way of signing in:", error));
  };

  return (
    <AccountPage headerTx="signInSettings.headerTitle" testID="signInSettings">
      <ListItem
        onPress={() => navigation.push("editPassword")}
        testID="signInSettings_changePassword_listItem"
        titleTx="signInSettings.changePassword"
      />
      {!userPreferences.isSocialSignInUser && mfaData.isBrandMFAEnabled && (
        <ListItem
          onPress={openTwoStep}
          subtitleTx={mfaData.isMfaEnabledForUser ? "signInSettings.enabled" : "signInSettings.setUp"}
          testID="signInSettings_twoStep_listItem"
          titleTx="signInSettings.twoStep"
        />
      )}
      <ListItem
        rightContent={
          <WordedSwitch
            accessibilityLabel={translate("signInSettings.autoSignIn")}
            onToggle={toggleAuto}
            value={isAuto}
            word={translate(isAuto ? "signInSettings.on" : "signInSettings.off").toLocaleUpperCase()}
          />
        }
        testID="autoSignIn_listItem"
        titleTx="signInSettings.autoSignIn"
      />
    </AccountPage>
  );
});
