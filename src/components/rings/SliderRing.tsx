import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import Svg, { Circle, Path, Rect } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { cartesianToPolar, degToRads, type Point, polar2Canvas } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { moveTo } from "../motion";
import { spokenLabel } from "../pressable/spokenLabel";
import { Touchable } from "../pressable/Touchable";
import { DragCanvas, useDragArea } from "./DragCanvas";
import { RING_SIDE } from "./ringSizes";
import {
  angleOfLevel,
  followFinger,
  HALF_CIRCLE_LAP,
  ONE_CIRCLE_LAP,
  progressAt,
  START_ANGLES,
  type StartPosition,
} from "./sliderLap";
import { useDraggedValue } from "./useDraggedValue";
import { stepLevel, ValueStepper } from "./ValueStepper";

type DragEvent = "onDragStart" | "onDrag" | "onDragEnd";

export interface SliderReport {
  /** From the ring's centre; y grows upwards. */
  xPosition: number;
  yPosition: number;
  /** In degrees from the start. */
  angle: number;
  percentage: number;
  eventType: DragEvent;
}

export interface SliderRingProps extends Partial<Record<DragEvent, (report: SliderReport) => void>> {
  /** In percent. */
  value?: number;
  /** Where 0 lies. */
  startPosition?: StartPosition;
  /** Only shows the value, and takes a press in its middle. */
  controlled?: boolean;
  /** Around the handle, for the finger; also the margin around the ring. */
  btnRadius?: number;
  /** Of the ring while it is controlled. */
  dialWidth?: number;
  color?: string;
  /** Of the track. */
  accentColor?: string;
  /** Of the handle's line while it lies on the level. */
  indicatorColor?: string;
  onPress?: () => void;
  scrollViewRef?: ScrollViewRef;
  testID?: string;
  /** What is set, for screen readers; brightness unless given. */
  accessibilityLabel?: string;
  children?: ReactNode;
}

const OUTER = RING_SIDE / 2;
const BAND = RING_SIDE * 0.225;
/** From this many degrees on, the handle's line lies on the level instead of before it. */
const COVERED = 10;

const styles = StyleSheet.create({
  middle: { position: "absolute", alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  handle: { position: "absolute", top: 0, left: 0, width: BAND, height: 1.2, pointerEvents: "none" },
  stepper: { margin: 12 },
});

/** A level on a ring, moved by its handle. */
export function SliderRing(props: SliderRingProps) {
  // The level that a finger left on one of them is nothing to the other.
  return props.controlled ? <ShownLevel {...props} /> : <DraggedLevel {...props} />;
}

function ShownLevel(props: SliderRingProps) {
  const { value = 0, startPosition = "bottom", dialWidth = BAND } = props;
  return <Dial {...props} angle={angleOfLevel(value, START_ANGLES[startPosition])} band={dialWidth} />;
}

function DraggedLevel(props: SliderRingProps) {
  const { value = 0, startPosition = "bottom", btnRadius = 15, scrollViewRef } = props;
  const start = START_ANGLES[startPosition];
  const [angle, drag] = useDraggedValue(angleOfLevel(value, start));
  /** Where the drag has taken the handle, which the next event may have to know before the ring is drawn. */
  const reached = useRef(angle);
  const level = (progressAt(angle, start) * 100) / ONE_CIRCLE_LAP;

  const report = (eventType: DragEvent, progress: number, { x, y }: Point) =>
    props[eventType]?.({
      xPosition: x,
      yPosition: y,
      angle: progress,
      percentage: (progress * 100) / ONE_CIRCLE_LAP,
      eventType,
    });
  const follow = (eventType: DragEvent) => (touch: Point) => {
    const center = OUTER + btnRadius;
    const offset = { x: touch.x - center, y: center - touch.y };
    if (eventType === "onDragStart") reached.current = angle;
    const next = followFinger(reached.current, cartesianToPolar(offset.x, offset.y), start);
    reached.current = next.angle;
    drag(next.angle, eventType !== "onDragEnd");
    report(eventType, next.progress, offset);
  };
  const step = (direction: 1 | -1) => {
    const next = stepLevel(level, direction);
    const nextAngle = angleOfLevel(next, start);
    drag(nextAngle, false);
    const place = polar2Canvas({ theta: degToRads(nextAngle), radius: OUTER - BAND / 2 }, { x: 0, y: 0 });
    report("onDragEnd", (next * ONE_CIRCLE_LAP) / 100, { x: place.x, y: -place.y });
  };

  const handle = (
    <>
      <Handle
        angle={angle}
        btnRadius={btnRadius}
        indicatorColor={props.indicatorColor}
        onEnd={follow("onDragEnd")}
        onMove={follow("onDrag")}
        onStart={follow("onDragStart")}
        progress={progressAt(angle, start)}
        scrollViewRef={scrollViewRef}
      />
      <ValueStepper
        name={spokenLabel(props) ?? translate("deepTiles.light.brightness")}
        onStep={step}
        style={styles.stepper}
        value={level}
      />
    </>
  );
  return <Dial {...props} angle={angle} band={BAND} handle={handle} />;
}

interface DialProps extends SliderRingProps {
  angle: number;
  /** The ring's width. */
  band: number;
  handle?: ReactNode;
}

function Dial(props: DialProps) {
  const { angle, band, handle, btnRadius = 15, startPosition = "bottom", onPress, children } = props;
  const { cm } = useTheme();
  const start = START_ANGLES[startPosition];
  const color = props.color ?? cm.accent.onaccent2;
  const center = OUTER + btnRadius;
  const inner = OUTER - band;
  const size = { width: 2 * center, height: 2 * center };
  const middle = { top: center - inner, left: center - inner, width: 2 * inner, height: 2 * inner };
  return (
    <DragCanvas style={size}>
      <Svg {...size} pointerEvents="none">
        <Circle cx={center} cy={center} r={OUTER} fill={props.accentColor ?? cm.surfacecontainer} />
        <Circle cx={center} cy={center} r={inner} fill={cm.surface} />
        <Path d={levelPath(angle, start, center, band)} fill="none" stroke={color} strokeWidth={band} />
        {handle && (
          <Rect
            x={center - 1}
            y={center + inner}
            width={2}
            height={band}
            fill={angle === start ? color : cm.surface}
          />
        )}
      </Svg>
      {onPress && (
        <Touchable
          // What lies in the middle is the button for everybody else.
          accessible={false}
          accessibilityRole="none"
          activeOpacity={1}
          focusable={false}
          onPress={onPress}
          style={[styles.middle, middle, { borderRadius: inner, pointerEvents: "auto" }]}
          testID="sliderTouchable"
        />
      )}
      {handle}
      <View style={[styles.middle, middle]}>{children}</View>
    </DragCanvas>
  );
}

/** The line along which the level is drawn, clockwise from the start. */
function levelPath(angle: number, start: number, center: number, band: number): string {
  const radius = OUTER - band / 2;
  const at = (degrees: number) => {
    const { x, y } = polar2Canvas({ theta: degToRads(degrees), radius }, { x: center, y: center });
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  const isLarge = progressAt(angle, start) > HALF_CIRCLE_LAP ? 1 : 0;
  return `M ${at(start)} A ${radius} ${radius} 0 ${isLarge} 1 ${at(angle)}`;
}

interface HandleProps {
  angle: number;
  progress: number;
  btnRadius: number;
  indicatorColor?: string;
  onStart: (point: Point) => void;
  onMove: (point: Point) => void;
  onEnd: (point: Point) => void;
  scrollViewRef?: ScrollViewRef;
}

/** A line across the ring. It can be taken anywhere along its length. */
function Handle({ angle, progress, btnRadius, indicatorColor, ...drag }: HandleProps) {
  const { cm, timing } = useTheme();
  const isCovered = progress > COVERED;
  const [cover] = useState(() => new Animated.Value(isCovered ? 0 : 1));
  useEffect(() => {
    const fade = moveTo(cover, isCovered ? 0 : 1, { duration: timing.quick, onScript: true });
    fade.start();
    return () => fade.stop();
  }, [cover, isCovered, timing]);

  const center = OUTER + btnRadius;
  const radius = OUTER - BAND / 2;
  const theta = degToRads(angle);
  useDragArea({
    ...drag,
    maxY: 2 * center,
    contains: ({ x, y }) => {
      const right = x - center;
      const up = center - y;
      const along = right * Math.cos(theta) + up * Math.sin(theta);
      const beside = up * Math.cos(theta) - right * Math.sin(theta);
      return Math.hypot(Math.max(Math.abs(along - radius) - BAND / 2 + btnRadius, 0), beside) <= btnRadius;
    },
  });

  // Ahead of a low level, where the line can be seen, and within a higher one.
  const lead = isCovered ? -5 : COVERED - 1 - progress;
  const { x, y } = polar2Canvas({ theta: theta - lead / radius, radius }, { x: center, y: center });
  return (
    <Animated.View
      style={[
        styles.handle,
        {
          backgroundColor: cover.interpolate({
            inputRange: [0, 1],
            outputRange: [indicatorColor ?? cm.accent.onaccent2, cm.onsurfacevariant],
          }),
          transform: [
            { translateX: x - BAND / 2 },
            { translateY: y - 0.6 },
            { rotate: `${lead / radius - theta}rad` },
          ],
        },
      ]}
    />
  );
}
