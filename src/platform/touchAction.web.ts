import type { ViewStyle } from "react-native";

/** Keeps the browser from scrolling or refreshing the page with the same movement. */
export const FOLLOWS_FINGER: ViewStyle & { touchAction: string } = { touchAction: "none" };
