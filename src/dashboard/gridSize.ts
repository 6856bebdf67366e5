import { useWindowDimensions } from "react-native";
import { useOrientation } from "@/common/useOrientation";
import { VornixPlatform } from "@/core/platform";

const COLUMN_WIDTH = 150;
const ROW_HEIGHT = 160;
/** What header, dots and, on iOS, the home bar take from the height. */
const RESERVED_HEIGHT = 54 + 30 + (VornixPlatform.isIOS ? 30 : 0);

export const getColumnCount = (width: number) => Math.ceil(width / COLUMN_WIDTH);

/** Columns and rows of the dashboard: those of the upright phone, however it is held. */
export function useGridSize(): { tileCountX: number; tileCountY: number } {
  const { width, height } = useWindowDimensions();
  const [portraitWidth, portraitHeight] = useOrientation() ? [height, width] : [width, height];
  return {
    tileCountX: getColumnCount(portraitWidth),
    tileCountY: Math.max(1, Math.ceil((portraitHeight - RESERVED_HEIGHT) / ROW_HEIGHT)),
  };
}
