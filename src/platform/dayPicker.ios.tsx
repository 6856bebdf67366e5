/*
 * Shows a calendar on a sheet over the dimmed app, with a button to cancel and one to confirm.
 * Turning to another day changes only the state kept here; the caller hears of it on confirming.
 * Neither button closes the sheet, so the caller has to stop rendering the component.
 */
import DateTimePicker from "@react-native-community/datetimepicker";
import { useState } from "react";
import { Button, StyleSheet, View } from "react-native";
import { useSystemAppearance } from "./appearance";
import type { DayPickerProps } from "./dayPicker";
import { Modal } from "./modal";

export type { DayPickerProps };

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", padding: 16, backgroundColor: "#00000080" },
  sheet: { borderRadius: 14, padding: 12 },
  buttons: { flexDirection: "row", justifyContent: "space-between" },
});

/** Asks for a day for as long as it is there, on the system's calendar. */
export function DayPicker({ day, earliest, latest, onPick, onCancel, texts }: DayPickerProps) {
  // `day` counts only at the first render; a later change of the prop doesn't move the calendar.
  // Confirming without a choice hands back this same `day`.
  const [picked, setPicked] = useState(day);
  // Any answer but "dark" gives the white sheet.
  const backgroundColor = useSystemAppearance() === "dark" ? "#2b2a2e" : "#ffffff";
  return (
    <Modal animationType="fade" onRequestClose={onCancel} transparent>
      <View accessibilityViewIsModal style={styles.screen}>
        <View style={[styles.sheet, { backgroundColor }]}>
          <DateTimePicker
            accessibilityLabel={texts.title}
            display="inline"
            maximumDate={latest}
            minimumDate={earliest}
            mode="date"
            onValueChange={(_event, next) => setPicked(next)}
            testID="datePicker"
            value={picked}
          />
          <View style={styles.buttons}>
            <Button onPress={onCancel} testID="datePicker_cancel_button" title={texts.cancel} />
            <Button onPress={() => onPick(picked)} testID="datePicker_confirm_button" title={texts.confirm} />
          </View>
        </View>
      </View>
    </Modal>
  );
}
