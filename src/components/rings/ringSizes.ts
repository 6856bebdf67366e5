import { squareByScreenSize } from "@/core/geometry";

/** The side of the square in which the rings draw. A phone turned on its side keeps it. */
export const RING_SIDE = squareByScreenSize();

/** The diameter of a ring's inner circle, and of what lies in it. */
export const DEFAULT_DRAG_CIRCLE_SIZE = RING_SIDE * 0.55;
