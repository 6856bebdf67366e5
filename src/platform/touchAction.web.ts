import type { ViewStyle } from "react-native";

/**
 * Keeps the browser from scrolling or refreshing the page with the same movement, and from marking text under the mouse,
 * which would end the drag.
 */
export const FOLLOWS_FINGER: ViewStyle & { touchAction: string; userSelect: string } = {
  touchAction: "none",
  userSelect: "none",
};
