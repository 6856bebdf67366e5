/*
 * Joins the phone to the hotspot of the device being paired, then waits until the connection is
 * confirmed before opening softApConnectDevice. AutoConnect renders the current phase and hands
 * the join function to useVisits, which supplies the visit that each attempt belongs to. The steps
 * are asynchronous, so join looks at visit.isOver after each wait and stops silently when the
 * visit has ended. Trouble in either step can lead to a message whose retry button calls join
 * again with a higher attempt number.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { mentionDeviceType } from "@/devices/helpers";
import { useExitPairing } from "../flow/useExitPairingConfirmation";
import { useVisits, type Visit } from "../flow/useVisits";
import { canPairBy } from "../transport/canPairBy";
import { arriveInHotspot, joinHotspot } from "../transport/hotspot";
import { PairingMethod } from "../vocabulary";
import { BaseConnectToDevice } from "./BaseConnectToDevice";

const log = new VornixLogger({ name: "Auto Connect" });

const ICON_SIZE = 110;
/** From here on the system asks the user for the network. */
const ASKING_ANDROID = 29;

/**
 * The Android text depends on the system version: 28 gives the plain Android subtitle, 29 and
 * above the one for systems that ask the user. A platform that is neither iOS nor Android gets the
 * plain Android subtitle as well.
 */
function connectingSubtitle(): TranslationKey {
  if (VornixPlatform.isIOS) return "autoConnect.connectingSubtitle_ios";
  return VornixPlatform.isAndroid && VornixPlatform.version >= ASKING_ANDROID
    ? "autoConnect.connectingSubtitle_android29"
    : "autoConnect.connectingSubtitle_android";
}

type Phase = "connecting" | "confirming";

/**
 * Built once when the module loads, which is enough because platform and system version don't
 * change while the app runs.
 */
const texts: Record<Phase, { titleTx: TranslationKey; subtitleTx: TranslationKey }> = {
  connecting: { titleTx: "autoConnect.connectingTitle", subtitleTx: connectingSubtitle() },
  confirming: { titleTx: "autoConnect.confirmingTitle", subtitleTx: "autoConnect.confirmingSubtitle" },
};

/** Gives the way into the device's hotspot, tried as often as the user wants. */
function useJoin(setPhase: (phase: Phase) => void) {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  const exit = useExitPairing();

  const count = (event: AnalyticsEvent) =>
    Analytics.logEvent(event, { category: pairingStore.getSessionDeviceType() ?? "" });

  // The attempt number decides the buttons. After attempt 1 there is only "try again"; from
  // attempt 2 on, the way out of pairing stands before it.
  const tellTrouble = (visit: Visit, attempt: number, error?: unknown) => {
    const leave = () => {
      exit();
      Analytics.logEvent(AnalyticsEvent.PAIRING_AUTO_CONNECT_EXIT);
    };
    const tryAgain = () => {
      // The message can outlast the visit, and a press after that must not start another join.
      if (visit.isOver) return;
      count(AnalyticsEvent.PAIRING_AUTO_CONNECT_TRYAGAIN);
      log.info("Trying to auto connect again... Attempt: ", attempt);
      void join(visit, attempt + 1);
    };
    // Some categories have several kinds, and which of them it is nobody knows yet.
    const isOneOfSeveral = (pairingStore.pairingSession?.deviceTypes ?? []).length > 1;
    // With two or more device types in the session the message names an unknown type; with one or
    // none it takes the type that the store reports.
    const type = isOneOfSeveral ? "unknown" : pairingStore.getSessionDeviceType();
    const deviceType = mentionDeviceType(type ?? "");
    tellFailure(error, {
      messageTx: VornixPlatform.isIOS
        ? "autoConnect.iosTroubleConnecting"
        : "autoConnect.androidTroubleConnecting",
      values: { deviceType },
      buttons: [
        ...(attempt > 1 ? [{ tx: "autoConnect.exitPairing", onPress: leave } as const] : []),
        { tx: "autoConnect.tryAgain", onPress: tryAgain },
      ],
    });
  };

  async function join(visit: Visit, attempt = 1): Promise<void> {
    // Both members are functions, so the transport reads the prefixes and the state of the visit
    // when it needs them, not as they were at the start.
    const hotspot = { getPrefixes: () => pairingStore.getSessionPrefixes(), isDropped: () => visit.isOver };
    setPhase("connecting");
    count(AnalyticsEvent.PAIRING_AUTO_CONNECT_READY);
    try {
      await joinHotspot(hotspot);
    } catch (error) {
      // A join that fails after the visit has ended is neither counted nor shown.
      if (visit.isOver) return;
      log.warn("Failed to auto connect: ", error);
      count(AnalyticsEvent.PAIRING_AUTO_CONNECT_FAILURE);
      // Trying again is offered only where canPairBy accepts the hotspot method; otherwise the
      // user is sent to unableToPair.
      if (canPairBy(PairingMethod.AP)) tellTrouble(visit, attempt, error);
      else navigation.push("unableToPair");
      return;
    }
    if (visit.isOver) return;
    count(AnalyticsEvent.PAIRING_AUTO_CONNECT_JOIN);
    setPhase("confirming");
    // Joining and arriving are separate steps: a successful join is counted first, and the page
    // shows "confirming" until this wait ends.
    const hasArrived = await arriveInHotspot(hotspot);
    if (visit.isOver) return;
    if (hasArrived) {
      navigation.navigate("softApConnectDevice");
      return;
    }
    log.warn("TIMEOUT: Failed to confirm connection with smart device");
    // No error is passed on here, since arriving reports failure by a false result and not by
    // throwing. The attempt keeps its number, so the retry continues the same count.
    tellTrouble(visit, attempt);
  }
  return join;
}

/** Brings the phone into the hotspot of the device that is being paired. */
export const AutoConnect = observer(function AutoConnect() {
  const { pairingStore } = useStores();
  const { enableSnackbar } = useInternetConnection();
  const [phase, setPhase] = useState<Phase>("connecting");

  // There is no internet in a device's hotspot.
  useEffect(() => {
    // The cleanup switches the snackbar back on, so that the other pages can report a lost
    // connection again.
    enableSnackbar(false);
    return () => enableSnackbar(true);
  }, [enableSnackbar]);
  useVisits(useJoin(setPhase));

  const { titleTx, subtitleTx } = texts[phase];
  return (
    <BaseConnectToDevice
      icon={pairingStore.getSessionIcon()}
      iconSize={ICON_SIZE}
      subtitle={translate(subtitleTx)}
      testID="autoConnect"
      title={translate(titleTx)}
    />
  );
});
