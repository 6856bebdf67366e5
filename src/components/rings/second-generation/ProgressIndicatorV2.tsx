import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { moveTo } from "../../motion";
import { CircleContainer, SvgContainer, useDisc, useRingGeometry } from "./SvgContainer";

export interface ProgressIndicatorV2Props {
  /** In percent. */
  value?: number;
  color?: string;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  clip: { overflow: "hidden" },
  veil: { width: "100%", height: "100%", opacity: 0.3 },
});

/** A ring that fills like a glass. */
export function ProgressIndicatorV2({ children, ...fill }: ProgressIndicatorV2Props) {
  return (
    <SvgContainer>
      <CircleContainer />
      <Fill {...fill} />
      {children}
    </SvgContainer>
  );
}

function Fill({ value = 0, color }: ProgressIndicatorV2Props) {
  const { cm } = useTheme();
  const { outerRadius } = useRingGeometry();
  const filled = (-2 * outerRadius * value) / 100;
  const [offset] = useState(() => new Animated.Value(filled));
  useEffect(() => {
    const rise = moveTo(offset, filled, { duration: 400 });
    rise.start();
    return () => rise.stop();
  }, [offset, filled]);
  return (
    <View style={[useDisc(outerRadius), styles.clip, { backgroundColor: color ?? cm.neutral.neutral2 }]}>
      <Animated.View
        style={[styles.veil, { backgroundColor: cm.neutral.neutral9, transform: [{ translateY: offset }] }]}
      />
    </View>
  );
}
