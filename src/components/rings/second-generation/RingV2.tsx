import type { ComponentProps } from "react";
import { ButtonsRingV2 } from "./ButtonsRingV2";
import { ColorPickerV2 } from "./ColorPickerV2";
import { Cycle } from "./Cycle";
import { Default } from "./Default";
import { ColorHistory, TemperatureHistory } from "./HistoryRings";
import { MultipleColorPickerV2 } from "./MultipleColorPickerV2";
import { ProgressIndicatorV2 } from "./ProgressIndicatorV2";
import { SliderV2 } from "./SliderV2";
import { TemperaturePickerV2 } from "./TemperaturePickerV2";
import { Waves } from "./Waves";

/** The rings of the second generation. What lies in the middle of one is its child. */
export const RingV2 = {
  ButtonsRingV2,
  Default,
  Cycle,
  ProgressIndicatorV2,
  SliderV2,
  ColorHistory,
  ColorPickerV2,
  MultipleColorPickerV2,
  TemperatureHistory,
  TemperaturePickerV2,
  Waves,
} as const;

export type RingsProps =
  | ({ variant: "default" } & ComponentProps<typeof Default>)
  | ({ variant: "progress_indicator" } & ComponentProps<typeof ProgressIndicatorV2>)
  | ({ variant: "slider" } & ComponentProps<typeof SliderV2>)
  | ({ variant: "color-picker" } & ComponentProps<typeof ColorPickerV2>)
  | ({ variant: "multiple-color-picker" } & ComponentProps<typeof MultipleColorPickerV2>)
  | ({ variant: "temp-picker" } & ComponentProps<typeof TemperaturePickerV2>);

/** A ring by the name of its kind; nothing for another name. */
export function Rings(props: RingsProps) {
  switch (props.variant) {
    case "default":
      return <Default {...props} />;
    case "progress_indicator":
      return <ProgressIndicatorV2 {...props} />;
    case "slider":
      return <SliderV2 {...props} />;
    case "color-picker":
      return <ColorPickerV2 {...props} />;
    case "multiple-color-picker":
      return <MultipleColorPickerV2 {...props} />;
    case "temp-picker":
      return <TemperaturePickerV2 {...props} />;
    default:
      return null;
  }
}
