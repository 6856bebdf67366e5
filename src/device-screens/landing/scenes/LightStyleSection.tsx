/*
 * Shows how a light shines in the scene that is being made and lets the user change it, here or on
 * the two light pages it opens. Changes come back through callbacks that write the value to the
 * scenes store and then mark the kind of light; as an observer, the section redraws from the
 * store.
 */
import { observer } from "mobx-react-lite";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { SceneSettingId } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { LightStyleRows } from "@/deep-tiles/light-style";
import type { Device } from "@/devices";
import { chooseLightKind, lightEntriesOf, lightStyleOf } from "./deviceStates";
import { StatesHeading } from "./StatesHeading";

/** How a light shines in the scene that is being made, while the scene has it on. */
export const LightStyleSection = observer(function LightStyleSection({ device }: { device: Device }) {
  const navigation = useAppNavigation();
  const { scenesStore } = useStores();
  const { id, deviceType } = device;
  const { isOn, ...style } = lightStyleOf(device, scenesStore);
  if (!isOn) return null;

  const entries = lightEntriesOf(device);
  const entryOf = (wanted: SceneSettingId) => entries.find(({ settingId }) => settingId === wanted);
  const sceneEntry = entryOf(SceneSettingId.SCENE);
  // Either entry is enough to offer editing; with neither, the rows get no handler for it.
  const hasColors = entryOf(SceneSettingId.COLOR) ?? entryOf(SceneSettingId.TEMPERATURE);

  const editColor = () =>
    navigation.navigate("deviceLightColor", {
      vornixDeviceId: id,
      isSceneAction: true,
      settingItems: entries,
      variant: style.temperature ? "temperature" : "color",
      onColorChanged: (color, brightness) => {
        // The colour goes in before the kind: chooseLightKind adds the default colour at 100
        // percent if it finds neither a colour nor a white.
        scenesStore.addLightSceneAction(id, SceneSettingId.COLOR, color, brightness);
        chooseLightKind(device, scenesStore, "color");
      },
      onTemperatureChanged: (temperature, brightness) => {
        scenesStore.addLightSceneAction(id, SceneSettingId.TEMPERATURE, temperature, brightness);
        chooseLightKind(device, scenesStore, "temperature");
      },
    });
  const selectScene = () => {
    // Counted only while no scene is chosen yet, not when one is swapped for another.
    if (!style.sceneName)
      Analytics.logTimedEvent(AnalyticsEvent.SET_SCENE_IN_SCENE_TAP, {
        deviceId: id,
        deviceType,
      });
    navigation.navigate("deviceScenes", {
      vornixDeviceId: id,
      isSceneAction: true,
      sceneSettingItem: sceneEntry,
      selectedSceneName: style.sceneName,
      // Sets the name first, then the kind, so the light turns to its scene even if a colour was
      // chosen before.
      onSceneChange: (name) => {
        scenesStore.addSceneAction(id, SceneSettingId.SCENE, name);
        chooseLightKind(device, scenesStore, "scene");
      },
    });
  };

  return (
    <>
      <StatesHeading tx="deviceLanding.lightStyle" />
      <LightStyleRows
        device={device}
        onChoose={(kind) => chooseLightKind(device, scenesStore, kind)}
        onEditColor={hasColors && editColor}
        onSelectScene={sceneEntry && selectScene}
        style={style}
        testID="deviceLanding"
      />
    </>
  );
});
