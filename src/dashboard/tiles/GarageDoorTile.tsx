/*
 * Shows a garage door as open, closed or moving, with all of that state and the push itself coming
 * from useGarageDoor. The icon operates the door, while the body opens its settings. Colours and
 * icons are chosen here and laid over BaseTile's own.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useTileNavigation } from "@/devices";
import { BaseTile } from "./BaseTile";
import { getGarageDoorLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";
import { useGarageDoor } from "./useGarageDoor";

/**
 * Covers the top half in the inactive colour while the door moves, so that the tile is half active
 * and half inactive. As a child of BaseTile it lies below the texts.
 */
const styles = StyleSheet.create({
  upperHalf: { position: "absolute", top: 0, left: 0, right: 0, height: "50%" },
});

/** A door that tells whether it is open. */
export const GarageDoorTile = observer(function GarageDoorTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"garage_door">) {
  const { navigateToSettingsFromTile } = useTileNavigation(device.id);
  const { isOpen, isMoving, isTimerActive, displayTime, operate } = useGarageDoor(
    device,
    translator,
    editing,
  );
  // Matters only while the door moves; at rest the tile keeps icon_active.
  const movingIcon = isOpen ? config.icon_function_2 : config.icon_function;
  // The order decides: edit mode shows the active colour even for an offline device, and an
  // offline or updating one never shows its door state. Passed as style, the result overrides the
  // frame's own background.
  const background = () => {
    if (editing) return config.background_color_active;
    if (device.updating || !device.online) return config.background_color;
    return isOpen || isMoving ? config.background_color_active : config.background_color_inactive;
  };
  // An update hides the timer's icon, and an offline device shows no timer.
  const secondaryIcon = () => {
    if (device.updating) return config.icon_firmware_update;
    return isTimerActive && device.online ? config.icon_timer : undefined;
  };
  return (
    <BaseTile
      active={isOpen || isMoving}
      config={{ ...config, icon_active: isMoving ? movingIcon : config.icon_active }}
      disabled={!device.online || device.updating}
      editing={editing}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onIconPress={operate}
      onPress={navigateToSettingsFromTile}
      secondaryIcon={secondaryIcon()}
      style={{ backgroundColor: background() }}
      subtitle={displayTime}
      subtitleTx={isTimerActive ? undefined : getGarageDoorLine(device, isOpen, isMoving)}
      testID="garageTile_tile"
      title={device.name}
    >
      {isMoving && <View style={[styles.upperHalf, { backgroundColor: config.background_color_inactive }]} />}
    </BaseTile>
  );
});
