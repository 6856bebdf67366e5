import type { ViewStyle } from "react-native";

/** Cuts off what goes beyond a view's edges. */
export const CLIPPED: ViewStyle = { overflow: "hidden" };
