import { useEffect, useState } from "react";
import { useAppState } from "@/common/useAppState";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { navigate } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isOnTheWay } from "./expectedArrival";
import { PairedDeviceWait, UnableToPairReason } from "./PairedDeviceWait";

/** The wait of a page on which a device is paired. It leads on from there, to the new device or to what can be done. */
export function useConnectToDevice(): PairedDeviceWait {
  const stores = useStores();
  const navigation = useAppNavigation();
  const [wait] = useState(() => new PairedDeviceWait(stores));
  const { setAppResumedHandler, setAppSuspendedHandler } = useAppState();

  useEffect(() => {
    setAppResumedHandler(wait.maybeMissedPairedEvent);
    setAppSuspendedHandler(() =>
      Analytics.logEvent(AnalyticsEvent.BACKGROUND_PAIRING, { state: wait.viewMode }),
    );
    return wait.begin({
      // The page may have gone by then.
      onPaired: ({ id }) => navigate("devicePaired", { vornixDeviceId: id }),
      // A new page each time: it offers what hasn't been tried yet.
      onFailed: (reason) =>
        navigation.push("unableToPair", {
          // The device knew the network and never came home.
          isWifiDoubtful: reason === UnableToPairReason.MISSED_EVENT_FIND,
        }),
      canGoOn: isOnTheWay,
    });
  }, [navigation, setAppResumedHandler, setAppSuspendedHandler, wait]);
  return wait;
}
