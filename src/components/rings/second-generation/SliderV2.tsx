import { memo, type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { Rect } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { degToRads, type Point, polarToCartesian } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { moveTo } from "../../motion";
import { useDragArea } from "../DragCanvas";
import { stepLevel, ValueStepper } from "../ValueStepper";
import { SectorV2 } from "./SectorV2";
import { CircleContainer, Disc, Drawing, SvgContainer, useRingGeometry } from "./SvgContainer";
import { followFinger, handleAngle, levelAt } from "./sliderLevel";

export interface SliderV2Props {
  /** In percent. The ring shows what it is given, so each report has to come back here. */
  value?: number;
  onValueChange: (value: number, event?: "onDragEnd") => void;
  color?: string;
  /** Of the track. */
  backdropColor?: string;
  /** Of the handle's line while it lies on the level. */
  indicatorColor?: string;
  scrollViewRef?: ScrollViewRef;
  childScrollViewRef?: ScrollViewRef;
  /** What is set, for screen readers. */
  accessibilityLabel?: string;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

/** Where the ring starts: at the bottom. */
const START = 270;
/** From this level on, the handle's line lies on the level instead of before it. */
const COVERED = 6;

const styles = StyleSheet.create({
  handle: { position: "absolute", top: 0, left: 0, pointerEvents: "none" },
  line: { height: 1.2 },
});

/** A level around the ring, clockwise from the bottom, moved by its handle. */
export function SliderV2(props: SliderV2Props) {
  return (
    <SvgContainer>
      <Level {...props} />
      {props.children}
      <Handle {...props} />
    </SvgContainer>
  );
}

function Level({ value = 0, color, backdropColor }: SliderV2Props) {
  const { cm } = useTheme();
  const { centerOfSvg, innerRadius, outerRadius } = useRingGeometry();
  return (
    <>
      <CircleContainer fillColor={cm.surface} />
      <Disc color={backdropColor ?? cm.surfacecontainer} radius={outerRadius} />
      <Drawing>
        <SectorV2
          endAngle={3.6 * value}
          fill={color ?? cm.neutral.neutral2}
          // Keeps the ends of a full ring apart.
          gap={0.0001}
          initialOrientationAngle={START}
          isCounterclockwise={false}
          startAngle={0}
        />
        <Rect
          fill={value > 0 ? cm.surfacedim : (color ?? cm.transparent)}
          height={outerRadius - innerRadius}
          width={2}
          x={centerOfSvg}
          y={centerOfSvg + innerRadius}
        />
      </Drawing>
    </>
  );
}

/** A line across the ring with room for a finger around it. */
function Handle(props: SliderV2Props) {
  const { value = 0, onValueChange, scrollViewRef, childScrollViewRef } = props;
  const { centerOfSvg: center, fullContainerSize, innerRadius, outerRadius } = useRingGeometry();
  const band = outerRadius - innerRadius;
  const angle = handleAngle(value);
  const place = polarToCartesian(angle, innerRadius + band / 2, center);

  /** Where the drag has taken the level, which the next event may have to know before the ring is drawn. */
  const reached = useRef(value);
  const follow = (point: Point) => {
    reached.current = followFinger(reached.current, levelAt(point, center));
    return reached.current;
  };
  useDragArea({
    contains: ({ x, y }) => Math.hypot(x - place.x, y - place.y) <= band / 2,
    maxY: fullContainerSize,
    onStart: () => {
      reached.current = value;
    },
    onMove: (point) => onValueChange(follow(point)),
    onEnd: (point) => onValueChange(follow(point), "onDragEnd"),
    scrollViewRef,
    childScrollViewRef,
  });

  const transform = [
    { translateX: place.x - band / 4 },
    { translateY: place.y - 0.6 },
    { rotate: `${-degToRads(angle)}rad` },
  ];
  return (
    <>
      <View style={[styles.handle, { width: band / 2, transform }]}>
        <HandleLine isCovered={value > COVERED} color={props.indicatorColor} />
      </View>
      <ValueStepper
        name={props.accessibilityLabel ?? translate("deepTiles.light.brightness")}
        onStep={(direction) => onValueChange(stepLevel(value, direction), "onDragEnd")}
        style={{ margin: center - outerRadius }}
        value={value}
      />
    </>
  );
}

/** Seen on the level as well as on the track. */
const HandleLine = memo(function HandleLine({ isCovered, color }: { isCovered: boolean; color?: string }) {
  const { cm, timing } = useTheme();
  const [cover] = useState(() => new Animated.Value(isCovered ? 0 : 1));
  useEffect(() => {
    const fade = moveTo(cover, isCovered ? 0 : 1, { duration: timing.quick + 100, onScript: true });
    fade.start();
    return () => fade.stop();
  }, [cover, isCovered, timing]);
  const backgroundColor = cover.interpolate({
    inputRange: [0, 1],
    outputRange: [color ?? cm.accent.onaccent2, cm.onsurfacevariant],
  });
  return <Animated.View style={[styles.line, { backgroundColor }]} />;
});
