/*
 * Draws a ring of equal segments, each carrying a square button, and passes presses to the
 * segment's own `onPress`. `SegmentButtons` builds one `SegmentLayout` from the sizes and hands it
 * both to `SegmentDial`, which paints the segments, and to `Buttons`, so that drawing and hit
 * testing share the same geometry. A press on the square goes through `Touchable`, one elsewhere
 * in the segment through `useDragArea`. No on/off state is kept here: a press changes the look
 * only once the caller passes new `values`.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import type { IconName } from "@/content/icons";
import type { Point } from "@/core/geometry";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { useDragArea } from "./DragCanvas";
import { SegmentDial, type SegmentedRingProps, SegmentLayout } from "./SegmentDial";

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

const LINE = 4;
const ICON_SIZE = 28;

const styles = StyleSheet.create({
  button: { position: "absolute", alignItems: "center", justifyContent: "center" },
  label: { textAlign: "center" },
});

/** A ring of buttons. Which of them are on, only `values` says. */
export function SegmentButtons(props: SegmentButtonsProps) {
  const { segments = [], values = [], dialBorderWidth, children } = props;
  // -90 degrees puts the middle of the first segment at twelve o'clock; with four segments the
  // others follow at three, six and nine.
  const layout = new SegmentLayout(segments.length, -90, props);
  return (
    <SegmentDial
      colors={segments.map(
        (segment, index) => ((values[index] && segment.highlightState) || segment).segmentColor,
      )}
      controls={<Buttons {...props} layout={layout} />}
      dialBorderWidth={dialBorderWidth}
      layout={layout}
      line={LINE}
    >
      {children}
    </SegmentDial>
  );
}

/** A square button in each segment, which takes a finger beside it too. */
function Buttons(props: SegmentButtonsProps & { layout: SegmentLayout }) {
  const { segments = [], values = [], toggleButtons = false, layout } = props;
  const width = layout.outer - layout.inner;

  // Yields a segment only for a point in the band but off its square, so that a press on the
  // square is left to `Touchable`. With center 150, inner 50, outer 150 and four segments, button
  // 0 is 100 wide around (150, 50): (210, 45) yields 0, (190, 45) yields undefined.
  const segmentBeside = (point: Point): number | undefined => {
    const { radius } = layout.fromCenter(point);
    if (radius <= layout.inner || radius > layout.outer) return undefined;
    const index = layout.indexAt(point);
    const { x, y } = layout.middleOf(index);
    const isOnButton = Math.max(Math.abs(point.x - x), Math.abs(point.y - y)) <= width / 2;
    return isOnButton ? undefined : index;
  };
  const touched = useRef<number>(undefined);
  useDragArea({
    contains: (point) => segmentBeside(point) !== undefined,
    onStart: (point) => {
      touched.current = segmentBeside(point);
    },
    onEnd: (point) => {
      // Only the angle counts here, so a finger that slid onto the square still presses, while one
      // that ended in another segment does nothing.
      const index = layout.indexAt(point);
      if (index === touched.current) segments[index]?.onPress?.();
    },
  });

  return segments.map((segment, index) => {
    const { label, icon, onPress, highlightState } = segment;
    const isOn = values[index] ?? false;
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
