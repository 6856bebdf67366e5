import type { ViewStyle } from "react-native";

/** For a large drawing over which something moves. Phones keep each drawing by itself anyway. */
export const OWN_LAYER: ViewStyle = {};
