import { useWindowDimensions } from "react-native";
import { useOrientation } from "@/common/useOrientation";
import { VornixPlatform } from "@/core/platform";

const COLUMN_WIDTH = 150;
const ROW_HEIGHT = 160;
/** What header, dots and, on iOS, the home bar take from the height. */
const RESERVED_HEIGHT = 54 + 30 + (VornixPlatform.isIOS ? 30 : 0);
/** The dashboard turns a phone's screen upright; a browser stays as it is. */
export const IS_ALWAYS_UPRIGHT = VornixPlatform.isIOS || VornixPlatform.isAndroid;

export const getColumnCount = (width: number) => Math.ceil(width / COLUMN_WIDTH);

interface GridSize {
  tileCountX: number;
  tileCountY: number;
  /** The phone lies on its side, and the dashboard with it. */
  isSideways: boolean;
}

/** Columns and rows of the dashboard. A phone that still lies on its side gets those that it is about to have. */
export function useGridSize(): GridSize {
  const { width, height } = useWindowDimensions();
  const isLying = useOrientation();
  const [gridWidth, gridHeight] = isLying && IS_ALWAYS_UPRIGHT ? [height, width] : [width, height];
  return {
    tileCountX: getColumnCount(gridWidth),
    tileCountY: Math.max(1, Math.ceil((gridHeight - RESERVED_HEIGHT) / ROW_HEIGHT)),
    isSideways: isLying && !IS_ALWAYS_UPRIGHT,
  };
}
