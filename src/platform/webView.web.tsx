import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { WebViewProps } from "./webView";

const styles = StyleSheet.create({ fill: { flex: 1 } });
const FRAME = { flex: 1, width: "100%", border: 0 } as const;

const SANDBOX = "allow-scripts allow-same-origin allow-forms allow-popups allow-downloads";

/** A page that is served with the app is a part of it, and no sandbox would hold it. */
const isOwnPage = (url = "") => URL.canParse(url) && new URL(url).origin === window.location.origin;

const linkOf = ({ target }: Event): string | undefined => {
  const link =
    target && "closest" in target && typeof target.closest === "function" && target.closest("a[href]");
  return link ? String(link.href) : undefined;
};

/**
 * A frame in the page. A browser hides the title, the history and the failures of other sites from it: of those, only the
 * loading of the given address is reported. Pages that come from where the app does can be followed.
 */
export function WebView({ source, style, testID, ref, ...props }: WebViewProps) {
  const url = source && "uri" in source ? source.uri : undefined;
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(props);
  const [visit, setVisit] = useState(0);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    latest.current = props;
  });
  useImperativeHandle(ref, () => ({
    goBack: () => undefined,
    goForward: () => undefined,
    reload: () => {
      setLoading(true);
      setVisit((count) => count + 1);
    },
    open: (address) => {
      if (frame.current) frame.current.src = address;
    },
  }));

  const report = (address = "") =>
    latest.current.onNavigationStateChange?.({
      title: "",
      url: address,
      canGoBack: false,
      canGoForward: false,
    });

  const followLinks = (page: Document) => {
    page.addEventListener("click", (event) => {
      const link = linkOf(event);
      if (!link) return;
      const isRefused =
        !event.defaultPrevented && latest.current.onShouldStartLoadWithRequest?.({ url: link }) === false;
      if (isRefused) event.preventDefault();
      else report(page.location.href);
    });
  };
  useEffect(() => {
    const receive = ({ source: sender, origin, data }: MessageEvent) => {
      if (sender !== frame.current?.contentWindow) return;
      const text = typeof data === "string" ? data : JSON.stringify(data);
      latest.current.onMessage?.({ nativeEvent: { data: text, url: origin } });
    };
    window.addEventListener("message", receive);
    return () => window.removeEventListener("message", receive);
  }, []);

  return (
    <View style={[styles.fill, style]} testID={testID}>
      <iframe
        key={`${url} ${visit}`}
        ref={frame}
        onLoad={() => {
          setLoading(false);
          latest.current.onLoadEnd?.();
          const page = frame.current?.contentDocument;
          if (page) followLinks(page);
          report(page?.location.href ?? url);
        }}
        referrerPolicy="no-referrer"
        sandbox={isOwnPage(url) ? undefined : SANDBOX}
        src={url}
        style={FRAME}
        // What follows the path can sign somebody in, and a screen reader would read it out.
        title={url?.replace(/[?#].*$/s, "")}
      />
      {isLoading && props.startInLoadingState && props.renderLoading?.()}
    </View>
  );
}
