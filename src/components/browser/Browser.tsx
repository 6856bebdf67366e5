/*
 * Frames one web page with a header above and three buttons below. The `page` state begins with
 * the `url` prop and is then replaced by each navigation that the web view reports, so header and
 * footer describe the page that is open, not the one that was asked for. The footer's buttons go
 * the other way, through a ref to the web view, and what they change comes back as a further
 * report. Addresses pass through `originOf` before they are logged or shown.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { openURL } from "@/platform/linking";
import { WebView, type WebViewHandle, type WebViewProps } from "@/platform/webView";
import { Header } from "../header/Header";
import { Icon } from "../icon/Icon";
import { LoadingIndicator } from "../loading/LoadingIndicator";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { isSecure, isWebAddress, originOf } from "./address";

/**
 * `source` and `ref` are left out because the browser sets both itself: the one from `url`, the
 * other for its footer buttons.
 */
export interface BrowserProps extends Omit<WebViewProps, "source" | "ref"> {
  close: () => void;
  url: string;
}

const logger = new VornixLogger({ name: "Browser" });

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footerArea: { height: 75 },
  footer: { flex: 1, flexDirection: "row", justifyContent: "space-around" },
  button: { alignItems: "center" },
  circle: { width: 36, height: 36, borderRadius: 50, alignItems: "center", justifyContent: "center" },
  label: { fontSize: 12 },
  dimmed: { opacity: 0.5 },
});

/**
 * It stands outside the component so that each render passes the web view the same function.
 */
const loading = () => <LoadingIndicator />;

/** A web page between a title bar and the usual buttons. */
export function Browser({ close, url, ...rest }: BrowserProps) {
  // The state takes `url` on the first render alone. When the prop changes later, the web view
  // gets the new source, and header and footer follow with its next navigation report.
  const [page, setPage] = useState({ title: "", url, canGoBack: false, canGoForward: false });
  // Null until the web view is mounted, so the footer's handlers use `?.` and do nothing before
  // that.
  const view = useRef<WebViewHandle>(null);

  // The dependency keeps this to one line for each `url` given, rather than one for each render.
  useEffect(() => logger.debug("Browser URL:", originOf(url)), [url]);

  // `rest` is spread last into the web view, so a caller's handler replaces the one here. With an
  // `onNavigationStateChange` of his own, `page` would keep its first values and both Back and
  // Next would stay disabled.
  return (
    <View style={styles.fill}>
      <BrowserHeader close={close} title={page.title} url={page.url} />
      <View style={styles.fill}>
        <WebView
          ref={view}
          androidLayerType="software"
          onError={({ nativeEvent: { code, description, url: failed } }) =>
            logger.warn("WebView error:", code, description, originOf(failed))
          }
          onHttpError={({ nativeEvent }) =>
            logger.warn("WebView received error status code:", nativeEvent.statusCode)
          }
          onMessage={({ nativeEvent }) => logger.debug("onMessage:", nativeEvent.data)}
          onNavigationStateChange={({ title, url: address, canGoBack, canGoForward }) => {
            logger.debug("Browser navigating to:", originOf(address));
            // Title, address and both flags are set together, so a title never stands over the
            // address of another report.
            setPage({ title, url: address, canGoBack, canGoForward });
          }}
          renderLoading={loading}
          source={{ uri: url }}
          startInLoadingState
          {...rest}
        />
      </View>
      <View style={styles.footerArea}>
        <BrowserFooter
          canGoBack={page.canGoBack}
          canGoForward={page.canGoForward}
          goBack={() => view.current?.goBack()}
          goForward={() => view.current?.goForward()}
          reload={() => view.current?.reload()}
        />
      </View>
    </View>
  );
}

export interface BrowserHeaderProps {
  close: () => void;
  title: string;
  url: string;
}

export function BrowserHeader({ close, title, url }: BrowserHeaderProps) {
  // Works on the page now open, which need not be the one that the browser started with. Catching
  // the rejection also keeps it from going unhandled.
  const openOutside = () => {
    // The page chose the address: one of another scheme could start any app.
    if (!isWebAddress(url)) return;
    // The failure itself would name the whole address.
    openURL(url).catch(() => logger.warn("The address can't be opened:", originOf(url)));
  };
  return (
    <Header
      version={2}
      headerText={title}
      // The rest of an address may sign its reader in.
      headerSubText={originOf(url)}
      headerSubIsUrl={isSecure(url)}
      leftButtons={[{ iconName: "cancel", onPress: close }]}
      rightButtons={[{ iconName: "browser", onPress: openOutside }]}
    />
  );
}

export interface BrowserFooterProps {
  canGoBack: boolean;
  canGoForward: boolean;
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}

/**
 * Back and Next follow the web view's history flags. Reload passes no `isDisabled`, so it can be
 * pressed at any time.
 */
export function BrowserFooter({ canGoBack, canGoForward, goBack, goForward, reload }: BrowserFooterProps) {
  const { cm } = useTheme();
  return (
    <View style={[styles.footer, { backgroundColor: cm.surface }]}>
      <BrowserFooterButton
        iconName="chevronLeft"
        isDisabled={!canGoBack}
        label={translate("common.back")}
        onPress={goBack}
      />
      <BrowserFooterButton iconName="reset" label={translate("common.reload")} onPress={reload} />
      <BrowserFooterButton
        iconName="chevronRight"
        isDisabled={!canGoForward}
        label={translate("common.next")}
        onPress={goForward}
      />
    </View>
  );
}

export interface BrowserFooterButtonProps {
  label: string;
  iconName: IconName;
  isDisabled?: boolean;
  onPress: () => void;
}

/**
 * The caption lies outside the touchable, so the label is also given to the touchable as its
 * accessible name. `isDisabled` has to act twice: it dims circle and caption together, and it
 * blocks the press.
 */
export function BrowserFooterButton({
  label,
  iconName,
  isDisabled = false,
  onPress,
}: BrowserFooterButtonProps) {
  const { cm } = useTheme();
  return (
    <View style={[styles.button, isDisabled && styles.dimmed]}>
      <Touchable
        accessibilityLabel={label}
        disabled={isDisabled}
        hitSlop={8}
        onPress={onPress}
        style={[styles.circle, { backgroundColor: cm.surfacecontainer }]}
        testID="browserFooterButton"
      >
        <Icon name={iconName} size={24} color={cm.onsurface} />
      </Touchable>
      <Text text={label} style={styles.label} />
    </View>
  );
}
