import type { TextStyle } from "react-native";
import { squareByScreenSize } from "@/core/geometry";

export type WheelPosition = "left" | "right" | "center";

export const VISIBLE_ROWS = 7;
export const ROW_HEIGHT = (squareByScreenSize() - 32) / VISIBLE_ROWS;
/** On a narrow phone the rows are lower than this, and their texts smaller. */
const FULL_ROW_HEIGHT = 44;
const SCALE = ROW_HEIGHT / FULL_ROW_HEIGHT;
export const LABEL_SIZE = SCALE * 20;

const SELECTED = 4;
const FAR = 8;

/** 1 to 7 from three rows above the selected one to three below, 8 for every row beyond. */
export function getItemWeight(index: number, selectedIndex: number): number {
  const distance = index - selectedIndex;
  return Math.abs(distance) <= 3 ? SELECTED + distance : FAR;
}

interface RowLook {
  fontSize: number;
  lineHeight: number;
  opacity: number;
  /** Downwards. */
  y?: number;
  /** To the right, by the wheel's place. */
  x?: Readonly<Record<WheelPosition, number>>;
}

const OUTER = { left: 17, right: -2, center: 8 };
const MIDDLE = { left: 13, right: 4, center: 4 };
const INNER = { left: 9, right: 7, center: 0 };

/** The rows of a drum: the farther from the middle, the smaller and paler. */
const LOOKS: Readonly<Record<number, RowLook>> = {
  1: { fontSize: 18, lineHeight: 18, opacity: 0.4, y: 18, x: OUTER },
  2: { fontSize: 26, lineHeight: 26, opacity: 0.6, y: 3, x: MIDDLE },
  3: { fontSize: 32, lineHeight: 44, opacity: 0.8, y: -5, x: INNER },
  [SELECTED]: { fontSize: 54, lineHeight: 62, opacity: 1 },
  5: { fontSize: 32, lineHeight: 44, opacity: 0.8, y: 5, x: INNER },
  6: { fontSize: 26, lineHeight: 26, opacity: 0.6, x: MIDDLE },
  7: { fontSize: 18, lineHeight: 18, opacity: 0.4, y: -14, x: OUTER },
  [FAR]: { fontSize: 18, lineHeight: 18, opacity: 0.2, x: OUTER },
};

export function getItemStyle(weight: number, position: WheelPosition): TextStyle {
  const { fontSize, lineHeight, opacity, x, y = 0 } = LOOKS[weight] ?? LOOKS[FAR];
  return {
    fontSize: SCALE * fontSize,
    lineHeight: SCALE * lineHeight,
    opacity,
    // The large rows reach beyond their places.
    flexShrink: 0,
    ...(weight === SELECTED && { height: SCALE * 56 }),
    transform: [{ translateX: SCALE * (x?.[position] ?? 0) }, { translateY: SCALE * y }],
  };
}

export const isSelectedWeight = (weight: number) => weight === SELECTED;
