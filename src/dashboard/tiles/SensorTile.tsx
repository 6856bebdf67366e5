/*
 * Shows a door or water sensor, coloured by whether it is raising an alarm, with the battery as
 * its secondary icon. The alarm state is worked out first; the active time, the colours and the
 * state line all follow from it.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { BatteryStatus } from "@/devices/enums";
import { BaseTile } from "./BaseTile";
import { getSensorLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** Tells whether a door is open or water has leaked, and since when. */
export const SensorTile = observer(function SensorTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"door_window"> | DeviceTileProps<"water_flood">) {
  const { cm } = useTheme();
  const { online, updating, batteryStatus } = device;
  // An offline sensor never counts as alarmed, even if the translator still says active.
  const isAlarmed = online && translator.active;
  const activeTime = isAlarmed ? device.sensorActiveTime : undefined;
  const isWatching = online && !updating && !editing;
  const liveColor = isAlarmed ? cm.error.surface : cm.accent.accent14;
  // Undefined leaves the text and icon colours to BaseTile; they change only together with the
  // alarm background.
  const alarmText = isWatching && isAlarmed ? cm.error.onsurface : undefined;

  const secondaryIcon = () => {
    if (updating) return config.icon_firmware_update;
    // Offline, the battery is shown only if it is empty. The icon's name is built from the status
    // in lower case, so each status needs an icon named that way.
    const isKnown = online || batteryStatus === BatteryStatus.EMPTY;
    return isKnown && batteryStatus ? `battery_${batteryStatus.toLowerCase()}` : undefined;
  };
  return (
    <BaseTile
      active={isAlarmed}
      config={config}
      contentStyle={alarmText !== undefined && { color: alarmText }}
      disabled={!online || updating}
      editing={editing}
      iconsColor={alarmText}
      secondaryIcon={secondaryIcon()}
      style={{ backgroundColor: isWatching ? liveColor : config.background_color }}
      subtitleTx={getSensorLine(device, config.type, isAlarmed, activeTime !== undefined)}
      subtitleTxOptions={{ activeTime }}
      testID="sensorTile_tile"
      title={device.name}
    />
  );
});
