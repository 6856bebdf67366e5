/*
 * Shows a light either as a running scene or as a colour and temperature picker, depending on its
 * work mode. The mode is taken from the device's data, or worked out from scene, colour and
 * temperature when the light gives none. Pressing a lit scene control makes the light leave the
 * scene; the picker takes over once the observed data has another mode.
 */
import { observer } from "mobx-react-lite";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { isTranslationKey, translate } from "@/core/i18n";
import { CoreControlScene } from "@/deep-tiles/core-controls";
import type { Device } from "@/devices";
import { useBaseDeviceUIManager, useLightDeviceUIManager } from "@/devices/control";
import { LightFeatures, LightWorkMode, SceneMode } from "@/devices/enums";
import { ColorTempLightControl } from "./ColorTempLightControl";
import type { LightControlProps } from "./lightControl";

/** Of a light that doesn't tell its mode. */
export function getSelectedLightMode({ scene, color, colorTemp }: Device["data"]["light"]): LightWorkMode {
  // A missing scene and SceneMode.NONE both count as no scene.
  const hasScene = Boolean(scene) && scene !== SceneMode.NONE;
  // COLOUR is what remains. No scene, a colorTemp of 50 and color "0" give WHITE; the same with
  // color "ff0000" gives COLOUR, and so does a scene that comes with a colorTemp.
  if (hasScene && !colorTemp) return LightWorkMode.SCENE;
  if (!hasScene && colorTemp && color === "0") return LightWorkMode.WHITE;
  return LightWorkMode.COLOUR;
}

/** What a light does at present, and its other colours. */
export const LightModeControl = observer(function LightModeControl(props: LightControlProps) {
  const { device } = props;
  const mode = device.data.light.mode ?? getSelectedLightMode(device.data.light);
  if (mode === LightWorkMode.SCENE) return <SceneControl {...props} />;
  return (
    <ColorTempLightControl
      {...props}
      initialVariant={mode === LightWorkMode.WHITE ? "temperature" : "color"}
    />
  );
});

/** A scene that has no name in the user's language is called as the light calls it. */
export function sceneLabel(scene: string): string {
  // Without a translation, only the first letter changes: "ocean" becomes "Ocean".
  const key = `deviceSettings.scene.${scene}`;
  return isTranslationKey(key) ? translate(key) : scene.charAt(0).toUpperCase() + scene.slice(1);
}

const SceneControl = observer(function SceneControl(props: LightControlProps) {
  const { device, deepTileActionTranslator } = props;
  const light = useLightDeviceUIManager(device, deepTileActionTranslator);
  // The toggle is taken off its object and called bare, so it must not depend on this.
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const { selectedScene } = light;
  const scenes = device.fullModel?.display_config.presetScenes;
  const isStrip = device.category === DeepTileTypes.LIGHT_STRIP;

  const leaveScene = async () => {
    const before = await light.retrievePrevModeFromLocalStorage();
    // Chooses the error text only; the call below is the same either way. A stored mode other than
    // COLOUR counts as white, and with none stored, a light without COLOR_MODE does.
    const isWhite = before
      ? before !== LightWorkMode.COLOUR
      : !device.supportsFeature(LightFeatures.COLOR_MODE);
    await attempt(light.handleChangeLightModeToColor(), {
      messageTx: isWhite ? "deepTiles.light.lightTemperatureError" : "deepTiles.light.lightColorError",
      values: {
        deviceName: device.name,
      },
    });
  };
  return (
    <CoreControlScene
      centerIconName={isStrip ? "devicesStatusLightsLedStripOff" : "devicesStatusLightsLightbulbOff"}
      centerText="deepTiles.ledTuner"
      gradientColors={scenes?.find(({ value }) => value === selectedScene)?.colors}
      isActive={isActive}
      onPress={() => void (isActive ? leaveScene() : toggleActiveToActionManager())}
      scene={sceneLabel(selectedScene)}
      testID={`CoreControlScene_${selectedScene}`}
    />
  );
});
