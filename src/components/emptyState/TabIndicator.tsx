/*
 * Draws a row of equally wide cells at the bottom edge of its parent and puts an arrow image into
 * the cell that belongs to one tab. The cells share the full width, so the arrow stands over its
 * tab as long as the tab bar divides the same width by the same count.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { logger } from "@/core/logger";
import { Image } from "../image/Image";

export interface TabIndicatorProps {
  tabCount?: number;
  /** Counted from 1. */
  indicatedTab: number;
  assetSrc: ImageKey;
  /** Draws the arrow in the colour of texts. */
  isRecolored?: boolean;
}

export const INDICATOR_HEIGHT = 60;

const ARROW_LAYER = "arrow back Konturen";

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    flexDirection: "row",
    justifyContent: "center",
    flexWrap: "nowrap",
    zIndex: -1,
  },
  cell: { height: INDICATOR_HEIGHT, flexShrink: 0 },
  arrow: { width: "100%", height: "100%" },
});

/** One cell over each tab of the bar below, with an arrow in one of them. */
export function TabIndicator({ tabCount, indicatedTab, assetSrc, isRecolored = false }: TabIndicatorProps) {
  const { cm, images } = useTheme();
  // Zero falls back to 5 just as a missing count does, so the width below isn't divided by 0. Five
  // cells get 20% each.
  const count = tabCount || 5;

  // A number above the count matches no cell, and the row stays without an arrow. As an effect,
  // the check logs again when one of the two numbers changes, not on each render.
  useEffect(() => {
    if (indicatedTab <= count) return;
    logger.warn(`Indicated tab cannot be greater than tabCount. Found: ${indicatedTab}, Max: ${count}`);
  }, [indicatedTab, count]);

  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => `emptyState_tabIndicator_${index}`).map(
        (testID, index) => (
          <View key={testID} style={[styles.cell, { width: `${100 / count}%` }]} testID={testID}>
            {index + 1 === indicatedTab && (
              <Image
                colorFilters={isRecolored ? [{ keypath: ARROW_LAYER, color: cm.onsurface }] : undefined}
                source={images[assetSrc]}
                style={styles.arrow}
                testID={`emptyState_tabIndicator${index}_image`}
              />
            )}
          </View>
        ),
      )}
    </View>
  );
}
