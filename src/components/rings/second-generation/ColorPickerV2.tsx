import { memo, type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { hexToHsl } from "@/core/colors";
import { degToRads, type Point, polar2Canvas } from "@/core/geometry";
import type { ScrollViewRef } from "@/platform/scroll";
import { useDragArea } from "../DragCanvas";
import { HueStepper } from "../HueStepper";
import { HueWheel } from "../HueWheel";
import { useDraggedValue } from "../useDraggedValue";
import { coordsToAngle, getCoordinatesAndColorSchema, type RingGeometry } from "./geometry";
import { addColorHistoryItemByDeviceId } from "./history";
import { type RingChangeHandler, storeIfAccepted } from "./ringChange";
import { CircleContainer, SvgContainer, useRingGeometry } from "./SvgContainer";

export interface ColorPickerV2Props {
  /** "#rrggbb" */
  color?: string;
  onChange: RingChangeHandler;
  /** Whether a handle shows the colour's place. */
  indicator?: boolean;
  /** Under which the picks are kept. */
  uniqueId?: string;
  scrollViewRef?: ScrollViewRef;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

const styles = StyleSheet.create({
  // The wheel's hues go clockwise; here they go the other way round.
  hues: { ...StyleSheet.absoluteFill, transform: [{ scaleY: -1 }], pointerEvents: "none" },
  handle: { position: "absolute", top: 0, left: 0, borderWidth: 2, pointerEvents: "none" },
});

/** One colour, picked on the wheel of hues. */
export function ColorPickerV2({ children, ...selector }: ColorPickerV2Props) {
  return (
    <SvgContainer>
      <HueColorCircle />
      {children}
      <ColorSelector {...selector} />
    </SvgContainer>
  );
}

/** Around the ring go the hues, outwards the saturation. */
export const HueColorCircle = memo(function HueColorCircle() {
  const { cm } = useTheme();
  const { centerOfSvg, innerRadius, outerRadius } = useRingGeometry();
  return (
    <>
      <CircleContainer fillColor={cm.surface} />
      <View style={styles.hues}>
        <HueWheel center={centerOfSvg} innerRadius={innerRadius} outerRadius={outerRadius} />
      </View>
    </>
  );
});

/** Where on the wheel a colour lies. */
export function placeOfColor(
  color: string,
  ring: Pick<RingGeometry, "centerOfSvg" | "innerRadius" | "outerRadius">,
): Point {
  const [hue, saturation] = hexToHsl(color);
  const radius = ring.innerRadius + ((ring.outerRadius - ring.innerRadius) * saturation) / 100;
  return polar2Canvas({ theta: degToRads(hue), radius }, { x: ring.centerOfSvg, y: ring.centerOfSvg });
}

interface HandleProps extends Point {
  color: string;
  borderColor: string;
  opacity?: number;
  children?: ReactNode;
}

/** Moved without drawing the wheel anew. */
export function ColorHandle({ x, y, color, borderColor, opacity, children }: HandleProps) {
  const radius = useRingGeometry().handlerSize + 4;
  const look = {
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
    backgroundColor: color,
    borderColor,
    opacity,
    transform: [{ translateX: x - radius }, { translateY: y - radius }],
  };
  return <View style={[styles.handle, look]}>{children}</View>;
}

export function ColorSelector(props: Omit<ColorPickerV2Props, "children">) {
  const { color = "#FFFFFF", onChange, indicator = true, uniqueId = "color_picker_V2_test_id" } = props;
  const { cm } = useTheme();
  const ring = useRingGeometry();
  const { centerOfSvg: center, innerRadius, outerRadius, fullContainerSize } = ring;
  const given = useMemo(
    () => ({ ...placeOfColor(color, { centerOfSvg: center, innerRadius, outerRadius }), color }),
    [color, center, innerRadius, outerRadius],
  );
  const [handle, drag] = useDraggedValue(given);

  const report = (value: string, eventType: "onDrag" | "onDragEnd") => {
    const answer = onChange({ mode: "color", value, eventType });
    void storeIfAccepted(answer, async () => {
      if (eventType === "onDragEnd") await addColorHistoryItemByDeviceId(uniqueId, { color: value });
    });
  };
  const follow = (eventType: "onDrag" | "onDragEnd") => (point: Point) => {
    const coords = { svgX: point.x, svgY: point.y };
    const { theta, rangedRadius } = coordsToAngle({ ...ring, event: "edit", coords });
    const { x, y, colors } = getCoordinatesAndColorSchema({ ...ring, angle: theta, radius: rangedRadius });
    drag({ x, y, color: colors.hex }, eventType === "onDrag");
    report(colors.hex, eventType);
  };
  useDragArea({
    contains: ({ x, y }) => {
      const distance = Math.hypot(x - center, y - center);
      return innerRadius <= distance && distance <= outerRadius;
    },
    maxY: fullContainerSize,
    onMove: follow("onDrag"),
    onEnd: follow("onDragEnd"),
    scrollViewRef: props.scrollViewRef,
  });

  const pick = (hex: string) => {
    drag({ ...placeOfColor(hex, ring), color: hex }, false);
    report(hex, "onDragEnd");
  };
  return (
    <>
      {indicator && <ColorHandle {...handle} borderColor={cm.neutral.neutral2} />}
      <HueStepper color={handle.color} onPick={pick} style={{ margin: center - outerRadius }} />
    </>
  );
}
