/*
 * Draws a block of customer praise: a row of stars, a line with the rating and the number of
 * reviews, and a card with a translated quotation. The figures are constants, and the stars and
 * the text take the same rating, so they can't disagree.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { useTheme } from "@/content/theme";

const RATING = 4.85;
const REVIEWS = 285;
const AVATAR = 48;

const styles = StyleSheet.create({
  review: { gap: 12 },
  centred: { textAlign: "center" },
  stars: { flexDirection: "row", justifyContent: "center", gap: 4 },
  star: { fontSize: 24, lineHeight: 30 },
  half: { opacity: 0.5 },
  card: { flexDirection: "row", gap: 12, borderRadius: 16, padding: 16 },
  text: { flex: 1 },
  quote: { position: "absolute", right: 12, bottom: -8, fontSize: 40, lineHeight: 48 },
});

function StarRating({ rating, maxStars = 5 }: { rating: number; maxStars?: number }) {
  const { cm } = useTheme();
  // Places count from 0, so with 4.85 the places 0 to 3 are full and place 4 is the one that may
  // be half.
  const whole = Math.floor(rating);
  // A remainder of 0.5 or more gives a half star, drawn as a full one at half opacity: 4.85 leaves
  // 0.85 and fades the fifth star. With 4.3 the fifth would keep the outline colour. A whole
  // rating has no half star.
  const isHalf = (place: number) => place === whole && rating - whole >= 0.5;
  return (
    <View style={styles.stars}>
      {Array.from({ length: maxStars }, (_, place) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: a star is its place.
          key={place}
          style={[
            styles.star,
            { color: place < whole || isHalf(place) ? cm.primary.surface : cm.outline },
            isHalf(place) && styles.half,
          ]}
          text="★"
        />
      ))}
    </View>
  );
}

/** What customers say. No page shows it. */
export function PlanReview() {
  const { cm } = useTheme();
  return (
    <View style={styles.review}>
      <StarRating rating={RATING} />
      <Text
        style={styles.centred}
        tx="planSelection.review.ratedFrom"
        txOptions={{ rating: RATING, count: REVIEWS }}
      />
      <View style={[styles.card, { backgroundColor: cm.surfacecontainer }]}>
        <Disc color={cm.surface} size={AVATAR}>
          <Icon name="topNavAccountOutline" size={24} color={cm.onsurface} />
        </Disc>
        <Text style={styles.text} tx="planSelection.review.reviewText" />
        <Text style={[styles.quote, { color: cm.outlinevariant }]} text="”" />
      </View>
    </View>
  );
}
