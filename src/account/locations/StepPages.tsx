/*
 * Slides pages sideways with one animated number that also drives the bar above them. A new step
 * sends that number towards the step's index; the offset of the bar and of each page is
 * interpolated from it, so they stay in line midway through a slide. All pages are rendered at
 * once, and those that aren't current are shifted aside and take no touches.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { moveTo } from "@/components/motion";
import { useTheme } from "@/content/theme";
import { outOfReach } from "@/platform/outOfReach";

interface StepPagesProps {
  /** The index of the page to show. */
  step: number;
  pages: readonly { key: string; content: ReactNode }[];
}

const TRACK_HEIGHT = 8;
const SLIDE_TIME = 333;

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: "hidden" },
  track: { height: TRACK_HEIGHT, overflow: "hidden" },
  bar: { height: TRACK_HEIGHT, width: "100%" },
});

/** The steps of a task beside each other, under a bar that tells how far the user has come. */
export function StepPages({ step, pages }: StepPagesProps) {
  const { cm } = useTheme();
  const { width } = usePageSize();
  // Made once, from the first step, so the component opens in place; later steps reach the number
  // through the effect.
  const [position] = useState(() => new Animated.Value(step));

  useEffect(() => {
    const slide = moveTo(position, step, { duration: SLIDE_TIME, easing: Easing.inOut(Easing.ease) });
    slide.start();
    // Ends the slide under way before the next one starts, so that two never pull at the same
    // number.
    return () => slide.stop();
  }, [position, step]);

  const last = pages.length - 1;
  // With 4 pages and a width of 400, step 0 gives -300 and shows a quarter of the bar, step 1
  // gives -200, and step 3 gives 0, the full bar.
  const missing = position.interpolate({
    inputRange: [0, last],
    outputRange: [-width * (1 - 1 / pages.length), 0],
  });
  return (
    <View style={styles.fill}>
      <View style={[styles.track, { backgroundColor: cm.surfacecontainer }]}>
        <Animated.View
          style={[styles.bar, { backgroundColor: cm.primary.surface, transform: [{ translateX: missing }] }]}
        />
      </View>
      <View style={styles.fill}>
        {pages.map(({ key, content }, index) => (
          <Animated.View
            {...outOfReach(index !== step)}
            key={key}
            style={[
              StyleSheet.absoluteFill,
              {
                pointerEvents: index === step ? "auto" : "none",
                transform: [
                  {
                    translateX: position.interpolate({
                      inputRange: [index - 1, index, index + 1],
                      outputRange: [width, 0, -width],
                      extrapolate: "clamp",
                    }),
                  },
                ],
              },
            ]}
          >
            {content}
          </Animated.View>
        ))}
      </View>
    </View>
  );
}
