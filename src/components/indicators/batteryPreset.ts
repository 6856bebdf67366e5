/*
 * Turns the state of a battery into what is needed to draw it: two colours, an icon name and a
 * translated label. For the icon and the label, being offline outranks charging, and charging
 * outranks the level. The colours leave both out: they follow the level and the place where the
 * battery is shown.
 */
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import type { AppTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { type BatteryLevel, batteryLevelOf, isFullyCharged } from "./batteryLevel";

interface BatteryPreset {
  /** Of the icon and the label. */
  color: string;
  /** Of the level bar, and the background of the chip. */
  surface: string;
  iconName: IconName;
  level: BatteryLevel;
  label: string;
}

const CHARGE: Record<BatteryLevel, { icon: "Low" | "50" | "Full"; label: TranslationKey }> = {
  low: { icon: "Low", label: "tiles.liveView.lowBattery" },
  medium: { icon: "50", label: "tiles.liveView.mediumBattery" },
  high: { icon: "Full", label: "tiles.liveView.highBattery" },
};

export function getBatteryPreset(
  { cm }: AppTheme,
  percent: number,
  lowBatteryThreshold: number,
  isOnline: boolean,
  isCharging: boolean,
  tag: boolean,
  header: boolean,
): BatteryPreset {
  const level = batteryLevelOf(percent, lowBatteryThreshold);
  // Online, not charging, at 15 with a threshold of 20 and in a header, the name becomes
  // devicesStatusBatteryLowHeader.
  const part = !isOnline ? "Empty" : isCharging ? "Charging" : CHARGE[level].icon;
  // Used only while charging: 97 reads as fully charged, though the icon stays "Charging".
  const charging = isFullyCharged(percent) ? "tiles.liveView.fullyCharged" : "tiles.liveView.charging";
  const label = !isOnline ? "tiles.liveView.offline" : isCharging ? charging : CHARGE[level].label;
  const normal = tag
    ? { color: cm.scrim.onsurface, surface: cm.scrim.surface }
    : { color: cm.onsurface, surface: cm.primary.surface };
  // The header is asked about before the tag, so it wins when both are set.
  const low = {
    color: header ? cm.error.surface : tag ? cm.error.onsurface : cm.onsurface,
    surface: cm.error.surface,
  };
  return {
    ...(level === "low" ? low : normal),
    iconName: `devicesStatusBattery${part}${header ? "Header" : ""}`,
    level,
    label: translate(label),
  };
}
