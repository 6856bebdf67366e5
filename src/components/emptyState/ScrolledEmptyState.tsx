import { ScrollView, type ScrollViewProps, StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { EmptyState, type EmptyStateProps } from "./EmptyState";

interface ScrolledEmptyStateProps
  extends Pick<EmptyStateProps, "state" | "displayButtonAsLink">,
    Pick<ScrollViewProps, "refreshControl"> {}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  block: { flexShrink: 0, flexBasis: "auto" },
  picture: { minHeight: 140 },
});

/** Has room for its picture and all of its texts, however large the letters and small the phone. */
export function ScrolledEmptyState({ state, displayButtonAsLink, refreshControl }: ScrolledEmptyStateProps) {
  const { cm } = useTheme();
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
          assetSourceStyle: [styles.picture, state?.assetSourceStyle],
          containerStyle: styles.block,
        }}
      />
    </ScrollView>
  );
}
