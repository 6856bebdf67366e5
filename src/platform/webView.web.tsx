import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { WebViewProps } from "./webView";

const styles = StyleSheet.create({ fill: { flex: 1 } });
const FRAME = { flex: 1, width: "100%", border: 0 } as const;

/**
 * A frame in the page. A browser hides the title, the history and the failures of other sites from it, so only the
 * loading of the given address is reported.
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
  }));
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
          latest.current.onNavigationStateChange?.({
            title: "",
            url: url ?? "",
            canGoBack: false,
            canGoForward: false,
          });
        }}
        referrerPolicy="no-referrer"
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-downloads"
        src={url}
        style={FRAME}
        title={url}
      />
      {isLoading && props.startInLoadingState && props.renderLoading?.()}
    </View>
  );
}
