import { StyleSheet, View } from "react-native";
import { LottieView } from "@/components";
import { squareByScreenSize } from "@/core/geometry";
import { VornixPlatform } from "@/core/platform";

export const DOT_DEFAULT_RADIUS = 225;

export const PinchType = { IN: "in", OUT: "out" } as const;
export type PinchType = (typeof PinchType)[keyof typeof PinchType];

export const GestureDirection = { LEFT: "left", RIGHT: "right", DOWN: "down", UP: "up" } as const;
export type GestureDirection = (typeof GestureDirection)[keyof typeof GestureDirection];

interface Area {
  width?: number;
  height?: number;
}

interface PointProps extends Area {
  radius?: number;
  /** Where the gesture is made, in percent of the area's longer side. */
  initialX?: number;
  initialY?: number;
  translateX?: number;
  translateY?: number;
}

const side = squareByScreenSize();

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  point: { position: "absolute", width: 0, height: 0 },
});

const share = (percent: number, length: number) => (Math.min(Math.max(percent, 0), 100) * length) / 100;

function AtPoint({ animation, ...props }: PointProps & { animation: string }) {
  const { radius = DOT_DEFAULT_RADIUS, width = side, height = side } = props;
  const { initialX = 50, initialY = 50, translateX = 0, translateY = 0 } = props;
  const longer = Math.max(width, height);
  return (
    <View style={[styles.fill, { transform: [{ translateX }, { translateY }] }]}>
      <View style={[styles.point, { left: share(initialX, longer), top: share(initialY, longer) }]}>
        <LottieView height={2 * radius} lottieSrc={`onboarding/${animation}`} width={2 * radius} />
      </View>
    </View>
  );
}

export const TapAnimation = (props: PointProps) => <AtPoint {...props} animation="tap-4" />;

export const DoubleTapAnimation = (props: PointProps) => <AtPoint {...props} animation="double-tap" />;

const [ringX, ringY] = VornixPlatform.isAndroid ? [48, 55] : [40, 60];

/** A finger that follows a ring. */
export const RingSlideAnimation = ({ initialX = ringX, initialY = ringY, ...props }: PointProps) => (
  <AtPoint {...props} animation="press-drag-release-4" initialX={initialX} initialY={initialY} />
);

function Centred({ animation, radius = DOT_DEFAULT_RADIUS }: { animation: string; radius?: number }) {
  return (
    <View style={styles.fill}>
      <LottieView height={2 * radius} lottieSrc={`onboarding/${animation}`} width={2 * radius} />
    </View>
  );
}

export const PinchInOutAnimation = ({ type, radius }: { type?: PinchType; radius?: number }) => (
  <Centred animation={type === PinchType.IN ? "zoom-in-4" : "zoom-out-4"} radius={radius} />
);

interface SwipeProps {
  type: GestureDirection;
  /** Down and up again. */
  returnToStart?: boolean;
  radius?: number;
}

export function SwipeAnimation({ type, returnToStart = false, radius }: SwipeProps) {
  const isUpright = type === GestureDirection.UP || type === GestureDirection.DOWN;
  const way = type === GestureDirection.DOWN && returnToStart ? "up-down" : type;
  return <Centred animation={`${isUpright ? "small-" : ""}swipe-${way}-4`} radius={radius} />;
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
