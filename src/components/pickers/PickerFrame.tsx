/*
 * Draws a round frame of fixed side and shrinks it as a whole where the measured height is too
 * small. The side is worked out once, when the module loads, so a later change of the window
 * reaches the frame through the scale alone.
 */
import { type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { squareByScreenSize } from "@/core/geometry";

export const FRAME_SIDE = squareByScreenSize();

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: "center", justifyContent: "center" },
  circle: {
    width: FRAME_SIDE,
    height: FRAME_SIDE,
    borderRadius: FRAME_SIDE / 2,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
});

/** The circle in which wheels turn. */
export function PickerFrame({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { cm, spacing } = useTheme();
  // Starts at the full side, so nothing is scaled before the first layout. The outer view is
  // measured, and a transform inside it doesn't alter its layout, so scaling sets off no further
  // round. With a side of 300, a height of 150 gives a scale of 0.5.
  const [height, setHeight] = useState(FRAME_SIDE);
  // A phone on its side has no room for all of it. Layouts are rounded.
  const isLow = height < FRAME_SIDE - 1;
  const border = { borderWidth: spacing.sizes[4], borderColor: cm.outlinevariant };
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.centre}>
      <View
        style={[
          styles.circle,
          border,
          { backgroundColor: cm.surface },
          isLow && { transform: [{ scale: height / FRAME_SIDE }] },
          style,
        ]}
      >
        {children}
      </View>
    </View>
  );
}
