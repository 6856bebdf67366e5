/*
 * Shows the brand's web pages on getting a device ready, and turns what they do into steps of the
 * app. Signals come in three ways: messages reach `hear`, loads are judged by `mayLoad`, and
 * changes of address reach `follow`. A ready device leads through `goOn` to a Wi-Fi page, and a
 * return address leads back through `leave`. What the page's address is built from is mostly
 * frozen at the start, and refs remember the progress, so that neither causes a reload.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { LocalStorage } from "@/common/localStorage";
import { useConnectionState } from "@/common/useConnectionState";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, LoadingIndicator, Screen, Text } from "@/components";
import { originOf } from "@/components/browser/address";
import { useThemeAppearance } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { DeviceType } from "@/devices";
import { canOpenURL, openURL } from "@/platform/linking";
import { WebView, type WebViewHandle } from "@/platform/webView";
import { requestPermission } from "../flow/permissions";
import { PairingProviderManager } from "../transport/providerManager";
import { PAIRING_FIRST_WIFI_KEY, PairingMethod, PairingProvider, PermissionType } from "../vocabulary";
import {
  decideLoad,
  EXIT_ADDRESS,
  getStep,
  instructionsAddress,
  mayOpenOutside,
  noteSubject,
  prefersCode,
  RETURN_ADDRESS,
  readMessage,
  staysOnPage,
} from "./instructionPages";
import { usePairingSnackBar } from "./usePairingSnackBar";
import { useReadiness } from "./useReadiness";

const log = new VornixLogger({ name: "PairingInstructions" });

/**
 * Both steps are needed, since the same page can be reached in several ways. From `powerDevice` to
 * `confirmPairingMode` counts as continuing, but from `resetDevice` to `confirmPairingMode` counts
 * nothing. `resetDevice` counts from whatever other step came before it.
 */
function countStep(before: string, now: string): void {
  if (before === "powerDevice" && now === "confirmPairingMode")
    Analytics.logTimedEvent(AnalyticsEvent.TAP_CONTINUE_POWER_ON_DEVICE);
  else if (now === "resetDevice" && before !== now)
    Analytics.logTimedEvent(AnalyticsEvent.TAP_STEPS_TO_RESET_DEVICE);
}

const loading = () => <LoadingIndicator />;

function PageError() {
  const navigation = useAppNavigation();
  // Compared with `false` below: as long as the connection is unknown, the user reads of a load
  // problem, not of a lost connection.
  const { isConnected } = useConnectionState();
  return (
    <Screen
      header={<BackHeader onBack={() => navigation.navigate("addDevices")} />}
      testID="webView_error_screen"
    >
      <Text
        testID="webView_error_text"
        tx={isConnected === false ? "common.noInternetConnection" : "common.errorPageLoadIssue"}
      />
    </Screen>
  );
}

/** Where the pages lie is a part of the configuration, which can be late. */
export const PairingInstructions = observer(function PairingInstructions() {
  // `Instructions` is mounted only with an address, so the site it freezes is never empty.
  const { vornixContentUrl } = useStores().configStore;
  return vornixContentUrl ? <Instructions vornixContentUrl={vornixContentUrl} /> : <PageError />;
});

/** The brand's pages on how to get a device ready. They bring their own controls, and tell the app when it is ready. */
const Instructions = observer(function Instructions({ vornixContentUrl }: { vornixContentUrl: string }) {
  const { configStore, pairingStore } = useStores();
  // A new configuration, or the way back from the permissions, must not take the user to another page.
  const [subject] = useState(useRouteParams("pairingInstructions"));
  const [site] = useState(vornixContentUrl);
  // Taken once. `chooseProvider` stores a new session while the page is open, and notes read anew
  // could then change the source and load the page again.
  const [notes] = useState(() => noteSubject(pairingStore.pairingSession));
  const { category = DeviceType.CAMERA, deviceModel, urlPath } = subject;
  const { isDarkTheme } = useThemeAppearance();
  const navigation = useAppNavigation();
  const { complain, snackBar } = usePairingSnackBar();
  const isReady = useReadiness(complain, () => requestPermission(PermissionType.LOCATION));
  const view = useRef<WebViewHandle>(null);
  const lastAddress = useRef("");
  // True until the view's own first load has been asked about or has ended. `mayLoad` lets that
  // one through unjudged.
  const isFirstLoad = useRef(true);
  const isFocused = useIsFocused();
  const hasGoneOn = useRef(false);
  const { brand } = configStore;
  const address = instructionsAddress(
    { site, brand, isDark: isDarkTheme },
    { category, deviceModel, urlPath },
  );

  // Coming back from the Wi-Fi pages opens the way again. Without this, a second "ready" would be
  // ignored for as long as the page is mounted.
  useEffect(() => {
    if (isFocused) hasGoneOn.current = false;
  }, [isFocused]);

  /** A page says twice that the device is ready: by a message, and by going to its end. */
  const goOn = useOneAtATime(async () => {
    // The flag is set after the check has passed, not before: a user who was not ready can fix
    // that and continue from the same page.
    if (hasGoneOn.current || !(await isReady())) return;
    hasGoneOn.current = true;
    // A failed read counts as not told, so the user gets `verifyYourWifi` rather than an error.
    const isToldOfWifi =
      (await LocalStorage.get(PAIRING_FIRST_WIFI_KEY).catch(() => undefined)) !== undefined;
    navigation.push(isToldOfWifi ? "wifiCredentials" : "verifyYourWifi");
  });

  // `mayLoad` and `follow` can both ask for this, even for one and the same load. When another
  // page is in front, nothing happens.
  const leave = () => {
    if (isFocused) navigation.goBack();
  };

  // Called before `goOn`, so that the provider and the method are set when the next page opens.
  // The session is replaced by a copy, and without a session only the provider is set.
  const chooseProvider = () => {
    PairingProviderManager.setProvider(PairingProvider.KALTREX);
    const session = pairingStore.pairingSession;
    const type = pairingStore.getSessionDeviceType();
    if (session && prefersCode(session, { brand, category, deviceModel, type }))
      pairingStore.setPairingSession({ ...session, method: PairingMethod.QR_SCAN });
  };

  // Both checks hold for either way of opening. After them, `staysOnPage` decides: if it is false,
  // the link opens in this web view, otherwise outside the app, and only the latter is counted.
  const openLink = async (url: string) => {
    if (!mayOpenOutside(url) || !(await canOpenURL(url))) return;
    if (!staysOnPage(category)) {
      view.current?.open(url);
      return;
    }
    Analytics.logTimedEvent(AnalyticsEvent.TAP_VIEW_ONLINE_INSTRUCTION, { url });
    await openURL(url);
  };

  // The sender's origin is compared before the data is read, since a page from elsewhere could
  // otherwise drive the pairing. A message that is understood and has no `linkTapped` means that
  // the device is ready.
  const hear = ({ nativeEvent: { data, url } }: { nativeEvent: { data: string; url: string } }) => {
    if (originOf(url) !== originOf(site)) {
      log.warn("Ignored a message from an unexpected page");
      return;
    }
    try {
      const message = readMessage(data);
      if (!message) return;
      if ("linkTapped" in message) {
        // Not awaited, so the `try` around it would not see a rejection. It needs its own `catch`.
        openLink(message.linkTapped).catch((error: unknown) => log.warn("Failed to open a link:", error));
        return;
      }
      Analytics.logTimedEvent(AnalyticsEvent.TAP_CONTINUE_PAIRING_MODE);
      chooseProvider();
      void goOn();
    } catch (error) {
      log.error("Failed to parse message from webview: ", error);
    }
  };

  // Answers at once, as the view waits for a yes or no: `goOn` and `leave` are started on the
  // side, and the load that asked for them is refused.
  const mayLoad = (request: { url: string; mainDocumentURL?: string }): boolean => {
    if (isFirstLoad.current) {
      isFirstLoad.current = false;
      return true;
    }
    const decision = decideLoad(request, { site, staysOnPage: staysOnPage(category) });
    if (decision === "goOn") void goOn();
    if (decision === "leave") leave();
    return decision === "load";
  };

  const follow = ({ url }: { url: string }) => {
    // Some phones tell of a load that was refused.
    if (url === RETURN_ADDRESS) leave();
    // The return and exit addresses are never remembered, so `lastAddress` stays a real page. A
    // repeated address is dropped, or one step could be counted twice.
    if (!url || url === RETURN_ADDRESS || url === EXIT_ADDRESS || url === lastAddress.current) return;
    // The first address has nothing before it and is only stored.
    if (lastAddress.current) countStep(getStep(lastAddress.current), getStep(url));
    lastAddress.current = url;
  };

  return (
    <Screen testID="pairingInstructions">
      <WebView
        ref={view}
        onError={({ nativeEvent }) => log.debug("WebView error: ", nativeEvent.description)}
        onLoadEnd={() => {
          // Needed where the first load ends without `mayLoad` having been asked: the next load
          // would otherwise pass unjudged.
          isFirstLoad.current = false;
        }}
        onMessage={hear}
        onNavigationStateChange={follow}
        onShouldStartLoadWithRequest={mayLoad}
        // Addresses of other kinds are asked about as well, and refused there.
        originWhitelist={["*"]}
        renderError={() => <PageError />}
        renderLoading={loading}
        source={{ uri: address + notes }}
        startInLoadingState
      />
      {snackBar}
    </Screen>
  );
});
