import type { ViewStyle } from "react-native";

/** Keeps the browser from drawing it again with whatever moves over it. */
export const OWN_LAYER: ViewStyle & { willChange: string } = { willChange: "transform" };
