import { type ReactElement, useEffect } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { useLatest } from "@/common/useLatest";
import { tellFailure } from "@/core/tellFailure";
import { PdfView } from "@/platform/pdfView";
import { WebView } from "@/platform/webView";
import { LoadingIndicator } from "../loading/LoadingIndicator";
import { isOwnPage, isPdf, isSecure } from "./address";

export interface HtmlOrPdfProps {
  uri?: string;
  style?: StyleProp<ViewStyle>;
  /** The address isn't secure, or the document can't be loaded. */
  onError?: () => void;
  /** What shows in place of a page that can't be loaded. */
  renderError?: () => ReactElement;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

const isTrusted = (address: string) => isSecure(address) || isOwnPage(address);

const loading = () => <LoadingIndicator />;
const alertOfFailure = () => tellFailure(undefined, { titleTx: "common.errorPageLoadIssue" });

/** Shows a document from a secure address, or one that comes with the app. */
export function HtmlOrPdf({ uri = "", style, onError = alertOfFailure, renderError }: HtmlOrPdfProps) {
  const report = useLatest(() => onError());
  useEffect(() => {
    if (!isTrusted(uri)) report();
  }, [report, uri]);

  if (!isTrusted(uri)) return null;
  if (isPdf(uri)) {
    return <PdfView onError={report} renderLoading={loading} style={[style, styles.fill]} uri={uri} />;
  }
  return (
    <WebView
      renderError={renderError}
      renderLoading={loading}
      source={{ uri }}
      startInLoadingState
      style={[style, styles.fill]}
    />
  );
}
