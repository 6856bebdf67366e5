/*
 * Draws the tiles of light, switch and plug groups. Each takes status, drag and common props from
 * useGroupTile, derives colours and icons from them, and hands everything to BaseTile. The frame
 * is spread first, so the props after it win. Lights and switches compute their own background and
 * can be dragged to a level; plugs only replace the two colours in the config.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { darkenColor } from "@/core/colors";
import { DeepTileTypes } from "@/core/enums";
import { LightWorkMode } from "@/devices";
import { BaseTile } from "./BaseTile";
import { getLampsLine, getLevelLine, getPlugsLine } from "./groupLines";
import { getLightGroupColor, getReadableColors } from "./lightLook";
import type { GroupTileProps } from "./tileProps";
import { useGroupTile } from "./useGroupTile";

const LIGHT_TYPES: readonly string[] = [DeepTileTypes.LIGHT_GROUP, "bulb_group"];

export const LightGroupTile = observer(function LightGroupTile({
  group,
  editing,
  config,
}: GroupTileProps<"light_group" | "light_strip_group">) {
  const { cm } = useTheme();
  // A group of any type not listed above is opened as a light strip group.
  const deepTileType = LIGHT_TYPES.includes(group.type)
    ? DeepTileTypes.LIGHT_GROUP
    : DeepTileTypes.LIGHT_STRIP_GROUP;
  const { status, drag, timersLine, needsAttention, frame } = useGroupTile({
    group,
    editing,
    texts: "tiles.lightGroup",
    deepTileType,
  });
  const { active, isSceneOrMusicModeAssigned: hasProgram } = status;
  const { color, isDark } = getLightGroupColor({ status, editing, config }, cm);
  // A scene or music mode rules out dragging, just as getLampsLine then shows no level.
  const canDrag = active && !editing && status.isDimmable && !hasProgram;
  // Darkened so that the level, drawn in the plain colour, stands out from the rest of the tile.
  const background = canDrag ? darkenColor(color, -40) : color;
  // Text and icons may lie on the fill or on the ground beside it, depending on the level. When
  // nothing can be dragged the level is 0 and both colours are the same.
  const colors = getReadableColors({ background, fill: color, level: canDrag ? drag.levelAtRest : 0 }, cm);

  // There is room for one icon, so the first reason wins: an update hides a device that needs
  // attention, and that hides a countdown.
  const secondaryIcon = () => {
    if (status.allDevicesUpdating) return config.icon_firmware_update;
    if (needsAttention) return isDark ? config.icon_attention_function : config.icon_attention;
    if (timersLine) return isDark ? config.icon_timer_function : config.icon_timer;
    return active && (status.hasSameScene || status.hasMixedScene) ? config.icon_scene_mode : undefined;
  };

  // A countdown takes the place of the state line. While dragging, lineOf writes the level under
  // the finger, as status.level isn't what is being dragged. The band is named after the common
  // scene, so "night" gives "nightBand"; mixed scenes get "whiteBand".
  return (
    <BaseTile
      {...frame}
      {...(timersLine ?? getLampsLine("lightGroup", status))}
      bandIcon={status.hasSameScene ? `${status.lightScene}Band` : "whiteBand"}
      bottomBandColor={darkenColor(color, -20)}
      config={{ ...config, icon_active: isDark ? config.icon_active_function : config.icon_active }}
      contentStyle={{ color: colors.text }}
      iconsColor={colors.icon}
      level={canDrag && { color, drag, lineOf: (level) => getLevelLine("lightGroup", level) }}
      resizeHandlerColor={cm.neutral.neutral9}
      secondaryIcon={secondaryIcon()}
      showBandIcon={!editing && active && (status.hasSameScene || status.hasMixedScene)}
      showTileBorder={status.lightMode === LightWorkMode.WHITE}
      style={{ backgroundColor: background }}
    />
  );
});

export const SwitchGroupTile = observer(function SwitchGroupTile({
  group,
  editing,
  config,
}: GroupTileProps<"switch_group">) {
  const { cm, styles } = useTheme();
  const { status, drag, needsAttention, frame } = useGroupTile({
    group,
    editing,
    texts: "tiles.switchGroup",
    deepTileType: DeepTileTypes.SWITCH_GROUP,
  });
  const { active, isDimmable } = status;
  // A dimmable group has its own colour for being on, and below its own set of icons for on, off
  // and offline.
  const whileOn = isDimmable ? config.background_color_function : config.background_color_active;
  // The config may lack the chosen colour, but darkenColor and getReadableColors need one.
  const color = (active ? whileOn : config.background_color) ?? cm.surfacecontainer;
  const canDrag = active && isDimmable && !editing;
  const background = canDrag ? darkenColor(color, -40) : color;
  const colors = getReadableColors({ background, fill: color, level: canDrag ? drag.levelAtRest : 0 }, cm);
  const attention = needsAttention ? config.icon_attention : undefined;
  const dimmerIcons = {
    icon_active: config.icon_active_function,
    icon_inactive: config.icon_inactive_function,
    icon_offline: config.icon_offline_function,
  };

  // Unlike the other two groups, this one shows no countdown line. During a drag the content takes
  // the disabled style instead of the readable text colour.
  return (
    <BaseTile
      {...frame}
      {...getLampsLine("switchGroup", status)}
      bottomBandColor={darkenColor(color, -20)}
      config={{ ...config, ...(isDimmable && dimmerIcons) }}
      contentStyle={drag.isDragging ? styles.disabled : { color: colors.text }}
      iconsColor={colors.icon}
      level={canDrag && { color, drag, lineOf: (level) => getLevelLine("switchGroup", level) }}
      secondaryIcon={status.allDevicesUpdating ? config.icon_firmware_update : attention}
      style={{ backgroundColor: background }}
    />
  );
});

export const PlugGroupTile = observer(function PlugGroupTile({
  group,
  editing,
  config,
}: GroupTileProps<"plug_group">) {
  const { cm } = useTheme();
  const { status, timersLine, needsAttention, frame } = useGroupTile({
    group,
    editing,
    texts: "tiles.plugGroup",
    deepTileType: DeepTileTypes.PLUG_GROUP,
  });
  const { surfacecontainer, accent } = cm;

  const secondaryIcon = () => {
    if (status.allDevicesUpdating) return config.icon_firmware_update;
    if (needsAttention) return config.icon_attention;
    return timersLine && config.icon_timer;
  };

  // The total is taken from the group's own list of devices, so members that can't be reached are
  // part of it. No background is passed in style, which leaves the choice between the two colours
  // in config to the active state.
  return (
    <BaseTile
      {...frame}
      {...(timersLine ?? getPlugsLine(status, group.deviceIds.length))}
      config={{
        ...config,
        background_color: surfacecontainer,
        background_color_active: accent.accent5,
      }}
      contentStyle={{ color: accent.onaccent5 }}
      iconsColor={accent.onaccent5}
      resizeHandlerColor={cm.onsurface}
      secondaryIcon={secondaryIcon()}
    />
  );
});
