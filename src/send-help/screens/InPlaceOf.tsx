import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { outOfReach } from "@/platform/outOfReach";

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  whole: { width: "100%" },
  hidden: { opacity: 0 },
  over: { marginLeft: "-100%" },
});

/**
 * Takes the place in the footer that the button of that label has on another page of a call, with letters of any size.
 * Whoever is frightened presses a button several times, and the pages change under his finger: whatever calls for help or
 * cancels it has a place of its own.
 */
export function InPlaceOf({ tx, children }: PropsWithChildren<{ tx: TranslationKey }>) {
  return (
    <View style={styles.row}>
      <View {...outOfReach(true)} style={[styles.whole, styles.hidden]}>
        <Button tx={tx} disabled />
      </View>
      <View style={[styles.whole, styles.over]}>{children}</View>
    </View>
  );
}
