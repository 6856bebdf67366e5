/*
 * Draws the mark of a selected point: a line down to the axis, a dot, and a box with the value.
 * Everything sits in a group moved to the point's x, so x is 0 at the point for all parts.
 * `ChartTooltip` decides what is visible and in which colours; `Box` finds room for the label
 * above or below the dot.
 */
import { StyleSheet, View } from "react-native";
import { Circle, ForeignObject, G, Line, Path, Rect } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { pickTextColorBasedOnBgColorAdvanced } from "@/core/colors";
import { Text } from "../text/Text";
import {
  BORDER_RADIUS,
  DEFAULT_LINE_WIDTH,
  POINTER_HEIGHT,
  POINTER_WIDTH,
  SVG_DEFAULT_SIZE,
  TOOLTIP_HEIGHT,
  TOOLTIP_WIDTH,
  tooltipOffset,
  viewOf,
} from "./geometry";

export interface ChartTooltipProps {
  /** Outside of the plot, nothing is drawn. */
  xValue?: number;
  /** Absent where there is no value: only the line shows then. */
  yValue?: number;
  label?: string;
  /**
   * Colours the line, the ring of the dot and the box.
   */
  color?: string;
  /** An empty text picks a colour that can be read on `color`. */
  textColor?: string;
  lineWidth?: number;
  width?: number;
  height?: number;
  /**
   * Used solely to find the box's offset from the point.
   */
  totalGridWidth?: number;
  /** Covers the plot behind the point. */
  showWhiteContrail?: boolean;
}

const SIDE = SVG_DEFAULT_SIZE;

const styles = StyleSheet.create({
  label: { flex: 1, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
});

/** Marks a point of the plot with a line, a dot and its value. */
export function ChartTooltip(props: ChartTooltipProps) {
  const { cm } = useTheme();
  // Defaults replace undefined but not an empty string. An empty `textColor` therefore survives to
  // the `||` below and gets a colour picked to suit `color`.
  const {
    xValue = 0,
    yValue,
    label,
    color = cm.accent.accent3,
    textColor = cm.accent.onaccent3,
    lineWidth = DEFAULT_LINE_WIDTH,
    width = TOOLTIP_WIDTH,
    height = TOOLTIP_HEIGHT,
    totalGridWidth = SIDE,
    showWhiteContrail = true,
  } = props;
  // Both edges still belong to the plot, so the first and the last point can be marked.
  if (xValue < 0 || xValue > SIDE) return null;

  // Compared with undefined and not tested for truth, because 0 is the y of the highest value. A
  // negative y lies above the plot and gets no dot or box.
  const isMarked = yValue !== undefined && yValue >= 0;
  // Without a value the line runs over the full height.
  const top = yValue ?? 0;
  // The cover comes first, so that line, dot and box are painted over it. It reaches from the
  // point to the right edge: on a canvas of 300, a point at 200 leaves a width of 100.
  return (
    <G x={xValue}>
      {showWhiteContrail && (
        <Rect
          x={0}
          y={0}
          width={SIDE - xValue}
          height={SIDE}
          fill={isMarked ? cm.scrim.inverse : cm.surface}
          fillOpacity={isMarked ? 1 : 0.5}
        />
      )}
      <Line x1={0} x2={0} y1={top} y2={SIDE} stroke={color} strokeWidth={lineWidth} />
      {isMarked && (
        <>
          <Circle cx={0} cy={top} r={DEFAULT_LINE_WIDTH} fill={cm.surfacecontainerlow} />
          <Circle cx={0} cy={top} r={DEFAULT_LINE_WIDTH} fill="none" stroke={color} strokeWidth={lineWidth} />
          <Box
            color={color}
            height={height}
            label={label}
            left={tooltipOffset(xValue, width, totalGridWidth)}
            pointY={top}
            textColor={
              textColor ||
              pickTextColorBasedOnBgColorAdvanced(color, cm.neutral.neutral1, cm.neutral.neutral9)
            }
            width={width}
          />
        </>
      )}
    </G>
  );
}

interface BoxProps {
  /**
   * Measured from the point, not from the canvas, since the group is already moved there.
   */
  left: number;
  width: number;
  height: number;
  /**
   * The centre of the dot.
   */
  pointY: number;
  color: string;
  textColor: string;
  label: string | undefined;
}

/**
 * The box goes above the dot unless its upper edge would leave the view. With a gap of 7, a height
 * of 30 and a view that starts at -10, a point at 20 would put it at -17; it moves below and
 * starts at 27.
 */
function Box({ left, width, height, pointY, color, textColor, label }: BoxProps) {
  // The distance from the dot's centre to the box: the dot's radius and the pointer, less 1 so
  // that the box overlaps the pointer and no seam shows.
  const gap = POINTER_HEIGHT + DEFAULT_LINE_WIDTH - 1;
  // Above the highest points there is no room on the canvas.
  const isBelow = pointY - gap - height < viewOf(SIDE).y;
  // As y grows downwards, 1 leads below the dot and -1 above it.
  const direction = isBelow ? 1 : -1;
  const top = isBelow ? pointY + gap : pointY - gap - height;
  // The pointer touches the dot's edge, one radius from its centre.
  const tip = pointY + direction * DEFAULT_LINE_WIDTH;
  const base = tip + direction * POINTER_HEIGHT;
  // The pointer is centred on x 0 and so stays at the point, while `left` can shift the box
  // sideways. The label comes after the box, or the fill would hide it.
  return (
    <>
      <Path d={`M0, ${tip} L${POINTER_WIDTH / 2}, ${base} H${-POINTER_WIDTH / 2} Z`} fill={color} />
      <Rect x={left} y={top} width={width} height={height} rx={BORDER_RADIUS} fill={color} />
      <ForeignObject x={left} y={top} width={width} height={height}>
        <View style={[styles.label, { width, height }]}>
          <Text
            version={2}
            allowFontScaling={false}
            numberOfLines={1}
            text={label}
            style={[styles.text, { color: textColor }]}
          />
        </View>
      </ForeignObject>
    </>
  );
}
