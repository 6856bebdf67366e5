import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { OWN_COLORS } from "@/platform/ownColors";

const styles = StyleSheet.create({ disc: { alignItems: "center", justifyContent: "center", ...OWN_COLORS } });

interface DiscProps {
  color: string;
  /** The diameter. */
  size: number;
  children: ReactNode;
}

/** A round ground for an icon or a number. */
export const Disc = ({ color, size, children }: DiscProps) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }]}>
    {children}
  </View>
);
