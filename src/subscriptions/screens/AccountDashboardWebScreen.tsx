/*
 * Shows a page of the account dashboard in a web view, at an address built from the route's
 * parameters, the account's session and the variant of a test. Messages from the page either lead
 * back or go on to the shared event handler. Missing settings and a failed load replace the web
 * view with a text and a retry button. Leaving the screen puts the known plan in doubt, so that it
 * is asked for again.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { withoutQuery } from "@/core/analytics/links";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { shouldBlockAndroidWebPurchase } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { WebViewEventHandler, type WebViewMessageEvent } from "@/core/webViewEvents";
import { WebView } from "@/platform/webView";
import { registerCheckoutDelegate } from "./checkoutMessages";
import { buildDashboardAddress } from "./dashboardAddress";
import { useDashboardVariant } from "./useDashboardVariant";

// Runs once, when this module is loaded, and so before the page can send a message.
registerCheckoutDelegate();

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failure: { flex: 1, justifyContent: "center", gap: 24, padding: 16 },
  centred: { textAlign: "center" },
});

/** What a message of the page asks for; nothing when it can't be read. */
function typeOf(data: string): unknown {
  try {
    const message: unknown = JSON.parse(data);
    if (typeof message === "object" && message !== null && "type" in message) return message.type;
    // Caught just below, so that JSON without a type is logged and ignored in the same way as text
    // that isn't JSON.
    throw new Error("Not a message");
  } catch (error) {
    logger.error("Failed to parse WebView message data:", error);
    return undefined;
  }
}

/** A page of the account dashboard, signed in, for when the browser doesn't show it. */
export const AccountDashboardWebScreen = observer(function AccountDashboardWebScreen() {
  const { authenticationStore, configStore, devicesStore, subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  const {
    nextPath = "",
    headerText,
    preset,
    promo,
    gateway,
  } = useRouteParams("accountDashboardWebScreen") ?? {};
  const { cm } = useTheme();
  const variant = useDashboardVariant();
  const { isVariantA, isDecided } = variant;
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const { accountDashboard } = configStore;
  // From the profile, not from what was typed at the sign-in, which may be empty or belong to
  // another account.
  const email = authenticationStore.profile?.email;
  // A renewed session must not take the user back to the beginning of a checkout.
  const [lrToken] = useState(authenticationStore.profile?.lrToken);

  // The user may have bought something here.
  useEffect(() => () => subscriptionsStore.doubtPlan(), [subscriptionsStore]);

  // Depends on the page and on the number of devices. A blocked page isn't drawn, and the screen
  // goes back.
  const isBlocked = shouldBlockAndroidWebPurchase(nextPath, devicesStore.devices.length);
  // Kept in `useLatest` so that the effect below runs when `isBlocked` changes and not whenever
  // the navigation object or path does.
  const leave = useLatest(() => {
    logger.warn("Blocked Android purchase WebView (no paired devices)", nextPath);
    navigation.goBack();
  });
  useEffect(() => {
    if (isBlocked) leave();
  }, [isBlocked, leave]);

  // Stays empty until the dashboard's own address is known, which counts as missing configuration
  // below. It is kept between renders, as the page is loaded from it.
  const address = useMemo(
    () =>
      accountDashboard &&
      buildDashboardAddress({
        accountDashboard,
        nextPath,
        preset,
        promo,
        gateway,
        lrToken,
        email,
        isVariantA,
      }),
    [accountDashboard, nextPath, preset, promo, gateway, lrToken, email, isVariantA],
  );
  useEffect(() => {
    // Waits for the variant to be decided, or a user could first be counted for the control group
    // and then for variant A.
    if (!address || !isDecided) return;
    Analytics.logEvent(isVariantA ? AnalyticsEvent.CTA_Click_Variant_A : AnalyticsEvent.CTA_Click_Control, {
      variant: isVariantA ? "VARIANT_A" : "CONTROL",
      username: email,
      preset,
    });
  }, [address, isDecided, isVariantA, email, preset]);

  const hear = (event: WebViewMessageEvent) => {
    const type = typeOf(event.nativeEvent.data);
    // Going back is done here, as it concerns this screen's navigation. Any other readable message
    // goes on together with the dashboard's address; an unreadable one has no type and is dropped.
    if (type === "NAVIGATE_BACK") navigation.goBack();
    else if (type !== undefined && accountDashboard) WebViewEventHandler.handle(event, accountDashboard);
  };
  // Clearing the failure mounts a new web view, which loads the page from the start, so the
  // loading sign has to come back too. Asking for the variant again helps when that was what
  // failed.
  const retry = () => {
    setFailed(false);
    setLoading(true);
    variant.retry();
  };

  // Tells settings that couldn't be had from a page that didn't load; the two show different
  // texts, and this one comes first.
  const isUnconfigured = variant.hasFailed || !address;

  return (
    <Screen
      header={<BackHeader headerText={headerText} leftIcon="cancel" />}
      testID="accountDashboardWebScreen"
    >
      {isUnconfigured || hasFailed ? (
        <View style={styles.failure}>
          <Text
            style={[styles.centred, { color: cm.error.surface }]}
            tx={isUnconfigured ? "subscriptions.errors.configuration" : "subscriptions.errors.content"}
          />
          <Button onPress={retry} preset="secondary" tx="subscriptions.root.retry" />
        </View>
      ) : (
        !isBlocked && (
          <View style={styles.fill}>
            <WebView
              androidLayerType="hardware"
              cacheEnabled
              domStorageEnabled
              javaScriptEnabled
              onError={({ nativeEvent: { code, description, url } }) => {
                // The address is logged without its query.
                logger.error("WebView error:", code, description, withoutQuery(url));
                setFailed(true);
                setLoading(false);
              }}
              onLoadEnd={() => setLoading(false)}
              onMessage={hear}
              paymentRequestEnabled
              source={{ uri: address }}
              style={styles.fill}
            />
            {isLoading && <LoadingIndicator size="extra-large" />}
          </View>
        )
      )}
    </Screen>
  );
});
