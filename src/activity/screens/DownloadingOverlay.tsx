/*
 * Lays a tinted sheet with a spinner and a line of text over its parent, and stays for as long as
 * the parent draws it.
 */
import { StyleSheet, View } from "react-native";
import { LoadingIndicator, Text } from "@/components";
import { useTheme } from "@/content/theme";

/**
 * The zIndex keeps it above siblings that are drawn after it.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", gap: 16, zIndex: 1 },
});

/** Covers a page while something is being saved. */
export function DownloadingOverlay() {
  const { cm } = useTheme();
  return (
    <View style={[styles.overlay, { backgroundColor: cm.scrim.surface }]}>
      <LoadingIndicator absolute={false} size="small" />
      <Text
        accessibilityLiveRegion="polite"
        preset="semibold"
        style={{ color: cm.scrim.onsurface }}
        tx="activityList.downloading"
      />
    </View>
  );
}
