/*
 * Switches send help on each time the page gets the focus, and waits until the request has
 * succeeded. Until then isEnabled keeps the page waiting and its footer empty; afterwards the
 * buttons appear. A failure leaves it waiting under an alert, whose button leads to the account
 * page.
 */
import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useState } from "react";
import { Button, Header } from "@/components";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { resetToAll } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isOutcomeUnknown } from "@/core/sdk/truth";
import { tellFailure } from "@/core/tellFailure";
import { TutorialButton } from "./TutorialButton";

/** Switches send help on, and says so only once the cloud has done it. */
export const SendHelpSetupConfirmationPage = observer(function SendHelpSetupConfirmationPage() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const [isEnabled, setEnabled] = useState(false);

  // Has to keep its identity between renders. The focus effect depends on it, and a new function
  // each time would send the request again after every render.
  const leave = useCallback(() => {
    if (navigation.isFocused()) navigation.navigate("accountInfo");
  }, [navigation]);

  useFocusEffect(
    useCallback(() => {
      // Forgets the success of an earlier visit, so that the page waits for the answer to this
      // request.
      setEnabled(false);
      // The promise is not returned, because useFocusEffect takes a returned value for its
      // clean-up function.
      sendHelpStore.enableSendHelpOnAccount(true).then(
        () => setEnabled(true),
        (error: unknown) =>
          tellFailure(error, {
            titleTx: "sendHelp.unknownErrorTitle",
            messageTx: "sendHelp.unknownErrorMessage",
            buttons: [{ tx: "common.okay", onPress: leave }],
            logged: "An error occurred while attempting to enable Send Help on the user's account: ",
          }),
      );
    }, [leave, sendHelpStore]),
  );

  const finish = () => {
    // Logged when the user finishes, not when the cloud answers, so whoever leaves before that
    // isn't counted.
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_SETUP_COMPLETE);
    navigation.dispatch(
      resetToAll(
        { name: "home", params: { initialRouteName: "accountRoot" } },
        { name: "accountInfo" },
        { name: "sendHelpDetailsPage" },
      ),
    );
  };

  return (
    <PicturePage
      header={
        <Header
          headerTx="sendHelp.setupSendHelp"
          leftButtons={!isEnabled && isOutcomeUnknown() ? [{ iconName: "back", onPress: leave }] : []}
          version={2}
        />
      }
      isWaiting={!isEnabled}
      picture="send_help_setup_confirmation"
      titleTx="sendHelp.setupConfirmation"
      textsTx={["sendHelp.setupConfirmationDescription", "sendHelp.emergencyWarning"]}
      footer={
        isEnabled && (
          <>
            <TutorialButton tx="sendHelp.howToUseThisFeature" />
            <Button tx="sendHelp.done" onPress={finish} />
          </>
        )
      }
      testID="sendHelpSetupConfirmationPage"
    />
  );
});
