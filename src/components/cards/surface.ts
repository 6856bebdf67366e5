/*
 * Gives cards their common colour, corners and padding from the theme.
 */
import type { ViewStyle } from "react-native";
import type { AppTheme } from "@/content/theme";

/** The ground on which every card stands. */
export function cardSurface({ cm, spacing }: AppTheme, inset: number = spacing.sizes[5]): ViewStyle {
  // An inset of 16 pads 16 at the sides and 14 above and below.
  return {
    backgroundColor: cm.surfacecontainerlow,
    borderRadius: spacing.sizes[1],
    paddingHorizontal: inset,
    paddingVertical: inset - 2,
  };
}
