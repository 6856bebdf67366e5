import type { ViewStyle } from "react-native";

/** For a surface whose colour says something, or makes the icon on it show. Phones leave an app its colours. */
export const OWN_COLORS: ViewStyle = {};
