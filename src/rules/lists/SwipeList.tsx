import { type ReactElement, type ReactNode, useRef } from "react";
import { FlatList, StyleSheet } from "react-native";
import { RefreshLoader } from "@/components";
import { type OpenRow, SwipeRow } from "@/components/list/SwipeRow";
import { useTheme } from "@/content/theme";
import { ScrollView } from "@/platform/scroll";
import { useRefresh } from "./useRefresh";

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: 16, gap: 12 },
  frame: { borderRadius: 8 },
});

interface SwipeCardProps {
  /** Of what the row shows. */
  name: string;
  index: number;
  openRow: OpenRow;
  onDelete: () => void;
  /** While this is true, no finger drags the row. */
  isHeld: () => boolean;
  children: ReactNode;
}

/** The frame of a row, which is deleted by dragging it to the left. */
export function SwipeCard({ name, index, openRow, onDelete, isHeld, children }: SwipeCardProps) {
  return (
    <SwipeRow
      actions={[{ side: "right", onSwipeableOpen: onDelete, testID: `imageFooter_delete_button${index}` }]}
      frameStyle={styles.frame}
      isHeld={isHeld}
      name={name}
      openRow={openRow}
      opens="right"
    >
      {children}
    </SwipeRow>
  );
}

interface SwipeListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Fetches the list again. */
  fetch: () => Promise<unknown>;
  /**
   * Draws a row in a `SwipeCard`. The list does so for all its rows as it scrolls, so that it takes a component that
   * stays as it is while its properties do.
   */
  renderRow: (item: Item, index: number, openRow: OpenRow) => ReactElement;
  header?: ReactElement | null;
  testID?: string;
}

export function SwipeList<Item>(props: SwipeListProps<Item>) {
  const { items, keyOf, fetch, renderRow, header, testID } = props;
  const { cm } = useTheme();
  const openRow: OpenRow = useRef(undefined);
  const refresh = useRefresh(fetch);
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={items}
      keyExtractor={keyOf}
      maxToRenderPerBatch={4}
      ListHeaderComponent={header}
      onScrollBeginDrag={() => openRow.current?.()}
      refreshControl={<RefreshLoader {...refresh} />}
      renderScrollComponent={(scroll) => <ScrollView {...scroll} />}
      renderItem={({ item, index }) => renderRow(item, index, openRow)}
      style={[styles.list, { backgroundColor: cm.surface }]}
      testID={testID}
    />
  );
}
