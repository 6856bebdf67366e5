/*
 * Lays a row of buttons out in a bar whose width is worked out once, when the module loads, and so
 * doesn't follow a window that is resized later.
 */
import { StyleSheet, View } from "react-native";
import { SubControl } from "@/components";
import type { SubControlItem } from "@/components/subControl/SubControl";
import { squareByScreenSize } from "@/core/geometry";

const styles = StyleSheet.create({ bar: { width: squareByScreenSize() } });

/** What else an appliance can do, below its ring. */
export const ControlButtons = ({ items }: { items: readonly SubControlItem[] }) => (
  <View style={styles.bar}>
    <SubControl items={items} staysBelow />
  </View>
);
