/*
 * Draws two to six buttons as equal segments of a ring and turns touches on it into presses. A
 * touch is matched to a segment by its distance and direction from the centre, while keys and
 * screen readers reach a Touchable laid over the segment's middle; both end in the same press
 * function. Which buttons are on isn't kept here: a press hands the owner a new list, and the ring
 * changes once that list comes back as buttons.
 */
import { type ReactNode, useRef } from "react";
import { StyleSheet } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { type Point, polarToCartesian } from "@/core/geometry";
import { Icon } from "../../icon/Icon";
import { Touchable } from "../../pressable/Touchable";
import { Text } from "../../text/Text";
import { useDragArea } from "../DragCanvas";
import { angleAt } from "./geometry";
import { SectorV2 } from "./SectorV2";
import { CircleContainer, Drawing, Piece, SvgContainer, useRingGeometry } from "./SvgContainer";

export interface RingButton {
  icon?: IconName;
  label?: string;
  active: boolean;
  segmentColor: string;
  textColor: string;
  /** The colours while active. */
  highlightState: { segmentColor: string; textColor: string };
  /**
   * Called after the ring's onChange.
   */
  onPress?: () => void;
}

export interface ButtonsRingV2Props<Button extends RingButton> {
  /** Two to six, clockwise. */
  buttons: readonly Button[];
  /** Each button goes on and off by itself; otherwise one of them at most is on. */
  toggleButtons?: boolean;
  /**
   * The list holds the state after the press, but the pressed button is passed as it was before.
   */
  onChange?: (buttons: Button[], pressed: Button, index: number) => void;
  fillColor?: string;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

/** Where the first button starts, by the number of buttons; in degrees, counter-clockwise from three o'clock. */
const STARTS: Readonly<Record<number, number>> = { 2: 180, 3: 210, 4: 270, 5: 235, 6: 270 };

const styles = StyleSheet.create({
  // The whole segment takes fingers; this is the button for keys and screen readers.
  content: { flex: 1, alignItems: "center", justifyContent: "center", pointerEvents: "none" },
});

/** The buttons after a press on one of them. */
export function pressRingButton<Button extends RingButton>(
  buttons: readonly Button[],
  pressed: number,
  isToggled: boolean,
): Button[] {
  // Returns copies and leaves the given list as it was. Unless buttons toggle by themselves,
  // pressing the active one turns it off and leaves none on.
  return buttons.map((button, index) => {
    if (index === pressed) return { ...button, active: !button.active };
    return isToggled ? { ...button } : { ...button, active: false };
  });
}

/** A ring whose segments are buttons. */
export function ButtonsRingV2<Button extends RingButton>(props: ButtonsRingV2Props<Button>) {
  // Also turns away an empty list, so the width of a segment is never a division by zero.
  if (!STARTS[props.buttons.length]) throw new Error("Buttons array out of boundaries, must be 2 > n < 6.");
  return (
    <SvgContainer>
      <CircleContainer fillColor={props.fillColor} />
      <Buttons {...props} />
      {props.children}
    </SvgContainer>
  );
}

/**
 * Apart from ButtonsRingV2 so that its hooks run inside SvgContainer, and only once the number of
 * buttons has been checked.
 */
function Buttons<Button extends RingButton>(props: ButtonsRingV2Props<Button>) {
  const { buttons, toggleButtons = false, onChange } = props;
  const { iconSizes } = useTheme();
  const { centerOfSvg: center, innerRadius, outerRadius } = useRingGeometry();
  const start = STARTS[buttons.length];
  const width = 360 / buttons.length;
  const press = (index: number) => {
    onChange?.(pressRingButton(buttons, index, toggleButtons), buttons[index], index);
    buttons[index].onPress?.();
  };

  // Finds the button under a point, or undefined off the ring. Angles grow counter-clockwise and
  // buttons run clockwise, hence start minus angle; the added 360 keeps the remainder from going
  // negative. With four buttons, start 270 and width 90, a point at the top has the angle 90: 180
  // / 90 is index 2.
  const buttonAt = (point: Point): number | undefined => {
    const distance = Math.hypot(point.x - center, point.y - center);
    if (distance < innerRadius || distance > outerRadius) return undefined;
    return Math.floor(((start - angleAt(point, center) + 360) % 360) / width);
  };
  const touched = useRef<number>(undefined);
  useDragArea({
    contains: (point) => buttonAt(point) !== undefined,
    onStart: (point) => {
      touched.current = buttonAt(point);
    },
    // A press counts only if the finger lifts on the button where it went down, so sliding away
    // cancels it.
    onEnd: (point) => {
      const index = buttonAt(point);
      if (index !== undefined && index === touched.current) press(index);
    },
  });

  return (
    <>
      <Drawing>
        {buttons.map(({ active, segmentColor, highlightState }, index) => (
          <SectorV2
            endAngle={width * (index + 1)}
            fill={active ? highlightState.segmentColor : segmentColor}
            initialOrientationAngle={start}
            isCounterclockwise={false}
            // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place.
            key={index}
            startAngle={width * index}
          />
        ))}
      </Drawing>
      {buttons.map(({ active, icon, label, textColor, highlightState }, index) => {
        const color = active ? highlightState.textColor : textColor;
        // Half a segment on from the button's first edge and midway between the radii: the first
        // of four buttons has its content at 270 - 45, or 225 degrees.
        const middle = polarToCartesian(
          start - width * (index + 0.5),
          (innerRadius + outerRadius) / 2,
          center,
        );
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place.
          <Piece {...middle} key={index} size={iconSizes.sizes[8]}>
            <Touchable
              accessibilityRole="switch"
              accessibilityState={{ checked: active }}
              onPress={() => press(index)}
              style={styles.content}
            >
              {icon && <Icon color={color} name={icon} size={iconSizes.sizes[4]} />}
              {label && (
                <Text
                  ellipsizeMode="clip"
                  numberOfLines={1}
                  preset="status"
                  style={{ color }}
                  text={label}
                  version={2}
                />
              )}
            </Touchable>
          </Piece>
        );
      })}
    </>
  );
}
