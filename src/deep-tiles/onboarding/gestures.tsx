import { StyleSheet, View, type ViewStyle } from "react-native";
import { LottieView } from "@/components";
import { MAX_SQUARE_SIZE, squareByScreenSize } from "@/core/geometry";

export const DOT_DEFAULT_RADIUS = 225;

export const PinchType = { IN: "in", OUT: "out" } as const;
export type PinchType = (typeof PinchType)[keyof typeof PinchType];

export const GestureDirection = { LEFT: "left", RIGHT: "right", DOWN: "down", UP: "up" } as const;
export type GestureDirection = (typeof GestureDirection)[keyof typeof GestureDirection];

/** Places on what a gesture lies over, in thirds. */
export const GesturePosition = {
  center: "center",
  centerLeft: "center-left",
  centerRight: "center-right",
  top: "top",
  topLeft: "top-left",
  topRight: "top-right",
  bottom: "bottom",
  bottomLeft: "bottom-left",
  bottomRight: "bottom-right",
  nudge: "nudge",
} as const;
export type GesturePosition = (typeof GesturePosition)[keyof typeof GesturePosition];

/** How far such a place is from the middle of an area. */
export function calcPosition(
  position: GesturePosition | undefined,
  { width, height }: { width: number; height: number },
): { positionX: number; positionY: number } {
  const third = (before: string, after: string) =>
    (Number(position?.includes(after)) - Number(position?.includes(before))) / 3 || 0;
  return { positionX: third("left", "right") * width, positionY: third("top", "bottom") * height };
}

interface PlaceProps {
  /** In place of the middle, or of the percentages. */
  position?: GesturePosition;
  /** Of the area that the position is a place of: the square of the control. */
  width?: number;
  height?: number;
}

interface PointProps extends PlaceProps {
  radius?: number;
  /** Where the gesture is made, in percent of what it lies over. */
  initialX?: number;
  initialY?: number;
}

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  point: { position: "absolute", width: 0, height: 0 },
});

function moved({ position, width = squareByScreenSize(), height = width }: PlaceProps): ViewStyle {
  const { positionX, positionY } = calcPosition(position, { width, height });
  return { transform: [{ translateX: positionX }, { translateY: positionY }] };
}

/** The middle of each picture marks the place of its gesture; of a ring, its middle. */
function AtPoint({ animation, radius = DOT_DEFAULT_RADIUS, ...place }: PointProps & { animation: string }) {
  const { initialX = 50, initialY = 50 } = place.position ? {} : place;
  return (
    <View style={[styles.fill, moved(place)]}>
      <View style={[styles.point, { left: `${initialX}%`, top: `${initialY}%` }]}>
        <LottieView height={2 * radius} lottieSrc={`onboarding/${animation}`} width={2 * radius} />
      </View>
    </View>
  );
}

export const TapAnimation = (props: PointProps) => <AtPoint {...props} animation="tap-4" />;

export const DoubleTapAnimation = (props: PointProps) => <AtPoint {...props} animation="double-tap" />;

/** A finger that follows a ring, on a small phone a smaller one. */
export const RingSlideAnimation = ({
  radius = (DOT_DEFAULT_RADIUS * squareByScreenSize()) / MAX_SQUARE_SIZE,
  ...props
}: PointProps) => <AtPoint {...props} animation="press-drag-release-4" radius={radius} />;

function Centred({
  animation,
  radius = DOT_DEFAULT_RADIUS,
  ...place
}: PlaceProps & { animation: string; radius?: number }) {
  return (
    <View style={[styles.fill, moved(place)]}>
      <LottieView height={2 * radius} lottieSrc={`onboarding/${animation}`} width={2 * radius} />
    </View>
  );
}

export const PinchInOutAnimation = ({
  type,
  ...props
}: PlaceProps & { type?: PinchType; radius?: number }) => (
  <Centred {...props} animation={type === PinchType.IN ? "zoom-in-4" : "zoom-out-4"} />
);

interface SwipeProps extends PlaceProps {
  type: GestureDirection;
  /** Down and up again. */
  returnToStart?: boolean;
  radius?: number;
}

export function SwipeAnimation({ type, returnToStart = false, ...props }: SwipeProps) {
  const isUpright = type === GestureDirection.UP || type === GestureDirection.DOWN;
  const way = type === GestureDirection.DOWN && returnToStart ? "up-down" : type;
  return <Centred {...props} animation={`${isUpright ? "small-" : ""}swipe-${way}-4`} />;
}

interface RotationProps {
  portraitToLandscape?: boolean;
  radius?: number;
}

export const DeviceRotationAnimation = ({
  portraitToLandscape = true,
  radius = DOT_DEFAULT_RADIUS,
}: RotationProps) => (
  <View style={[styles.fill, !portraitToLandscape && { height: "50%" }]}>
    <LottieView
      height={1.5 * radius}
      lottieSrc={`onboarding/${portraitToLandscape ? "portrait-to-lanscape-black" : "landscape-to-portrait-black"}`}
      width={1.5 * radius}
    />
  </View>
);
