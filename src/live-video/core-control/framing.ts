import { clamp } from "@/common/clamp";
import { PHONE_WIDTH, type Size } from "@/common/pageSize";
import { fitPicture, VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import type { Point } from "@/core/geometry";

/** Two pictures, one above the other. */
export const DUAL_LENS_ASPECT_RATIO = 8 / 9;

/** Which part of a picture shows: it is moved by the offsets, in its own points, and then enlarged. */
export interface Framing {
  zoom: number;
  x: number;
  y: number;
}

/** The height of a picture as wide as a phone. */
export const getCameraHeight = (width: number): number => clamp(width / VIDEO_ASPECT_RATIO, 200, 400);

/** What a picture takes of its control page. A phone cuts it, and slides it; elsewhere it is seen whole. */
export function placePicture(room: Size, ratio: number): Size {
  if (room.width > PHONE_WIDTH) return fitPicture(room, ratio);
  return { width: room.width, height: getCameraHeight(room.width) };
}

export const WHOLE: Framing = { zoom: 1, x: 0, y: 0 };
export const MAX_ZOOM = 3;
/** Up to here a picture counts as whole, and stays in the middle. */
const HARDLY_ZOOMED = 1.05;
/** So many points must a finger travel to double the zoom; two fingers share the way. */
const PINCH_TRAVEL = 100;

export const isZoomed = ({ zoom }: Framing): boolean => zoom > HARDLY_ZOOMED;

/** Where the picture lies in a window that lies on its side. */
function pictureIn(window: Size) {
  const width = Math.min(window.width, window.height * VIDEO_ASPECT_RATIO);
  const height = width / VIDEO_ASPECT_RATIO;
  return { width, height, left: (window.width - width) / 2, top: (window.height - height) / 2 };
}

/** No edge of the picture comes into the window, as far as the picture is larger than it. */
function fill({ zoom, x, y }: Framing, window: Size): Framing {
  if (zoom <= HARDLY_ZOOMED) return { zoom, x: 0, y: 0 };
  const { width, height } = pictureIn(window);
  const reach = (side: number, visible: number) => Math.max((side * zoom - visible) / 2 / zoom, 0);
  const [reachX, reachY] = [reach(width, window.width), reach(height, window.height)];
  return { zoom, x: clamp(x, -reachX, reachX), y: clamp(y, -reachY, reachY) };
}

/** Enlarges the whole picture so that `point` stays where it is. */
export function zoomTo(point: Point, window: Size): Framing {
  const { left, top, width, height } = pictureIn(window);
  const share = (MAX_ZOOM - 1) / MAX_ZOOM;
  const x = (width / 2 - clamp(point.x - left, 0, width)) * share;
  const y = (height / 2 - clamp(point.y - top, 0, height)) * share;
  return fill({ zoom: MAX_ZOOM, x, y }, window);
}

/** `travel` is how far each of the two fingers has moved outwards since the picture was framed as in `start`. */
export function pinch(start: Framing, travel: number, center: Point, window: Size): Framing {
  const { left, top, width, height } = pictureIn(window);
  const zoom = clamp(start.zoom + travel / PINCH_TRAVEL, 1, MAX_ZOOM);
  const growth = zoom / start.zoom;
  const x = start.x * growth + (center.x - left - width / 2) * (1 - growth);
  const y = start.y * growth + (center.y - top - height / 2) * (1 - growth);
  return fill({ zoom, x, y }, window);
}

/** The picture follows the finger. */
export function pan(start: Framing, dx: number, dy: number, window: Size): Framing {
  const { zoom, x, y } = start;
  return fill({ zoom, x: x + dx / zoom, y: y + dy / zoom }, window);
}
