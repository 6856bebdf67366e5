/*
 * Draws the dialog that covers the app during a location reset. Text, bar and dots all follow from
 * the one `step` prop and the list in `resetSteps`, so a step added there shows up here without
 * further change.
 */
import { StyleSheet, View } from "react-native";
import { LoadingIndicator, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Modal } from "@/platform/modal";
import { resetSteps } from "./locationReset";

/**
 * With the four steps listed now, step 3 reads "Step 3 of 4", fills the bar to 75% and colours the
 * first three dots.
 */
const TOTAL = resetSteps.length;

const styles = StyleSheet.create({
  scrim: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  card: { width: "100%", maxWidth: 360, borderRadius: 12, padding: 24, gap: 16 },
  track: { height: 4, borderRadius: 2, overflow: "hidden" },
  bar: { height: 4 },
  dots: { flexDirection: "row", justifyContent: "center", gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});

/** Lies over everything until the reset is over; `step` counts from 1. */
export function ResetProgress({ step }: { step: number }) {
  const { cm } = useTheme();
  // Bar and dots share these colours, so what is reached looks the same in both.
  const colorOf = (isReached: boolean) => ({
    backgroundColor: isReached ? cm.primary.surface : cm.outlinevariant,
  });
  // The empty `onRequestClose` keeps Android's back button from closing the dialog while the reset
  // runs. It goes away only when the caller stops rendering it.
  return (
    <Modal transparent statusBarTranslucent onRequestClose={() => undefined}>
      <View style={[styles.scrim, { backgroundColor: cm.scrim.surface }]}>
        <View style={[styles.card, { backgroundColor: cm.surface }]}>
          <Text preset="bold" text="Resetting Locations" />
          <LoadingIndicator absolute={false} />
          <Text text={`Step ${step} of ${TOTAL}: ${resetSteps[step - 1]}`} />
          <View style={[styles.track, { backgroundColor: cm.outlinevariant }]}>
            <View style={[styles.bar, colorOf(true), { width: `${(step / TOTAL) * 100}%` }]} />
          </View>
          <View style={styles.dots}>
            {resetSteps.map((name, index) => (
              <View key={name} style={[styles.dot, colorOf(index < step)]} />
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}
