/*
 * The page of a light's tab. The route's id is resolved to a device and its action translator, the
 * device's features pick one of four controls, and that control gets both. One ref joins the
 * page's scroll view with the control inside it.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { DeepTileTypes } from "@/core/enums";
import type { Device } from "@/devices";
import { useDeviceOrGroupActionTranslator } from "@/devices/control";
import { DeviceTabFeatures, LightFeatures } from "@/devices/enums";
import type { ScrollView } from "@/platform/scroll";
import { TabPage } from "../TabPage";
import type { DeepTileTabView } from "../tabParams";
import { CameraLightDimmable } from "./CameraLightDimmable";
import { LightDimmable, LightToggle } from "./LightDimmable";
import { LightModeControl } from "./LightModeControl";

/**
 * The order decides. A light with SPOTLIGHT and COLOR_TEMP gets LightModeControl, and brightness
 * is asked last because CameraLightDimmable handles it itself. The results are module-level
 * components, so a rerender with the same features keeps the control mounted.
 */
function controlFor(device: Device) {
  if (device.supportsFeature(LightFeatures.COLOR_MODE) || device.supportsFeature(LightFeatures.COLOR_TEMP))
    return LightModeControl;
  if (device.supportsFeature(DeviceTabFeatures.SPOTLIGHT)) return CameraLightDimmable;
  return device.supportsFeature(LightFeatures.BRIGHTNESS) ? LightDimmable : LightToggle;
}

/** A light, or the light of a camera. */
export const LightTabView: DeepTileTabView = observer(function LightTabView({ route }) {
  const { deviceOrGroup: device, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    route.params.id,
    DeepTileTypes.LIGHT,
  );
  const page = useRef<ScrollView>(null);
  const Control = controlFor(device);
  return (
    <TabPage scrollRef={page}>
      <Control device={device} deepTileActionTranslator={deepTileActionTranslator} scrollViewRef={page} />
    </TabPage>
  );
});
