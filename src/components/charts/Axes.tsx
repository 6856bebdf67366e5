/*
 * Draws the grid and the two axes of a chart as SVG elements. The parts place themselves in canvas
 * units, with y growing downwards, and get their distances from `stepBetween`. Texts are ordinary
 * views inside a `ForeignObject`, each in a measured box. Grid and axes are memoized, so they
 * render again only when a prop or the theme changes; arrays are compared by identity.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ForeignObject, G, Line } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { Text, type TextProps } from "../text/Text";
import {
  canvas2graph,
  type DataPoint,
  DEFAULT_X_TICKS_NUMBER,
  DEFAULT_Y_TICKS_NUMBER,
  placeLabels,
  SVG_DEFAULT_SIZE,
  stepBetween,
  TEXT_HEIGHT,
  TEXT_WIDTH,
} from "./geometry";

const DASHES = [3, 3];
const LABEL_GAP = 5;

const styles = StyleSheet.create({
  centred: { alignItems: "center", paddingHorizontal: 2 },
  ends: { flexDirection: "row", justifyContent: "space-between" },
  beside: { paddingLeft: LABEL_GAP },
});

/**
 * Indices to map over: 3 gives 0, 1, 2, and 0 gives nothing to draw.
 */
const count = (length: number) => Array.from({ length }, (_, index) => index);

interface GridProps {
  height?: number;
  width?: number;
  /** Lines up and down. */
  xTicks?: number;
  /** Lines across. */
  yTicks?: number;
}

export const Grid = memo(function Grid({
  height = SVG_DEFAULT_SIZE,
  width = SVG_DEFAULT_SIZE,
  xTicks = DEFAULT_X_TICKS_NUMBER,
  yTicks = DEFAULT_Y_TICKS_NUMBER,
}: GridProps) {
  const { cm } = useTheme();
  const look = { stroke: cm.outlinevariant, strokeWidth: 1, strokeDasharray: DASHES };
  return (
    <>
      {count(yTicks).map((tick) => {
        // Counted from the lower edge upwards, so tick 0 lies at `height`.
        const y = height - tick * stepBetween(height, yTicks);
        return <Line key={`across ${tick}`} x1={0} x2={width} y1={y} y2={y} {...look} />;
      })}
      {count(xTicks).map((tick) => {
        const x = tick * stepBetween(width, xTicks);
        return <Line key={`up ${tick}`} x1={x} x2={x} y1={height} y2={0} {...look} />;
      })}
    </>
  );
});

/** A text on the canvas. Its room is measured out, so it doesn't grow with the phone's text size. */
function Label(props: Pick<TextProps, "preset" | "style"> & { children: string | number }) {
  return <Text version={2} allowFontScaling={false} numberOfLines={1} {...props} />;
}

export interface XAxisProps {
  /** Only the number of entries counts. */
  data?: readonly DataPoint[];
  /**
   * One label is centred without a tick, two stand at the ends of the axis, and other numbers are
   * spread over the positions.
   */
  labels?: readonly (string | number)[];
  /** Positions along the axis. */
  ticksNumber?: number;
  width?: number;
  x?: number;
  y?: number;
}

/**
 * Starts at 0 of the surrounding group, which is the axis itself, and reaches down through the
 * height of the labels.
 */
function Tick({ x }: { x: number }) {
  const { cm } = useTheme();
  return (
    <Line
      x1={x}
      x2={x}
      y1={0}
      y2={TEXT_HEIGHT}
      stroke={cm.onsurfacevariant}
      strokeOpacity={0.3}
      strokeDasharray={DASHES}
    />
  );
}

/**
 * Places ticks and labels below the plot. The number of labels picks the layout, and `placeLabels`
 * assigns labels to positions in all cases but that of two.
 */
export const XAxis = memo(function XAxis({
  data = [],
  labels = [],
  ticksNumber = 0,
  width = SVG_DEFAULT_SIZE,
  x = 0,
  y = SVG_DEFAULT_SIZE,
}: XAxisProps) {
  const { cm } = useTheme();
  // `as const` keeps the preset a literal, which the type of `Label` requires.
  const look = { preset: "finePrint", style: { color: cm.onsurfacevariant } } as const;
  // The longest of the three sets the division: 2 points, 3 labels and 5 ticks make 5 positions.
  const positions = Math.max(data.length, labels.length, ticksNumber);
  const step = stepBetween(width, positions);

  // Two labels mark start and end. They share one box as wide as the plot and are pushed to its
  // sides, so their length doesn't matter for the positions.
  if (labels.length === 2) {
    return (
      <G x={x} y={y}>
        <Tick x={0} />
        <Tick x={SVG_DEFAULT_SIZE} />
        <ForeignObject x={0} y={LABEL_GAP} width={SVG_DEFAULT_SIZE} height={TEXT_HEIGHT}>
          <View style={styles.ends}>
            <Label {...look}>{labels[0]}</Label>
            <Label {...look}>{labels[1]}</Label>
          </View>
        </ForeignObject>
      </G>
    );
  }
  const isSingle = labels.length === 1;
  // A label gets the width of a step, or 10 units per character if that is more: "12:00" has at
  // least 50, even where the steps are 20. Without this, dense axes would cut their labels to one
  // narrow line.
  return (
    <G x={x} y={y}>
      {placeLabels(labels, positions).map(({ position, label }) => (
        <G key={position} x={step * position}>
          {!isSingle && <Tick x={0} />}
          <ForeignObject
            x={0}
            y={LABEL_GAP}
            width={isSingle ? SVG_DEFAULT_SIZE : Math.max(step, 10 * String(label).length)}
            height={TEXT_HEIGHT}
          >
            <View style={styles.centred}>
              <Label {...look}>{label}</Label>
            </View>
          </ForeignObject>
        </G>
      ))}
    </G>
  );
});

export interface YAxisProps {
  /** From the lower edge to the upper. */
  labels: readonly number[];
  /**
   * Applies to the target as well as to the labels.
   */
  formatLabel?: (value: number) => string;
  height?: number;
  /** Stands at its own height among the labels; 0 counts as none. */
  target?: number;
  targetColor?: string;
  x?: number;
  y?: number;
}

/**
 * Labels are spaced evenly by their index, whatever their values, while the target is placed by
 * its value between the first and the last label. The two agree when the labels rise in equal
 * steps, as in 0, 50, 100.
 */
export const YAxis = memo(function YAxis(props: YAxisProps) {
  const { labels, formatLabel = String, height = SVG_DEFAULT_SIZE, target, x = 0, y = 0 } = props;
  const { cm } = useTheme();
  // `middle` is the height on which the text is centred, hence the box begins half a text height
  // above it. A box 20 high around 100 begins at 90.
  const label = (value: number, middle: number, color: string, key: string) => (
    <ForeignObject key={key} x={0} y={middle - TEXT_HEIGHT / 2} width={TEXT_WIDTH} height={TEXT_HEIGHT}>
      <View style={styles.beside}>
        <Label preset="status" style={{ color }}>
          {formatLabel(value)}
        </Label>
      </View>
    </ForeignObject>
  );
  // `canvas2graph` answers for a canvas of the default size; the result is scaled to the actual
  // height. At half that size, a level of 100 becomes 50.
  const levelOf = (value: number) =>
    (canvas2graph(0, value, labels[0], labels[labels.length - 1]).y * height) / SVG_DEFAULT_SIZE;
  return (
    <G x={x} y={y}>
      {labels.map((value, index) =>
        label(value, height - index * stepBetween(height, labels.length), cm.onsurfacevariant, `${index}`),
      )}
      {target ? label(target, levelOf(target), props.targetColor ?? cm.primary.surface, "target") : null}
    </G>
  );
});
