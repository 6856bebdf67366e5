import { StyleSheet, View } from "react-native";
import { Text } from "../text/Text";
import { ColorPicker, type ColorPickerProps } from "./ColorPicker";
import { DefaultRing, type DefaultRingProps } from "./DefaultRing";
import { ProgressIndicatorRing, type ProgressIndicatorRingProps } from "./ProgressIndicatorRing";
import { SliderRing, type SliderRingProps } from "./SliderRing";

interface Variants {
  default: DefaultRingProps;
  progress_indicator: ProgressIndicatorRingProps;
  slider: SliderRingProps;
  color_picker: ColorPickerProps;
  button_slider: object;
}

export type RingProps = {
  [Variant in keyof Variants]: { variant: Variant; testID?: string } & Variants[Variant];
}[keyof Variants];

const styles = StyleSheet.create({ ring: { alignItems: "center" } });

function draw(props: RingProps) {
  switch (props.variant) {
    case "default":
      return <DefaultRing {...props} />;
    case "progress_indicator":
      return <ProgressIndicatorRing {...props} />;
    case "slider":
      return <SliderRing {...props} />;
    case "color_picker":
      return <ColorPicker {...props} />;
    case "button_slider":
      return null;
    default:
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
