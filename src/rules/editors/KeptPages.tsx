import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";

interface KeptPagesProps {
  current: number;
  pages: readonly ReactNode[];
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill },
  hidden: { display: "none" },
});

/** Shows one page at a time. Those that were shown before stay as the user left them; the others don't exist yet. */
export function KeptPages({ current, pages }: KeptPagesProps) {
  const [shown, setShown] = useState<ReadonlySet<number>>(new Set([current]));
  if (!shown.has(current)) setShown(new Set([...shown, current]));
  return pages.map((page, index) =>
    shown.has(index) ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
      <View key={index} style={[styles.page, index !== current && styles.hidden]}>
        {page}
      </View>
    ) : null,
  );
}
