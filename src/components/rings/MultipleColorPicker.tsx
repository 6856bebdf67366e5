/*
 * Lets the user edit a list of colours as handles on a wheel. A touch goes from `DragCanvas` to
 * the `Handle` under it, becomes a `PlacedColor` through its angle and distance from the centre,
 * and ends up in `selectors` and in the parent's callbacks. Throwing a colour away does not
 * shorten the list: it stays at its index, so the indexes that handles and their keys rely on do
 * not shift.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { clamp } from "@/common/clamp";
import { replaceAt } from "@/common/replaceAt";
import { useTheme } from "@/content/theme";
import type { ColorRecord } from "@/core/colors";
import { type Point, polar2Canvas } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { AddColor } from "./AddColor";
import { CenterUi } from "./CenterUi";
import type { ColorReport } from "./ColorPicker";
import { DragCanvas, useDragArea } from "./DragCanvas";
import { HueStepper } from "./HueStepper";
import { HueWheel } from "./HueWheel";
import { findColor, type HueBand, type PlacedColor, placeColor, readTouch } from "./hueCoordinates";
import { RING_SIDE } from "./ringSizes";

interface Change {
  selectorData: PlacedColor;
  /** All colours, with those that were thrown away in white. */
  updatedSelectors: PlacedColor[];
}

export interface MultipleColorPickerProps {
  /** A new list takes the place of what shows, but not under a finger. */
  initialColors?: readonly string[];
  /** How many colours there may be. */
  limit?: number;
  /** The diameter of the band of hues. */
  size?: number;
  onCreateSelector?: (created: PlacedColor, all: PlacedColor[]) => void;
  onDragStart?: (color: ColorReport) => void;
  onDrag?: (color: ColorReport, change: Change) => void;
  onDragEnd?: (color: ColorReport, change: Change) => void;
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

/** Towards the upper right corner, clockwise from three o'clock. */
const CORNER = -0.79;
const WHITE = "#ffffff";
/** A round place that sticks out of the wheel's rim. */
const LAUNCHER = "M0 16C22 30 44 26 58 10A25 25 0 1 1 93 45C77 59 74 82 88 104Z";
/** Towards the wheel. */
const ARROW = "M55 41V49H63";
const LAUNCHER_SIDE = 104;

const styles = StyleSheet.create({
  handle: { position: "absolute", borderWidth: 2, pointerEvents: "none" },
  launcher: { position: "absolute", pointerEvents: "none" },
  middle: { position: "absolute", alignItems: "center", justifyContent: "center" },
});

/** Out of the corner and back along the diagonal; elsewhere within the band. */
function placeCreator(touch: Point, band: HueBand): PlacedColor {
  const { theta, radius } = readTouch(touch, band);
  const { innerRadius, outerRadius } = band;
  // 0.15 radians are about 8.6 degrees to either side of the diagonal. Both conditions must hold,
  // so inside the rim the disc follows the finger freely even on the diagonal.
  const isInCorner = Math.abs(theta - CORNER) < 0.15 && radius > outerRadius;
  if (!isInCorner) return placeColor(theta, clamp(radius, innerRadius, outerRadius), band);
  // Up to 10 beyond the rim it snaps onto the rim; further out it follows the finger, at most to
  // the 40 of its resting place. With an `outerRadius` of 120, a touch at 125 gives 120, one at
  // 140 gives 140 and one at 190 gives 160.
  return placeColor(
    CORNER,
    radius > outerRadius + 10 ? Math.min(radius, outerRadius + 40) : outerRadius,
    band,
  );
}

/** A wheel with a handle for each colour. New ones are drawn out of the corner; in the middle they are thrown away. */
export function MultipleColorPicker(props: MultipleColorPickerProps) {
  const { initialColors, limit = 8, size = RING_SIDE, scrollViewRef, children } = props;
  const { cm } = useTheme();
  // The canvas is an eighth wider than the wheel, which leaves room for handles on the rim: a
  // `size` of 320 gives a centre of 180, a rim at 160 and 20 to spare on each side, for handles
  // with a radius of about 16.
  const center = (size + size / 8) / 2;
  const band = { center, innerRadius: size / 4, outerRadius: size / 2 };
  const radius = size / 24 + 3;
  const home = placeColor(CORNER, band.outerRadius + 40, band);

  const read = () => (initialColors ?? []).map((color) => findColor(color, band));
  const [known, setKnown] = useState(initialColors);
  const [selectors, setSelectors] = useState(read);
  // Hex of the colour under way. It is set with the first move and not on touch, so a mere tap
  // does not bring up the place for throwing away.
  const [moved, setMoved] = useState<string>();
  const [creator, setCreator] = useState<Point>();
  /** Ahead of what is drawn, for the next event. */
  const newest = useRef(selectors);
  // Compared by identity, so an equal list in a new array also counts as new. One that comes
  // during a move is noted as known and not applied later, since `known` then matches it already.
  if (known !== initialColors) {
    setKnown(initialColors);
    if (moved === undefined) setSelectors(read());
  }
  useEffect(() => {
    newest.current = selectors;
  }, [selectors]);

  const change = (updated: PlacedColor[]) => {
    // Written before the render, because another event may come first and must build on this list,
    // not on the one last drawn.
    newest.current = updated;
    setSelectors(updated);
  };
  const placeUnder = (touch: Point) => {
    const { theta, radius: distance } = readTouch(touch, band);
    // Only the rim is a limit here, not the inner edge, because a handle must be able to enter the
    // middle to be thrown away.
    return placeColor(theta, Math.min(distance, band.outerRadius), band);
  };
  const move = (index: number, selectorData: PlacedColor): Change => {
    const updatedSelectors = replaceAt(newest.current, index, selectorData);
    change(updatedSelectors);
    return { selectorData, updatedSelectors };
  };
  const reportOf = (colors: ColorRecord, eventType: ColorReport["eventType"]): ColorReport => ({
    ...colors,
    eventType,
    pickerType: "color",
  });
  // Shared by the end of a drag and by the stepper, whose picks and removals so reach the parent
  // as `onDragEnd` without an `onDragStart` before.
  const leave = (index: number, place: PlacedColor) => {
    setMoved(undefined);
    props.onDragEnd?.(reportOf(place.colors, "onDragEnd"), move(index, place));
  };
  const create = (touch: Point) => {
    const { theta, radius: distance } = readTouch(touch, band);
    // A press on `AddColor` passes `home`, 40 beyond the rim; the clamp puts that colour on the
    // rim in the corner. Appended at the end, it leaves the other indexes as they are.
    const created = placeColor(theta, clamp(distance, band.innerRadius, band.outerRadius), band);
    const all = [...newest.current, created];
    setCreator(undefined);
    change(all);
    props.onCreateSelector?.(created, all);
  };

  // Entries in white do not count: nine entries of which two are white make seven, which is below
  // a limit of 8.
  const canCreate = selectors.filter(({ colors }) => colors.hex !== WHITE).length < limit;
  // `polar2Canvas` counts angles the other way round, hence the turned sign; it is still the upper
  // right corner.
  const anchor = polar2Canvas({ theta: -CORNER, radius: band.outerRadius + 2 }, { x: center, y: center });
  const inner = band.innerRadius;
  const middle = { top: center - inner, left: center - inner, width: 2 * inner, height: 2 * inner };
  const shared = { radius, maxY: 2 * center, scrollViewRef };
  return (
    <DragCanvas style={{ width: 2 * center, height: 2 * center }}>
      <View
        style={[
          styles.launcher,
          {
            left: anchor.x - LAUNCHER_SIDE / 2,
            top: anchor.y - LAUNCHER_SIDE / 2,
            opacity: creator ? 0.5 : 1,
          },
        ]}
      >
        <Svg width={LAUNCHER_SIDE} height={LAUNCHER_SIDE}>
          <Path d={LAUNCHER} fill={cm.surfacecontainer} />
          <Path d={ARROW} fill="none" stroke={cm.onsurfacevariant} strokeLinecap="round" strokeWidth={2} />
        </Svg>
      </View>
      <HueWheel {...band} />
      {!canCreate && <Disc borderColor="transparent" color={cm.surface} place={home} radius={radius} />}
      {creator && <Disc color={cm.scrim.bright} opacity={0.5} place={home} radius={radius} />}
      {canCreate && (
        <Handle
          {...shared}
          color={cm.scrim.bright}
          onEnd={create}
          onMove={(touch) => setCreator(placeCreator(touch, band))}
          onStart={(touch) => setCreator(placeCreator(touch, band))}
          place={creator ?? home}
        >
          <AddColor onPress={() => create(home)} />
        </Handle>
      )}
      {selectors.map(({ x, y, colors }, index) => (
        <Handle
          {...shared}
          // biome-ignore lint/suspicious/noArrayIndexKey: a colour is its place.
          key={index}
          color={colors.hex}
          onEnd={(touch) => leave(index, placeUnder(touch))}
          onMove={(touch) => {
            const result = move(index, placeUnder(touch));
            setMoved(result.selectorData.colors.hex);
            props.onDrag?.(reportOf(result.selectorData.colors, "onDrag"), result);
          }}
          onStart={(touch) => {
            // The handle's centre jumps under the finger at once, even when it was touched near
            // its edge.
            const { selectorData } = move(index, placeUnder(touch));
            props.onDragStart?.(reportOf(selectorData.colors, "onDragStart"));
          }}
          place={{ x, y }}
        >
          <HueStepper
            color={colors.hex}
            number={index + 1}
            onPick={(hex) => leave(index, findColor(hex, band))}
            onRemove={() => leave(index, placeColor(0, 0, band))}
          />
        </Handle>
      ))}
      <View style={[styles.middle, middle, { pointerEvents: moved ? "none" : "box-none" }]}>
        {moved ? (
          <CenterUi
            backgroundColor={moved}
            bottomContent={translate("centerUi.dragAndRelease")}
            centerContent={<Icon color="black" name="deleteIcon" size={50} />}
            size={2 * inner}
            testID="color_selector_delete_section"
            topContent={translate("centerUi.removeColor")}
            variant="icon"
          />
        ) : (
          children
        )}
      </View>
    </DragCanvas>
  );
}

interface DiscProps {
  place: Point;
  radius: number;
  color: string;
  borderColor?: string;
  opacity?: number;
  children?: ReactNode;
}

interface HandleProps extends DiscProps {
  maxY: number;
  onStart: (touch: Point) => void;
  onMove: (touch: Point) => void;
  onEnd: (touch: Point) => void;
  scrollViewRef?: ScrollViewRef;
}

function Handle({ place, radius, color, children, ...drag }: HandleProps) {
  // The touch and `place` are both in the canvas's coordinates, so the plain distance between them
  // decides, wherever the disc is nested.
  useDragArea({ ...drag, contains: ({ x, y }) => Math.hypot(x - place.x, y - place.y) <= radius });
  return (
    <Disc color={color} place={place} radius={radius}>
      {children}
    </Disc>
  );
}

function Disc({ place, radius, color, borderColor, opacity, children }: DiscProps) {
  const { cm } = useTheme();
  const look = {
    left: place.x - radius,
    top: place.y - radius,
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
    borderColor: borderColor ?? cm.scrim.onsurface,
    backgroundColor: color,
    opacity,
  };
  return <View style={[styles.handle, look]}>{children}</View>;
}
