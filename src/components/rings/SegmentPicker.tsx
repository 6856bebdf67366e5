/*
 * Shows a ring of colours or colour temperatures and lets one be picked by dragging or by
 * stepping. `SegmentPicker` computes the geometry and leaves the painting to `SegmentDial`; `Pick`
 * is passed in as its controls and holds the dragged index, so a moving finger redraws the mark
 * and the stepper but not the segments. Finger and stepper both end in `report`, which updates
 * that index first and then calls the caller's handlers.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import type { Point } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { CenterSlider, type SliderEntry } from "./CenterSlider";
import { nameColor } from "./colorName";
import { useDragArea } from "./DragCanvas";
import { RING_SIDE } from "./ringSizes";
import { SegmentDial, type SegmentedRingProps, SegmentLayout } from "./SegmentDial";
import { useDraggedValue } from "./useDraggedValue";
import { ValueStepper } from "./ValueStepper";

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

const LINE = 2;
const WHITE = "#ffffff";

const styles = StyleSheet.create({ mark: { position: "absolute", borderWidth: 2, pointerEvents: "none" } });

/** A ring of colours of which one is picked, with a finger that may wander over them. */
export function SegmentPicker(props: SegmentPickerProps) {
  const { segments, children, dialBorderWidth } = props;
  // The first segment is centred on three o'clock. An empty list would make `indexAt` a remainder
  // by zero, hence NaN, which is why `Pick` is mounted only when there are segments.
  const layout = new SegmentLayout(segments.length, 0, props);
  return (
    <SegmentDial
      colors={segments.map(({ segmentColor }) => segmentColor)}
      controls={segments.length > 0 && <Pick {...props} layout={layout} />}
      dialBorderWidth={dialBorderWidth}
      layout={layout}
      line={LINE}
    >
      {children}
    </SegmentDial>
  );
}

const describe = ({ degrees, segmentColor }: PickedSegment) =>
  degrees === undefined ? nameColor(segmentColor) : `${degrees} K`;

/** All that changes under the finger. */
function Pick(props: SegmentPickerProps & { layout: SegmentLayout }) {
  const { segments, values = [], layout, scrollViewRef, sliders, handlerSize = RING_SIDE / 12 } = props;
  const { cm } = useTheme();
  // The first true entry wins; -1 stands for nothing picked.
  const [picked, drag] = useDraggedValue(values.indexOf(true));

  // Start and move events only move the mark and call their own handler. The end event also sends
  // `onValuesChange` a new array with exactly one true entry, before `onDragEnd` is called.
  const report = (eventType: DragEvent, index: number) => {
    const segment = segments[index];
    if (!segment) return;
    const { segmentColor: hex, degrees } = segment;
    const isEnd = eventType === "onDragEnd";
    drag(index, !isEnd);
    if (isEnd) props.onValuesChange?.(segments.map((_, place) => place === index));
    props[eventType]?.({ index, degrees, hex, eventType, pickerType: "segment" });
  };
  // `indexAt` ignores the distance from the centre, so a finger that leaves the band goes on
  // picking by its angle.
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
  const mark = {
    top: y - handlerSize / 2,
    left: x - handlerSize / 2,
    width: handlerSize,
    height: handlerSize,
    borderRadius: handlerSize / 2,
    borderColor: getColorContrast(segment?.segmentColor || WHITE, cm.neutral.neutral1, cm.neutral.neutral9),
  };
  // One segment with `degrees` is enough to name the whole ring a temperature, though `describe`
  // decides for each segment.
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
          // With nothing picked, a step forward gives (-1 + 1 + n) % n, the first segment. A step
          // back has to count from 0 to reach the last one; from -1 it would land on the last but
          // one.
          const from = picked < 0 && direction === -1 ? 0 : picked;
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
