/*
 * Lets the user set a duration by rolling one or two wheels inside a round frame. The state is one
 * record per wheel label. A wheel reports its step through `parentControlCallback`, `turnWheel`
 * works out the new records, and a record marked as controlled comes back to its wheel as
 * `moveTo`.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import type { ScrollViewRef } from "@/platform/scroll";
import { FRAME_SIDE, PickerFrame } from "./PickerFrame";
import { RollPicker, type RollPickerProps } from "./RollPicker";
import { startRecords, turnWheel, type WheelRecords } from "./timeRecords";

export interface TimePickerWheel
  extends Omit<
    RollPickerProps,
    "label" | "moveTo" | "scrollRef" | "position" | "active" | "parentControlCallback" | "disabled"
  > {
  label: string;
}

export interface TimePickerProps {
  /** One or two wheels, told apart by their labels. A new list sets the wheels anew. */
  pickers: readonly TimePickerWheel[];
  scrollRef?: ScrollViewRef;
  disabled?: boolean;
}

const styles = StyleSheet.create({
  pair: { flexDirection: "row" },
  cover: {
    position: "absolute",
    alignSelf: "center",
    width: FRAME_SIDE,
    height: FRAME_SIDE,
    borderRadius: FRAME_SIDE / 2,
    zIndex: 1,
  },
});

/** A duration on one or two wheels, 24 hours or 60 minutes at most. */
export function TimePicker({ pickers, scrollRef, disabled = false }: TimePickerProps) {
  const { spacing } = useTheme();
  const [records, setRecords] = useState<WheelRecords>(() => startRecords({}, pickers));
  // One wheel above zero is enough to make both active, so "0 hours 15 minutes" does not show its
  // hours as idle.
  const isActive = Object.values(records).some(({ active }) => active);
  const padding = spacing.sizes[5];
  // With a side of 300 and a padding of 20, two wheels get 130 each and a single one 260.
  const width = (FRAME_SIDE - 2 * padding) / (pickers.length === 2 ? 2 : 1);

  // The list is compared by identity: a caller that builds a new array on each render puts the
  // records back to their initial values each time.
  useEffect(() => setRecords((known) => startRecords(known, pickers)), [pickers]);

  return (
    <PickerFrame style={[pickers.length === 2 && styles.pair, { padding }]}>
      {pickers.slice(0, 2).map((wheel, index) => {
        // A new label has no record until the effect above has run, hence the optional access
        // below.
        const record = records[wheel.label];
        return (
          <View key={wheel.label} style={{ width }}>
            <RollPicker
              {...wheel}
              active={isActive}
              disabled={disabled}
              moveTo={record?.controlled ? record.value : null}
              parentControlCallback={(_label, value) =>
                setRecords((known) => turnWheel(known, pickers, wheel.label, value))
              }
              position={pickers.length === 1 ? "center" : index === 0 ? "left" : "right"}
              scrollRef={scrollRef}
            />
          </View>
        );
      })}
      {disabled && <View style={styles.cover} />}
    </PickerFrame>
  );
}
