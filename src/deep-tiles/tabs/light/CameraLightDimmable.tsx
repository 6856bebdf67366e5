/*
 * Draws a camera's own light as a ring and provides two hooks that other camera light controls
 * share. The model's type selects a kind, and the kind selects title and icon; the on/off state
 * and level come from the device's UI manager, which also sends presses and finished drags. The
 * settings schema helps decide which page the detection button opens. Each time the screen gains
 * focus, the device list is fetched again.
 */
import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback } from "react";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useBaseDeviceUIManager } from "@/devices/control";
import { LightFeatures } from "@/devices/enums";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import type { LightControlProps } from "./lightControl";
import { SecondaryLightControl, type SecondaryLightType } from "./SecondaryLightControl";

const log = new VornixLogger({ name: "CameraLight" });

/**
 * Keyed by model type, matched exactly, case included. Partial makes a lookup possibly undefined,
 * which is why the component falls back to "spotlight" for a type that isn't listed.
 */
const KINDS: Readonly<Partial<Record<string, SecondaryLightType>>> = {
  FLOODLIGHT_CAMERA: "floodlight",
  floodlight: "floodlight",
  SECONDARY_LIGHT: "secondarylight",
  SECONDARY_LIGHT_CAMERA: "secondarylight",
};

/**
 * A full Record, so a new kind of light doesn't compile until it has a title and an icon here.
 * Only the unlit icon is kept; SecondaryLightControl picks the lit one.
 */
const LOOKS: Readonly<Record<SecondaryLightType, { title: TranslationKey; icon: IconName }>> = {
  floodlight: { title: "deepTiles.camera.floodlight.label", icon: "devicesStatusLightsFloodlightOff" },
  secondarylight: { title: "deepTiles.dimmableLight.dimmer", icon: "devicesStatusLightsLightbulbOff" },
  spotlight: { title: "deepTiles.spotlightSwitch", icon: "devicesStatusLightsFloodlightOff" },
};

/** Opens the page on which the light's motion activation is set. */
export function useMotionSettings(
  device: Device,
  pageName: "CameraLightDimmable" | "CameraLightToggle",
): () => void {
  const { settingsSchema } = useSettingsSchema(
    useNavigation(),
    device,
    "deviceSettings.noSettingsFound",
    pageName,
    false,
  );
  const navigation = useAppNavigation();
  // Gives undefined while there is no schema, so until then the route rests on the model type
  // alone.
  const has = (wanted: string) => settingsSchema?.settings.some(({ category }) => category === wanted);
  // A floodlight category settles it, even beside a spotlight one. The model type counts only when
  // neither category is there: a "floodlight" model whose schema has just the spotlight category
  // opens deviceSpotlight.
  const isFloodlight =
    has("deviceSettings.floodlight") ||
    (!has("deviceSettings.spotlight") && device.fullModel?.type === "floodlight");
  const route = isFloodlight ? "deviceFloodlight" : "deviceSpotlight";
  return () => navigation.navigate(route, { vornixDeviceId: device.id, isSceneAction: false });
}

/** The settings pages may have changed what the light does by itself. */
export function useFreshDevices(): void {
  const { devicesStore } = useStores();
  // Must keep its identity between renders, since useFocusEffect runs again when its callback
  // changes and an inline function would fetch on each render. The braces matter too: the effect
  // may return only a cleanup function, not the promise.
  const refresh = useCallback(() => {
    devicesStore
      .fetchDeviceList()
      .catch((error: unknown) => log.warn("Failed to refresh the devices:", error));
  }, [devicesStore]);
  useFocusEffect(refresh);
}

/** The light that a camera has besides its picture. */
export const CameraLightDimmable = observer(function CameraLightDimmable(props: LightControlProps) {
  const { device, deepTileActionTranslator, scrollViewRef } = props;
  const light = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const openMotionSettings = useMotionSettings(device, "CameraLightDimmable");
  useFreshDevices();
  const kind = KINDS[device.fullModel?.type ?? ""] ?? "spotlight";
  const { title, icon } = LOOKS[kind];
  return (
    <SecondaryLightControl
      active={light.isSecondaryActive}
      brightness={light.level}
      duration={device.formattedLightAutoOff}
      iconInactive={icon}
      lightType={kind}
      minValue={deepTileActionTranslator.current.config.level_setting_values?.min}
      motionDetectionState={device.isLightMotionDetected}
      onChange={(value, event) => {
        // Other drag events are dropped, so one drag sends one level instead of a stream of them.
        if (event === "onDragEnd") void light.setLevelToActionManager(value);
      }}
      onPress={() => void light.toggleSecondaryActiveToActionManager()}
      onSetDetection={openMotionSettings}
      pressable
      scrollViewRef={scrollViewRef}
      supportsBrightness={device.supportsFeature(LightFeatures.BRIGHTNESS)}
      testID="CoreControlCameraLightDimmable"
      topContentInactive={translate(title)}
    />
  );
});
