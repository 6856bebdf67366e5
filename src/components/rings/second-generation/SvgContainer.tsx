import { createContext, memo, type ReactNode, use, useMemo } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import Svg from "react-native-svg";
import { useTheme } from "@/content/theme";
import { squareByScreenSize } from "@/core/geometry";
import { DragCanvas } from "../DragCanvas";
import { type RingGeometry, type RingSizes, ringGeometry } from "./geometry";

const GeometryContext = createContext<RingGeometry | undefined>(undefined);

/** The sizes of the ring around. */
export function useRingGeometry(): RingGeometry {
  return use(GeometryContext) ?? ringGeometry();
}

const styles = StyleSheet.create({
  layer: { position: "absolute", pointerEvents: "none" },
  piece: { position: "absolute" },
});

/** The canvas of a ring. What lies in it knows the ring's sizes; each later piece lies on top. */
export function SvgContainer(props: RingSizes & { children?: ReactNode }) {
  const { size = squareByScreenSize(), innerRadius, outerRadius, whiteBorderOuterRadius, children } = props;
  // The same as long as the sizes are, so that a drag draws nothing anew that only depends on them.
  const geometry = useMemo(
    () => ringGeometry({ size, innerRadius, outerRadius, whiteBorderOuterRadius }),
    [size, innerRadius, outerRadius, whiteBorderOuterRadius],
  );
  const side = geometry.fullContainerSize;
  return (
    <DragCanvas style={{ width: side, height: side }}>
      <GeometryContext value={geometry}>{children}</GeometryContext>
    </DragCanvas>
  );
}

/** For shapes in the canvas's coordinates. What moves has a drawing of its own, so that the others stay as they are. */
export function Drawing({ children }: { children: ReactNode }) {
  const { fullContainerSize: side } = useRingGeometry();
  return (
    <Svg height={side} style={styles.layer} width={side}>
      {children}
    </Svg>
  );
}

/** The place and shape of a disc around the middle of the ring. Fingers pass through. */
export function useDisc(radius: number): ViewStyle {
  const corner = useRingGeometry().centerOfSvg - radius;
  return {
    ...styles.layer,
    top: corner,
    left: corner,
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
  };
}

export const Disc = memo(function Disc({ radius, color }: { radius: number; color?: string }) {
  return <View style={[useDisc(radius), { backgroundColor: color }]} />;
});

/** The disc on which a ring lies; its rim shows. */
export function CircleContainer({ fillColor }: { fillColor?: string }) {
  const { cm } = useTheme();
  return <Disc color={fillColor ?? cm.surfacedim} radius={useRingGeometry().whiteBorderOuterRadius} />;
}

/** A box around a point of the canvas. */
export function Piece({ x, y, size, children }: { x: number; y: number; size: number; children: ReactNode }) {
  const box = { top: y - size / 2, left: x - size / 2, width: size, height: size };
  return <View style={[styles.piece, box]}>{children}</View>;
}
