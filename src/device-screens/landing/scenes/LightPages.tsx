/*
 * Connects two light pages, one for colours and whites and one for scenes, to the route's
 * parameters and to the state that counts. The current values come from the scene that is being
 * made or from the device; choices go back through callbacks in the parameters, so nothing is
 * stored here. The colour page also counts them for analytics.
 */
import { observer } from "mobx-react-lite";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { SceneSettingId } from "@/core/enums";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { LightColorPage, LightScenePage } from "@/deep-tiles/light-style";
import type { Device } from "@/devices";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { getSettingValue } from "../../settings/settingValues";
import { usePageDevice } from "../../settings/usePageDevice";

/** For observing pages: what the scene that is being made says, or the device itself. */
function useStates(device: Device | undefined, isSceneAction: boolean) {
  // Read while the page renders, so that an observing page renders again when either changes.
  const { pendingScene, temporarySceneActions } = useStores().scenesStore;
  return (entry: SettingEntry | undefined) =>
    getSettingValue(entry, device, pendingScene.actions, temporarySceneActions, isSceneAction) ?? undefined;
}

/** The colour or the white that a light is to shine in. */
export const DeviceLightColor = observer(function DeviceLightColor() {
  const params = useRouteParams("deviceLightColor");
  const { vornixDeviceId, isSceneAction = false, settingItems, variant } = params;
  const device = usePageDevice(vornixDeviceId);
  const stateOf = useStates(device, isSceneAction);
  const entryOf = (wanted: SceneSettingId) => settingItems.find(({ settingId }) => settingId === wanted);
  // Missing, zero and unreadable values all become undefined, which is why a brightness of 0 is
  // shown as 100.
  const numberOf = (id: SceneSettingId) => Number(stateOf(entryOf(id)) ?? 0) || undefined;
  const brightness = numberOf(SceneSettingId.BRIGHTNESS) ?? 100;

  const count = (event: AnalyticsEvent) =>
    Analytics.logTimedEvent(event, {
      deviceId: vornixDeviceId,
      deviceType: device?.deviceType,
    });
  // Runs before the colour or white callback. With a brightness of 100, picking a colour at 30 in
  // a scene counts both the brightness event and the colour event; picking it at 100 counts only
  // the colour.
  const applyBrightness = (event: AnalyticsEvent, percent: number) => {
    params.onBrightnessChanged?.(percent);
    // Counted outside scenes too, unlike the event passed in.
    if (percent !== brightness) count(AnalyticsEvent.SET_BRIGHTNESS_SCENE_TAP);
    if (isSceneAction) count(event);
  };

  return (
    <LightColorPage
      brightness={brightness}
      color={stateOf(entryOf(SceneSettingId.COLOR))?.toString()}
      device={device}
      onColorChanged={(color, percent) => {
        applyBrightness(AnalyticsEvent.SET_LIGHT_COLOR_SCENE_TAP, percent);
        params.onColorChanged?.(color, percent);
      }}
      onTemperatureChanged={(temperature, percent) => {
        applyBrightness(AnalyticsEvent.SET_LIGHT_TEMPERATURE_SCENE_TAP, percent);
        params.onTemperatureChanged?.(temperature, percent);
      }}
      supports={{
        colors: entryOf(SceneSettingId.COLOR) !== undefined,
        temperature: entryOf(SceneSettingId.TEMPERATURE) !== undefined,
      }}
      temperature={numberOf(SceneSettingId.TEMPERATURE)}
      testID="deviceLight_deviceLightColor"
      variant={variant === "temperature" ? variant : "color"}
    />
  );
});

/** The scene of its own that a light is to show. */
export const DeviceScenes = observer(function DeviceScenes() {
  const {
    vornixDeviceId,
    isSceneAction = false,
    sceneSettingItem,
    ...params
  } = useRouteParams("deviceScenes");
  const device = usePageDevice(vornixDeviceId);
  // Only a fallback: a scene name passed in the parameters is shown first.
  const stateOf = useStates(device, isSceneAction);
  return (
    <LightScenePage
      device={device}
      onSceneChange={params.onSceneChange}
      selectedSceneName={params.selectedSceneName ?? stateOf(sceneSettingItem)?.toString()}
      testID="deviceScenes"
    />
  );
});
