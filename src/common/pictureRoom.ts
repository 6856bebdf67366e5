import { useMemo } from "react";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_COLUMN, type Size } from "./pageSize";

/** Width to height of a camera's picture. */
export const VIDEO_ASPECT_RATIO = 16 / 9;
const MIN_HEIGHT = 200;

/** The largest picture that is seen whole. In a very low window the page scrolls. */
export function fitPicture(room: Size, ratio = VIDEO_ASPECT_RATIO): Size {
  const height = Math.min(room.width / ratio, Math.max(room.height, MIN_HEIGHT));
  return { width: height * ratio, height };
}

/** What the window has for the picture of a page that needs `rest` points of the height for everything else. */
export function usePictureRoom(rest: number): Size {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return { width, height: height - top - bottom - rest };
}

/** The `PageFrame` of such a page: its header and texts keep to the picture's edges. */
export function usePictureFrame(rest: number) {
  const maxWidth = Math.max(IN_COLUMN.maxWidth, fitPicture(usePictureRoom(rest)).width);
  return useMemo(() => ({ maxWidth }), [maxWidth]);
}
