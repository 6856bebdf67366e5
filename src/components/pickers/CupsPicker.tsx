/*
 * Sets a wheel of whole cups beside a wheel of quarters and holds their sum to the limit. Both
 * write to one record in a ref, which knows the two values and which wheel is being turned, and
 * each drawing works out from it where a wheel must jump. Changing a ref draws nothing, so the
 * limit takes hold at the owner's redraw after a report.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { PickerFrame } from "./PickerFrame";
import { RollPicker } from "./RollPicker";

export interface CupsPickerProps {
  scrollRef?: ScrollViewRef;
  /** The owner draws the picker anew after each of these. */
  onCupsChanged: (cups: number) => void;
  onQuarterCupsChanged: (quarters: number) => void;
  initialCups?: number;
  /** 0, 0.25, 0.5 or 0.75. */
  initialQuarterCups?: number;
}

const MAX_CUPS = 5;
const QUARTERS = [
  { value: 0, label: "0" },
  { value: 0.25, label: "1/4" },
  { value: 0.5, label: "1/2" },
  { value: 0.75, label: "3/4" },
];

/** How far the quarters stand to the left of their half's middle, to leave room for the unit. */
const SHIFT = 48;

/**
 * The margins of -24 widen the quarters' wheel by 48, the right padding takes 48 back, and the
 * move of -24 brings the digits' middle 48 to the left. This transform replaces the wheel's own
 * for its position, as the container style is applied last.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: "row" },
  cell: { flex: 1 },
  // Reaches over the unit as well: a thumb turns the wheel there too.
  quarters: {
    width: "auto",
    marginHorizontal: -SHIFT / 2,
    paddingRight: SHIFT,
    transform: [{ translateX: -SHIFT / 2 }],
  },
});

/** A quantity of food, five cups at most: the wheel that the user does not turn gives way. */
export function CupsPicker({
  scrollRef,
  onCupsChanged,
  onQuarterCupsChanged,
  initialCups = 0,
  initialQuarterCups = 0,
}: CupsPickerProps) {
  const { spacing } = useTheme();
  // Filled from the first drawing's initial values; after that the wheels' reports keep it
  // current.
  const kept = useRef({
    cups: initialCups,
    quarters: initialQuarterCups,
    isCupsTurning: false,
    isQuartersTurning: false,
  }).current;
  const { cups, quarters } = kept;
  const label = translate("cupsPicker.cups");
  // From 3 1/2, turning the cups to 5 sends the quarters to 0. From 5, turning the quarters to 1/4
  // sends the cups to 4, which leaves 4 1/4.
  const isFull = cups === MAX_CUPS;
  // Either value above 0 marks both wheels as active, so 0 cups and 1/4 highlights the selected 0
  // too.
  const shared = { active: cups > 0 || quarters > 0, scrollRef };

  return (
    <PickerFrame style={[styles.frame, { padding: spacing.sizes[4] }]}>
      <View style={styles.cell}>
        <RollPicker
          {...shared}
          accessibilityLabel={label}
          end={MAX_CUPS}
          initialValue={initialCups}
          moveTo={isFull && quarters > 0 && !kept.isCupsTurning ? MAX_CUPS - 1 : null}
          onRoll={() => {
            // The wheel calls this before `parentControlCallback`, so the flag is set by the time
            // the owner redraws and the wheel being turned isn't sent elsewhere.
            kept.isCupsTurning = true;
          }}
          onRollEnd={() => {
            kept.isCupsTurning = false;
          }}
          parentControlCallback={(_label, value) => {
            // Frees the other wheel to be moved, even if its own glide hasn't ended yet.
            kept.isQuartersTurning = false;
            kept.cups = value;
            onCupsChanged(value);
          }}
          position="center"
        />
      </View>
      <View style={styles.cell}>
        <RollPicker
          {...shared}
          accessibilityLabel={translate("cupsPicker.quarterCups")}
          containerStyle={styles.quarters}
          customOptions={QUARTERS}
          initialValue={initialQuarterCups}
          label={label}
          labelPosition="center"
          moveTo={isFull && !kept.isQuartersTurning ? 0 : null}
          onRoll={() => {
            kept.isQuartersTurning = true;
          }}
          onRollEnd={() => {
            kept.isQuartersTurning = false;
          }}
          parentControlCallback={(_label, value) => {
            kept.isCupsTurning = false;
            kept.quarters = value;
            onQuarterCupsChanged(value);
          }}
          position="right"
        />
      </View>
    </PickerFrame>
  );
}
