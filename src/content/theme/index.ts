export { homeTheme } from "./homeTheme";
export { type BaseTheme, startTheme } from "./startTheme";
export { Theme } from "./Theme";
export {
  type AppTheme,
  ThemeContentProvider,
  ThemeProvider,
  useTheme,
  useThemeAppearance,
  withTheme,
} from "./ThemeProvider";
