import { type ComponentType, createContext, createElement, type ReactNode, useContext, useMemo } from "react";
import type { TextStyle, ViewStyle } from "react-native";
import { useSystemAppearance } from "@/platform/appearance";
import { color, colorV2, cycleHue } from "./colors";
import { icons } from "./icons";
import { illustrations } from "./illustrations";
import { images } from "./images";
import { iconSizes, spacing, timing } from "./scales";
import { filterSemanticDesignTokens, type SemanticColors } from "./semantic";
import { designTokens } from "./tokens";
import { typography, typographyV2 } from "./typography";

const step = spacing.sizes[4];

/** Looks that screens share by name. */
const styles = {
  content: { padding: step } satisfies ViewStyle,
  disabled: { opacity: 0.4 } satisfies ViewStyle,
  h2: typographyV2.types.h2,
  h3: typographyV2.types.h3,
  bodyRegular: typographyV2.types.bodyRegular,
  bodySmall: typographyV2.types.bodySmall,
  bold: typography.styles.bold,
  button: typographyV2.types.button,
  contentTitle: { ...typography.types.h1, margin: step, marginBottom: 6 } satisfies TextStyle,
};

export const Theme = {
  color,
  spacing,
  iconSizes,
  typography,
  timing,
  components: { icons, illustrations },
  v2: { typography: typographyV2, color: colorV2, cycleHue },
  styles,
  images,
  tokens: { designTokens },
};

export type BaseTheme = typeof Theme;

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
