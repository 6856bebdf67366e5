import { Animated, StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { isValidHex } from "@/core/colors";
import type { Point } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { Text } from "../text/Text";
import { DragCanvas, useDragArea } from "./DragCanvas";
import { DEFAULT_DRAG_CIRCLE_SIZE } from "./ringSizes";
import { type LevelReports, useFill } from "./useFill";
import { ValueStepper } from "./ValueStepper";

export interface Slide extends LevelReports {
  topContent?: string;
  centerContent?: IconName;
  /** In percent. A new one moves the level. */
  initialValue?: number;
}

/** The whole disc, or one half of it. */
type SlidePosition = "center" | "left" | "right";

interface DraggableSlideProps extends Slide {
  backgroundColor?: string;
  textColor?: string;
  position?: SlidePosition;
  scrollViewRef?: ScrollViewRef;
  /** Of the disc with its border. */
  size?: number;
}

/** The disc's border, on both sides together. */
export const BORDERS = 16;
const GRIP_WIDTH = 16;

const styles = StyleSheet.create({
  slide: { flex: 1, overflow: "hidden" },
  /** What is empty. */
  dim: { ...StyleSheet.absoluteFill, opacity: 0.7 },
  fill: { position: "absolute", top: 0, left: 0, right: 0, height: "200%" },
  grip: { position: "absolute", top: 2, width: GRIP_WIDTH, height: 2 },
  content: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "space-evenly" },
  /** The texts of a half keep off the round edge. */
  half: { paddingVertical: 12 },
  left: { paddingLeft: 12 },
  right: { paddingRight: 12 },
  line: { textAlign: "center" },
});

/** The level at a distance from the top of a track. */
export const convertValueToPercentage = (y: number, track: number): number =>
  Math.round((100 * (track - clamp(y, 0, track))) / track);

/** Whether a point of the slide lies on its disc, or on its half of one. */
function isOnSlide({ x, y }: Point, position: SlidePosition, size: number): boolean {
  const radius = (size - BORDERS) / 2;
  const isInside = (centerX: number) => Math.hypot(x - centerX, y - radius - BORDERS / 2) <= radius;
  return position === "right"
    ? x >= 0 && isInside(0)
    : isInside(radius) && (position === "center" || x <= radius);
}

/** One level in the middle of a ring, drawn up and down. */
export function DraggableSlide(props: DraggableSlideProps) {
  return (
    <DragCanvas style={styles.slide}>
      <SlideFill {...props} />
    </DragCanvas>
  );
}

function SlideFill(props: DraggableSlideProps) {
  const { topContent, centerContent, initialValue = 0, backgroundColor = "", position = "center" } = props;
  const { size = DEFAULT_DRAG_CIRCLE_SIZE, scrollViewRef } = props;
  const { cm, v2 } = useTheme();
  const height = size - BORDERS;
  // The finger holds the level a little below its line, and the track ends above the disc's foot.
  const grip = size / 10;
  const track = size - grip;
  const toTrack = (y: number) => y - grip / 2;
  const fill = useFill({
    ...props,
    value: initialValue,
    dimmed: 0.5,
    lineOf: (level) => height - (level * track) / 100,
    lineAt: (y) => height - track + toTrack(y),
    levelAt: (y) => convertValueToPercentage(toTrack(y), track),
  });
  useDragArea({
    ...fill.drag,
    contains: (point) => isOnSlide(point, position, size),
    maxY: size,
    scrollViewRef,
  });

  const isWhole = position === "center";
  const base = cm.accent.onaccent11;
  const fillColor = isValidHex(backgroundColor) ? backgroundColor : base;
  const color = props.textColor ?? base;
  const gripPlace = isWhole ? { left: size / 2 - GRIP_WIDTH } : { [position]: size / 4 - GRIP_WIDTH / 2 };
  const line = { transform: [{ translateY: fill.line }] };
  return (
    <>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: base }]} />
      <View style={[styles.dim, { backgroundColor: fillColor }]} />
      <Animated.View style={[styles.fill, line, { backgroundColor: fillColor }]} />
      <Animated.View
        style={[
          styles.content,
          position !== "center" && [styles.half, styles[position]],
          { opacity: fill.opacity },
        ]}
      >
        <Text
          version={2}
          preset={isWhole ? "subtitle" : "finePrint"}
          style={[styles.line, v2.typography.styles.semiBold, { color }]}
          text={topContent}
        />
        {centerContent && <Icon accent={base} color={color} name={centerContent} size={isWhole ? 48 : 24} />}
        <Text version={2} preset="status" style={{ color }} text={formatPercent(fill.level)} />
      </Animated.View>
      <Animated.View
        style={[styles.grip, gripPlace, line, { opacity: fill.grip, backgroundColor: cm.scrim.onsurface }]}
      />
      <ValueStepper
        name={topContent || translate("deepTiles.light.brightness")}
        onStep={fill.step}
        value={fill.level}
      />
    </>
  );
}
