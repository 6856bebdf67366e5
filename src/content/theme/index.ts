export { startTheme } from "./startTheme";
export { Theme } from "./Theme";
export {
  type AppTheme,
  type BaseTheme,
  ThemeContentProvider,
  ThemeProvider,
  useTheme,
  useThemeAppearance,
  withTheme,
} from "./ThemeProvider";
