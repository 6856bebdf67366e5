import { type RenderResult, render } from "@testing-library/react-native";
import type { ReactElement, ReactNode } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { SnackbarHost } from "@/components/snackbar/SnackbarHost";
import { translations } from "@/content/i18n";
import { Theme, ThemeProvider } from "@/content/theme";
import { registeri18n } from "@/core/i18n";

beforeAll(() => registeri18n(translations));

/** A phone with a notch and a home bar. */
const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

const Themed = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={Theme}>
    <SafeAreaProvider initialMetrics={PHONE}>
      <SnackbarHost>{children}</SnackbarHost>
    </SafeAreaProvider>
  </ThemeProvider>
);

/** Renders with the app's theme, its English texts and a place for messages. */
export function renderThemed(element: ReactElement): RenderResult {
  return render(element, { wrapper: Themed });
}
