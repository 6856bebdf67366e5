/*
 * Two controls for lights without colour: a ring that can be dragged, and a bare switch. Both read
 * their state from the base UI manager and send presses through its toggle. In the ring, a drag
 * changes the local level as it moves, and the release sends the final one to the light.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { CoreControlDimmableLight, CoreControlToggle } from "@/deep-tiles/core-controls";
import { useBaseDeviceUIManager } from "@/devices/control";
import type { LightControlProps } from "./lightControl";

/** A light that is dimmed, but has no colours. */
export const LightDimmable = observer(function LightDimmable(props: LightControlProps) {
  const { device, deepTileActionTranslator, scrollViewRef } = props;
  const light = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const { cm } = useTheme();
  return (
    <CoreControlDimmableLight
      active={light.isActive}
      onDrag={({ percentage }) => light.setLevelLocal(percentage)}
      onDragEnd={({ percentage }) => {
        // With the light off, a drag to 70 still sets the local level to 70, but nothing is sent
        // on release, so dragging alone doesn't command an unlit light.
        if (light.isActive) void light.setLevelToActionManager(percentage);
      }}
      onPress={() => void light.toggleActiveToActionManager()}
      ringColor={cm.accent.accent13}
      scrollViewRef={scrollViewRef}
      testID="CoreControlToggle"
      value={light.level}
    />
  );
});

/** A light that only goes on and off. */
export const LightToggle = observer(function LightToggle(props: LightControlProps) {
  const light = useBaseDeviceUIManager(props.device, props.deepTileActionTranslator);
  const { cm } = useTheme();
  return (
    <CoreControlToggle
      active={light.isActive}
      iconNameActive="devicesStatusLightsLightbulbOn"
      iconNameInactive="devicesStatusLightsLightbulbOff"
      onPress={() => void light.toggleActiveToActionManager()}
      ringColor={cm.accent.accent13}
      testID="CoreControlLightToggle"
      topTx="deepTiles.lightSwitch"
    />
  );
});
