import { type RefObject, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";
import { useOnChange } from "@/common/useOnChange";
import { isMotionReduced } from "../motion";

export interface Pager {
  /** For the scroll view in which the pages lie side by side. */
  readonly scrollView: RefObject<ScrollView | null>;
  readonly onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** The one that fills most of the view. */
  readonly currentPage: number;
  readonly goTo: (page: number) => void;
  /** How far the view stands from the first page, in pixels. */
  readonly offset: RefObject<number>;
}

export function usePager(pageCount: number, width: number, firstPage = 0): Pager {
  const scrollView = useRef<ScrollView>(null);
  const offset = useRef(firstPage * width);
  const [shownPage, setShownPage] = useState(firstPage);
  const currentPage = Math.min(shownPage, pageCount - 1);

  // Otherwise it would stand between two pages, or behind the last one.
  useOnChange(`${width} ${pageCount}`, () => {
    const x = currentPage * width;
    // A view that has just opened stands there, and asking a browser to scroll makes it lay out the page at once.
    if (x > 0 || offset.current > 0) scrollView.current?.scrollTo({ x, animated: false });
  });

  return {
    scrollView,
    currentPage,
    offset,
    goTo: (page) => scrollView.current?.scrollTo({ x: page * width, animated: !isMotionReduced() }),
    onScroll: ({ nativeEvent }) => {
      offset.current = nativeEvent.contentOffset.x;
      const page = Math.round(offset.current / width);
      setShownPage(Math.min(Math.max(page, 0), pageCount - 1));
    },
  };
}
