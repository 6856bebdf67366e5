import { startTransition, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { isMotionReduced } from "@/components/motion";
import { type NudgeProps, OnboardingStatus, useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { VornixLogger } from "@/core/logger";
import { Ripple } from "@/platform/ripple";
import { getOnboardingState } from "./savedTours";

const logger = new VornixLogger({ name: "Tour nudge" });

const PERIOD = 1600;
const LEFT: readonly OnboardingStatus[] = [OnboardingStatus.COMPLETED, OnboardingStatus.SKIPPED];

const styles = StyleSheet.create({
  layer: { position: "absolute", width: "100%", height: "100%", zIndex: 999, pointerEvents: "none" },
  corner: { position: "absolute", top: -2, right: -2, width: 10, height: 10 },
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 1 },
  ripple: { position: "absolute", top: -2.5, left: -2.5, width: 15, height: 15, borderRadius: 7.5 },
});

/** A pulsing dot on a tile whose kind of device has a tour that nobody has taken yet. */
export function Nudge({ deviceType, onboardingSupport, showNudge, setShowNudge }: NudgeProps) {
  const { tour } = useTour();
  const isOver = tour.deviceType === deviceType && LEFT.includes(tour.status);

  useEffect(() => {
    if (!deviceType) return;
    let isGone = false;
    getOnboardingState(deviceType, onboardingSupport).then(
      ({ status }) => {
        // The tiles are shown first: the dot has them drawn anew.
        if (!isGone) startTransition(() => setShowNudge(status === OnboardingStatus.INITIAL));
      },
      (error: unknown) => logger.warn("Can't tell whether the tour was taken:", error),
    );
    return () => {
      isGone = true;
    };
  }, [deviceType, onboardingSupport, setShowNudge]);

  useEffect(() => {
    if (isOver) setShowNudge(false);
  }, [isOver, setShowNudge]);

  return showNudge && <Dot />;
}

/** Drawn without the player of frame animations: the dashboard would wait for it, and has many tiles. */
function Dot() {
  const { cm } = useTheme();
  return (
    <View style={styles.layer} testID="nudge">
      <View style={styles.corner}>
        <Ripple
          isStill={isMotionReduced()}
          period={PERIOD}
          style={[styles.ripple, { backgroundColor: cm.primary.surface }]}
        />
        <View
          style={[styles.dot, { backgroundColor: cm.primary.surface, borderColor: cm.neutral.neutral1 }]}
        />
      </View>
    </View>
  );
}
