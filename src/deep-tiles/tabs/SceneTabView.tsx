/*
 * Lists the preset scenes of a light or a group of lights and applies the one that is pressed. The
 * tab view picks the device or the group variant by the id of the route; each variant supplies the
 * scenes, the selected one and a function that applies a scene, and the shared list does the rest.
 * Applying a scene switches the light on if needed, sets the scene and then stores the mode that
 * was left, so that it can be restored later.
 */
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { ScrollView } from "react-native";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { useStores } from "@/core/rootStore";
import { PresetSceneRow } from "@/deep-tiles/light-style";
import { type Device, DeviceType, type Group } from "@/devices";
import {
  getDeepTileActionTranslator,
  useBaseDeviceUIManager,
  useBaseGroupUIManager,
  useLightDeviceUIManager,
  useLightGroupDeviceUIManager,
} from "@/devices/control";
import { LightWorkMode } from "@/devices/enums";
import type { PresetScene } from "@/devices/models/deviceModelDocument";
import type { DeepTileTabView } from "./tabParams";

interface SceneListProps {
  scenes: readonly PresetScene[];
  /** The one that shows. */
  selected: string | undefined;
  isStrip: boolean;
  onSelect: (scene: string) => Promise<unknown>;
}

function SceneList({ scenes, selected, isStrip, onSelect }: SceneListProps) {
  const { cm, spacing } = useTheme();
  const { showSnackbarIfNotConnected } = useInternetConnection();
  // While a scene is being applied, the rows other than the selected one are disabled.
  const [isBusy, setBusy] = useState(false);

  const select = async (scene: string) => {
    // A falsy result stops here, before anything is logged or sent.
    if (!showSnackbarIfNotConnected()) return;
    Analytics.logTimedEvent(AnalyticsEvent.NEW_SCENE_APPLIED_TAP, {
      newScene: scene,
    });
    setBusy(true);
    // The manager has told the user of a failure.
    await attempt(onSelect(scene), () => undefined);
    setBusy(false);
  };

  return (
    <ScrollView style={{ backgroundColor: cm.surface }}>
      <Text preset="sectionTitle" style={{ margin: spacing.sizes[4] }} tx="scene.defaultScenes" version={2} />
      {scenes.map((preset, index) => (
        <PresetSceneRow
          disabled={isBusy && preset.value !== selected}
          key={preset.value}
          leftIconName={isStrip ? "devicesStatusLightsLedStripOn" : "devicesStatusLightsLightbulbOn"}
          onPress={() => void select(preset.value)}
          preset={preset}
          selected={preset.value === selected}
          testID={`scenes-${index}`}
        />
      ))}
    </ScrollView>
  );
}

const DeviceScenes = observer(function DeviceScenes({ device }: { device: Device }) {
  // The device hooks take a ref, so the translator is wrapped in an object with current. The memo
  // keeps that object the same until the device changes.
  const translator = useMemo(
    () => ({ current: getDeepTileActionTranslator(DeepTileTypes.LIGHT, device) }),
    [device],
  );
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, translator);
  const light = useLightDeviceUIManager(device, translator);
  const { lightMode, selectedScene } = light;

  const show = async (scene: string) => {
    // The toggle is given no target state, so it is called only when the light is off.
    if (!isActive) void toggleActiveToActionManager();
    await light.setSceneModeToActionManager(scene);
    // Reached only if setting the scene succeeded. lightMode is still the value from the render in
    // which the row was pressed, so it is the mode before the scene. Going from one scene to
    // another stores nothing, which keeps the last mode that was not a scene; an unknown mode is
    // stored as white.
    if (lightMode !== LightWorkMode.SCENE)
      await light.setPrevModeToLocalStorage(lightMode ?? LightWorkMode.WHITE);
  };
  return (
    <SceneList
      isStrip={device.data.device_type === DeviceType.LIGHT_STRIP}
      onSelect={show}
      scenes={device.lightPresentScenes ?? []}
      selected={lightMode === LightWorkMode.SCENE ? selectedScene : undefined}
    />
  );
});

const GroupScenes = observer(function GroupScenes({ group }: { group: Group }) {
  // Unlike the device hooks, the group hooks take the translator itself and not a ref.
  const translator = useMemo(() => getDeepTileActionTranslator(DeepTileTypes.LIGHT_GROUP, group), [group]);
  const { toggleActiveToActionManager } = useBaseGroupUIManager(group, translator);
  const light = useLightGroupDeviceUIManager(group, translator);
  const { lightMode } = translator;

  const show = async (scene: string) => {
    // Here the target state is given, so no check of the current state is needed and members that
    // are still off are included.
    void toggleActiveToActionManager(true);
    await light.setSceneModeToActionManager(scene);
    if (lightMode !== LightWorkMode.SCENE)
      await light.setPrevModeToLocalStorage(lightMode ?? LightWorkMode.WHITE);
  };
  // The first member's scenes stand for the whole group, and a group without members gets an empty
  // list.
  return (
    <SceneList
      isStrip={group.type === DeepTileTypes.LIGHT_STRIP_GROUP}
      onSelect={show}
      scenes={group.devices[0]?.lightPresentScenes ?? []}
      selected={lightMode === LightWorkMode.SCENE ? light.selectedScene : undefined}
    />
  );
});

export const SceneTabView: DeepTileTabView = observer(function SceneTabView({ route }) {
  const { devicesStore, groupsStore } = useStores();
  const device = devicesStore.getDevice(route.params.id);
  if (device) return <DeviceScenes device={device} />;
  const group = groupsStore.getGroup(route.params.id);
  return group ? <GroupScenes group={group} /> : null;
});
