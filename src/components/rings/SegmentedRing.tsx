/*
 * Provides two rings of equal segments: `SegmentPicker`, where one colour is picked by dragging or
 * stepping, and `SegmentButtons`, where each segment is a button. Both build a `Layout`, the
 * single source of angles and radii, and give it to `Dial` for painting and to their controls for
 * hit testing. The controls, `Pick` or `Buttons`, are passed as elements and rendered inside
 * `DragCanvas`, where they call `useDragArea`. `Pick` keeps the index under the finger itself and
 * reports it through callbacks; `Buttons` keeps only the segment where a touch began and takes its
 * on/off look from `values`.
 */
import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { cartesian2Polar, degToRads, type Point, polar2Canvas, radiansToDeg } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { CenterSlider, type SliderEntry } from "./CenterSlider";
import { nameColor } from "./colorName";
import { DragCanvas, useDragArea } from "./DragCanvas";
import { DEFAULT_DRAG_CIRCLE_SIZE, RING_SIDE } from "./ringSizes";
import { sectorPath } from "./sectorPath";
import { useDraggedValue } from "./useDraggedValue";
import { ValueStepper } from "./ValueStepper";

interface RingSizes {
  /** The ring's diameter. */
  dialRadius?: number;
  /** Of the line around the ring. */
  dialBorderWidth?: number;
  /** The diameter of what lies in the middle. */
  centerDialRadius?: number;
}

interface SegmentedRingProps extends RingSizes {
  /** One for each segment: whether it is the chosen one, or on. */
  values?: readonly boolean[];
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

export interface PickedSegment {
  segmentColor: string;
  /** In kelvin. */
  degrees?: number;
}

type DragEvent = "onDragStart" | "onDrag" | "onDragEnd";

export interface SegmentReport {
  index: number;
  degrees?: number;
  hex: string;
  eventType: DragEvent;
  pickerType: "segment";
}

export interface SegmentPickerProps
  extends SegmentedRingProps,
    Partial<Record<DragEvent, (report: SegmentReport) => void>> {
  segments: readonly PickedSegment[];
  onValuesChange?: (values: boolean[]) => void;
  /** The first one is a slider in the middle. */
  sliders?: readonly SliderEntry[];
  /** The diameter of the mark on the chosen segment. */
  handlerSize?: number;
}

export interface ButtonSegment {
  label?: string;
  icon?: IconName;
  segmentColor: string;
  textColor: string;
  /** While the segment is on. */
  highlightState?: { segmentColor: string; textColor: string };
  onPress?: () => void;
}

export interface SegmentButtonsProps extends SegmentedRingProps {
  segments?: readonly ButtonSegment[];
  /** Each segment goes on and off by itself; otherwise at most one is on. */
  toggleButtons?: boolean;
}

const LINE = 2;
const WHITE = "#ffffff";
const ICON_SIZE = 28;

const styles = StyleSheet.create({
  middle: { position: "absolute", alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  mark: { position: "absolute", borderWidth: 2, pointerEvents: "none" },
  button: { position: "absolute", alignItems: "center", justifyContent: "center" },
  label: { textAlign: "center" },
});

/** Equal pieces, clockwise; the middle of the first one lies at `first`, in degrees clockwise from three o'clock. */
class Layout {
  readonly center: number;
  readonly outer: number;
  readonly inner: number;
  readonly #width: number;

  constructor(
    readonly count: number,
    readonly first: number,
    { dialRadius = RING_SIDE, dialBorderWidth = 0, centerDialRadius = DEFAULT_DRAG_CIRCLE_SIZE }: RingSizes,
  ) {
    // The sizes come in as diameters and are halved here. The border lies outside the ring: a
    // `dialRadius` of 300 with a border of 5 gives outer 150 and center 155, so the drawing is 310
    // wide.
    this.outer = dialRadius / 2;
    this.inner = centerDialRadius / 2;
    this.center = this.outer + dialBorderWidth;
    this.#width = 360 / count;
  }

  /**
   * A segment reaches half a width to either side of its middle: with four segments and `first` 0,
   * segment 0 runs from -45 to 45 degrees. The angles are negated because they count clockwise
   * here.
   */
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

  /**
   * The point halfway across the band. With inner 50, outer 150, center 150, `first` -90 and four
   * segments, index 1 lies at 0 degrees and radius 100, which is (250, 150).
   */
  middleOf(index: number): Point {
    const theta = -degToRads(this.first + index * this.#width);
    return polar2Canvas({ theta, radius: (this.inner + this.outer) / 2 }, { x: this.center, y: this.center });
  }

  fromCenter({ x, y }: Point) {
    return cartesian2Polar({ x: x - this.center, y: y - this.center });
  }

  /**
   * Rounding to the nearest middle gives each segment half a width on both sides. The double
   * remainder brings negative steps back into range: with four segments and `first` -90, nine
   * o'clock may be read as 180 or as -180 degrees, giving 3 or -1 steps, and both become index 3.
   * The distance from the centre plays no part.
   */
  indexAt(point: Point): number {
    const steps = Math.round((radiansToDeg(this.fromCenter(point).theta) - this.first) / this.#width);
    return ((steps % this.count) + this.count) % this.count;
  }
}

interface DialProps extends Pick<RingSizes, "dialBorderWidth"> {
  layout: Layout;
  /** One for each segment. */
  colors: readonly string[];
  /** The width of the line around a segment. */
  line: number;
  /** What takes the finger. */
  controls: ReactNode;
  /** Lies in the middle. */
  children: ReactNode;
}

/**
 * Paint order matters: the border is a full disc under the segments, and the inner disc is laid
 * over their inner edges. The drawing takes no touches, so they reach `controls`. The children lie
 * above the controls, but their container is `box-none` and lets touches beside them through to a
 * slider in the middle.
 */
function Dial({ layout, colors, line, dialBorderWidth = 0, controls, children }: DialProps) {
  const { cm } = useTheme();
  const { center, inner } = layout;
  const size = { width: 2 * center, height: 2 * center };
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
            stroke={cm.surface}
            strokeWidth={line}
          />
        ))}
        <Circle cx={center} cy={center} r={inner} fill={cm.surface} />
      </Svg>
      {controls}
      <View style={[styles.middle, middle]}>{children}</View>
    </DragCanvas>
  );
}

/** A ring of colours of which one is picked, with a finger that may wander over them. */
export function SegmentPicker(props: SegmentPickerProps) {
  const { segments, children, dialBorderWidth } = props;
  // The first colour is centred on three o'clock. `Pick` is left out for an empty list, since
  // `indexAt` would then take a remainder by zero and yield NaN.
  const layout = new Layout(segments.length, 0, props);
  return (
    <Dial
      colors={segments.map(({ segmentColor }) => segmentColor)}
      controls={segments.length > 0 && <Pick {...props} layout={layout} />}
      dialBorderWidth={dialBorderWidth}
      layout={layout}
      line={LINE}
    >
      {children}
    </Dial>
  );
}

const describe = ({ degrees, segmentColor }: PickedSegment) =>
  degrees === undefined ? nameColor(segmentColor) : `${degrees} K`;

/** All that changes under the finger. */
function Pick(props: SegmentPickerProps & { layout: Layout }) {
  const { segments, values = [], layout, scrollViewRef, sliders, handlerSize = RING_SIDE / 12 } = props;
  const { cm } = useTheme();
  // Only the first true entry counts; without one `picked` is -1 and `segments[picked]` is
  // undefined. As this state lives in `Pick`, a drag does not redraw the segments in `Dial`.
  const [picked, drag] = useDraggedValue(values.indexOf(true));

  // The common path for finger and stepper. The index is stored before any handler runs, marked as
  // still dragging unless this is the end. Only the end sends `onValuesChange`, with a new array
  // in which just the picked place is true, and `onDragEnd` follows it.
  const report = (eventType: DragEvent, index: number) => {
    const segment = segments[index];
    if (!segment) return;
    const { segmentColor: hex, degrees } = segment;
    const isEnd = eventType === "onDragEnd";
    drag(index, !isEnd);
    if (isEnd) props.onValuesChange?.(segments.map((_, place) => place === index));
    props[eventType]?.({ index, degrees, hex, eventType, pickerType: "segment" });
  };
  // Works by angle alone, so a finger that has wandered into the middle or off the ring still
  // picks the segment in its direction.
  const follow = (eventType: DragEvent) => (point: Point) => report(eventType, layout.indexAt(point));
  useDragArea({
    contains: (point) => {
      const { radius } = layout.fromCenter(point);
      return radius > layout.inner && radius <= layout.outer;
    },
    maxY: 2 * layout.center,
    onStart: follow("onDragStart"),
    onMove: follow("onDrag"),
    onEnd: follow("onDragEnd"),
    scrollViewRef,
  });

  const segment = segments[picked];
  const { x, y } = layout.middleOf(picked);
  // Computed even when nothing is picked, but drawn only if there is a segment.
  const mark = {
    top: y - handlerSize / 2,
    left: x - handlerSize / 2,
    width: handlerSize,
    height: handlerSize,
    borderRadius: handlerSize / 2,
    borderColor: getColorContrast(segment?.segmentColor || WHITE, cm.neutral.neutral1, cm.neutral.neutral9),
  };
  // A single segment with `degrees` makes the stepper speak of temperature; its text is still
  // chosen for each segment by `describe`.
  const isTemperature = segments.some(({ degrees }) => degrees !== undefined);
  return (
    <>
      {segment && <View style={[styles.mark, mark]} />}
      <ValueStepper
        max={segments.length}
        min={1}
        name={translate(
          isTemperature
            ? "deepTiles.ledStripPatternSelect.temperature"
            : "deepTiles.ledStripPatternSelect.colors",
        )}
        onStep={(direction) => {
          // Steps wrap around: with five segments, one forward from index 4 is (4 + 1 + 5) % 5 =
          // 0. With nothing picked, forward from -1 gives 0, but back must start from 0 to give 4,
          // as -1 would give 3.
          const from = picked < 0 && direction === -1 ? 0 : picked;
          // A step counts as a finished drag, so handlers get `onDragEnd` without a start before
          // it.
          report("onDragEnd", (from + direction + segments.length) % segments.length);
        }}
        text={segment ? describe(segment) : "–"}
        value={picked + 1}
      />
      {sliders && (
        <CenterSlider
          centerOfSvg={layout.center}
          innerRadius={layout.inner}
          scrollViewRef={scrollViewRef}
          sliders={sliders}
        />
      )}
    </>
  );
}

/** A ring of buttons. Which of them are on, only `values` says. */
export function SegmentButtons(props: SegmentButtonsProps) {
  const { segments = [], values = [], dialBorderWidth, children } = props;
  // Puts the middle of the first button at twelve o'clock.
  const layout = new Layout(segments.length, -90, props);
  return (
    <Dial
      colors={segments.map(
        (segment, index) => ((values[index] && segment.highlightState) || segment).segmentColor,
      )}
      controls={<Buttons {...props} layout={layout} />}
      dialBorderWidth={dialBorderWidth}
      layout={layout}
      line={2 * LINE}
    >
      {children}
    </Dial>
  );
}

/** A square button in each segment, which takes a finger beside it too. */
function Buttons(props: SegmentButtonsProps & { layout: Layout }) {
  // `toggleButtons` changes only the role told to screen readers. Keeping at most one button on is
  // up to whoever supplies `values`.
  const { segments = [], values = [], toggleButtons = false, layout } = props;
  const width = layout.outer - layout.inner;

  // Finds the segment for a touch in the band but outside the square button, which is as wide as
  // the band. The larger of the two axis distances tests the square: with a width of 100, a point
  // 60 across and 5 down from the middle is beside it, one 40 across is on it and is left to
  // `Touchable`.
  const segmentBeside = (point: Point): number | undefined => {
    const { radius } = layout.fromCenter(point);
    if (radius <= layout.inner || radius > layout.outer) return undefined;
    const index = layout.indexAt(point);
    const { x, y } = layout.middleOf(index);
    const isOnButton = Math.max(Math.abs(point.x - x), Math.abs(point.y - y)) <= width / 2;
    return isOnButton ? undefined : index;
  };
  // A ref is enough, as nothing drawn depends on it. Index 0 is a valid segment, so tests must
  // compare with undefined.
  const touched = useRef<number>(undefined);
  useDragArea({
    contains: (point) => segmentBeside(point) !== undefined,
    onStart: (point) => {
      touched.current = segmentBeside(point);
    },
    onEnd: (point) => {
      // The press counts only if the finger ends in the segment where it began; sliding onto
      // another one cancels it.
      const index = layout.indexAt(point);
      if (index === touched.current) segments[index]?.onPress?.();
    },
  });

  return segments.map((segment, index) => {
    const { label, icon, onPress, highlightState } = segment;
    // A missing entry counts as off, so `values` may be shorter than `segments`.
    const isOn = values[index] ?? false;
    // A segment that is on but has no `highlightState` keeps its ordinary colours.
    const color = ((isOn && highlightState) || segment).textColor;
    const { x, y } = layout.middleOf(index);
    return (
      <Touchable
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place.
        key={index}
        accessibilityLabel={label}
        accessibilityRole={toggleButtons ? "switch" : "radio"}
        accessibilityState={{ checked: isOn }}
        onPress={onPress}
        style={[styles.button, { top: y - width / 2, left: x - width / 2, width, height: width }]}
      >
        {icon && <Icon color={color} name={icon} size={ICON_SIZE} />}
        <Text
          adjustsFontSizeToFit
          numberOfLines={1}
          preset="finePrint"
          style={[styles.label, { color }]}
          text={label}
          version={2}
        />
      </Touchable>
    );
  });
}
