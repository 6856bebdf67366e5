import { type ReactNode, useState } from "react";
import { Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { type Point, polar2Canvas } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../../icon/Icon";
import { AddColor } from "../AddColor";
import { useDragArea } from "../DragCanvas";
import { HueStepper } from "../HueStepper";
import { IconCenterUiV2 } from "./CenterUiV2";
import { ColorHandle, HueColorCircle, placeOfColor } from "./ColorPickerV2";
import {
  COLOR_PICKER_LAUNCHER_DEFAULT_SIZE,
  coordsToAngle,
  getCoordinatesAndColorSchema,
  RIGHT_CORNER_IN_RADS,
} from "./geometry";
import { Drawing, SvgContainer, useRingGeometry } from "./SvgContainer";

export interface SelectorItem extends Point {
  color: string;
  selectorId: number;
}

export type SelectorEvent = "create" | "edit" | "leave" | "delete";

export interface MultipleColorPickerV2Props {
  /** "#rrggbb", a handle for each. */
  colors: readonly string[];
  /** What happened to a handle; a deleted one has no item. */
  onSelectorChange: (index: number, item: SelectorItem | undefined, event: SelectorEvent) => void;
  maxColors?: number;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  scrollViewRef?: ScrollViewRef;
  /** Gives way to a hint while a handle can be removed there. */
  children?: ReactNode;
}

/** Several colours on the wheel of hues. A handle pulled out of the corner adds one; one dropped in the middle is gone. */
export function MultipleColorPickerV2(props: MultipleColorPickerV2Props) {
  const { colors, onSelectorChange, maxColors = 8, scrollViewRef, children } = props;
  const [dragged, setDragged] = useState<string>();
  const isOnly = colors.length === 1;

  const report = (item: SelectorItem, event: SelectorEvent) => {
    const isRemoved = event === "delete" && !isOnly;
    // The last colour goes back to the edge of the middle, where it is white.
    onSelectorChange(
      item.selectorId,
      isRemoved ? undefined : item,
      event === "delete" && isOnly ? "leave" : event,
    );
    setDragged(event === "edit" && !isOnly ? item.color : undefined);
  };
  return (
    <SvgContainer>
      <Corner canCreate={colors.length < maxColors} />
      <HueColorCircle />
      {dragged ? <RemoveHint color={dragged} /> : children}
      <NewHandle
        canCreate={colors.length < maxColors}
        onCreate={(place) => report({ ...place, selectorId: colors.length }, "create")}
        scrollViewRef={scrollViewRef}
      />
      {colors.map((color, index) => (
        <MultiColorSelector
          color={color}
          isOnly={isOnly}
          // biome-ignore lint/suspicious/noArrayIndexKey: a colour is its place.
          key={index}
          number={index + 1}
          onMove={(place, event) => report({ ...place, selectorId: index }, event)}
          scrollViewRef={scrollViewRef}
        />
      ))}
    </SvgContainer>
  );
}

function RemoveHint({ color }: { color: string }) {
  const { cm, iconSizes } = useTheme();
  return (
    <IconCenterUiV2
      backgroundColor={color}
      borderColor={cm.scrim.onsurface}
      bottomContent={translate("centerUi.dragAndRelease")}
      centerContent={<Icon color={getColorContrast(color)} name="deleteIcon" size={iconSizes.sizes[7]} />}
      topContent={translate("centerUi.removeColor")}
    />
  );
}

type ColoredPlace = Omit<SelectorItem, "selectorId">;

interface MultiColorSelectorProps {
  color: string;
  number: number;
  isOnly: boolean;
  onMove: (place: ColoredPlace, event: SelectorEvent) => void;
  scrollViewRef?: ScrollViewRef;
}

function MultiColorSelector(props: MultiColorSelectorProps) {
  const { color, number, isOnly, onMove, scrollViewRef } = props;
  const { cm } = useTheme();
  const ring = useRingGeometry();
  const { centerOfSvg: center, innerRadius, handlerSize } = ring;
  /** White has no hue, so only the finger tells where on the inner edge it lies. */
  const [parked, setParked] = useState<Point>();
  const place = placeOfColor(color, ring);
  const isWhite = Math.hypot(place.x - center, place.y - center) < innerRadius + 5;
  const shown = (isWhite && parked) || place;

  const placeAt = ({ x, y }: Point, radius?: number) => {
    const touch = coordsToAngle({ ...ring, event: "edit", coords: { svgX: x, svgY: y } });
    const at = { angle: touch.theta, radius: radius ?? touch.rangedRadius };
    const { colors, ...point } = getCoordinatesAndColorSchema({ ...ring, ...at });
    return { distance: touch.rangedRadius, point: { ...point, color: colors.hex } };
  };
  useDragArea({
    scrollViewRef,
    contains: ({ x, y }) => Math.hypot(x - shown.x, y - shown.y) <= handlerSize + 8,
    onMove: (touch) => {
      const { distance, point } = placeAt(touch);
      if (distance < innerRadius + 5) setParked(point);
      onMove(point, "edit");
    },
    onEnd: (touch) => {
      const { distance, point } = placeAt(touch);
      if (distance >= innerRadius) return onMove(point, "leave");
      const edge = placeAt(touch, innerRadius).point;
      setParked(edge);
      onMove(edge, "delete");
    },
  });
  return (
    <ColorHandle {...shown} borderColor={cm.neutral.neutral1} color={color}>
      <HueStepper
        color={color}
        number={number}
        onPick={(hex) => onMove({ ...placeOfColor(hex, ring), color: hex }, "leave")}
        onRemove={isOnly ? undefined : () => onMove({ ...shown, color }, "delete")}
      />
    </ColorHandle>
  );
}

/** How far out of the ring the new handle waits. */
const HOME = 40;

interface NewHandleProps {
  canCreate: boolean;
  onCreate: (place: ColoredPlace) => void;
  scrollViewRef?: ScrollViewRef;
}

function NewHandle({ canCreate, onCreate, scrollViewRef }: NewHandleProps) {
  const { cm } = useTheme();
  const ring = useRingGeometry();
  const home = useCornerPlace(HOME);
  const [place, setPlace] = useState<Point>();
  const placeAt = ({ x, y }: Point, event: "create" | "remove") => {
    const { theta, rangedRadius } = coordsToAngle({ ...ring, event, coords: { svgX: x, svgY: y } });
    const { colors, ...point } = getCoordinatesAndColorSchema({
      ...ring,
      angle: theta,
      radius: rangedRadius,
    });
    return { ...point, color: colors.hex };
  };
  useDragArea({
    scrollViewRef,
    contains: ({ x, y }) => canCreate && Math.hypot(x - home.x, y - home.y) <= ring.handlerSize + 8,
    onStart: (touch) => setPlace(placeAt(touch, "remove")),
    onMove: (touch) => setPlace(placeAt(touch, "remove")),
    onEnd: (touch) => {
      setPlace(undefined);
      onCreate(placeAt(touch, "create"));
    },
  });
  const look = { borderColor: cm.scrim.onsurface, color: cm.scrim.bright };
  if (!canCreate) return <ColorHandle {...home} borderColor={cm.surface} color={cm.surface} />;
  return (
    <>
      {place && <ColorHandle {...home} {...look} opacity={0.5} />}
      <ColorHandle {...(place ?? home)} {...look}>
        <AddColor onPress={() => onCreate(placeAt(home, "create"))} />
      </ColorHandle>
    </>
  );
}

/** A place outside the ring, at its upper right. */
function useCornerPlace(distance: number): Point {
  const { centerOfSvg, outerRadius } = useRingGeometry();
  const corner = { theta: RIGHT_CORNER_IN_RADS, radius: outerRadius + distance };
  return polar2Canvas(corner, { x: centerOfSvg, y: centerOfSvg });
}

/** The tab on which the new handle waits, and a mark that points at the ring. */
function Corner({ canCreate }: { canCreate: boolean }) {
  const { cm } = useTheme();
  const tab = useCornerPlace(2);
  const mark = useCornerPlace(12);
  const half = COLOR_PICKER_LAUNCHER_DEFAULT_SIZE / 2;
  return (
    <Drawing>
      <Path
        d="M0 15.78C20 30 44 19 58.2 5.2A28 28 0 0 1 97.8 44.8C84 59 73 83 88.22 104Z"
        fill={cm.surfacecontainer}
        transform={`translate(${tab.x - half} ${tab.y - half})`}
      />
      <Path
        d="M1 1V6A3 3 0 0 0 4 9H9"
        fill="none"
        opacity={canCreate ? 1 : 0.5}
        stroke={cm.onsurfacevariant}
        strokeLinecap="round"
        strokeWidth={2}
        transform={`translate(${mark.x - 5} ${mark.y - 5})`}
      />
    </Drawing>
  );
}
