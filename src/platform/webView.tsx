import { type Ref, useImperativeHandle, useRef } from "react";
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from "react-native-webview";
import { readOwnPage, takePageNote } from "./ownPages";

/** What a page's owner can tell it to do. */
export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  /** Leads the page to another address. */
  open(url: string): void;
}

export interface PageState {
  title: string;
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

/** An address that the page wants to load, and that of the document around it where the phone tells. */
export interface LoadRequest {
  url: string;
  mainDocumentURL?: string;
}

type OwnProps = "onLoadEnd" | "onMessage" | "onNavigationStateChange" | "onShouldStartLoadWithRequest";

export interface WebViewProps extends Omit<PhoneWebViewProps, OwnProps> {
  onLoadEnd?: () => void;
  /** Decides whether the page may go there. Browsers ask only for links on pages that are served with the app. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  /** What the page sends, and its address. */
  onMessage?: (event: { nativeEvent: { data: string; url: string } }) => void;
  onNavigationStateChange?: (page: PageState) => void;
  ref?: Ref<WebViewHandle>;
}

export function WebView({ ref, source, onMessage, ...props }: WebViewProps) {
  const address = source && "uri" in source ? source.uri : "";
  const ownPage = readOwnPage(address);
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
    open: (url) => view.current?.injectJavaScript(`window.location.href = ${JSON.stringify(url)}; true;`),
  }));
  if (ownPage === undefined)
    return <PhoneWebView {...props} ref={view} onMessage={onMessage} source={source} />;
  return (
    <PhoneWebView
      {...props}
      ref={view}
      onMessage={(message) => {
        if (!takePageNote(message.nativeEvent.data)) onMessage?.(message);
      }}
      source={{ html: ownPage, baseUrl: address }}
    />
  );
}
