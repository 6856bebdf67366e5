/*
 * Lets a finger pick a colour from a wheel of hues, with room in the middle for a slider or other
 * content. A touch becomes an angle and a distance, these become a colour and a place on the
 * wheel, and the result both moves the handle and goes to the caller's callback. The other way
 * round, a colour given from outside is looked up on the wheel to place the handle. `ColorPicker`
 * draws the still parts, while `PickedColor` holds the state that changes during a drag.
 */
import { type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import { useTheme } from "@/content/theme";
import { type ColorRecord, isValidHex } from "@/core/colors";
import type { Point } from "@/core/geometry";
import type { ScrollViewRef } from "@/platform/scroll";
import { CenterSlider, type SliderEntry } from "./CenterSlider";
import { DragCanvas, useDragArea } from "./DragCanvas";
import { HueStepper } from "./HueStepper";
import { HueWheel } from "./HueWheel";
import { findColor, type HueBand, placeColor, readTouch } from "./hueCoordinates";
import { DEFAULT_DRAG_CIRCLE_SIZE, RING_SIDE } from "./ringSizes";
import { useDraggedValue } from "./useDraggedValue";

type DragEvent = "onDragStart" | "onDrag" | "onDragEnd";

export interface ColorReport extends ColorRecord {
  eventType: DragEvent;
  pickerType: "color";
}

export interface ColorPickerProps extends Partial<Record<DragEvent, (report: ColorReport) => void>> {
  /** "#rrggbb"; anything else means no colour. */
  color?: string;
  /** The diameter of the band of hues. */
  size?: number;
  /** The first one is a slider in the middle. */
  sliders?: readonly SliderEntry[];
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

interface Handle extends Point {
  color: string;
}

const INNER_RADIUS = DEFAULT_DRAG_CIRCLE_SIZE / 2;

const styles = StyleSheet.create({
  handle: { position: "absolute", top: 0, left: 0, borderWidth: 2, pointerEvents: "none" },
  middle: { position: "absolute", alignItems: "center", justifyContent: "center" },
});

/** A wheel of colours: the direction chooses the hue, the distance from the middle how strong it is. */
export function ColorPicker(props: ColorPickerProps) {
  const { size = RING_SIDE, children } = props;
  // Leaves a margin of a sixteenth of `size` around the wheel for a handle at its edge. A size of
  // 240 makes a canvas of 270 with its centre at 135: the margin is 15, and the handle reaches 11
  // from its own centre.
  const center = (size + size / 8) / 2;
  // Kept between renders because `given` below depends on it; a new object each time would compute
  // the handle's place anew.
  const band = useMemo(() => ({ center, innerRadius: INNER_RADIUS, outerRadius: size / 2 }), [center, size]);
  const corner = center - INNER_RADIUS;
  const round = { width: 2 * INNER_RADIUS, height: 2 * INNER_RADIUS, borderRadius: INNER_RADIUS };
  return (
    <DragCanvas style={{ width: 2 * center, height: 2 * center }}>
      <HueWheel {...band} />
      <PickedColor {...props} band={band} radius={size / 24} />
      {children && <View style={[styles.middle, round, { top: corner, left: corner }]}>{children}</View>}
    </DragCanvas>
  );
}

/** All that changes under the finger. */
function PickedColor(props: ColorPickerProps & { band: HueBand; radius: number }) {
  const { color = "", sliders, children, band, radius, scrollViewRef } = props;
  const { cm } = useTheme();
  const white = cm.neutral.neutral1;
  const unset = cm.neutral.neutral2.slice(0, 7);
  // Where the handle rests for the colour from outside. An invalid colour, or the theme's
  // `neutral2`, has no place on the wheel and puts the handle in the middle, the first in white
  // and the second in its own colour.
  const given = useMemo((): Handle => {
    const middle = { x: band.center, y: band.center };
    if (!isValidHex(color)) return { ...middle, color: white };
    if (color === unset) return { ...middle, color };
    const { x, y, colors } = findColor(color, band);
    return { x, y, color: colors.hex };
  }, [color, band, white, unset]);
  const [handle, drag] = useDraggedValue(given);

  // Makes the callback for one phase of the drag; the flag given to `drag` is true until the
  // finger lifts.
  const follow = (eventType: DragEvent) => (touch: Point) => {
    const { theta, radius: distance } = readTouch(touch, band);
    // A finger outside the band still chooses by its direction. With a band from 72 to 120, a
    // distance of 150 counts as 120 and one of 30 as 72.
    const { x, y, colors } = placeColor(theta, clamp(distance, band.innerRadius, band.outerRadius), band);
    drag({ x, y, color: colors.hex }, eventType !== "onDragEnd");
    props[eventType]?.({ ...colors, eventType, pickerType: "color" });
  };
  useDragArea({
    contains: (touch) => {
      const { radius: distance } = readTouch(touch, band);
      // Children keep the middle for their own touches. Without them a touch there belongs to the
      // wheel, unless a slider's area lies on top.
      return distance <= 2 * band.innerRadius && !(children && distance <= band.innerRadius);
    },
    maxY: 2 * band.center,
    onStart: follow("onDragStart"),
    onMove: follow("onDrag"),
    onEnd: follow("onDragEnd"),
    scrollViewRef,
  });

  // A step from `HueStepper` has no drag around it, so it is reported as a finished one, and with
  // the hex value alone.
  const pick = (hex: string) => {
    const { x, y } = findColor(hex, band);
    drag({ x, y, color: hex }, false);
    props.onDragEnd?.({ hex, eventType: "onDragEnd", pickerType: "color" });
  };

  const [slider] = sliders ?? [];
  // The handle is 2 wider than twice its radius, so it is moved back by `radius + 1` to have its
  // centre on the chosen point.
  const handleLook = {
    width: 2 * radius + 2,
    height: 2 * radius + 2,
    borderRadius: radius + 1,
    borderColor: cm.scrim.onsurface,
    backgroundColor: handle.color,
    transform: [{ translateX: handle.x - radius - 1 }, { translateY: handle.y - radius - 1 }],
  };
  return (
    <>
      <View style={[styles.handle, handleLook]} />
      <HueStepper color={handle.color} onPick={pick} />
      {slider && (
        <CenterSlider
          centerOfSvg={band.center}
          innerRadius={band.innerRadius}
          scrollViewRef={scrollViewRef}
          sliders={[{ ...slider, backgroundColor: handle.color }]}
        />
      )}
    </>
  );
}
