import {
  Animated,
  Easing,
  type GestureResponderEvent,
  type NativeTouchEvent,
  type ViewProps,
} from "react-native";
import type { Size } from "@/common/pageSize";
import { moveTo } from "@/components/motion";
import type { Point } from "@/core/geometry";
import { type Framing, isZoomed, pan, pinch, WHOLE, zoomTo } from "./framing";

export type Pinch = "open" | "close";

/** What the gestures ask of the picture under them, at the moment of each touch. */
interface PictureUnderTouch {
  /** Whether it fills a screen that lies on its side, where it can be enlarged. */
  isTurned: () => boolean;
  isPinchable: () => boolean;
  getWindow: () => Size;
  /** Two fingers have moved apart or together; `center` is where they began, in the touched view. */
  onPinch: (pinch: Pinch, center: Point) => void;
}

/** Fingers that moved less mean no pinch yet. */
const PINCH_SLOP = 2;
const PAN_SLOP = 5;
/** A finger that is lifted a little later doesn't tap. */
const SETTLING_MS = 300;
/** A second double tap leads back from here. */
const ENLARGED = 1.1;
const GLIDE = { duration: 100, easing: Easing.out(Easing.cubic) };

type Touches = readonly NativeTouchEvent[];

const onScreen = ({ pageX, pageY }: NativeTouchEvent): Point => ({ x: pageX, y: pageY });
const inView = ({ locationX, locationY }: NativeTouchEvent): Point => ({ x: locationX, y: locationY });
const between = (one: Point, other: Point): Point => ({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 });
const distance = ([one, other]: Touches): number =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);

/** The fingers that are down, since one was added or lifted last. */
interface Hold {
  fingers: number;
  at: Point;
  spread: number;
  framing: Framing;
}

/** Two fingers change how much of the screen a picture takes, or enlarge one that fills it; one finger moves it then. */
export class PictureGestures {
  private readonly zoom = new Animated.Value(1);
  private readonly x = new Animated.Value(0);
  private readonly y = new Animated.Value(0);
  private framing = WHOLE;
  private firstTouch: Point = { x: 0, y: 0 };
  private hold: Hold | undefined;
  private pinched: { center: Point; from: number; to: number } | undefined;
  private settling: ReturnType<typeof setTimeout> | undefined;
  /** Whether the fingers are, or just were, at something else than a tap. */
  isBusy = false;

  constructor(private readonly picture: PictureUnderTouch) {}

  readonly transform = [{ scale: this.zoom }, { translateX: this.x }, { translateY: this.y }];

  readonly handlers: ViewProps = {
    onStartShouldSetResponderCapture: ({ nativeEvent: { touches } }) => {
      if (touches.length === 1) this.firstTouch = onScreen(touches[0]);
      return touches.length === 2;
    },
    onMoveShouldSetResponderCapture: ({ nativeEvent: { touches } }) =>
      touches.length === 2 || (touches.length === 1 && this.isPan(touches[0])),
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => this.begin(event),
    onResponderMove: (event) => this.move(event),
    onResponderRelease: () => this.end(),
    onResponderTerminate: () => this.end(),
  };

  /** Glides to another size, in the middle again. */
  resizeVideoView(zoom: number): void {
    this.glide({ ...WHOLE, zoom });
  }

  /** Enlarges a picture that fills the screen, or shows it whole again. */
  toggleZoom(point: Point): void {
    this.glide(this.framing.zoom > ENLARGED ? WHOLE : zoomTo(point, this.picture.getWindow()));
  }

  private glide(framing: Framing): void {
    this.framing = framing;
    Animated.parallel([
      moveTo(this.zoom, framing.zoom, GLIDE),
      moveTo(this.x, framing.x, GLIDE),
      moveTo(this.y, framing.y, GLIDE),
    ]).start();
  }

  private show(framing: Framing): void {
    this.framing = framing;
    this.zoom.setValue(framing.zoom);
    this.x.setValue(framing.x);
    this.y.setValue(framing.y);
  }

  private isPan({ pageX, pageY }: NativeTouchEvent): boolean {
    const { x, y } = this.firstTouch;
    const travel = Math.max(Math.abs(pageX - x), Math.abs(pageY - y));
    return this.picture.isTurned() && isZoomed(this.framing) && travel > PAN_SLOP;
  }

  private begin({ nativeEvent: { touches } }: GestureResponderEvent): void {
    clearTimeout(this.settling);
    this.isBusy = true;
    this.pinched = undefined;
    if (touches.length === 2) {
      const spread = distance(touches);
      this.pinched = { center: between(inView(touches[0]), inView(touches[1])), from: spread, to: spread };
    }
    this.grasp(touches);
  }

  private grasp(touches: Touches): Hold {
    const isPair = touches.length === 2;
    this.hold = {
      fingers: touches.length,
      at: isPair ? between(onScreen(touches[0]), onScreen(touches[1])) : onScreen(touches[0]),
      spread: isPair ? distance(touches) : 0,
      framing: this.framing,
    };
    return this.hold;
  }

  private move({ nativeEvent: { touches } }: GestureResponderEvent): void {
    if (touches.length === 0) return;
    const hold = this.hold?.fingers === touches.length ? this.hold : this.grasp(touches);
    if (touches.length === 2) this.spread(touches, hold);
    else if (touches.length === 1 && this.picture.isTurned() && isZoomed(hold.framing)) {
      const { x, y } = onScreen(touches[0]);
      this.show(pan(hold.framing, x - hold.at.x, y - hold.at.y, this.picture.getWindow()));
    }
  }

  private spread(touches: Touches, hold: Hold): void {
    if (!this.picture.isPinchable()) return;
    const spread = distance(touches);
    if (this.pinched) this.pinched.to = spread;
    const travel = (spread - hold.spread) / 2;
    if (this.picture.isTurned() && Math.abs(travel) >= PINCH_SLOP)
      this.show(pinch(hold.framing, travel, hold.at, this.picture.getWindow()));
  }

  private end(): void {
    const { pinched } = this;
    this.hold = undefined;
    this.pinched = undefined;
    this.settling = setTimeout(() => {
      this.isBusy = false;
    }, SETTLING_MS);
    if (!pinched || pinched.to === pinched.from || this.picture.isTurned()) return;
    this.picture.onPinch(pinched.to > pinched.from ? "open" : "close", pinched.center);
  }
}
