/*
 * Draws a foldable heading and, while it is open and there is data, a virtualised list beneath it.
 * The caller supplies the rows, the refresh state and the test identifier, while the fold state
 * lives here. With no data the heading stands alone, without a list to pull for a refresh.
 */
import { type ComponentProps, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { RefreshLoader } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { Device, Group } from "@/devices";
import { FoldHeader } from "./FoldHeader";
import { idOf, LONG_LIST, placeRow } from "./householdLists";

interface DeviceGroupListSectionProps<Item> {
  titleTx: TranslationKey;
  data: readonly Item[];
  renderItem: ComponentProps<typeof FlatList<Item>>["renderItem"];
  refresh: { refreshing: boolean; onRefresh: () => void };
  /** Where it is known, and the same for all. */
  rowHeight?: number;
  testID: string;
}

/**
 * Used on the outer view and on the list: the list needs a bounded height to scroll inside.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });

/** A list of the household's devices or groups under a heading that folds it. */
export function DeviceGroupListSection<Item extends Device | Group>(
  props: DeviceGroupListSectionProps<Item>,
) {
  const { titleTx, data, renderItem, refresh, rowHeight, testID } = props;
  // Starts open and is forgotten on unmounting. Folding removes the list itself, so its scroll
  // position goes too.
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={styles.fill}>
      <FoldHeader
        isOpen={isOpen}
        isPressedAnywhere
        onToggle={() => setOpen(!isOpen)}
        testID={`${testID}_header`}
        titleTx={titleTx}
      />
      {isOpen && data.length > 0 && (
        <FlatList
          {...LONG_LIST}
          data={data}
          getItemLayout={rowHeight ? placeRow(rowHeight) : undefined}
          keyExtractor={idOf}
          refreshControl={<RefreshLoader {...refresh} />}
          renderItem={renderItem}
          style={styles.fill}
        />
      )}
    </View>
  );
}
