import { createContext, use } from "react";
import { useWindowDimensions, type ViewStyle } from "react-native";

/** Texts and rows read well up to here. In a wider window a page is a column in its middle. */
const COLUMN_WIDTH = 640;
export const SHEET_WIDTH = 480;

const inMiddle = (maxWidth: number) =>
  ({ width: "100%", maxWidth, alignSelf: "center" }) as const satisfies ViewStyle;

/** For a page that gains nothing by more room, and for what has to be aligned with one. */
export const IN_COLUMN = inMiddle(COLUMN_WIDTH);
/** For what lies over a page: sheets and messages. */
export const IN_SHEET = inMiddle(SHEET_WIDTH);

/** How wide the page or sheet around a component becomes at the most. */
export const MaxPageWidth = createContext(COLUMN_WIDTH);

/** What the page or sheet around a component has of the window, for a layout that needs numbers. */
export function usePageSize() {
  const { width, ...window } = useWindowDimensions();
  return { ...window, width: Math.min(width, use(MaxPageWidth)) };
}

/** How far a column or a sheet lies from either side of the window. */
export const useSideRoom = ({ maxWidth }: { maxWidth: number }): number =>
  Math.max(0, (useWindowDimensions().width - maxWidth) / 2);
