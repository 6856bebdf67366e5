/*
 * Shows plans as a row of cards that snap into the middle, with dots that can stand elsewhere. The
 * parent holds the selected plan and the scrollValue from which the dots take their opacity. A
 * selection from outside moves the cards through the effect; a scroll goes through follow, which
 * reports the new middle card with onSelect. Both share shownIndex, the card last shown or
 * reported, which keeps one from answering the other.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { Animated, type ScrollView as ScrollViewType, StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import { usePageSize } from "@/common/pageSize";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { ScrollView } from "@/platform/scroll";
import type { PlanConfig } from "../types";
import { PlanSelectionSlide, SLIDE_WIDTH } from "./PlanSelectionSlide";

interface PlanSelectionCarouselProps {
  plans: readonly PlanConfig[];
  selectedPlanId?: string;
  onSelect: (planId: string) => void;
  recommendedPlanId?: string;
  /** Follows how far the cards are scrolled. */
  scrollValue: Animated.Value;
  userCurrentPlanId?: string;
  userPendingChangePlanId?: string;
}

const styles = StyleSheet.create({
  centred: { textAlign: "center", padding: 24 },
  dots: { flexDirection: "row", justifyContent: "center", gap: 5 },
});

/** Lit while its card is in the middle. */
function PlanSelectionBullet({ index, value }: { index: number; value: Animated.Value }) {
  const { cm, spacing } = useTheme();
  const side = spacing.sizes[2] - 2;
  // The dot at index 1 has opacity 0.3 at offset 0, 0.65 half a slide on and 1 at SLIDE_WIDTH.
  // Clamping keeps it at 0.3 farther away.
  const opacity = value.interpolate({
    inputRange: [index - 1, index, index + 1].map((place) => place * SLIDE_WIDTH),
    outputRange: [0.3, 1, 0.3],
    extrapolate: "clamp",
  });
  return (
    <Animated.View
      style={{ width: side, height: side, borderRadius: side / 2, backgroundColor: cm.onsurface, opacity }}
    />
  );
}

/** Tells, wherever it stands, which of the cards is in the middle. */
export function PlanSelectionBullets({ count, value }: { count: number; value: Animated.Value }) {
  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
        <PlanSelectionBullet key={index} index={index} value={value} />
      ))}
    </View>
  );
}

/** The plans of one billing period side by side. The one in the middle is the selected one, whoever moved it there. */
export const PlanSelectionCarousel = observer(function PlanSelectionCarousel({
  plans,
  selectedPlanId,
  onSelect,
  recommendedPlanId,
  scrollValue,
  userCurrentPlanId,
  userPendingChangePlanId,
}: PlanSelectionCarouselProps) {
  const { width } = usePageSize();
  const scrollView = useRef<ScrollViewType>(null);
  // A ref, because a change needs no new render and each scroll event has to see the latest value.
  // It starts undefined, so that the effect also runs for index 0.
  const shownIndex = useRef<number>(undefined);
  // This is -1 when the selected plan is not among the cards; the effect then does nothing and the
  // row starts at the first card.
  const selectedIndex = plans.findIndex(({ id }) => id === selectedPlanId);

  useEffect(() => {
    // After a swipe follow has already stored this index, so the parent's new selection does not
    // make the cards jump while they still move.
    if (selectedIndex < 0 || selectedIndex === shownIndex.current) return;
    // Stored before scrollTo, so that the scroll event it causes finds the same index and does not
    // call onSelect.
    shownIndex.current = selectedIndex;
    // Moves the dots at once, without waiting for a scroll event.
    scrollValue.setValue(selectedIndex * SLIDE_WIDTH);
    scrollView.current?.scrollTo({ x: selectedIndex * SLIDE_WIDTH, animated: false });
  }, [scrollValue, selectedIndex]);

  // Stands below the hooks, which have to run in the same order at every render, with plans or
  // without.
  if (plans.length === 0) return <Text style={styles.centred} tx="planSelection.noPlansAvailable" />;

  const follow = (x: number) => {
    scrollValue.setValue(x);
    // An offset of 1.6 slides rounds to card 2. Pulled past the start to -0.7 slides it rounds to
    // -1, which the clamp turns into 0.
    const index = clamp(Math.round(x / SLIDE_WIDTH), 0, plans.length - 1);
    const plan = plans[index];
    if (!plan || index === shownIndex.current) return;
    // Stored before onSelect, so the effect that follows the parent's change already finds it.
    shownIndex.current = index;
    onSelect(plan.id);
  };

  // The padding on both sides puts card n in the middle at an offset of exactly n slides, the
  // measure that snapping, follow and the dots all count in. On a page 400 wide, slides of 300
  // would get 50 on each side.
  return (
    <View>
      <ScrollView
        ref={scrollView}
        contentContainerStyle={{ paddingHorizontal: (width - SLIDE_WIDTH) / 2 }}
        contentOffset={{ x: Math.max(selectedIndex, 0) * SLIDE_WIDTH, y: 0 }}
        decelerationRate="fast"
        horizontal
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        snapToAlignment="start"
        snapToInterval={SLIDE_WIDTH}
      >
        {plans.map((plan) => (
          <PlanSelectionSlide
            key={plan.id}
            isCurrentPlan={plan.id === userCurrentPlanId}
            isPendingChangePlan={plan.id === userPendingChangePlanId}
            isRecommended={plan.id === recommendedPlanId}
            plan={plan}
          />
        ))}
      </ScrollView>
    </View>
  );
});
