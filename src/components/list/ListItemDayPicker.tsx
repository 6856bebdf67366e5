/*
 * Shows the seven weekdays as round checkboxes in one row and keeps which of them are selected. A
 * press puts a new array into state, the redraw marks the day, and an effect then hands the
 * selection to the owner. Reporting hangs on the state and not on the press, so the first
 * selection goes out on mounting too.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { getWrittenLocale } from "@/core/numbers";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";

export interface ListItemDayPickerProps {
  /** Days selected at first, from 0 for Sunday to 6; from then on the row keeps its own selection. */
  selectedDays?: readonly number[];
  /** Gets the selection in the order of the week, at first and after each change. */
  onDaysChange?: (days: number[]) => void;
}

const DAYS = [0, 1, 2, 3, 4, 5, 6];

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center", padding: 12, gap: 12 },
  day: { flex: 1, aspectRatio: 1, borderRadius: 50, alignItems: "center", justifyContent: "center" },
});

/** The first of January 2023 was a Sunday. */
const nameOf = (day: number, weekday: "long" | "narrow") =>
  new Date(2023, 0, 1 + day).toLocaleDateString(getWrittenLocale(), { weekday });

export function ListItemDayPicker({ selectedDays = [], onDaysChange }: ListItemDayPickerProps) {
  const { cm } = useTheme();
  // The default sort compares numbers as strings, which gives the right order here only because
  // each day is a single digit. Copying first keeps the sort from reordering the caller's array.
  const [days, setDays] = useState(() => [...selectedDays].sort());
  // Hands out a copy, so an owner that changes the array it gets doesn't change the state.
  const report = useLatest((selection: readonly number[]) => onDaysChange?.([...selection]));
  useEffect(() => {
    report(days);
  }, [report, days]);

  return (
    <View style={styles.row}>
      {DAYS.map((day) => {
        // With 1 and 3 selected, a press on 2 stores 1, 2, 3, and a press on 3 then leaves 1, 2.
        const isSelected = days.includes(day);
        const look = isSelected
          ? cm.primary
          : { surface: cm.surfacecontainer, onsurface: cm.onsurfacevariant };
        return (
          <Touchable
            key={day}
            accessibilityRole="checkbox"
            activeOpacity={0.7}
            aria-checked={isSelected}
            hitSlop={6}
            onPress={() =>
              setDays(isSelected ? days.filter((other) => other !== day) : [...days, day].sort())
            }
            style={[styles.day, { backgroundColor: look.surface }]}
            testID="checkbox"
            accessibilityLabel={nameOf(day, "long")}
          >
            <Text
              allowFontScaling={false}
              version={2}
              preset="button"
              text={nameOf(day, "narrow")}
              style={{ color: look.onsurface }}
            />
          </Touchable>
        );
      })}
    </View>
  );
}
