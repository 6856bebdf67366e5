import { type Ref, useImperativeHandle, useRef } from "react";
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from "react-native-webview";

/** What a page's owner can tell it to do. */
export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
}

export interface PageState {
  title: string;
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewProps extends Omit<PhoneWebViewProps, "onMessage" | "onNavigationStateChange"> {
  /** What the page sends, and its address. */
  onMessage?: (event: { nativeEvent: { data: string; url: string } }) => void;
  onNavigationStateChange?: (page: PageState) => void;
  ref?: Ref<WebViewHandle>;
}

export function WebView({ ref, ...props }: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }));
  return <PhoneWebView {...props} ref={view} />;
}
