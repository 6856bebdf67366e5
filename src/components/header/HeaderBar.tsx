import { type ReactNode, useState } from "react";
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface HeaderBarProps {
  left: ReactNode;
  right: ReactNode;
  /** What stands in the middle. */
  children: ReactNode;
  /** Clear of both edges. */
  padding: number;
  /** Lies over the buttons on the left. */
  cover?: ReactNode;
  /** How far it reaches, from the left edge. */
  coveredWidth?: number;
  /** Only the buttons on the left can be pressed. */
  isLocked?: boolean;
  style?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", zIndex: 9999 },
  side: { flexDirection: "row", alignItems: "center", height: "100%", zIndex: 1 },
  middle: {
    position: "absolute",
    inset: 0,
    flexDirection: "row",
    alignItems: "center",
    pointerEvents: "box-none",
  },
  clearance: { flexGrow: 1, flexShrink: 1, flexBasis: 0, pointerEvents: "none" },
  locked: { pointerEvents: "none" },
});

/** The title stands in the middle of the bar. One that is too long for that takes all the room between the buttons. */
export function HeaderBar({
  left,
  right,
  children,
  padding,
  cover,
  coveredWidth = 0,
  isLocked,
  style,
}: HeaderBarProps) {
  const [sides, setSides] = useState({ left: 0, right: 0 });
  const measure = (side: keyof typeof sides) => (event: LayoutChangeEvent) => {
    const { width } = event.nativeEvent.layout;
    setSides((known) => (known[side] === width ? known : { ...known, [side]: width }));
  };
  const locked = isLocked && styles.locked;
  return (
    <View role="banner" style={[styles.bar, { paddingHorizontal: padding }, style]}>
      {cover}
      <View onLayout={measure("left")} style={styles.side}>
        {left}
      </View>
      <View style={[styles.middle, locked]}>
        <View style={[styles.clearance, { minWidth: Math.max(padding + sides.left, coveredWidth) }]} />
        {children}
        <View style={[styles.clearance, { minWidth: padding + sides.right }]} />
      </View>
      <View onLayout={measure("right")} style={[styles.side, locked]}>
        {right}
      </View>
    </View>
  );
}
