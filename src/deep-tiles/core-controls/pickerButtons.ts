import type { SubControlItem } from "@/components/subControl/SubControl";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";

/** What a light's colour control picks: its colour, or the temperature of its white. */
export type LightPicker = "color" | "temperature";

interface Button {
  onPress?: () => void;
  disabled?: boolean;
}

interface PickerButtons {
  picker: LightPicker;
  /** Whether the ring shows the picks of before. */
  showsHistory: boolean;
  iconSize: number;
  /** Those that the light has no use for are left out. */
  history?: Button | false;
  otherPicker?: Button | false;
  saveScene?: Button | false;
}

const button = (
  title: TranslationKey,
  icon: IconName,
  iconSize: number,
  { onPress, disabled }: Button,
): SubControlItem => ({ title: translate(title), onPress, params: { icon, iconSize, disabled } });

/** What lies below the ring on which a light's colour or temperature is picked. */
export function getPickerButtons(buttons: PickerButtons): SubControlItem[] {
  const { picker, showsHistory, iconSize, history, otherPicker, saveScene } = buttons;
  const items: SubControlItem[] = [];
  if (history) {
    const item = button(
      "deepTiles.ledStripPatternSelect.history",
      "devicesControlsHistory",
      iconSize,
      history,
    );
    items.push({ ...item, params: { ...item.params, isToggle: true, isActive: showsHistory } });
  }
  if (otherPicker) {
    const [title, icon] =
      picker === "color"
        ? (["deepTiles.ledStripPatternSelect.temperature", "devicesControlsTemperature"] as const)
        : (["deepTiles.ledStripPatternSelect.colors", "devicesControlsColors"] as const);
    items.push(button(title, icon, iconSize, otherPicker));
  }
  if (saveScene)
    items.push(button("deepTiles.ledStripPatternSelect.saveScene", "addItem", iconSize, saveScene));
  return items;
}

const count = (event: AnalyticsEvent, newState: string | boolean) =>
  Analytics.logTimedEvent(event, { newState });

export const countHistoryTap = (showsHistory: boolean) => count(AnalyticsEvent.HISTORY_TAP, showsHistory);

/** `next` is the picker that the tap leads to. */
export const countPickerTap = (next: LightPicker) =>
  count(AnalyticsEvent.LIGHT_COLORS_TEMPERATURE__TOGGLE_TAP, next === "color" ? "Colors" : "Temperature");
