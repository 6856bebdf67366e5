import { ScrollView, type ScrollViewProps, StyleSheet, useWindowDimensions } from "react-native";
import { useTheme } from "@/content/theme";
import { EmptyState, type EmptyStateProps } from "./EmptyState";

interface ScrolledEmptyStateProps
  extends Pick<EmptyStateProps, "state" | "displayButtonAsLink">,
    Pick<ScrollViewProps, "refreshControl"> {}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  block: { flexShrink: 0, flexBasis: "auto" },
});

const PICTURE_HEIGHT = 264;
/** Of a low window, so that it shows the texts too. */
const PICTURE_SHARE = 0.35;

/** Has room for its picture and all of its texts, however large the letters and small the phone. */
export function ScrolledEmptyState({ state, displayButtonAsLink, refreshControl }: ScrolledEmptyStateProps) {
  const { cm } = useTheme();
  const window = useWindowDimensions();
  const height = Math.min(PICTURE_HEIGHT, window.height * PICTURE_SHARE);
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: cm.surface }}
    >
      <EmptyState
        displayButtonAsLink={displayButtonAsLink}
        state={{
          ...state,
          assetSourceStyle: [{ height }, state?.assetSourceStyle],
          containerStyle: styles.block,
        }}
      />
    </ScrollView>
  );
}
