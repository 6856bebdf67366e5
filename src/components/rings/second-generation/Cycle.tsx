import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, StyleSheet } from "react-native";
import { useForeground } from "@/common/useForeground";
import { useTheme } from "@/content/theme";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import { isMotionReduced } from "../../motion";
import { CircleContainer, SvgContainer, useDisc, useRingGeometry } from "./SvgContainer";
import { useColorFade } from "./useColorFade";

export interface CycleV2Props {
  color: string;
  active?: boolean;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

const PERIOD = 2500;
/** The part of a period in which a ripple grows; in the rest it fades. */
const GROWTH = 0.88;
const RIPPLES = [2, 1, 0];

const styles = StyleSheet.create({ ripple: { flex: 1 } });

/** Ripples run outwards while a light changes its colours. */
export function Cycle({ color, active = true, children }: CycleV2Props) {
  const { cm } = useTheme();
  const isForeground = useForeground();
  const fill = useColorFade(color);
  return (
    <SvgContainer>
      <CircleContainer fillColor={cm.surfacecontainer} />
      {active &&
        isForeground &&
        RIPPLES.map((turn) => <Ripple fill={fill} key={turn} wait={(turn * PERIOD) / RIPPLES.length} />)}
      {children}
    </SvgContainer>
  );
}

function Ripple({ fill, wait }: { fill: Animated.AnimatedInterpolation<string>; wait: number }) {
  const { innerRadius, outerRadius } = useRingGeometry();
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    const period = {
      toValue: 1,
      duration: PERIOD,
      easing: Easing.linear,
      useNativeDriver: HAS_NATIVE_DRIVER,
    };
    const run = Animated.loop(Animated.timing(time, period));
    const start = setTimeout(run.start, wait);
    return () => {
      clearTimeout(start);
      run.stop();
    };
  }, [time, wait]);
  const inputRange = [0, GROWTH, 1];
  const scale = time.interpolate({ inputRange, outputRange: [(innerRadius - 1) / outerRadius, 1, 1] });
  const opacity = time.interpolate({ inputRange, outputRange: [0.32, 0.32, 0] });
  return (
    <Animated.View style={[useDisc(outerRadius), { opacity, transform: [{ scale }] }]}>
      <Animated.View style={[styles.ripple, { borderRadius: outerRadius, backgroundColor: fill }]} />
    </Animated.View>
  );
}
