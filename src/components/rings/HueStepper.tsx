import type { StyleProp, ViewStyle } from "react-native";
import { hexToHsl, hsv2FullColorSchema } from "@/core/colors";
import { translate } from "@/core/i18n";
import { isPale, nameColor } from "./colorName";
import { ValueStepper } from "./ValueStepper";

interface HueStepperProps {
  /** "#rrggbb" */
  color: string;
  /** Which one it is, on a wheel of several. */
  number?: number;
  onPick: (hex: string) => void;
  onRemove?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** In degrees. */
const HUE_STEP = 10;

/** A colour of the wheel for those who pick it with keys or a screen reader: they go around through the hues. */
export function HueStepper({ color, number, onPick, onRemove, style }: HueStepperProps) {
  const [hue, saturation] = hexToHsl(color);
  const step = (direction: 1 | -1) => {
    const next = (Math.round(hue / HUE_STEP + direction) * HUE_STEP + 360) % 360;
    // What passes as white has hardly a hue that could change.
    onPick(hsv2FullColorSchema(next, isPale(saturation) ? 100 : saturation).hex);
  };
  return (
    <ValueStepper
      max={360}
      name={
        number === undefined
          ? translate("deepTiles.ledStripPatternSelect.colors")
          : translate("centerUi.color", { number })
      }
      onStep={step}
      removal={onRemove && { name: translate("centerUi.removeColor"), remove: onRemove }}
      style={style}
      text={nameColor(color)}
      value={hue}
    />
  );
}
