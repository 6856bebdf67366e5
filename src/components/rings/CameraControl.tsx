/*
 * Draws a round pad of four segments and a centre button, and turns touches, keys and screen
 * reader actions into calls on the caller's segments. Fingers go through the drag area, which
 * finds the part under a point by angle and radius; the other ways go through invisible buttons
 * laid over the icons. Both meet in `hold` and `release`, which share one held part, so a
 * segment's `onPress` is paired with one `onPressRelease`. Segments act while held, the centre
 * only when let go.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";
import { useLatest } from "@/common/useLatest";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { cartesian2Polar, type Point, polar2Canvas, radiansToDeg, squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { makeTestAttributes } from "@/platform/testAttributes";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { getSharedComponent } from "../registry";
import { OnboardingAction, type TourParams } from "../tour";
import { DragCanvas, useDragArea } from "./DragCanvas";

interface Colors {
  segmentColor: string;
  textColor: string;
}

export interface CameraControlSegment extends Colors {
  /** While pressed. */
  highlightState: Colors;
  /**
   * Called as soon as the segment is held, not when the touch ends.
   */
  onPress: () => void;
  /** Follows each `onPress` exactly once, whatever becomes of the touch. */
  onPressRelease: () => void;
  disabled?: boolean;
}

export interface CameraControlProps {
  segments: readonly [
    down: CameraControlSegment,
    left: CameraControlSegment,
    up: CameraControlSegment,
    right: CameraControlSegment,
  ];
  /** The pad's side. */
  dialRadius?: number;
  centerButtonOnPress?: () => void;
  /** Lets the picture below show through. */
  transparentMode?: boolean;
  displayCenterButton?: boolean;
  disabledCenterButton?: boolean;
  showBorder?: boolean;
}

/** In the order of the segments. Each is the first one, turned on by a quarter. */
const DIRECTIONS: readonly { icon: IconName; tx: TranslationKey }[] = [
  { icon: "cameraControlDown", tx: "cameraControl.down" },
  { icon: "cameraControlLeft", tx: "cameraControl.left" },
  { icon: "cameraControlUp", tx: "cameraControl.up" },
  { icon: "cameraControlRight", tx: "cameraControl.right" },
];

/** The drawing's own units. */
const SIDE = 200;
const MIDDLE = SIDE / 2;
const OUTER = 96;
const INNER = 29.846;
const CENTER_BUTTON = 28;
/**
 * The corners are written out for the two radii. Changing `OUTER` or `INNER` alone would bend the
 * arcs differently but leave their ends where they are.
 */
const DOWN = `M 80.018 122 L 33 168.786 A ${OUTER} ${OUTER} 0 0 0 167 168.786 L 119.983 122 A ${INNER} ${INNER} 0 0 1 80.018 122 Z`;
const ICON_DISTANCE = 64;
const FAINT = 0.4;

const styles = StyleSheet.create({
  pad: { alignSelf: "center" },
  button: { position: "absolute", alignItems: "center", justifyContent: "center", pointerEvents: "none" },
});

/** The pad with which a camera is turned. */
export function CameraControl(props: CameraControlProps) {
  const { dialRadius: side = squareByScreenSize() } = props;
  // Nothing is drawn for the hint unless a feature has registered one under this name.
  const Hint = getSharedComponent("OnboardingProcessCoreControl");
  // Becomes a tap once a segment has been released; the centre button does not count.
  const [gesture, setGesture] = useState<OnboardingAction>(OnboardingAction.UNDEFINED);
  const params: TourParams = {
    supportedFeature: "ptzCamera",
    onboardingAction: gesture,
    isMainCoreControl: false,
    panTiltStatus: "active",
  };
  return (
    <>
      {Hint && <Hint active component="core-control" height={squareByScreenSize()} params={params} />}
      <DragCanvas style={[styles.pad, { width: side, height: side }]}>
        <Pad {...props} onTap={() => setGesture(OnboardingAction.TAP)} side={side} />
      </DragCanvas>
    </>
  );
}

/**
 * A segment's index, from 0 for down to 3 for right, or the centre button.
 */
type Part = number | "center";

function Pad(props: CameraControlProps & { side: number; onTap: () => void }) {
  const { segments, side, transparentMode = false, showBorder = false, onTap } = props;
  const { displayCenterButton = true, disabledCenterButton = false, centerButtonOnPress } = props;
  const { cm } = useTheme();
  // Screen units for one unit of the drawing: a side of 300 gives 1.5.
  const scale = side / SIDE;
  const [pressed, setPressed] = useState<Part>();
  // A ref beside the state, because a second press or a release can come before the next render
  // and must already see the held part.
  const held = useRef<Part>(undefined);
  const isCenterReady = displayCenterButton && !disabledCenterButton;

  // The first part held wins; a second finger or key changes nothing until `release`.
  const hold = (part: Part) => {
    if (held.current !== undefined) return;
    held.current = part;
    setPressed(part);
    if (part !== "center") segments[part]?.onPress();
  };
  // Goes by the held part, not by the finger's place, so a finger that slid away still releases
  // the segment it pressed. The ref is emptied before the callbacks, so a repeated call finds
  // nothing to release.
  const release = useLatest(() => {
    const part = held.current;
    held.current = undefined;
    setPressed(undefined);
    if (part === undefined || part === "center") return;
    segments[part]?.onPressRelease();
    onTap();
  });
  // A pad that closes under the finger must not leave the camera turning.
  useEffect(() => () => release(), [release]);

  // Takes a point in screen units. The segments are drawn from a radius of about 30, but count
  // from just above 28, so the thin gap around the centre still takes a touch.
  const partAt = ({ x, y }: Point): Part | undefined => {
    const { theta, radius } = cartesian2Polar({ x: x / scale - MIDDLE, y: y / scale - MIDDLE });
    if (radius <= CENTER_BUTTON) return isCenterReady ? "center" : undefined;
    if (radius > OUTER) return undefined;
    // Each segment reaches 45 degrees to both sides of its axis. An angle of 90 gives (1 + 3) % 4
    // = 0, down, and 180 gives 1, left. Adding 3 also keeps -90 in range: (-1 + 3) % 4 = 2, up.
    const index = (Math.round(radiansToDeg(theta) / 90) + 3) % 4;
    return segments[index]?.disabled ? undefined : index;
  };
  useDragArea({
    contains: (point) => partAt(point) !== undefined,
    onStart: (point) => {
      const part = partAt(point);
      if (part !== undefined) hold(part);
    },
    onEnd: (point) => {
      // Must be read before `release` empties the held part. The centre counts only when the touch
      // both began and ended on it, so sliding off cancels it.
      const isPressOfCenter = held.current === "center" && partAt(point) === "center";
      release();
      if (isPressOfCenter) centerButtonOnPress?.();
    },
  });

  // The centre has no colors of its own and borrows those of the down segment, its highlight
  // included.
  const colorsOf = (part: Part) => {
    const { highlightState, ...rest } = segments[part === "center" ? 0 : part] ?? segments[0];
    return pressed === part ? highlightState : rest;
  };
  // A pressed part is fully opaque even in transparent mode, which makes the press visible.
  const opacityOf = (part: Part, isDisabled: boolean) =>
    (transparentMode || isDisabled) && pressed !== part ? FAINT : 1;
  // Turns a middle point and a size in drawing units into a box on the screen. At a scale of 1.5,
  // (100, 100) with size 32 gives left and top 126 and a side of 48.
  const place = (x: number, y: number, size: number) => ({
    left: (x - size / 2) * scale,
    top: (y - size / 2) * scale,
    width: size * scale,
    height: size * scale,
  });
  return (
    <>
      <Svg width={side} height={side} viewBox={`0 0 ${SIDE} ${SIDE}`} pointerEvents="none">
        {showBorder && (
          <Circle
            cx={MIDDLE}
            cy={MIDDLE}
            r={98}
            fill="none"
            opacity={FAINT}
            stroke={cm.surfacecontainer}
            strokeWidth={4}
          />
        )}
        {DIRECTIONS.map(({ icon }, index) => (
          <Path
            key={icon}
            d={DOWN}
            fill={colorsOf(index).segmentColor}
            opacity={opacityOf(index, segments[index]?.disabled ?? false)}
            transform={`rotate(${90 * index} ${MIDDLE} ${MIDDLE})`}
          />
        ))}
        <Circle
          cx={MIDDLE}
          cy={MIDDLE}
          r={CENTER_BUTTON}
          fill={colorsOf("center").segmentColor}
          opacity={opacityOf("center", disabledCenterButton)}
        />
      </Svg>
      {DIRECTIONS.map(({ icon, tx }, index) => {
        const isDisabled = segments[index]?.disabled ?? false;
        // Steps by a quarter turn for each index, so that every icon lands on the segment rotated
        // for the same index above.
        const theta = (-(index + 1) * Math.PI) / 2;
        const { x, y } = polar2Canvas({ theta, radius: ICON_DISTANCE }, { x: MIDDLE, y: MIDDLE });
        return (
          <PadButton
            key={icon}
            color={colorsOf(index).textColor}
            disabled={isDisabled}
            icon={icon}
            iconSize={24 * scale}
            id={`path${index}`}
            onHold={() => hold(index)}
            onRelease={release}
            place={place(x, y, 32)}
            tx={tx}
          />
        );
      })}
      {displayCenterButton && (
        <PadButton
          color={colorsOf("center").textColor}
          disabled={disabledCenterButton}
          icon="devicesControlsCenterView"
          iconSize={32 * scale}
          id="centerButton"
          onHold={() => hold("center")}
          onRelease={() => {
            // Lets go of the part first, so the pad is free again when the caller's handler runs.
            release();
            centerButtonOnPress?.();
          }}
          place={place(MIDDLE, MIDDLE, 32)}
          tx="cameraControl.center"
        />
      )}
    </>
  );
}

interface PadButtonProps {
  id: string;
  tx: TranslationKey;
  icon: IconName;
  iconSize: number;
  color: string;
  disabled: boolean;
  place: { left: number; top: number; width: number; height: number };
  onHold: () => void;
  onRelease: () => void;
}

/** The pad's icon, and its button for keys and screen readers. Fingers press the pad below it. */
function PadButton({ id, tx, icon, iconSize, color, disabled, place, onHold, onRelease }: PadButtonProps) {
  return (
    <Touchable
      {...makeTestAttributes(id)}
      accessibilityActions={[{ name: "activate" }]}
      accessibilityLabel={translate(tx)}
      disabled={disabled}
      onAccessibilityAction={() => {
        // An activation has no duration, so it holds and releases at once; the segment still gets
        // both of its calls.
        onHold();
        onRelease();
      }}
      onPressIn={onHold}
      onPressOut={onRelease}
      style={[styles.button, place, { borderRadius: place.width / 2 }]}
    >
      <Icon color={color} disabled={disabled} name={icon} size={iconSize} />
    </Touchable>
  );
}
