/*
 * Shows a battery level as an icon with a label, laid out as a coloured chip, as a compact row, or
 * beside a progress bar. The value is checked and brought into range first; the preset then
 * supplies icon, label and colours, and the three layouts wrap the same content.
 */
import { StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Text } from "../text/Text";
import { LOW_BATTERY } from "./batteryLevel";
import { getBatteryPreset } from "./batteryPreset";
import { ProgressIndicator } from "./ProgressIndicator";

export interface BatteryLevelIndicatorProps {
  /** Percent. Without a number nothing shows. */
  value?: number | string | null;
  isOnline?: boolean;
  isCharging?: boolean;
  /** The compact form of headers. */
  header?: boolean;
  /** A coloured chip; wins over `header`. */
  tag?: boolean;
  /** The highest level that still counts as low. */
  lowBatteryThreshold?: number;
  /** For use over a video. */
  useTransparency?: boolean;
  /**
   * A value of 0 hides the indicator; leaving this out does not.
   */
  powerSource?: number;
}

const AC_POWER_SOURCE = 0;

const styles = StyleSheet.create({
  content: { flexDirection: "row", alignItems: "center" },
  dimmed: { opacity: 0.5 },
  chip: { flexDirection: "row", alignSelf: "flex-start", borderRadius: 4, paddingRight: 4 },
  header: { flexDirection: "row", justifyContent: "center" },
  plain: { flexDirection: "row" },
  bar: { flex: 1, justifyContent: "center", marginLeft: 8 },
  // Two tenths of the width, or more when the label needs it.
  beside: { minWidth: "20%" },
});

export function BatteryLevelIndicator({
  value,
  isOnline = true,
  isCharging = false,
  header = false,
  tag = false,
  lowBatteryThreshold = LOW_BATTERY,
  useTransparency = false,
  powerSource,
}: BatteryLevelIndicatorProps) {
  // Stays above the early returns, since React needs the same hooks in the same order on every
  // render.
  const theme = useTheme();
  const { cm, iconSizes } = theme;
  // An empty text would count as 0 percent.
  if (powerSource === AC_POWER_SOURCE || value === undefined || value === null || value === "") return null;
  // The text "45" becomes 45, and 150 becomes 100. A text such as "unknown" becomes NaN, which
  // comes through the clamp and is caught by the next check.
  const percent = clamp(Number(value), 0, 100);
  if (Number.isNaN(percent)) return null;

  const preset = getBatteryPreset(theme, percent, lowBatteryThreshold, isOnline, isCharging, tag, header);
  // Replaces the colour of the icon and the label only; the chip's background and the bar keep the
  // preset's surface colour.
  const color = useTransparency ? cm.scrim.onsurface : preset.color;
  const content = (
    <>
      <Icon name={preset.iconName} size={iconSizes.sizes[2]} color={color} testID="battery_icon_container" />
      <Text
        version={2}
        preset={tag ? "sectionTitle" : header ? "status" : "button"}
        text={preset.label}
        numberOfLines={1}
        style={{ color }}
        testID="battery_text_container"
      />
    </>
  );
  // False while online, which a style array ignores. The chip leaves it out, so an offline chip is
  // not dimmed.
  const dimmed = !isOnline && styles.dimmed;

  if (tag) {
    return (
      <View
        style={[styles.chip, styles.content, { backgroundColor: preset.surface }]}
        testID="battery_main_container"
      >
        {content}
      </View>
    );
  }
  if (header) {
    return (
      <View style={[styles.header, styles.content, dimmed]} testID="battery_main_container">
        {content}
      </View>
    );
  }
  // Offline, only the icon and label are dimmed, while the bar drops to 0 whatever the last level
  // was: with a value of 80 it stands empty.
  return (
    <View style={styles.plain} testID="battery_main_container">
      <View style={[styles.beside, styles.content, dimmed]}>{content}</View>
      <View style={styles.bar}>
        <ProgressIndicator
          accessibilityLabel={preset.label}
          min={0}
          max={100}
          value={isOnline ? percent : 0}
          color={preset.surface}
          backgroundColor={cm.inverseonsurface}
          progressRounded
        />
      </View>
    </View>
  );
}
