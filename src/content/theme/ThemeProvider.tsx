import { type ComponentType, createContext, createElement, type ReactNode, useContext, useMemo } from "react";
import { useSystemAppearance } from "@/platform/appearance";
import { filterSemanticDesignTokens, type SemanticColors } from "../semantic";
import type { BaseTheme } from "./startTheme";

/** The theme as components read it: with the colour roles of the current appearance. */
export interface AppTheme extends BaseTheme {
  cm: SemanticColors;
}

// Every screen stands below a provider. Outside of one there is nothing to read.
const ThemeContext = createContext<AppTheme>({} as AppTheme);
const AppearanceContext = createContext({ isDarkTheme: false });

interface ProviderProps<Value> {
  theme: Value;
  children?: ReactNode;
}

export function ThemeContentProvider({ theme, children }: ProviderProps<AppTheme>) {
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** Follows the phone's light or dark appearance and gives the theme its colour roles. */
export function ThemeProvider({ theme, children }: ProviderProps<BaseTheme>) {
  const appearance = useSystemAppearance();
  const themed = useMemo(
    () => ({ ...theme, cm: filterSemanticDesignTokens(theme.tokens.designTokens.color[appearance]) }),
    [theme, appearance],
  );
  const reported = useMemo(() => ({ isDarkTheme: appearance === "dark" }), [appearance]);
  return (
    <AppearanceContext value={reported}>
      <ThemeContentProvider theme={themed}>{children}</ThemeContentProvider>
    </AppearanceContext>
  );
}

export function useTheme(): AppTheme {
  return useContext(ThemeContext);
}

export function useThemeAppearance(): { readonly isDarkTheme: boolean } {
  return useContext(AppearanceContext);
}

/** Hands the theme to a component as its `theme`. */
export function withTheme<Props extends object>(
  component: ComponentType<Props & { theme: AppTheme }>,
): (props: Props) => ReactNode {
  return (props) => (
    <ThemeContext.Consumer>{(theme) => createElement(component, { ...props, theme })}</ThemeContext.Consumer>
  );
}
