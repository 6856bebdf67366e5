import { observer } from "mobx-react-lite";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { useExitPairingConfirmation } from "../flow/useExitPairingConfirmation";
import { canPairBy } from "../transport/canPairBy";
import { PairingMethod } from "../vocabulary";
import { BaseDeviceHero } from "./BaseDeviceHero";

const log = new VornixLogger({ name: "UnableToPair" });

/** An attempt has failed: the user can try again, in the same way or in another. */
export const UnableToPair = observer(function UnableToPair() {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  const { handleExitPress } = useExitPairingConfirmation();
  const { method, alternativeMethod } = useAlternativeMethod();
  const isBluetooth = method === PairingMethod.BT;
  const { isWifiDoubtful = false } = useRouteParams("unableToPair") ?? {};

  let subtitleTx: TranslationKey = "unableToPair.subtitle";
  if (method && !canPairBy(method)) subtitleTx = "unableToPair.unsupported";
  else if (isBluetooth && !isWifiDoubtful) subtitleTx = "unableToPair.BTsubtitle";

  const tryAgain = () => {
    pairingStore.increasePairingAttempt();
    Analytics.logEvent(AnalyticsEvent.UNABLE_TO_PAIR_TRY_AGAIN_TAP);
    if (method === PairingMethod.QR_SCAN || isWifiDoubtful)
      navigation.navigate("wifiCredentials", { fromDeviceList: false });
    else if (method === PairingMethod.AP) navigation.navigate("autoConnect");
    else if (isBluetooth) navigation.navigate("bluetoothScan");
    else log.debug("Unhandled pairing method");
  };

  return (
    <BaseDeviceHero
      isSuccess={false}
      leftHeaderButtons={[{ preset: "close", onPress: handleExitPress }]}
      onPrimaryPress={tryAgain}
      onSecondaryPress={() => navigation.push("changePairingMode")}
      primaryButtonTx="unableToPair.tryAgain"
      rightHeaderButtons={
        isBluetooth
          ? [
              {
                preset: "text",
                tx: "unableToPair.help",
                onPress: () => navigation.navigate("pairingHelp", { urlPath: "help/bluetooth-pairing" }),
              },
            ]
          : undefined
      }
      secondaryButtonTx={alternativeMethod && "unableToPair.useAlternativeMethod"}
      subtitleTx={subtitleTx}
      testID="unableToPair"
      titleTx="unableToPair.title"
    />
  );
});
