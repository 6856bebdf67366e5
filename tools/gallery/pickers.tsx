/*
 * Gallery pages for the pickers and the slider, each shown in a few fixed states. The pickers keep
 * their own values from the initial ones they are given, and nothing on the pages reads what they
 * report.
 */
import { useState } from "react";
import { View } from "react-native";
import { CupsPicker, RollPicker, Slider, TimePicker } from "@/components";
import { Case, Cases, ignore } from "./frame";

const hoursAndMinutes = [
  { label: "hrs", end: 24, prependZero: true, initialValue: 2 },
  { label: "min", end: 59, prependZero: true, initialValue: 30 },
];
const hours = [{ label: "hrs", start: 1, end: 3, initialValue: 1 }];

function Cups() {
  // The quantity itself is thrown away. Its setter gives both callbacks something to call, and a
  // changed number renders the picker again, as a real parent would.
  const [, setQuantity] = useState(0);
  return (
    <CupsPicker
      initialCups={3}
      initialQuarterCups={0.5}
      onCupsChanged={setQuantity}
      onQuarterCupsChanged={setQuantity}
    />
  );
}

export const pickers = {
  "time picker": () => (
    <Cases>
      <View style={{ height: 350 }}>
        <TimePicker pickers={hoursAndMinutes} />
      </View>
      <View style={{ height: 350 }}>
        <TimePicker pickers={hours} disabled />
      </View>
    </Cases>
  ),
  "cups picker": () => (
    <Cases>
      <View style={{ height: 350 }}>
        <Cups />
      </View>
      <RollPicker label="%" end={100} initialValue={0} parentControlCallback={ignore} position="center" />
    </Cases>
  ),
  slider: () => (
    <Cases>
      <Case name="30 of 100, disabled">
        <Slider minimumValue={0} maximumValue={100} step={1} value={30} accessibilityLabel="Brightness" />
        <Slider minimumValue={0} maximumValue={100} step={1} value={30} disabled />
      </Case>
    </Cases>
  ),
};
