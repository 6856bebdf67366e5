/*
 * Puts an area or bars into the common chart frame. Each chart computes its path from the points,
 * the step between them and the range of the y axis, then hands its props on to `BaseChart`. The
 * path goes in as children, which replace any children the caller passed.
 */
import { Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { BaseChart, type ChartProps } from "./BaseChart";
import {
  areaPaths,
  barsPath,
  ChartVariant,
  type DataPoint,
  DEFAULT_LINE_WIDTH,
  DEFAULT_X_TICKS_NUMBER,
  rangeOf,
  SVG_DEFAULT_SIZE,
  stepBetween,
} from "./geometry";

export interface BarChartProps<Point extends DataPoint = DataPoint> extends ChartProps<Point> {
  /** Three quarters of a cell by default. */
  barWidth?: number;
}

/** The way between two points of the plot. */
const plotStep = ({
  data,
  xTicksNumber = DEFAULT_X_TICKS_NUMBER,
}: Pick<ChartProps, "data" | "xTicksNumber">) => stepBetween(SVG_DEFAULT_SIZE, data.length, xTicksNumber + 1);

/**
 * The area is filled without a stroke and the outline is stroked without a fill, so the line
 * follows the values alone.
 */
function AreaChart<Point extends DataPoint>(props: ChartProps<Point>) {
  const { cm } = useTheme();
  // The default is resolved here for the plot and again in `BaseChart` for target and tooltip.
  // Both must name the same colour, or the parts of one chart would differ.
  const { color = cm.accent.accent3, data, yAxis } = props;
  const { outline, area } = areaPaths(data, plotStep(props), rangeOf(yAxis));
  return (
    <BaseChart {...props}>
      <Path d={area} fill={color} fillOpacity={0.4} />
      <Path d={outline} fill="none" stroke={color} strokeWidth={DEFAULT_LINE_WIDTH} />
    </BaseChart>
  );
}

function VerticalBarChart<Point extends DataPoint>(props: BarChartProps<Point>) {
  const { cm } = useTheme();
  const { color = cm.accent.accent3, data, yAxis, barWidth } = props;
  // `variant` stands after the spread, so a caller can't override it; it makes the frame centre
  // the tooltip on the bar. An undefined `barWidth` leaves the width to `barsPath`.
  return (
    <BaseChart {...props} variant={ChartVariant.VERTICAL_BAR}>
      <Path d={barsPath(data, plotStep(props), rangeOf(yAxis), barWidth)} fill={color} fillOpacity={0.8} />
    </BaseChart>
  );
}

/** No page shows one. */
export const Chart = {
  /** Only the frame, around any children. */
  Default: BaseChart,
  Area: AreaChart,
  Bar: VerticalBarChart,
};
