/*
 * Places a stack of tooltips at the top or bottom of a screen and tells each one its part in it.
 * The order of the list is the order of the stack, with the last entry in front. Timing, gestures
 * and animation belong to TooltipItem, which asks for its own removal through discardTooltip.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_SHEET } from "@/common/pageSize";
import type { ScrollViewRef } from "@/platform/scroll";
import { TooltipItem } from "./TooltipItem";
import { type TooltipEntry, TooltipVariants } from "./useTooltip";

export interface TooltipProps {
  tooltips?: readonly TooltipEntry[];
  position?: "top" | "bottom";
  /** The screen's scroll view, which stands still while a tooltip is swiped. */
  scrollRef?: ScrollViewRef;
  wrapperStyle?: StyleProp<ViewStyle>;
  discardTooltip: (id: string) => void;
}

/**
 * With box-none the wrapper itself takes no touches, so the screen around the tooltips stays
 * usable.
 */
const styles = StyleSheet.create({
  wrapper: { ...IN_SHEET, position: "absolute", height: "25%", pointerEvents: "box-none" },
});

/** A screen's tooltips, one over the other. */
export function Tooltip({
  tooltips,
  position = "top",
  scrollRef,
  wrapperStyle,
  discardTooltip,
}: TooltipProps) {
  const insets = useSafeAreaInsets();
  if (!tooltips) return null;
  const place = position === "top" ? { top: 12 + insets.top } : { bottom: 48 + insets.bottom };
  // With three entries, index 0 gets no stackColor, index 2 gets the variant of index 1 and is the
  // visible one. The id as key keeps each item's timers and animations when another entry leaves.
  return (
    <View style={[styles.wrapper, place, wrapperStyle]}>
      {tooltips.map((tooltip, index) => (
        <TooltipItem
          {...tooltip}
          key={tooltip.id}
          discardTooltip={() => discardTooltip(tooltip.id)}
          position={position}
          scrollRef={scrollRef}
          stackColor={index === 0 ? undefined : (tooltips[index - 1].variant ?? TooltipVariants.NORMAL)}
          visible={index === tooltips.length - 1}
        />
      ))}
    </View>
  );
}
