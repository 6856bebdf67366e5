import type { ReactElement } from "react";
import { View } from "react-native";
import type { TouchSlopProps } from "./touchSlop";

/** A browser knows no `hitSlop`: an invisible layer inside the control takes the touches around it. */
export function TouchSlop({ slop }: TouchSlopProps): ReactElement {
  return <View style={{ position: "absolute", top: -slop, right: -slop, bottom: -slop, left: -slop }} />;
}
