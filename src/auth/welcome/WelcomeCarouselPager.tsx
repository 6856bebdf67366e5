/*
 * Lays the slides out in a horizontal paging scroll view and derives what moves from a single
 * animated scroll position. That position drives the bullets and the button's fade without
 * rendering again, while a listener on the same scroll event keeps the one piece of React state,
 * whether the button can be pressed. Page n rests at n times the page width, and the
 * interpolations rely on that.
 */
import { useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { Button, Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import type { SlideItem } from "./slides";

interface WelcomeCarouselPagerProps {
  items: readonly SlideItem[];
  /** The press of the last page's button. */
  buttonCallback: () => void;
  brandName: string;
  /** Of a page. */
  width: number;
}

const PICTURE_SIZE = 300;

const styles = StyleSheet.create({
  pages: { flex: 1 },
  slide: { alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
  picture: { flexShrink: 1 },
  bullets: { flexDirection: "row", justifyContent: "center" },
  bullet: { fontSize: 20, marginHorizontal: 3 },
});

/** The slides side by side, a bullet for each, and the button that fades in with the last. */
export function WelcomeCarouselPager({ items, buttonCallback, brandName, width }: WelcomeCarouselPagerProps) {
  const { spacing } = useTheme();
  const [scrollX] = useState(() => new Animated.Value(0));
  const [hasButton, setHasButton] = useState(false);
  // The scroll position at which the last page rests. Six slides of 360 give 1800, so the button's
  // opacity runs from 0 at 1440 to 1 at 1800. Clamping holds it at 0 on the earlier pages and at 1
  // when the user pulls past the end.
  const lastPage = (items.length - 1) * width;
  const fadeIn = scrollX.interpolate({
    inputRange: [lastPage - width, lastPage],
    outputRange: [0, 1],
    extrapolate: "clamp",
  });

  return (
    <>
      <Animated.ScrollView
        decelerationRate="fast"
        horizontal
        onScroll={Animated.event<{ contentOffset: { x: number } }>(
          [{ nativeEvent: { contentOffset: { x: scrollX } } }],
          {
            useNativeDriver: HAS_NATIVE_DRIVER,
            // A transparent button would still take presses, so it is enabled only once the last
            // page starts to come in, beyond 1440 in the example above. Setting the same boolean
            // on further scroll events changes no state.
            listener: ({ nativeEvent }) => setHasButton(nativeEvent.contentOffset.x > lastPage - width),
          },
        )}
        pagingEnabled
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={styles.pages}
      >
        {items.map(({ key, ...slide }) => (
          <Slide key={key} {...slide} brandName={brandName} width={width} />
        ))}
      </Animated.ScrollView>
      <View style={styles.bullets}>
        {items.map(({ key }, index) => (
          <SlideBullet key={key} index={index} scrollX={scrollX} slideWidth={width} />
        ))}
      </View>
      <Animated.View style={{ opacity: fadeIn, marginTop: spacing.sizes[2] }}>
        <Button
          disabled={!hasButton}
          onPress={buttonCallback}
          testID="carousel_slide_button"
          tx={items.at(-1)?.button}
        />
      </Animated.View>
    </>
  );
}

/**
 * React consumes `key`, and `button` is for the pager, which shows one button below all pages.
 */
interface SlideProps extends Omit<SlideItem, "key" | "button"> {
  brandName: string;
  width: number;
}

/**
 * Each slide is exactly one page wide, which keeps the paging stops aligned with the slides. It
 * scrolls vertically on its own, so content taller than the page stays within reach, while the
 * minimum height of 100% lets shorter content sit in the middle.
 */
function Slide({ title, subtitle, slideImage, brandName, width }: SlideProps) {
  const { cm, images, spacing, styles: shared } = useTheme();
  const pictureSize = useFittingSquare(PICTURE_SIZE);
  return (
    <ScrollView
      contentContainerStyle={[
        styles.slide,
        { minHeight: "100%", padding: spacing.sizes[3], gap: spacing.sizes[3] },
      ]}
      style={{ width }}
    >
      <Text
        accessibilityRole="header"
        tx={title}
        txOptions={{ brand: brandName }}
        style={[shared.h2, styles.centred]}
      />
      <Image source={images[slideImage]} cacheable={false} style={[styles.picture, pictureSize]} />
      <Text tx={subtitle} style={[styles.centred, { color: cm.onsurfacevariant }]} />
    </ScrollView>
  );
}

interface SlideBulletProps {
  index: number;
  slideWidth: number;
  scrollX: Animated.Value;
}

/** Grows and darkens while its page is in view. */
function SlideBullet({ index, slideWidth, scrollX }: SlideBulletProps) {
  const { cm } = useTheme();
  // Gives a value that peaks at `shown` on the bullet's own page and falls back to `beside` one
  // page to either side. For index 2 and a width of 360 the inputs are 360, 720 and 1080, so
  // halfway to the next page, at 900, the opacity is 0.5. Without the clamp, bullets of pages
  // further away would go on shrinking and fading.
  const follow = (beside: number, shown: number) =>
    scrollX.interpolate({
      inputRange: [index - 1, index, index + 1].map((page) => page * slideWidth),
      outputRange: [beside, shown, beside],
      extrapolate: "clamp",
    });
  return (
    <Animated.Text
      style={[
        styles.bullet,
        {
          color: cm.onsurface,
          opacity: follow(0.25, 0.75),
          transform: [{ scale: follow(1, 2) }, { translateY: follow(0, -1) }],
        },
      ]}
    >
      •
    </Animated.Text>
  );
}
