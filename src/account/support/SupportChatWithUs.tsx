import { observer } from "mobx-react-lite";
import { WebText } from "@/auth";
import { useStores } from "@/core/rootStore";
import { openChat } from "./contact";

/** The support's chat inside the app, with the way to the same page outside. */
export const SupportChatWithUs = observer(function SupportChatWithUs() {
  const { configStore } = useStores();
  return (
    <WebText
      address="supportChatUrl"
      closeIcon="cancel"
      errorTx="supportChatWithUs.error"
      headerTx="supportChatWithUs.header"
      rightButtons={[{ iconName: "browser", onPress: () => void openChat(configStore) }]}
      testID="supportChatWithUs"
    />
  );
});
