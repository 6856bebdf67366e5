/*
 * Gives gallery pages their common look: a scrolling page in the theme's surface colour, holding
 * captioned groups of examples. Both components take their colours from `useTheme`, and the
 * module-level styles hold only what doesn't depend on the theme. Examples that need a handler but
 * no reaction pass `ignore`.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useTheme } from "@/content/theme";

const styles = StyleSheet.create({
  page: { padding: 12, gap: 12 },
  case: { gap: 4 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  caption: { fontFamily: "monospace", fontSize: 10, opacity: 0.6 },
});

/** For components that are only looked at. */
export const ignore = (): void => undefined;

/** A page of the gallery: cases below each other. */
export function Cases({ children }: { children: ReactNode }) {
  const { cm } = useTheme();
  return (
    <ScrollView
      style={{ backgroundColor: cm.surface }}
      contentContainerStyle={styles.page}
      testID="gallery_cases"
    >
      {children}
    </ScrollView>
  );
}

interface CaseProps {
  name: string;
  /** Lays the examples beside each other. */
  row?: boolean;
  children: ReactNode;
}

export function Case({ name, row = false, children }: CaseProps) {
  const { cm } = useTheme();
  // Without `row` the second style is `false`, which React Native skips, so the examples stay in a
  // column.
  return (
    <View style={styles.case}>
      <Text style={[styles.caption, { color: cm.onsurface }]}>{name}</Text>
      <View style={row && styles.row}>{children}</View>
    </View>
  );
}
