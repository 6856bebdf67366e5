/*
 * Lays two pages side by side in a horizontal scroller, with a row of tabs above. The pager ties
 * the two ways of moving together: scrolling reports to it through `onScroll`, a press on a tab
 * calls `goTo`, and tabs and pages are both drawn from its `currentPage`. Both pages are mounted
 * from the start; the one that isn't current gets the props of `outOfReach`.
 */
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { Text } from "@/components";
import { usePager } from "@/components/pager/usePager";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { outOfReach } from "@/platform/outOfReach";
import { ScrollView } from "@/platform/scroll";

interface TabbedPagesProps {
  /**
   * Exactly two, since the styles know only a left and a right tab: the texts of both are set
   * towards the middle.
   */
  pages: readonly [left: TabbedPage, right: TabbedPage];
  /** The page to open at. */
  firstPage?: number;
}

interface TabbedPage {
  /**
   * Must differ between the two pages: it is the React key of tab and page, and ends the test id
   * of the tab's text.
   */
  key: string;
  titleTx: TranslationKey;
  content: ReactElement;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pages: { height: "100%" },
  // A browser would let the page grow with its list.
  page: { height: "100%" },
  tabs: { flexDirection: "row" },
  tab: { flex: 1, minHeight: 44, paddingHorizontal: 16, justifyContent: "center" },
  left: { alignItems: "flex-end" },
  right: { alignItems: "flex-start" },
});

/** Two pages beside each other, to be swiped, or opened by their names above them. */
export function TabbedPages({ pages, firstPage = 0 }: TabbedPagesProps) {
  const { cm } = useTheme();
  // The width of one page. The pages and the starting offset share it, so that the offset falls on
  // a page's edge: at a width of 400, `firstPage` 1 starts at x = 400.
  const { width } = usePageSize();
  const pager = usePager(pages.length, width, firstPage);
  return (
    <View style={styles.fill} testID="deviceGroupListing">
      <View accessibilityRole="tablist" style={styles.tabs}>
        {pages.map(({ key, titleTx }, index) => {
          const isSelected = index === pager.currentPage;
          return (
            <Touchable
              accessibilityRole="tab"
              accessibilityState={{ selected: isSelected }}
              key={key}
              onPress={() => pager.goTo(index)}
              style={[styles.tab, index === 0 ? styles.left : styles.right]}
              testID="deviceGroupListing_tabItem"
            >
              <Text
                preset={isSelected ? "semibold" : "default"}
                style={!isSelected && { color: cm.onsurfacevariant }}
                testID={`deviceGroupListing_textTabItem_${key}`}
                tx={titleTx}
              />
            </Touchable>
          );
        })}
      </View>
      <ScrollView
        contentContainerStyle={styles.pages}
        contentOffset={{ x: firstPage * width, y: 0 }}
        horizontal
        onScroll={pager.onScroll}
        pagingEnabled
        ref={pager.scrollView}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={styles.fill}
      >
        {pages.map(({ key, content }, index) => (
          <View {...outOfReach(index !== pager.currentPage)} key={key} style={[styles.page, { width }]}>
            {content}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
