import type { ViewStyle } from "react-native";

/** For what follows the finger itself. On phones nothing else takes the movement. */
export const FOLLOWS_FINGER: ViewStyle = {};
