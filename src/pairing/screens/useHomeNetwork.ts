import { useCallback, useEffect, useRef, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { useAppState } from "@/common/useAppState";
import { useIsMounted } from "@/common/useIsMounted";
import { useLatest } from "@/common/useLatest";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { Permissions } from "@/core/permissions";
import { useStores } from "@/core/rootStore";
import { WifiNameError } from "@/platform/wifiNameError";
import { validateAPConnection } from "../flow/validateAPConnection";
import { findWifiNameWarning } from "../flow/wifiName";
import { phone } from "../transport/phone";

const log = new VornixLogger({ name: "WifiCredentials" });

/** What the user has to do about the network that new devices will join. */
export const WifiViewMode = {
  ENTER: "enterDetails",
  /** It is the one that the app remembers. */
  CONFIRM: "confirmDetails",
  /** The phone is in none, or doesn't tell. */
  CONNECT: "connectToWifi",
} as const;
export type WifiViewMode = (typeof WifiViewMode)[keyof typeof WifiViewMode];

interface HomeNetwork {
  mode: WifiViewMode;
  /** Empty while it isn't known. */
  ssid: string;
  isLoading: boolean;
  /** Why the phone doesn't tell. */
  warningTx?: TranslationKey;
}

/**
 * The network that the phone is in, followed for as long as the page is open. `onChange` hears of each new one, with the
 * password that the app remembers for it.
 */
export function useHomeNetwork(onChange: (network: HomeNetwork, password: string) => void): HomeNetwork {
  const { pairingStore } = useStores();
  const [network, setNetwork] = useState<HomeNetwork>({
    mode: WifiViewMode.CONNECT,
    ssid: "",
    isLoading: true,
  });
  const current = useRef(network);
  const isMounted = useIsMounted();
  const tellChange = useLatest(onChange);
  const { setAppResumedHandler } = useAppState();

  const show = useCallback(
    (next: HomeNetwork, password = "") => {
      if (!isMounted()) return;
      current.current = next;
      setNetwork(next);
      tellChange(next, password);
    },
    [isMounted, tellChange],
  );

  const read = useCallback(async () => {
    try {
      const ssid = await phone.getWifiName();
      const before = current.current;
      // On the way to a device or back from it. The user's own network is still the one from before.
      if (validateAPConnection(ssid, pairingStore.getSessionPrefixes())) {
        if (before.ssid) return;
        throw new WifiNameError("noWifi");
      }
      if (ssid === before.ssid) {
        log.debug("Wi-Fi network unchanged");
        return;
      }
      // What can't be read was not remembered: the user enters the password again.
      const remembered = await pairingStore.getWifiCredentials().catch((error: unknown) => {
        if (isCancelledError(error)) throw error;
        return undefined;
      });
      const isKnown = remembered?.ssid === ssid;
      log.debug("Remembered credentials:", { found: remembered !== undefined, isKnown });
      if (before.mode === WifiViewMode.CONFIRM) Analytics.logEvent(AnalyticsEvent.UPDATE_NETWORK);
      const mode = isKnown ? WifiViewMode.CONFIRM : WifiViewMode.ENTER;
      show({ mode, ssid, isLoading: false }, isKnown ? remembered.password : "");
    } catch (error) {
      if (isCancelledError(error)) return;
      log.warn("Failed to get SSID:", error);
      show({
        mode: WifiViewMode.CONNECT,
        ssid: "",
        isLoading: false,
        warningTx: findWifiNameWarning(error),
      });
    }
  }, [pairingStore, show]);

  useEffect(() => {
    const begin = async () => {
      // Asks where the system still can; a refusal shows when the name is read.
      await phone.requestPermission(Permissions.LOCATION).catch((error: unknown) => {
        log.error("Failed to request permissions: ", error);
      });
      await read();
    };
    void begin();
    setAppResumedHandler(() => void read());
    return phone.onWifiJoined(() => void read());
  }, [read, setAppResumedHandler]);

  return network;
}
