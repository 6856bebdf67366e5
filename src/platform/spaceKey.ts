import type { ViewProps } from "react-native";

/** Lets the space key press a control. Phones do so by themselves. */
export const pressedBySpace: ViewProps = {};
