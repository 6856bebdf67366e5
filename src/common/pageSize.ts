import { createContext, use } from "react";
import { useWindowDimensions, type ViewStyle } from "react-native";

export interface Size {
  width: number;
  height: number;
}

/** Texts and rows read well up to here. In a wider window a page is a column in its middle. */
const COLUMN_WIDTH = 640;
const SHEET_WIDTH = 480;
/** The widest of phones that stand upright. In a wider window there is room to arrange. */
export const PHONE_WIDTH = 430;
/** Of a large phone, for which the first pages place their parts. */
const CARD_HEIGHT = 720;
const CARD_MARGIN = 24;
/** A phone on its side has less, and none to spare. */
const MIN_CARD_HEIGHT = 480;
/** Of a page's width. */
const SHORT = 1.6;
const PICTURE_SHARE = 1 / 3;

const inMiddle = (maxWidth: number) =>
  ({ width: "100%", maxWidth, alignSelf: "center" }) as const satisfies ViewStyle;

/** For a page that gains nothing by more room, and for what has to be aligned with one. */
export const IN_COLUMN = inMiddle(COLUMN_WIDTH);
/** For what lies over a page: sheets and messages. */
export const IN_SHEET = inMiddle(SHEET_WIDTH);

/** For the pages before the home, which hold little: a card in the middle of the window. */
export const IN_CARD = { ...IN_SHEET, maxHeight: CARD_HEIGHT };
export const CARD_CORNER = 24;

/** What the page or sheet around a component lies in. */
export const PageFrame = createContext<{ maxWidth: number; maxHeight?: number }>(IN_COLUMN);

/** What the page or sheet around a component has of the window, for a layout that needs numbers. */
export function usePageSize() {
  const window = useWindowDimensions();
  const { maxWidth, maxHeight } = use(PageFrame);
  const cardHeight = Math.min(maxHeight ?? 0, window.height - 2 * CARD_MARGIN);
  const isCard = cardHeight >= MIN_CARD_HEIGHT && window.width >= maxWidth + 2 * CARD_MARGIN;
  const height = isCard ? cardHeight : window.height;
  const width = Math.min(window.width, maxWidth);
  const isShort = height < SHORT * width;
  return {
    ...window,
    width,
    height,
    /** Lower than a phone that is held upright. */
    isShort,
    /** A phone on its side: there is room for little more than a form. */
    isOnSide: isShort && !isCard,
    /** Lower than any card: what matters comes first, or beside each other. */
    isLow: window.height < MIN_CARD_HEIGHT,
    /** How far a card lies from the window's upper and lower edge. */
    roomBelow: (window.height - height) / 2,
  };
}

/** A square picture that leaves room for the page's words, also on a phone on its side. */
export function useFittingSquare(largest: number) {
  const { height, isShort } = usePageSize();
  const side = isShort ? Math.min(largest, PICTURE_SHARE * height) : largest;
  return { width: side, height: side };
}

/** How far a column or a sheet lies from either side of the window. */
export const useSideRoom = ({ maxWidth }: { maxWidth: number }): number =>
  Math.max(0, (useWindowDimensions().width - maxWidth) / 2);
