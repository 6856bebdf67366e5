import { useState } from "react";
import { Button } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { PicturePage } from "./PicturePage";
import { SendHelpTutorialCarousel } from "./SendHelpTutorialCarousel";

/** Where the set-up begins. */
export function SendHelpSetupPage() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const [isTutorialOpen, setTutorialOpen] = useState(false);
  const closeTutorial = () => setTutorialOpen(false);
  return (
    <PicturePage
      header={{
        headerTx: "sendHelp.sendHelp",
        leftButtons: [{ iconName: "back", onPress: navigation.goBack }],
      }}
      picture="setup_send_help"
      titleTx="sendHelp.completeSetup"
      textsTx={["sendHelp.sendHelpICE", "sendHelp.needToCompleteSetup"]}
      footer={
        <>
          <Button preset="secondary" tx="sendHelp.learnMore" onPress={() => setTutorialOpen(true)} />
          <Button
            tx="sendHelp.continue"
            onPress={() => {
              Analytics.logEvent(AnalyticsEvent.SEND_HELP_START_SETUP);
              navigation.dispatch(sendHelpStore.sendHelpSetupAction);
            }}
          />
        </>
      }
      testID="sendHelpSetupPage"
    >
      <SendHelpTutorialCarousel
        visible={isTutorialOpen}
        onDismiss={closeTutorial}
        onRequestClose={closeTutorial}
      />
    </PicturePage>
  );
}
