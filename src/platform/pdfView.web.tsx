/*
 * Shows the document in a web view, which starts out with the caller's loading view.
 */
import type { PdfViewProps } from "./pdfView";
import { WebView } from "./webView";

/** Browsers show PDF documents themselves. */
export function PdfView({ uri, style, renderLoading }: PdfViewProps) {
  return <WebView renderLoading={renderLoading} source={{ uri }} startInLoadingState style={style} />;
}
