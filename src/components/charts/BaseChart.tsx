/*
 * Draws what charts have in common and lets the plot come in as children. The y axis labels set
 * the range by which target and tooltip are placed. A touch is turned into a cell, kept as state,
 * and the tooltip for that cell is drawn on the next render. Inside the SVG, order is depth: the
 * grid lies at the bottom, the plot above it, and the tooltip comes last so that it can cover the
 * rest.
 */
import { type ReactElement, type ReactNode, useState } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import Svg, { Line } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { Grid, XAxis, type XAxisProps, YAxis } from "./Axes";
import { ChartTooltip, type ChartTooltipProps } from "./ChartTooltip";
import {
  ChartVariant,
  canvas2graph,
  cellAt,
  type DataPoint,
  DEFAULT_LINE_WIDTH,
  DEFAULT_X_TICKS_NUMBER,
  DEFAULT_Y_TICKS_NUMBER,
  rangeOf,
  SVG_DEFAULT_SIZE,
  stepBetween,
  viewOf,
} from "./geometry";

export interface ChartProps<Point extends DataPoint = DataPoint> {
  /**
   * Points are placed by their index along x; the tooltip reads just `y`.
   */
  data: readonly Point[];
  xAxis: readonly (string | number)[];
  /** From the value at the lower edge to that at the upper one. */
  yAxis: readonly number[];
  color?: string;
  /** Drawn as a dashed line; 0 counts as none. */
  target?: number;
  /** An element whose properties configure the tooltip of a point. */
  tooltipComponent?: (point: Point | { x: number; y: number }) => ReactElement<ChartTooltipProps>;
  /**
   * Also used for the values that a screen reader reads out, but not for the y axis, which has
   * `yFormatLabel`.
   */
  tooltipLabelFormat?: (value: number) => string;
  variant?: ChartVariant;
  /**
   * The width on the screen. The plot is still computed in canvas units, and the view box maps one
   * to the other.
   */
  width?: number;
  /** An element whose properties replace those of the x axis. */
  xAxisComponent?: ReactElement<XAxisProps>;
  /** Cells along x. */
  xTicksNumber?: number;
  /** Lines across. */
  yTicksNumber?: number;
  yFormatLabel?: (value: number) => string;
  /** The plot. */
  children?: ReactNode;
}

const SIDE = SVG_DEFAULT_SIZE;

const styles = StyleSheet.create({
  box: { width: "100%", height: SIDE, alignItems: "center", justifyContent: "center" },
  // Touches are measured from the drawing's edge, not from that of a line or a label in it.
  drawing: { height: SIDE, pointerEvents: "box-only" },
});

/**
 * Turns 12.5 into "12.50".
 */
const toDecimals = (value: number) => value.toFixed(2);

/** The frame of every chart: grid, axes, target, and a tooltip where the plot is touched. */
export function BaseChart<Point extends DataPoint>(props: ChartProps<Point>) {
  const { cm } = useTheme();
  const {
    data,
    xAxis,
    yAxis,
    color = cm.accent.accent3,
    target,
    width = SIDE,
    xTicksNumber = DEFAULT_X_TICKS_NUMBER,
    yTicksNumber = DEFAULT_Y_TICKS_NUMBER,
    tooltipLabelFormat: format = toDecimals,
  } = props;
  // Undefined while nothing is selected. No handler clears it on release, so the tooltip stays
  // after the finger is lifted.
  const [cell, setCell] = useState<number>();
  const { min, max } = rangeOf(yAxis);
  const view = viewOf(width);
  const step = stepBetween(SIDE, data.length, xAxis.length, xTicksNumber + 1);
  // Stays undefined without a target. The check before drawing compares with undefined, because a
  // target at the upper edge may have a y of 0.
  const targetY = target ? canvas2graph(0, target, min, max).y : undefined;

  // Serves both the start and the move of a touch, so the tooltip follows a dragging finger.
  // `locationX` is in screen units, which is why the width is passed along.
  const select = ({ nativeEvent }: GestureResponderEvent) =>
    setCell(cellAt(nativeEvent.locationX, width, step));

  // Builds the tooltip of the selected cell, or nothing before the first touch and after one
  // beside the plot.
  const tooltip = () => {
    if (cell === undefined) return null;
    // May be undefined, as there can be more cells than points. `yValue` is then undefined too,
    // and the tooltip shows its line without dot or label.
    const point = data[cell];
    // A bar stands in the middle of its cell, and a single point is treated the same way. With a
    // step of 40, cell 2 is marked at 100 for bars and at 80 otherwise.
    const isCentred = props.variant === ChartVariant.VERTICAL_BAR || data.length === 1;
    const place = {
      totalGridWidth: width,
      xValue: step * (isCentred ? cell + 0.5 : cell),
      yValue: point && canvas2graph(0, point.y, min, max).y,
    };
    return props.tooltipComponent ? (
      <ChartTooltip {...place} {...props.tooltipComponent(point ?? { x: 0, y: 0 }).props} />
    ) : (
      <ChartTooltip {...place} color={color} label={format(point?.y ?? 0)} />
    );
  };

  // The drawing claims touches both at their start and on a move. To a screen reader it is one
  // image whose label lists the values in order, since the shapes inside have no words. Grid and x
  // axis get one tick more than `xTicksNumber`, because that prop counts the cells between the
  // lines.
  return (
    <SafeAreaView>
      <View style={[styles.box, { backgroundColor: cm.surface }]}>
        <View
          accessible
          accessibilityLabel={data.map((point) => format(point.y)).join(", ")}
          accessibilityRole="image"
          onMoveShouldSetResponder={() => true}
          onResponderGrant={select}
          onResponderMove={select}
          onStartShouldSetResponder={() => true}
          style={[styles.drawing, { width }]}
        >
          <Svg
            width={width}
            height={SIDE}
            viewBox={`${view.x} ${view.y} ${view.width} ${view.height}`}
            preserveAspectRatio="xMinYMin meet"
          >
            <Grid xTicks={xTicksNumber + 1} yTicks={yTicksNumber} />
            {props.children}
            {targetY !== undefined && (
              <Line
                x1={0}
                x2={SIDE}
                y1={targetY}
                y2={targetY}
                stroke={color}
                strokeWidth={DEFAULT_LINE_WIDTH}
                strokeDasharray={[3, 3]}
              />
            )}
            {props.xAxisComponent ? (
              <XAxis {...props.xAxisComponent.props} />
            ) : (
              <XAxis data={data} labels={xAxis} ticksNumber={xTicksNumber + 1} y={SIDE} />
            )}
            <YAxis
              formatLabel={props.yFormatLabel}
              labels={yAxis}
              target={target}
              targetColor={color}
              x={SIDE}
            />
            {tooltip()}
          </Svg>
        </View>
      </View>
    </SafeAreaView>
  );
}
