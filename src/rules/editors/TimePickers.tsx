/*
 * Rows for setting the time of a pending rule, as one moment or as a start and an end. Offsets
 * come in from the frame as milliseconds after midnight, and a shared row turns them into minutes
 * for the field and back. No value is kept here: a change goes out through onChange, and the rows
 * show it once the caller passes in the changed frame.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { TimeField } from "@/platform/timeField";
import { endsNextDay, toClock } from "../logic/conversions";
import type { PendingRuleTimeFrame } from "../models/pendingRule";

const MINUTE_MS = 60_000;
const DAY_MINUTES = 1440;

const styles = StyleSheet.create({
  time: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 32,
  },
  texts: { flexShrink: 1 },
});

interface CustomTimeProps {
  titleTx: TranslationKey;
  /** Milliseconds after midnight. */
  offset: number;
  onChange: (offset: number) => void;
  isNextDay?: boolean;
}

/**
 * The field gets whole minutes within one day, so a larger offset wraps: 90,000,000 ms is 1500
 * minutes, and 1500 % 1440 leaves 60. A choice goes back as minutes times 60,000, so 60 is
 * reported as 3,600,000.
 */
function CustomTime({ titleTx, offset, onChange, isNextDay = false }: CustomTimeProps) {
  const { cm, typography } = useTheme();
  return (
    <View style={styles.time}>
      <View style={styles.texts}>
        <Text version={2} tx={titleTx} />
        {isNextDay && (
          <Text
            version={2}
            preset="bodySmall"
            tx="rules.days.nextDay"
            style={{ color: cm.onsurfacevariant }}
            testID="time_nextDay_text"
          />
        )}
      </View>
      <TimeField
        accessibilityLabel={translate(titleTx)}
        minutes={Math.floor(offset / MINUTE_MS) % DAY_MINUTES}
        onChange={(minutes) => onChange(minutes * MINUTE_MS)}
        testID="time_customTime_dateTimePicker"
        text={toClock(offset)}
        textStyle={[typography.styles.semiBold, { color: cm.onsurface, fontSize: typography.sizes.h4 }]}
      />
    </View>
  );
}

interface TimePickerProps {
  frame: PendingRuleTimeFrame;
  /**
   * Carries only the fields that change: both offsets with one value for a moment, a single offset
   * for a row of a span. The caller has to merge them into the frame.
   */
  onChange: (fields: Partial<PendingRuleTimeFrame>) => void;
}

/** One moment of the day. */
export const SpecificTime = ({ frame: { start_offset_ms: start = 0 }, onChange }: TimePickerProps) => (
  <CustomTime
    offset={start}
    onChange={(offset) => onChange({ start_offset_ms: offset, end_offset_ms: offset })}
    titleTx="rules.time.at"
  />
);

/** A span of time, which may run past midnight. */
export function TimeRangePicker({ frame, onChange }: TimePickerProps) {
  // Without an end the start stands in for it, and without either both rows show offset 0.
  // endsNextDay gets the frame itself, without these defaults.
  const { start_offset_ms: start = 0, end_offset_ms: end = start } = frame;
  return (
    <>
      <CustomTime
        offset={start}
        onChange={(offset) => onChange({ start_offset_ms: offset })}
        titleTx="rules.time.start"
      />
      <CustomTime
        isNextDay={endsNextDay(frame)}
        offset={end}
        onChange={(offset) => onChange({ end_offset_ms: offset })}
        titleTx="rules.time.end"
      />
    </>
  );
}
