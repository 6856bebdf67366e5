/*
 * Draws the disc in the middle of a ring, filled from the bottom up to a level that a finger sets
 * by moving up or down, either one for the whole disc or one for each half. Both sliders settle
 * their colours and put their levels into the same frame, sized by the ring around. A level turns
 * a touch on the canvas into a line counted from the disc's upper edge and a percentage counted
 * from its lower edge. `useFill` gets both conversions, and its drag handlers go on to
 * `useDragArea`. The dual slider adds the side to each report.
 */
import type { ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../../icon/Icon";
import { Shadow } from "../../shadow/Shadow";
import { Text } from "../../text/Text";
import { CenterLines } from "../CenterLines";
import { useDragArea } from "../DragCanvas";
import { useFill } from "../useFill";
import { ValueStepper } from "../ValueStepper";
import { getNormalizedHeight, normalizePercentage, OUTER_BORDER_WIDTH } from "./geometry";
import { Piece, useRingGeometry } from "./SvgContainer";

/**
 * One slide as the caller hears of it: `onSlideStart`, `onSlide` and `onSlideEnd` of `useFill` are
 * passed on under these names.
 */
type SlidePhase = "start" | "drag" | "stop";
type Side = "left" | "right";

interface SliderLook {
  /** Raises the disc. */
  pressable?: boolean;
  borderColor?: string;
  /** Of what is filled. */
  backgroundColor?: string;
  /** Puts a dot of this colour before the last line. */
  bulletColor?: string;
  /** The lowest level that a finger can set. */
  minValue?: number;
  scrollViewRef?: ScrollViewRef;
}

export interface SingleSliderCenterUiV2Props extends SliderLook {
  /** In percent. */
  value?: number;
  /**
   * The level is in percent from the bottom, rounded to two digits where it comes from a touch.
   */
  onValueChange?: (value: number, phase: SlidePhase) => void;
  /** What was reported last. The slider knows by itself when it is held, so it may be left out. */
  event?: string;
  topContent?: string;
  centerContent?: ReactNode;
  /** The level, unless given. */
  bottomContent?: string;
}

interface SideConfig {
  /**
   * Also the name of this half for screen readers.
   */
  topContent: string;
  centerContent?: IconName;
  /** Shown instead of the level. */
  bottomContent?: number;
}

export interface DualSliderCenterUiV2Props extends SliderLook {
  leftValue?: number;
  rightValue?: number;
  leftConfig: SideConfig;
  rightConfig: SideConfig;
  onValueChange?: (value: number, phase: SlidePhase, side: Side) => void;
  /** As `event` of the single slider. */
  leftEvent?: string;
}

/** How much of the content shows while the finger is down. */
const DIMMED = 0.7;
/**
 * Added to the line's own offset, so the grip hangs just below the edge of the fill: with the line
 * at 41.75 its top is at 44.25.
 */
const GRIP_GAP = 2.5;

const styles = StyleSheet.create({
  border: { borderWidth: OUTER_BORDER_WIDTH },
  disc: { flex: 1, flexDirection: "row", overflow: "hidden" },
  level: { flex: 1, overflow: "hidden", alignItems: "center" },
  shade: { position: "absolute", top: 0, left: 0, right: 0, height: "100%", opacity: 0.3 },
  grip: { position: "absolute", top: GRIP_GAP, width: 20, height: 3, borderRadius: 1.5 },
  lines: { flex: 1, alignSelf: "stretch", alignItems: "center", justifyContent: "space-evenly" },
  // A half is narrow at the top and the bottom.
  halfLines: { justifyContent: "center", gap: 8 },
  line: { textAlign: "center" },
  divider: { width: 5 },
});

/** A level in the middle of a ring, drawn up and down anywhere on the disc. */
export function SingleSliderCenterUiV2(props: SingleSliderCenterUiV2Props) {
  const { value = 0, topContent, centerContent, bottomContent, bulletColor, borderColor } = props;
  const { cm } = useTheme();
  // Settled before the text colour, which has to contrast with what is really drawn, and passed on
  // after the spread props so that it wins over the one given.
  const backgroundColor = props.backgroundColor || cm.neutral.neutral1;
  const color = getColorContrast(backgroundColor);
  return (
    <SliderDisc {...props} backgroundColor={backgroundColor} borderColor={borderColor ?? cm.scrim.onsurface}>
      <Level
        {...props}
        color={color}
        name={topContent || translate("deepTiles.light.brightness")}
        text={bottomContent}
        value={value}
      >
        {(level) => (
          <CenterLines
            bottomContent={bottomContent ?? formatPercent(level)}
            bulletColor={bulletColor}
            color={color}
            topContent={topContent}
          >
            {centerContent}
          </CenterLines>
        )}
      </Level>
    </SliderDisc>
  );
}

/** Two levels side by side. */
export function DualSliderCenterUiV2(props: DualSliderCenterUiV2Props) {
  const { leftValue = 0, rightValue = 0, leftConfig, rightConfig, onValueChange, bulletColor } = props;
  const { cm, iconSizes } = useTheme();
  const { neutral1, neutral2, neutral9 } = cm.neutral;
  const backgroundColor = props.backgroundColor || neutral1;
  const color = getColorContrast(backgroundColor, neutral1, neutral9);
  // `onValueChange` has to follow the spread props: the caller's own handler expects a side as its
  // third argument, which a level doesn't know. `minValue` and `scrollViewRef` reach both halves
  // through the spread.
  const half = (side: Side, value: number, { topContent, centerContent, bottomContent }: SideConfig) => (
    <Level
      {...props}
      color={color}
      name={topContent}
      onValueChange={(level, phase) => onValueChange?.(level, phase, side)}
      side={side}
      value={value}
    >
      {(level) => (
        <>
          <Text preset="finePrint" style={[styles.line, { color }]} text={topContent} version={2} />
          {centerContent && (
            <Icon accent={cm.onsurfacevariant} color={color} name={centerContent} size={iconSizes.sizes[2]} />
          )}
          <CenterLines
            bottomContent={
              bottomContent ? String(Math.round(bottomContent)) : formatPercent(Math.round(level))
            }
            bulletColor={bulletColor}
            color={color}
          />
        </>
      )}
    </Level>
  );
  return (
    <SliderDisc {...props} backgroundColor={backgroundColor} borderColor={props.borderColor ?? neutral2}>
      {half("left", leftValue, leftConfig)}
      <View style={[styles.divider, { backgroundColor: props.borderColor }]} />
      {half("right", rightValue, rightConfig)}
    </SliderDisc>
  );
}

function SliderDisc(props: SliderLook & { children: ReactNode }) {
  const { pressable, borderColor, backgroundColor, children } = props;
  const { centerOfSvg, innerRadius } = useRingGeometry();
  // The border counts as part of this size, so the content inside is narrower by
  // `OUTER_BORDER_WIDTH` on each side: an inner radius of 93.5 leaves 83.5. `Level` reckons with
  // the same difference, and the two have to stay in step.
  const size = 2 * innerRadius;
  const disc = (
    <View style={[styles.border, { width: size, height: size, borderRadius: innerRadius, borderColor }]}>
      <View style={[styles.disc, { backgroundColor, borderRadius: innerRadius - OUTER_BORDER_WIDTH }]}>
        {children}
      </View>
    </View>
  );
  return (
    <Piece size={size} x={centerOfSvg} y={centerOfSvg}>
      {pressable ? (
        <Shadow preset="full" radius={innerRadius}>
          {disc}
        </Shadow>
      ) : (
        disc
      )}
    </Piece>
  );
}

interface LevelProps {
  value: number;
  minValue?: number;
  onValueChange?: (value: number, phase: SlidePhase) => void;
  /** Without, it takes the whole disc. */
  side?: Side;
  color: string;
  name: string;
  text?: string;
  scrollViewRef?: ScrollViewRef;
  /**
   * Called with the level that `useFill` holds, not with `value`, so the text goes with the
   * slider's own state.
   */
  children: (level: number) => ReactNode;
}

/** What a finger moves is moved without drawing anything anew. */
function Level(props: LevelProps) {
  const { value, minValue = 1, onValueChange, side, color, name, text, scrollViewRef, children } = props;
  const { cm } = useTheme();
  const { centerOfSvg, innerRadius } = useRingGeometry();
  const innerContentRadius = innerRadius - OUTER_BORDER_WIDTH;
  const height = 2 * innerContentRadius;
  // Both results come from one clamped touch, but only the percentage heeds `minValue`. With a
  // minimum of 1, a finger at the lower edge takes the line all the way down while the level stays
  // at 1.
  const touchAt = (yCoord: number) =>
    getNormalizedHeight({ yCoord, innerContentRadius, centerOfSvg, minValue });
  const { level, line, opacity, grip, drag, step } = useFill({
    value,
    minValue,
    // The reverse of a touch: in a disc 167 high, level 75 puts the line at 41.75 from the top,
    // level 100 at 0 and level 0 at 167.
    lineOf: (wanted) => (height * (100 - wanted)) / 100,
    lineAt: (y) => touchAt(y).value,
    // Touches count from the top and levels from the bottom, hence the turn: 41.75 of 167 is 25
    // percent down, which is level 75.
    levelAt: (y) => normalizePercentage(touchAt(y).percentage, 2),
    dimmed: DIMMED,
    onSlideStart: (report) => onValueChange?.(report.value, "start"),
    onSlide: (report) => onValueChange?.(report.value, "drag"),
    onSlideEnd: (report) => onValueChange?.(report.value, "stop"),
  });
  useDragArea({
    ...drag,
    // Tested in canvas coordinates, without the border. The halves never both claim a touch: one
    // exactly on the middle line belongs to the right.
    contains: ({ x, y }) =>
      Math.hypot(x - centerOfSvg, y - centerOfSvg) <= innerContentRadius &&
      (side === undefined || (side === "left") === x < centerOfSvg),
    maxY: centerOfSvg + height,
    scrollViewRef,
  });
  // The shade is as high as the disc and moved up by what is filled, so its lower edge lies on the
  // line and it darkens only the empty part above. At level 100 it is wholly outside, where
  // `overflow` cuts it off.
  return (
    <View style={styles.level}>
      <Animated.View
        style={[
          styles.shade,
          {
            backgroundColor: cm.neutral.neutral9,
            transform: [{ translateY: Animated.subtract(line, height) }],
          },
        ]}
      />
      <Animated.View style={[styles.lines, side && styles.halfLines, { opacity }]}>
        {children(level)}
      </Animated.View>
      <Animated.View
        style={[styles.grip, { backgroundColor: color, opacity: grip, transform: [{ translateY: line }] }]}
      />
      <ValueStepper min={minValue} name={name} onStep={step} text={text} value={level} />
    </View>
  );
}
