/*
 * Shows that pairing has failed and offers a way on. The method of the session and the doubt about
 * the Wi-Fi, which comes with the route, together choose both the explanation and the page to
 * which a retry leads. Another method is offered as long as useAlternativeMethod finds one, and
 * the cancel button goes through the exit confirmation. As an observer, the page follows changes
 * in the stores it reads.
 */
import { observer } from "mobx-react-lite";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { describeFailure, findRetryPage } from "../flow/nextPage";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { useExitPairingConfirmation } from "../flow/useExitPairingConfirmation";
import { PairingMethod } from "../vocabulary";
import { BaseDeviceHero } from "./BaseDeviceHero";

const log = new VornixLogger({ name: "UnableToPair" });

/** An attempt has failed: the user can try again, in the same way or in another. */
export const UnableToPair = observer(function UnableToPair() {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  const { handleExitPress } = useExitPairingConfirmation();
  // When no alternative is left, the text key of the secondary button is empty as well, though its
  // press handler is still passed.
  const { method, alternativeMethod } = useAlternativeMethod();
  const isBluetooth = method === PairingMethod.BT;
  // The page can be opened without parameters; the Wi-Fi is then not in doubt.
  const { isWifiDoubtful = false } = useRouteParams("unableToPair") ?? {};

  const tryAgain = () => {
    // The attempt is counted before the next page is looked up, so it counts even if no page is
    // found.
    pairingStore.increasePairingAttempt();
    Analytics.logEvent(AnalyticsEvent.UNABLE_TO_PAIR_TRY_AGAIN_TAP);
    const next = findRetryPage(method, isWifiDoubtful);
    // The Wi-Fi page is opened with a parameter of its own, other pages without. If there is no
    // page for the method, the user stays here and the log notes it.
    if (next === "wifiCredentials") navigation.navigate(next, { fromDeviceList: false });
    else if (next) navigation.navigate(next);
    else log.debug("Unhandled pairing method");
  };

  return (
    <BaseDeviceHero
      isSuccess={false}
      leftHeaderButtons={[{ iconName: "cancel", onPress: handleExitPress }]}
      onPrimaryPress={tryAgain}
      onSecondaryPress={() => navigation.push("changePairingMode")}
      primaryButtonTx="unableToPair.tryAgain"
      rightHeaderButtons={
        isBluetooth
          ? [
              {
                preset: "text",
                tx: "unableToPair.help",
                // Help is about Bluetooth, hence the button is in the header for that method
                // alone.
                onPress: () => navigation.navigate("pairingHelp", { urlPath: "help/bluetooth-pairing" }),
              },
            ]
          : undefined
      }
      secondaryButtonTx={alternativeMethod && "unableToPair.useAlternativeMethod"}
      subtitleTx={describeFailure(method, isWifiDoubtful)}
      testID="unableToPair"
      titleTx="unableToPair.title"
    />
  );
});
