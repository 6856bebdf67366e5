/*
 * Joins two controls on one tile: the icon switches the humidifier through useTileSwitch, and
 * dragging sets the target humidity through useLevelDrag. Both act on the same translator, whose
 * active state also decides colours, icons and whether dragging is offered. The body opens the
 * settings.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { darkenColor, isColorDark } from "@/core/colors";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import { useTileNavigation } from "@/devices";
import { BaseTile } from "./BaseTile";
import { getHumidifierLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";
import { useLevelDrag } from "./useLevelDrag";
import { useTileSwitch } from "./useTileSwitch";

/** Switches a humidifier, and is dragged to the humidity that is wanted where the device knows one. */
export const HumidifierTile = observer(function HumidifierTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"humidifier">) {
  const { cm } = useTheme();
  const { navigateToSettingsFromTile } = useTileNavigation(device.id);
  const { name: deviceName, online, updating } = device;
  const { background_color, background_color_active } = config;
  const isOn = translator.active;

  const { timerLine, toggle } = useTileSwitch({
    device,
    editing,
    isOn,
    setOn: (on) => translator.setActive(on),
    // Gets the state that was asked for, so the message names the switch that failed, not the
    // state the device is in.
    failure(on) {
      const word = translate(on ? "tiles.humidifier.on" : "tiles.humidifier.off").toUpperCase();
      return {
        messageTx: "tiles.humidifier.deviceToggleError",
        values: { deviceName, toggle: word },
        buttons: [{ tx: "tiles.humidifier.okay" }],
      };
    },
  });
  // A missing range becomes 0 to 100. A max of 0 also counts as missing, because || replaces it
  // where a default value would not.
  const { min = 0, max } = translator.config.level_setting_values ?? {};
  const drag = useLevelDrag(translator, {
    min,
    max: max || 100,
    onFailure: { messageTx: "tiles.humidifier.humidityError", values: { deviceName } },
  });
  // A level of 0 counts as none, so the tile then shows no percentage and can't be dragged, even
  // if the feature is supported.
  const hasLevel = config.features?.targetHumiditySupport === true && drag.levelAtRest > 0;
  const isDark = isOn && !updating && isColorDark(background_color_active ?? "");
  // When this is false, level is false and not undefined, so BaseTile keeps its LevelArea around
  // the frame. Switching between the two would remount the frame and lose its state.
  const isDraggable = hasLevel && isOn && online && !updating && !editing;

  // A dark active colour is darkened for the ground, so that the level's fill in the plain colour
  // stands out from it. With a light one the ground stays background_color even while the device
  // is on.
  const background = () => {
    if (editing) return background_color_active;
    return isDark ? darkenColor(background_color_active, -40) : background_color;
  };
  // An update comes before a timer, and a timer shows only while the device is online.
  const secondaryIcon = () => {
    if (updating) return config.icon_firmware_update;
    if (!timerLine || !online) return undefined;
    return isOn && background_color_active ? config.icon_timer_function : config.icon_timer;
  };
  // Gives way to a running timer's line, and both give way to whatever getHumidifierLine returns,
  // as subtitleTx wins in BaseTile.
  const levelLine = hasLevel && isOn ? formatPercent(drag.levelAtRest) : undefined;
  return (
    <BaseTile
      active={isOn}
      config={isOn ? { ...config, icon_active: config.icon_active_function } : config}
      contentStyle={isDark && { color: cm.neutral.neutral1 }}
      disabled={!online || updating}
      editing={editing}
      level={
        isDraggable && {
          color: background_color_active ?? cm.accent.accent10,
          drag,
          nameTx: "deviceSettings.targetHumidity",
        }
      }
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onIconPress={toggle}
      onPress={navigateToSettingsFromTile}
      secondaryIcon={secondaryIcon()}
      style={{ backgroundColor: background() }}
      subtitle={timerLine || levelLine}
      subtitleTx={getHumidifierLine(device, { isOn, hasLevel, hasTimer: timerLine !== undefined })}
      testID="humidifierTile_tile"
      title={deviceName}
    />
  );
});
