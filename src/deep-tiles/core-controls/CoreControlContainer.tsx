import { type ComponentType, type ReactNode, useState } from "react";
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { clamp } from "@/common/clamp";
import { PHONE_WIDTH, usePageSize } from "@/common/pageSize";
import { useIsSmallDevice } from "@/common/useIsSmallDevice";
import { useTabsBeside } from "@/components/tabBar/useTabsBeside";
import { useTheme } from "@/content/theme";
import { ONBOARDING_CORE_CONTROL_HEIGHT as RING_HEIGHT } from "./TourHint";

export interface CoreControlContainerProps {
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** The control, and what belongs below it. */
  children?: ReactNode;
}

const HEADER_HEIGHT = 56;
/** The buttons below a ring, with what lies above it. */
const BUTTONS_HEIGHT = 124;
const MIN_SCALE = 0.6;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center" },
  // What belongs to a control lies below it, however much room there is beside it.
  asWideAsRing: { maxWidth: RING_HEIGHT },
});

/** Draws a control smaller in a window that is lower than it, such as that of a phone on its side. */
export function useFittingScale() {
  const { height } = usePageSize();
  const [ownHeight, setOwnHeight] = useState(0);
  const isLow = useTabsBeside();
  const scale = clamp((height - HEADER_HEIGHT) / (RING_HEIGHT + BUTTONS_HEIGHT), MIN_SCALE, 1);
  return {
    // Also while there is room: a browser measures only what was to be measured from the start.
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setOwnHeight(nativeEvent.layout.height),
    style: isLow && { transform: [{ scale }], transformOrigin: "top", marginBottom: (scale - 1) * ownHeight },
  };
}

/** Gives the controls of all pages the same place. */
export function CoreControlContainer({ style, contentStyle, children }: CoreControlContainerProps) {
  const { cm, spacing } = useTheme();
  const isSmallDevice = useIsSmallDevice();
  const isRoomy = usePageSize().width > PHONE_WIDTH;
  const fitting = useFittingScale();
  return (
    <View style={[styles.page, { backgroundColor: cm.surface }, style]}>
      <View
        onLayout={fitting.onLayout}
        style={[
          { paddingTop: spacing.sizes[7] },
          isRoomy && styles.asWideAsRing,
          contentStyle,
          (isSmallDevice || fitting.style) && { paddingTop: spacing.sizes[3] },
          fitting.style,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** A control that needs no properties, in its place. */
export function withCoreControlContainer(props: CoreControlContainerProps, Control: ComponentType) {
  return function ContainedControl() {
    return (
      <CoreControlContainer {...props}>
        <Control />
      </CoreControlContainer>
    );
  };
}
