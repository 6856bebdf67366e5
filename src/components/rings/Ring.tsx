/*
 * Picks the component for a `variant`, hands it the props and centres it in a view that carries
 * the `testID`. The types tie each name to the props of its component, so callers are checked
 * against the right set. `draw` has two empty answers that `Ring` tells apart: null is a known
 * variant with nothing to show, undefined an unknown one, for which a text appears instead.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "../text/Text";
import { ColorPicker, type ColorPickerProps } from "./ColorPicker";
import { CycleRing, type CycleRingProps } from "./CycleRing";
import { DefaultRing, type DefaultRingProps } from "./DefaultRing";
import { MultipleColorPicker, type MultipleColorPickerProps } from "./MultipleColorPicker";
import { PieChart, type PieChartProps } from "./PieChart";
import { ProgressIndicatorRing, type ProgressIndicatorRingProps } from "./ProgressIndicatorRing";
import { SegmentButtons, type SegmentButtonsProps } from "./SegmentButtons";
import { SliderRing, type SliderRingProps } from "./SliderRing";
import { Soundwave, type SoundwaveProps } from "./Soundwave";
import { TempPicker, type TempPickerProps } from "./TempPicker";

interface Variants {
  cycle: CycleRingProps;
  default: DefaultRingProps;
  progress_indicator: ProgressIndicatorRingProps;
  slider: SliderRingProps;
  temp_picker: TempPickerProps;
  color_picker: ColorPickerProps;
  multiple_color_picker: MultipleColorPickerProps;
  buttons: SegmentButtonsProps;
  soundwave: SoundwaveProps;
  pie_chart: PieChartProps;
  button_slider: object;
}

/**
 * Maps each name to its props and then reads out all the values as a union, so that `variant`
 * tells the compiler which props are there. A new entry in `Variants` also needs a case in `draw`.
 */
export type RingProps = {
  [Variant in keyof Variants]: { variant: Variant; testID?: string } & Variants[Variant];
}[keyof Variants];

const styles = StyleSheet.create({ ring: { alignItems: "center" } });

function draw(props: RingProps) {
  switch (props.variant) {
    case "cycle":
      return <CycleRing {...props} />;
    case "default":
      return <DefaultRing {...props} />;
    case "progress_indicator":
      return <ProgressIndicatorRing {...props} />;
    case "slider":
      return <SliderRing {...props} />;
    case "temp_picker":
      return <TempPicker {...props} />;
    case "color_picker":
      return <ColorPicker {...props} />;
    case "multiple_color_picker":
      return <MultipleColorPicker {...props} />;
    case "buttons":
      return <SegmentButtons {...props} />;
    case "soundwave":
      return <Soundwave {...props} />;
    case "pie_chart":
      return <PieChart {...props} />;
    case "button_slider":
      return null;
    default:
      // Reached only by a name outside the types, such as one from unchecked data.
      return undefined;
  }
}

/** The ring of the first generation that `variant` names. */
export function Ring(props: RingProps) {
  const ring = draw(props);
  if (ring === undefined) return <Text text={`${props.variant} variant doesn't exist`} />;
  return (
    <View style={styles.ring} testID={props.testID}>
      {ring}
    </View>
  );
}
