import { Dimensions, useWindowDimensions } from "react-native";
import { isHandheld } from "@/platform/handheld";

/** No phone that lies on its side is higher than this; a tablet or a browser window on a desk is. */
const MAX_LANDSCAPE_HEIGHT = 500;

/** Whether this is a phone, whose pages change when it is laid on its side. */
export function canLieOnSide(): boolean {
  const { width, height } = Dimensions.get("window");
  return Math.min(width, height) <= MAX_LANDSCAPE_HEIGHT && isHandheld();
}

/** True while the phone lies on its side. */
export function useOrientation(): boolean {
  const { width, height } = useWindowDimensions();
  return width > height && height <= MAX_LANDSCAPE_HEIGHT && isHandheld();
}

/** On a phone that lies on its side a camera has its buttons at the right edge: what comes by itself leaves them free. */
export const WIDTH_BESIDE_BUTTONS = "60%";
