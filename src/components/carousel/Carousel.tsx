/*
 * Shows pages in a horizontal scroller that stops page by page, with a row of dots below. The
 * width is measured at layout, and pages and offsets are derived from it. A finished swipe is
 * reported through `onChangePage`; the owner answers with a new `currentPage`, which marks the dot
 * and sets the scroll position.
 */
import { type ReactElement, useEffect, useRef, useState } from "react";
import { type ScrollView as ScrollViewType, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { ScrollView } from "@/platform/scroll";
import { isMotionReduced } from "../motion";
import { pageOfOffset } from "./pageOfOffset";

export interface CarouselProps {
  items: readonly ReactElement[];
  /** The page to show, from 0. The owner takes over what `onChangePage` reports. */
  currentPage?: number;
  /**
   * Called at the end of every momentum scroll, also when it comes back to the same page.
   */
  onChangePage: (page: number) => void;
}

const DOT_GAP = 10;

const styles = StyleSheet.create({
  container: { width: "100%" },
  cell: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "center" },
  dots: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: DOT_GAP },
  dot: { borderRadius: 7, opacity: 0.5 },
  shownDot: { borderRadius: 4, opacity: 1 },
});

/** Pages side by side, with a dot for each. */
export function Carousel({ items, currentPage, onChangePage }: CarouselProps) {
  const { cm, spacing } = useTheme();
  const scrollView = useRef<ScrollViewType>(null);
  // Stays 0 until the first layout; no position can be computed before that.
  const [pageWidth, setPageWidth] = useState(0);
  // A ref, since changing it must not cause another render.
  const isPlaced = useRef(false);

  // Runs on a new page and also on a new width, because a page's offset changes when the phone is
  // turned.
  useEffect(() => {
    // Without `currentPage` the product is NaN, and the check below leaves the scroller where it
    // is. Page 2 at a width of 320 gives 640.
    const x = (currentPage ?? Number.NaN) * pageWidth;
    if (pageWidth === 0 || !Number.isFinite(x)) return;
    // The first placement jumps, so the carousel doesn't open by sliding past earlier pages. Later
    // moves are animated unless motion is reduced.
    scrollView.current?.scrollTo({ x, animated: isPlaced.current && !isMotionReduced() });
    isPlaced.current = true;
  }, [currentPage, pageWidth]);

  return (
    <View style={[styles.container, { backgroundColor: cm.surface }]}>
      <ScrollView
        ref={scrollView}
        decelerationRate="fast"
        horizontal
        onLayout={({ nativeEvent }) => setPageWidth(nativeEvent.layout.width)}
        onMomentumScrollEnd={({ nativeEvent }) =>
          onChangePage(pageOfOffset(nativeEvent.contentOffset.x, pageWidth, items.length))
        }
        pagingEnabled
        showsHorizontalScrollIndicator={false}
      >
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
          <View key={index} style={[styles.cell, { width: pageWidth }]}>
            {item}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {items.map((_item, index) => {
          // Without `currentPage` no dot is marked.
          const isShown = index === currentPage;
          // The marked dot is two points larger: with a size of 8, the others measure 6.
          const side = spacing.sizes[2] - (isShown ? 0 : 2);
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
              key={index}
              style={[
                styles.dot,
                { width: side, height: side, backgroundColor: cm.onsurface },
                isShown && styles.shownDot,
              ]}
            />
          );
        })}
      </View>
    </View>
  );
}

export default Carousel;
