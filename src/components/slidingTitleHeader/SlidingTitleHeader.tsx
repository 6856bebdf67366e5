/*
 * Draws a page with a bar of buttons around a title that starts large and low and moves up into
 * the bar as the content scrolls. The scroll view writes its position into one animated value, and
 * the header's height, the space above the title and the font size are all derived from that value
 * without a new render. When the scrolling comes to rest part of the way, the content is scrolled
 * on to one of the two ends.
 */
import { type ReactNode, useRef, useState } from "react";
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type ScrollView as ScrollViewType,
  StyleSheet,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { ScrollView } from "@/platform/scroll";
import { type HeaderButton, makeButtonParser, renderButton } from "../header/headerButtons";
import { titleOf } from "../header/headerProps";
import { usePageTitle } from "../header/usePageTitle";
import { Image, type PictureSource } from "../image/Image";
import { isMotionReduced } from "../motion";
import type { TextProps } from "../text/Text";

/**
 * The content's container style is left out because the component sets it itself, to start the
 * content below the title.
 */
export interface SlidingTitleHeaderProps extends Omit<ScrollViewProps, "children" | "contentContainerStyle"> {
  /** Wins over `headerTx`. */
  headerText?: string;
  headerTx?: TextProps["tx"];
  iconSource?: PictureSource;
  /** Size of the title while the content is at its top. */
  maxHeaderFontSize?: number;
  leftButtons?: readonly HeaderButton[];
  rightButtons?: readonly HeaderButton[];
  children?: ReactNode;
  footer?: ReactNode;
}

const BAR = 40;
/**
 * The space above the title loses one unit for each unit scrolled, and is gone at an offset of 55.
 */
const SPACER = 55;
const MIN_FONT_SIZE = 18;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flexDirection: "row", marginTop: VornixPlatform.isAndroid ? 8 : 0 },
  side: { flex: 1, height: BAR, flexDirection: "row", alignItems: "center" },
  right: { justifyContent: "flex-end" },
  title: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  icon: { width: BAR, height: BAR, marginRight: 8 },
  text: { textAlign: "center" },
  button: { width: 44, height: "100%", alignItems: "center", justifyContent: "center" },
  buttonIcon: { width: 40, height: 22 },
});

/** Where a half-collapsed header comes to rest; nothing when it is whole or gone. */
function snapTarget(offset: number, collapsed: number): number | undefined {
  if (offset <= 0 || offset >= collapsed) return undefined;
  return offset < collapsed / 2 ? 0 : collapsed;
}

/** A screen whose large title shrinks into the bar as the content scrolls. No page shows it. */
export function SlidingTitleHeader({
  headerText,
  headerTx,
  iconSource,
  maxHeaderFontSize,
  leftButtons = [],
  rightButtons = [],
  children,
  footer,
  ...rest
}: SlidingTitleHeaderProps) {
  const theme = useTheme();
  const title = titleOf(headerText, headerTx);
  usePageTitle(title);
  const { top, bottom } = useSafeAreaInsets();
  const scrollView = useRef<ScrollViewType>(null);
  // Kept in state so that the same value lasts for the life of the component; a new one would put
  // the header back to its full size.
  const [offset] = useState(() => new Animated.Value(0));
  // A size of 0 counts as not given and becomes 28 too.
  const largest = maxHeaderFontSize || 28;
  // Without an icon this is 40 + 15 = 55, whatever the font size. With an icon the larger of font
  // and icon counts: a size of 60 gives 75, and expanded is then 115.
  const contentTop = (iconSource ? Math.max(largest, BAR) : BAR) + 15;
  const expanded = BAR + contentTop;
  // Maps the offset from 0 to end onto from to to, and holds the last value beyond either side.
  // For a font of 28 that is 28 at the top, 23 at an offset of 14 and 18 from 28 on. A negative
  // offset, as when iOS bounces, leaves the title at its largest.
  const shrink = (end: number, from: number, to: number) =>
    offset.interpolate({ inputRange: [0, end], outputRange: [from, to], extrapolate: "clamp" });

  const snap = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // With 55 to collapse, an offset of 20 goes back to 0 and one of 30 goes on to 55. Both ends
    // give undefined, so the scrolling started here doesn't set off another round when it ends.
    const y = snapTarget(nativeEvent.contentOffset.y, contentTop);
    if (y !== undefined) scrollView.current?.scrollTo({ y, animated: !isMotionReduced() });
  };
  // Takes the side first and returns the function that map needs, so both sides share the theme
  // and the styles.
  const parseButton = (isRight: boolean) =>
    makeButtonParser(isRight, theme, styles.buttonIcon, styles.button);

  // The caller's scroll props are spread first, so the ref, the offset and the snapping set here
  // win over them. A throttle of 16 milliseconds asks for about one scroll event per frame, which
  // keeps the title in step with the finger.
  return (
    <View
      style={[styles.fill, { paddingTop: top, paddingBottom: bottom, backgroundColor: theme.cm.surface }]}
    >
      <Animated.View style={[styles.header, { height: shrink(expanded, expanded, BAR) }]}>
        <View style={styles.side}>
          {leftButtons.map(parseButton(false)).map((button) => renderButton(button))}
        </View>
        <View>
          <Animated.View style={{ height: shrink(SPACER, SPACER, 0) }} />
          <View style={styles.title}>
            {iconSource && <Image cacheable={false} source={iconSource} style={styles.icon} />}
            <Animated.Text
              accessibilityRole="header"
              numberOfLines={1}
              style={[
                styles.text,
                theme.typography.styles.semiBold,
                { color: theme.cm.onsurface, fontSize: shrink(largest, largest, MIN_FONT_SIZE) },
              ]}
              testID="header_title"
            >
              {title}
            </Animated.Text>
          </View>
        </View>
        <View style={[styles.side, styles.right]}>
          {rightButtons.map(parseButton(true)).map((button) => renderButton(button))}
        </View>
      </Animated.View>
      <ScrollView
        {...rest}
        ref={scrollView}
        contentContainerStyle={{ paddingTop: contentTop }}
        onMomentumScrollEnd={snap}
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
      >
        {children}
      </ScrollView>
      {footer}
    </View>
  );
}
