import { type ReactElement, useRef } from "react";
import { FlatList, StyleSheet } from "react-native";
import { RefreshLoader } from "@/components";
import { SwipeRow } from "@/components/list/SwipeRow";
import { useTheme } from "@/content/theme";
import { useRefresh } from "./useRefresh";

interface SwipeListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Fetches the list again. */
  fetch: () => Promise<unknown>;
  onDelete: (item: Item) => void;
  renderRow: (item: Item, index: number) => ReactElement;
  header?: ReactElement | null;
  testID?: string;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: 16, gap: 12 },
  frame: { borderRadius: 8 },
});

/** Cards that are deleted by dragging them to the left. */
export function SwipeList<Item>(props: SwipeListProps<Item>) {
  const { items, keyOf, fetch, onDelete, renderRow, header, testID } = props;
  const { cm } = useTheme();
  const openRow = useRef<() => void>(undefined);
  const refresh = useRefresh(fetch);
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={items}
      keyExtractor={keyOf}
      ListHeaderComponent={header}
      onScrollBeginDrag={() => openRow.current?.()}
      refreshControl={<RefreshLoader {...refresh} />}
      renderItem={({ item, index }) => (
        <SwipeRow
          actions={[
            {
              side: "right",
              onSwipeableOpen: () => onDelete(item),
              testID: `imageFooter_delete_button${index}`,
            },
          ]}
          frameStyle={styles.frame}
          openRow={openRow}
          opens="right"
        >
          {renderRow(item, index)}
        </SwipeRow>
      )}
      style={[styles.list, { backgroundColor: cm.surface }]}
      testID={testID}
    />
  );
}
