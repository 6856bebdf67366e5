/*
 * Shows the rule list narrowed to one device, with its own undo message below. RuleList hands
 * deletions to remove, and the same hook supplies undoMessage, so both have to come from one call
 * of it.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useUndoableDeletion } from "@/components";
import { useStores } from "@/core/rootStore";
import { RuleList } from "../lists/RuleList";

const styles = StyleSheet.create({ page: { flex: 1 } });

/** The rules in which a device does something. */
export function DeviceRules({ deviceId }: { deviceId: string }) {
  const { analyticsStore } = useStores();
  const { remove, undoMessage } = useUndoableDeletion();
  // Runs after the first render and not on later ones, unless the store object itself changes.
  useEffect(() => analyticsStore.setOriginPage("deep tile"), [analyticsStore]);
  return (
    <View style={styles.page} testID="deepTileRuleList">
      <RuleList deviceId={deviceId} remove={remove} />
      {undoMessage}
    </View>
  );
}
