import { StyleSheet } from "react-native";
import { getTileIcon } from "@/content/icons";
import type { AppTheme } from "@/content/theme";
import { darkenColor, pickTextColorBasedOnBgColorAdvanced } from "@/core/colors";
import { TileType } from "@/devices";
import type { BaseTileProps } from "./BaseTile";

/** The colours and icons of a tile as it is now. The cloud names them, for each state of the device. */
export function lookOfFrame(props: BaseTileProps, cm: AppTheme["cm"]) {
  const { config, active = false, disabled = true, editing = false, iconsColor } = props;
  const { background_color, background_color_active, background_color_privacy_mode } = config;
  const isUnusable = disabled && !editing;
  const isLit = !isUnusable && (active || editing);
  const isPlain = (disabled || !active) && config.type !== TileType.LIVE_VIEW;

  const ground =
    StyleSheet.flatten(props.style)?.backgroundColor ??
    ((isLit && background_color_active) || background_color);
  // Tiles wear the cloud's colours by day and by night: texts go by what they lie on, not by the appearance.
  const over = (color: string) =>
    pickTextColorBasedOnBgColorAdvanced(color, cm.neutral.neutral1, cm.neutral.neutral9);
  const readable = typeof ground === "string" ? over(ground) : cm.onsurface;
  const plainColor = (editing && iconsColor) || readable;

  const blends = !background_color_privacy_mode && !isUnusable;
  const usualIcon = editing || active ? config.icon_active : config.icon_inactive;
  return {
    isUnusable,
    over,
    readable,
    textStyle: [{ color: isPlain ? plainColor : readable }, !isPlain && props.contentStyle],
    iconColor: isPlain ? plainColor : (iconsColor ?? readable),
    background: background_color_privacy_mode || background_color,
    /** From the colour of a device that is off to that of one that is on. */
    blend:
      blends && background_color && background_color_active
        ? ([background_color, background_color_active] as const)
        : undefined,
    bandColor: props.bottomBandColor ?? darkenColor(active ? background_color_active : background_color, -20),
    icon: getTileIcon((isUnusable && config.icon_offline) || usualIcon),
    secondaryIcon: editing ? undefined : getTileIcon(props.secondaryIcon),
    bandIcon: props.showBandIcon ? getTileIcon(props.bandIcon) : undefined,
  };
}
