import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { isColorBright } from "@/core/colors";
import { cartesian2Polar, degToRads, type Point, polar2Canvas, radiansToDeg } from "@/core/geometry";
import type { ScrollViewRef } from "@/platform/scroll";
import { DragCanvas } from "./DragCanvas";
import { DEFAULT_DRAG_CIRCLE_SIZE, RING_SIDE } from "./ringSizes";
import { sectorPath } from "./sectorPath";

interface RingSizes {
  /** The ring's diameter. */
  dialRadius?: number;
  /** Of the line around the ring. */
  dialBorderWidth?: number;
  /** The diameter of what lies in the middle. */
  centerDialRadius?: number;
}

export interface SegmentedRingProps extends RingSizes {
  /** One for each segment: whether it is the chosen one, or on. */
  values?: readonly boolean[];
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  middle: { position: "absolute", alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
});

/** Equal pieces, clockwise; the middle of the first one lies at `first`, in degrees clockwise from three o'clock. */
export class SegmentLayout {
  readonly center: number;
  readonly outer: number;
  readonly inner: number;
  readonly #width: number;

  constructor(
    readonly count: number,
    readonly first: number,
    { dialRadius = RING_SIDE, dialBorderWidth = 0, centerDialRadius = DEFAULT_DRAG_CIRCLE_SIZE }: RingSizes,
  ) {
    this.outer = dialRadius / 2;
    this.inner = centerDialRadius / 2;
    this.center = this.outer + dialBorderWidth;
    this.#width = 360 / count;
  }

  pathOf(index: number): string {
    const start = this.first + (index - 0.5) * this.#width;
    return sectorPath({
      // The ends of a whole circle would fall together.
      startAngle: -degToRads(start),
      endAngle: -degToRads(start + Math.min(this.#width, 359.99)),
      outerRadius: this.outer,
      innerRadius: this.inner,
      center: this.center,
    });
  }

  middleOf(index: number): Point {
    const theta = -degToRads(this.first + index * this.#width);
    return polar2Canvas({ theta, radius: (this.inner + this.outer) / 2 }, { x: this.center, y: this.center });
  }

  fromCenter({ x, y }: Point) {
    return cartesian2Polar({ x: x - this.center, y: y - this.center });
  }

  indexAt(point: Point): number {
    const steps = Math.round((radiansToDeg(this.fromCenter(point).theta) - this.first) / this.#width);
    return ((steps % this.count) + this.count) % this.count;
  }
}

interface DialProps extends Pick<RingSizes, "dialBorderWidth"> {
  layout: SegmentLayout;
  /** One for each segment. */
  colors: readonly string[];
  /** The width of the line around a segment. */
  line: number;
  /** What takes the finger. */
  controls: ReactNode;
  /** Lies in the middle. */
  children: ReactNode;
}

/** A ring of segments around a middle. */
export function SegmentDial({ layout, colors, line, dialBorderWidth = 0, controls, children }: DialProps) {
  const { cm } = useTheme();
  const { center, inner } = layout;
  const size = { width: 2 * center, height: 2 * center };
  // White light lies on a white page.
  const isBright = colors.some((color) => isColorBright(color));
  const middle = { top: center - inner, left: center - inner, width: 2 * inner, height: 2 * inner };
  return (
    <DragCanvas style={size}>
      <Svg {...size} pointerEvents="none">
        {dialBorderWidth > 0 && <Circle cx={center} cy={center} r={center} fill={cm.outlinevariant} />}
        {colors.map((color, index) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place.
            key={index}
            d={layout.pathOf(index)}
            fill={color}
            stroke={isBright ? cm.neutral.neutral3 : cm.surface}
            strokeWidth={isBright ? 1 : line}
          />
        ))}
        <Circle cx={center} cy={center} r={inner} fill={cm.surface} />
      </Svg>
      {controls}
      <View style={[styles.middle, middle]}>{children}</View>
    </DragCanvas>
  );
}
