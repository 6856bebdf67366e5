/*
 * Opens the shop in an embedded browser after asking the cloud for an address that signs the user
 * in. A loading indicator stands in until the request is answered; if it fails, the address from
 * the route is used. The page leaves by itself when the payment gate applies to the current number
 * of devices.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Browser, LoadingIndicator, Screen } from "@/components";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { shouldGateAndroidPaymentUi } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { VornixSdk } from "@/core/sdk/vornixSdk";

const log = new VornixLogger({ name: "ShopBrowser" });

/** Tells the shop's page that it is in the app, and the app's log what fails in the page. */
const PAGE_SETUP = `
  window.isNativeApp = true;
  window.onerror = function (message, source, line, column) {
    window.ReactNativeWebView.postMessage(
      "WebView error! Message: " + message + " - Source: " + source + " Line: " + line + ":" + column
    );
    return true;
  };
  true;
`;

/** The shop, in which the user is signed in. */
export const ShopBrowser = observer(function ShopBrowser() {
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  const fallbackUrl = useRouteParams("shopBrowserView").url;
  const [isShown, setShown] = useState(true);
  /** Undefined while the shop's address is asked for. */
  const [address, setAddress] = useState<{ url?: string }>();

  // Worked out on each drawing from the observed number of devices, so the effect below also
  // reacts when the gate changes while the shop is open.
  const isBlocked = shouldGateAndroidPaymentUi(devicesStore.devices.length);
  useEffect(() => {
    if (!isBlocked) return;
    log.warn("Store browser blocked on Android (no paired devices)");
    navigation.pop();
  }, [isBlocked, navigation]);

  useEffect(() => {
    // Belongs to this run of the effect. The clean-up clears it, so an answer that arrives after
    // leaving, or after the fallback changed, sets no state.
    let isOpen = true;
    const getShopifySSOUrl = async () => {
      try {
        const { shopifyUrl } = await VornixSdk.getShopifyUrl();
        // Logs just whether an address came, because the address itself carries the sign-in.
        log.debug("Shopify URL: ", shopifyUrl ? "(redacted)" : "none");
        if (isOpen) setAddress({ url: shopifyUrl });
      } catch (error) {
        log.warn("Unable to get SSO URL, user not logged in to store. Error: ", error);
        if (isOpen) setAddress({ url: fallbackUrl });
      }
    };
    void getShopifySSOUrl();
    return () => {
      isOpen = false;
    };
  }, [fallbackUrl]);

  const closeBrowser = () => {
    // Takes the browser off the screen before navigation goes back, so it is not drawn during the
    // way out.
    setShown(false);
    log.debug("Dispatching navigation back action");
    navigation.pop();
  };

  if (!isShown) return null;
  return (
    <Screen testID="shopBrowserView">
      {!address && <LoadingIndicator />}
      {address?.url && (
        <Browser
          close={closeBrowser}
          incognito
          injectedJavaScriptBeforeContentLoaded={PAGE_SETUP}
          url={address.url}
        />
      )}
    </Screen>
  );
});
