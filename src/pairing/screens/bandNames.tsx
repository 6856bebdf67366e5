import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import type { TranslateElements } from "@/core/i18n";
import { formatNumber } from "@/core/numbers";

/** The radio bands in the texts about Wi-Fi, under the names that they have there, set off from the rest. */
export function useBandNames(): TranslateElements {
  const { typography } = useTheme();
  const strong = (text: string) => <Text style={typography.styles.bold} text={text} />;
  const band24 = strong(`${formatNumber(2.4)}\u00a0GHz`);
  const band5 = strong("5\u00a0GHz");
  return {
    network24: band24,
    network24Wifi: band24,
    network24Final: band24,
    network24WifiNetwork: band24,
    network5: band5,
    network5First: band5,
    network5Second: band5,
  };
}
