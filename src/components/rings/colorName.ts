import type { TranslationKey } from "@/content/i18n";
import { hexToHsl } from "@/core/colors";
import { translate } from "@/core/i18n";

/** Around the wheel of hues, from red in equal steps. */
const HUES: readonly TranslationKey[] = [
  "colorNames.red",
  "colorNames.orange",
  "colorNames.yellow",
  "colorNames.lime",
  "colorNames.green",
  "colorNames.mint",
  "colorNames.turquoise",
  "colorNames.skyBlue",
  "colorNames.blue",
  "colorNames.violet",
  "colorNames.magenta",
  "colorNames.pink",
];
/** In percent; what is paler passes as white. */
const PALE = 15;

export const isPale = (saturation: number) => saturation < PALE;

/** What a screen reader calls a lamp's colour. */
export function nameColor(hex: string): string {
  const [hue, saturation] = hexToHsl(hex);
  const nearest = Math.round(hue / (360 / HUES.length)) % HUES.length;
  return translate(isPale(saturation) ? "colorNames.white" : HUES[nearest]);
}
