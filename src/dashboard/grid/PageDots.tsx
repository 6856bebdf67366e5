import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";

const styles = StyleSheet.create({
  footer: { height: 30, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  dot: { width: 6, height: 6, borderRadius: 3, marginHorizontal: 3 },
});

/** Shows which of several pages the user looks at. */
export function PageDots({ count, current }: { count: number; current: number }) {
  const { cm } = useTheme();
  return (
    <View style={styles.footer}>
      {count > 1 &&
        Array.from({ length: count }, (_, page) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
            key={page}
            style={[styles.dot, { backgroundColor: page === current ? cm.onsurface : cm.surfacedim }]}
          />
        ))}
    </View>
  );
}
