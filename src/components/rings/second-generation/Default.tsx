import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { GradientStrip } from "../../led-strip/ColorIndicator";
import { moveTo } from "../../motion";
import { CircleContainer, Disc, SvgContainer, useDisc, useRingGeometry } from "./SvgContainer";

export interface DefaultRingV2Props {
  /** While active. */
  color?: string;
  active?: boolean;
  /** Instead of the colour. */
  gradientColors?: readonly string[];
  children?: ReactNode;
}

const styles = StyleSheet.create({ clip: { overflow: "hidden" } });

/** A ring that takes on a device's colour as the device goes on. */
export function Default({ children, ...look }: DefaultRingV2Props) {
  return (
    <SvgContainer>
      <CircleContainer />
      <Fill {...look} />
      {children}
    </SvgContainer>
  );
}

function Fill({ color, active = false, gradientColors }: DefaultRingV2Props) {
  const { cm, timing } = useTheme();
  const { outerRadius } = useRingGeometry();
  const disc = useDisc(outerRadius);
  const [opacity] = useState(() => new Animated.Value(active ? 1 : 0));
  useEffect(() => {
    const fade = moveTo(opacity, active ? 1 : 0, { duration: timing.quick + 100 });
    fade.start();
    return () => fade.stop();
  }, [opacity, active, timing]);
  return (
    <>
      <Disc color={cm.surfacecontainer} radius={outerRadius} />
      <Animated.View
        style={[disc, styles.clip, { opacity, backgroundColor: gradientColors ? undefined : color }]}
      >
        {gradientColors && <GradientStrip colors={gradientColors} />}
      </Animated.View>
    </>
  );
}
