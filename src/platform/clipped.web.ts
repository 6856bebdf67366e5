import type { ViewStyle } from "react-native";

/** With a hidden overflow, the browser would scroll the view when the focus goes to something that is cut off. */
export const CLIPPED: ViewStyle & { contain: string } = { contain: "paint" };
