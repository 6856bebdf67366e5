/*
 * Draws the course of a free trial as three steps beneath each other: today, the reminder and the
 * end. The steps are put together anew on each render, with the end date counted from the current
 * day, and each is drawn as a dot with its texts beside it. A line joins a dot to the next one, so
 * the last has none.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { getWrittenLocale } from "@/core/numbers";

/** Days after which a free trial is about to end, and ends. */
const REMINDER = 27;
const END = 30;

/**
 * Width of the rail as well as of the dot, so dots and lines share one centre; half of it, 6, as
 * radius makes the dot round.
 */
const DOT = 12;

const styles = StyleSheet.create({
  timeline: { gap: 16 },
  step: { flexDirection: "row", gap: 12 },
  rail: { width: DOT, alignItems: "center", paddingTop: 4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  line: { flex: 1, width: 2 },
  texts: { flex: 1, gap: 4, paddingBottom: 20 },
});

/** "January 23", as the app's language writes it. */
const nameDay = (date: Date) =>
  new Intl.DateTimeFormat(getWrittenLocale(), { month: "long", day: "numeric" }).format(date);

/** What happens, and when, for somebody who starts a free trial today. */
export function PlanTimeline() {
  const { cm } = useTheme();
  // A trial begun on December 24 ends 30 days later, on January 23. The year isn't shown.
  const date = nameDay(DateTimeUtils.getFutureDateFromCurrent(END));
  // Listed in order of time, which is the order on screen. `day` also serves as the key, so no two
  // steps may have the same text there.
  const steps = [
    {
      day: translate("planSelection.timeline.today"),
      description: translate("planSelection.timeline.todayDescription"),
    },
    {
      day: translate("planSelection.timeline.dayReminder", { day: REMINDER }),
      description: translate("planSelection.timeline.reminderDescription"),
    },
    {
      day: translate("planSelection.timeline.dayEnd", { day: END }),
      description: translate("planSelection.timeline.endDescription", { date }),
    },
  ];
  return (
    <View style={styles.timeline}>
      <Text accessibilityRole="header" preset="sectionTitle" tx="planSelection.timeline.title" />
      <View>
        {steps.map(({ day, description }, index) => (
          <View key={day} style={styles.step}>
            <View style={styles.rail}>
              <View style={[styles.dot, { backgroundColor: cm.primary.surface }]} />
              {index < steps.length - 1 && (
                <View style={[styles.line, { backgroundColor: cm.outlinevariant }]} />
              )}
            </View>
            <View style={styles.texts}>
              <Text preset="semibold" text={day} />
              <Text preset="subtitle" style={{ color: cm.onsurfacevariant }} text={description} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}
