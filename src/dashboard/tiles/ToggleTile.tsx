/*
 * Shows one device as a tile whose icon switches it and which, for a dimmable switch, can be
 * dragged to a level. The entry of toggleKinds for config.type decides on texts, colours, timer
 * support and what a press opens. useTileSwitch gives the toggle and the countdown's line,
 * useLevelDrag the state of the drag, and both end up in the props of BaseTile. The hooks run for
 * every kind, so kinds differ in arguments and props, not in which hooks are called.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { type Device, TileType, useTileNavigation } from "@/devices";
import { BaseTile } from "./BaseTile";
import type { DeviceTileProps } from "./tileProps";
import { getToggleLine, type ToggleType, toggleKinds } from "./toggleKinds";
import { useDeepTileNavigation } from "./useDeepTileNavigation";
import { useLevelDrag } from "./useLevelDrag";
import { useTileSwitch } from "./useTileSwitch";

/** Mocked-up purifiers, known by their names, have no settings to open. */
const isMocked = ({ name }: Device) => name.includes("MOCKED");

/** The tile of a device that is on or off; a dimmer is also dragged to its brightness. */
export const ToggleTile = observer(function ToggleTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<ToggleType>) {
  const { cm } = useTheme();
  const kind = toggleKinds[config.type];
  const { name, online, updating, data } = device;
  const isOn = translator.active;
  const isDimmable = config.type === "switch" && config.features.dimmable;

  const { timerLine, toggle } = useTileSwitch({
    device,
    editing,
    isOn,
    hasTimer: kind.hasTimer,
    setOn: (on) => translator.setActive(on),
    // Gets the state that was asked for, not the one the device is in. A shouted kind has its word
    // in capitals, so "off" goes into the message as "OFF".
    failure(on) {
      const word = translate(on ? kind.onWord : `tiles.${kind.texts}.off`);
      const values = { deviceName: name, toggle: kind.isShouted ? word.toUpperCase() : word };
      return {
        messageTx: `tiles.${kind.texts}.deviceToggleError`,
        values,
        buttons: kind.okay && [{ tx: kind.okay }],
      };
    },
  });
  // With || a limit of 0 is replaced as well as a missing one: without values the drag runs from 1
  // to 100, and a min of 0 becomes 1.
  const { min, max } = translator.config.level_setting_values ?? {};
  const drag = useLevelDrag(translator, {
    min: min || 1,
    max: max || 100,
    onFailure: { messageTx: "tiles.switch.lightBrightnessError", values: { deviceName: name } },
  });

  const { navigateToDeepTileFromTile } = useDeepTileNavigation(device.id, config.type, data.status);
  const { navigateToSettingsFromTile } = useTileNavigation(device.id);
  const opensSettings =
    kind.opens === "settings" && !(config.type === TileType.AIR_PURIFIER && isMocked(device));

  const isLit = isOn && online && !updating;
  const canDrag = isLit && isDimmable && !editing;
  const textColor = cm.accent[kind.textColor];
  // The level itself is given the usual active colour, so a draggable tile takes the darker one as
  // its ground, if the config has it.
  const ownColor =
    canDrag && "background_color_active_dark" in config
      ? config.background_color_active_dark
      : config.background_color_active;

  // A kind with a colour of its own replaces both cloud colours in config and passes no background
  // in style, because lookOfFrame would take that one first.
  return (
    <BaseTile
      {...getToggleLine(kind, device, {
        isOn,
        timerLine,
        level: isDimmable ? drag.levelAtRest : undefined,
      })}
      active={isOn}
      config={
        kind.color
          ? {
              ...config,
              background_color: cm.surfacecontainer,
              background_color_active: cm.accent[kind.color],
            }
          : config
      }
      contentStyle={{ color: textColor }}
      deepTileType={data.device_type}
      disabled={!online || updating}
      editing={editing}
      iconsColor={cm.accent[kind.iconColor]}
      level={canDrag && { color: config.background_color_active ?? cm.accent.accent13, drag }}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onIconPress={toggle}
      onPress={opensSettings ? navigateToSettingsFromTile : () => navigateToDeepTileFromTile()}
      resizeHandlerColor={textColor}
      secondaryIcon={
        updating ? config.icon_firmware_update : online && timerLine ? config.icon_timer : undefined
      }
      style={isLit && !kind.color && { backgroundColor: ownColor }}
      title={name}
    />
  );
});
