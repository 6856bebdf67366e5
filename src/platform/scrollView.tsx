/*
 * Passes on the framework's scroll view and switches scrolling directly on the mounted one,
 * without a render; unmounted, nothing happens.
 */
import type { RefObject } from "react";
import type { ScrollView, ViewStyle } from "react-native";

export { ScrollView } from "react-native";

export type ScrollViewRef = RefObject<ScrollView | null>;

export function setScrollEnabled(scrollRef: ScrollViewRef | undefined, isEnabled: boolean): void {
  scrollRef?.current?.setNativeProps({ scrollEnabled: isEnabled });
}

export const draggedSideways: ViewStyle = {};
