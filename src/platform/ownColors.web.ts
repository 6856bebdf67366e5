import type { ViewStyle } from "react-native";

/**
 * Browsers take all other surfaces away from users who have chosen a few strong colours for everything. The second value
 * is for the page's style sheet, which turns dark icons light where those colours are dark.
 */
export const OWN_COLORS: ViewStyle & Record<string, string> = {
  forcedColorAdjust: "none",
  "--icon-filter": "none",
};
