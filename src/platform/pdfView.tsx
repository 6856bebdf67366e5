/*
 * Shows the PDF document at an address in the native viewer, with the caller's loading view and
 * error handler.
 */
import type { ReactElement } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Pdf from "react-native-pdf";

export interface PdfViewProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
  renderLoading: () => ReactElement;
  onError: () => void;
}

/**
 * The viewer accepts any certificate unless told otherwise, hence the explicit false.
 */
export function PdfView({ uri, style, renderLoading, onError }: PdfViewProps) {
  return (
    <Pdf
      onError={onError}
      renderActivityIndicator={renderLoading}
      source={{ uri }}
      style={style}
      trustAllCerts={false}
    />
  );
}
