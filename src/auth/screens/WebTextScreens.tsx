/*
 * Shows a web page or PDF whose address is looked up in the config store under a given name. Three
 * small screens fix that name together with their header and error text, and WebText does the
 * rest. A failure reported by HtmlOrPdf, through its callback or its replacement content, ends in
 * giveUp, which leaves the screen and then tells the user.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { BackHeader, HtmlOrPdf, Screen } from "@/components";
import type { HeaderProps } from "@/components/header/headerProps";
import type { TranslationKey } from "@/content/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";

interface WebTextProps extends Pick<HeaderProps, "rightButtons"> {
  /**
   * These are property names of the config store, not addresses themselves; a new one has to exist
   * there as well.
   */
  address: "faqPage" | "privacyPolicy" | "supportChatUrl" | "termsOfService";
  headerTx: TranslationKey;
  errorTx: TranslationKey;
  closeIcon?: "back" | "cancel";
  testID: string;
}

/** The web view draws what stands in for a page more than once; the screen is to be closed once. */
function Once({ run }: { run: () => void }) {
  const latest = useRef(run);
  // With no dependencies the effect runs at mounting only. Further renders with a new `run` change
  // nothing, as the ref keeps the first one.
  useEffect(() => latest.current(), []);
  return null;
}

/** One of the brand's documents. Where it can't be shown the screen closes and says so. */
export const WebText = observer(function WebText({
  address,
  headerTx,
  errorTx,
  closeIcon = "back",
  rightButtons,
  testID,
}: WebTextProps) {
  const { configStore } = useStartStores();
  const navigation = useAppNavigation();

  // Each call goes back one screen, so a second call for the same failure would also close the
  // screen below.
  const giveUp = () => {
    navigation.goBack();
    tellFailure(undefined, { messageTx: errorTx });
  };

  return (
    <Screen
      header={<BackHeader headerTx={headerTx} leftIcon={closeIcon} rightButtons={rightButtons} />}
      testID={testID}
    >
      <HtmlOrPdf
        uri={configStore[address] ?? ""}
        onError={giveUp}
        renderError={() => <Once run={giveUp} />}
      />
    </Screen>
  );
});

/**
 * Takes no props, so the screen table can mount it as it is, like the two below.
 */
export const FrequentlyAskedQuestions = () => (
  <WebText
    address="faqPage"
    headerTx="frequentlyAskedQuestions.header"
    errorTx="frequentlyAskedQuestions.error"
    testID="frequentlyAskedQuestions"
  />
);

export const PrivacyPolicy = () => (
  <WebText
    address="privacyPolicy"
    headerTx="signUp.privacyPolicyTitle"
    errorTx="signUp.errorNoPrivacyPolicy"
    testID="privacyPolicy"
  />
);

export const TermsOfService = () => (
  <WebText
    address="termsOfService"
    headerTx="signUp.termsOfServiceTitle"
    errorTx="signUp.errorNoTermsOfService"
    testID="termsOfService"
  />
);
