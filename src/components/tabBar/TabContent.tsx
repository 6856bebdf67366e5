import { useIsFocused } from "@react-navigation/native";
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { outOfReach } from "@/platform/outOfReach";

const styles = StyleSheet.create({ fill: { flex: 1 } });

interface TabContentProps extends PropsWithChildren {
  /** The page has its header above the tabs, not in each of them. */
  isMain?: boolean;
}

/** Around what a tab shows: the pages of the other tabs are still there, but no key and no screen reader gets to them. */
export function TabContent({ children, isMain }: TabContentProps) {
  return (
    <View {...outOfReach(!useIsFocused())} role={isMain ? "main" : undefined} style={styles.fill}>
      {children}
    </View>
  );
}
