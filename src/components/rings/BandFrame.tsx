import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { RING_SIDE } from "./ringSizes";

const styles = StyleSheet.create({
  frame: {
    width: RING_SIDE + 6,
    height: RING_SIDE + 6,
    marginTop: RING_SIDE / 16 - 3,
    borderRadius: RING_SIDE / 2,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  center: {
    position: "absolute",
    zIndex: 5,
    width: "55%",
    height: "55%",
    borderRadius: 150,
    alignItems: "center",
    justifyContent: "center",
  },
});

/** Fills the frame; what shows of it around the centre is the ring. */
export const bandStyle = {
  ...StyleSheet.absoluteFill,
  borderWidth: 3,
  borderRadius: RING_SIDE,
  overflow: "hidden",
} as const;

/** A ring that only shows something, around its centre. */
export function BandFrame({ band, children }: { band: ReactNode; children?: ReactNode }) {
  return (
    <View style={styles.frame}>
      {band}
      <View style={[styles.center, { backgroundColor: useTheme().cm.surface }]}>{children}</View>
    </View>
  );
}
