/*
 * Introduces send help and leads into its set-up. The page holds no state and doesn't know the
 * steps: the store supplies the navigation action for the next one, so a change to their order
 * belongs there.
 */
import { BackHeader, Button } from "@/components";
import { PicturePage } from "@/components/pageTemplates/PicturePage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { TutorialButton } from "./TutorialButton";

/** Where the set-up begins. */
export function SendHelpSetupPage() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  return (
    <PicturePage
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      picture="setup_send_help"
      titleTx="sendHelp.completeSetup"
      textsTx={["sendHelp.sendHelpICE", "sendHelp.needToCompleteSetup"]}
      footer={
        <>
          <TutorialButton tx="sendHelp.learnMore" />
          <Button
            tx="sendHelp.continue"
            onPress={() => {
              Analytics.logEvent(AnalyticsEvent.SEND_HELP_START_SETUP);
              // Read at the press and not during the render: this page is no observer and wouldn't
              // notice a change.
              navigation.dispatch(sendHelpStore.sendHelpSetupAction);
            }}
          />
        </>
      }
      testID="sendHelpSetupPage"
    />
  );
}
