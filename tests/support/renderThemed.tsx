import { type RenderResult, render } from "@testing-library/react-native";
import type { ReactElement, ReactNode } from "react";
import { translations } from "@/content/i18n";
import { Theme, ThemeProvider } from "@/content/theme";
import { registeri18n } from "@/core/i18n";

beforeAll(() => registeri18n(translations));

const Themed = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={Theme}>{children}</ThemeProvider>
);

/** Renders with the app's theme and its English texts. */
export function renderThemed(element: ReactElement): RenderResult {
  return render(element, { wrapper: Themed });
}
