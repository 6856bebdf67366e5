/*
 * Draws the tile of a light and lets the user switch it, dim it by dragging and open its detail
 * screen. The on state is read from the translator and handed to the switch, the look, the
 * navigation and the drag rules. The look then yields the band, the fill and the background, from
 * which the readable text and icon colours are worked out. Switching and dragging report their own
 * failures through the messages given to their hooks.
 */
import { observer } from "mobx-react-lite";
import { useOnChange } from "@/common/useOnChange";
import { useTheme } from "@/content/theme";
import { isColorBright } from "@/core/colors";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { formatPercent } from "@/core/numbers";
import { DeviceType, LightWorkMode } from "@/devices";
import { canBeToured } from "@/devices/helpers";
import { BaseTile } from "./BaseTile";
import { getLightLine, getLightLook, getReadableColors, type LightTileType } from "./lightLook";
import type { DeviceTileProps } from "./tileProps";
import { useDeepTileNavigation } from "./useDeepTileNavigation";
import { useLevelDrag } from "./useLevelDrag";
import { useTileSwitch } from "./useTileSwitch";

/** The tile of a lamp, an LED strip or a camera's spotlight. */
export const LightTile = observer(function LightTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<LightTileType>) {
  const { cm } = useTheme();
  const { id, name, data, online, updating, lightMode, isSpotlightSupported: isSpotlight } = device;
  // A spotlight is the secondary switch of its camera. This read and setOn below must choose the
  // same side, or a press would change a state that the tile does not show.
  const isOn = isSpotlight ? translator.activeSecondary : translator.active;
  const isDimmable = config.features.dimmable;

  useOnChange(id, () => {
    if (!device.supportsFeature("musicSupport")) return;
    // The argument is true only while the light is on and in music mode, but the call is made in
    // the other cases too. A rejection is caught and logged, so it neither shows on the tile nor
    // goes unhandled.
    const resumed = device.resumeSyncToMusic(isOn && lightMode === LightWorkMode.MUSIC);
    resumed.catch((error) => logger.warn("Failed to go on with the music:", error));
  });

  const { timerLine, toggle } = useTileSwitch({
    device,
    editing,
    isOn,
    setOn: (on) => (isSpotlight ? translator.setActiveSecondary(on) : translator.setActive(on)),
    failure: (on) => ({
      messageTx: "tiles.light.deviceToggleError",
      values: { deviceName: name, toggle: translate(on ? "tiles.light.on" : "tiles.light.off") },
    }),
  });
  // Without level settings both bounds are undefined. The lower one then becomes 1, and so does a
  // configured 0, because || replaces it as well; the upper one is passed on as it is.
  const { min, max } = translator.config.level_setting_values ?? {};
  const drag = useLevelDrag(translator, {
    min: min || 1,
    max,
    onFailure: { messageTx: "tiles.light.lightBrightnessError", values: { deviceName: name } },
  });

  const isStrip = data.device_type === DeviceType.LIGHT_STRIP;
  // The spotlight is tested first in both choices, so a camera's light opens the camera with
  // "Light" whatever its light mode is.
  const { navigateToDeepTileFromTile } = useDeepTileNavigation(
    id,
    isSpotlight ? DeepTileTypes.DEFAULT_CAMERA : isStrip ? DeepTileTypes.LIGHT_STRIP : DeepTileTypes.LIGHT,
    data.status,
    isSpotlight ? "Light" : lightMode === LightWorkMode.MUSIC ? "Music" : undefined,
  );

  const look = getLightLook({ device, isOn, editing, config }, cm);
  const { band, fill, isDark } = look;
  const hasTimer = timerLine !== undefined;
  // Undefined for a light that is off, can't be dimmed or has no level yet. A timer line takes its
  // place in the subtitle.
  const level =
    isDimmable && isOn && translator.level !== undefined ? formatPercent(drag.levelAtRest) : undefined;
  // This one flag decides both whether the tile gets a level and whether the colours are chosen
  // with that level in mind. Keep the two together, or texts may be unreadable on the fill.
  const canDrag = isOn && online && !updating && !editing && isDimmable && !band && drag.levelAtRest > 0;
  const colors = getReadableColors(
    canDrag ? { ...look, level: drag.levelAtRest } : { background: look.background },
    cm,
  );

  // The first match wins: an update hides the timer, and the timer hides the band. An offline
  // light with a timer falls through to its band icon, if it has a band.
  const secondaryIcon = () => {
    if (updating) return config.icon_firmware_update;
    if (hasTimer && online) return isDark ? config.icon_timer_function : config.icon_timer;
    if (band) return band === "music" ? config.icon_music_mode : config.icon_scene_mode;
    return undefined;
  };

  return (
    <BaseTile
      active={isOn}
      bandIcon={band === "music" ? "musicBand" : `${device.lightScene}Band`}
      config={{
        ...config,
        background_color: cm.surfacecontainer,
        icon_active: isDark ? config.icon_active_function : config.icon_active,
      }}
      contentStyle={{ color: colors.text }}
      deepTileType={data.device_type}
      disabled={!online || updating || device.isAsleep}
      editing={editing}
      iconsColor={colors.icon}
      level={canDrag && { color: fill, drag }}
      onboardingSupport={device.deviceType !== DeviceType.FLOODLIGHT && canBeToured(device)}
      onIconPress={toggle}
      onPress={() => navigateToDeepTileFromTile()}
      resizeHandlerColor={colors.icon}
      secondaryIcon={secondaryIcon()}
      showBandIcon={band !== undefined}
      showTileBorder={lightMode === LightWorkMode.WHITE || isColorBright(fill)}
      style={{ backgroundColor: (isOn && !updating) || editing ? look.background : cm.surfacecontainer }}
      subtitle={hasTimer ? timerLine : level}
      subtitleTx={getLightLine({ device, isOn, isDimmable, hasTimer, band })}
      testID="lightTile_tile"
      title={name}
    />
  );
});
