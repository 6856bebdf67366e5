import type { DeviceKind } from "@/devices/enums";
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import type { ProductDocument } from "./productParts";

type Entry = Exclude<NonNullable<ProductDocument["scenes_metadata"]>[number], string>;

/** Lights that have a page for how they shine in a scene. A scene sets nothing on the others that no page shows. */
const STYLED_LIGHTS: readonly DeviceKind[] = ["bulb", "light_strip"];
const CAMERAS: readonly DeviceKind[] = ["camera", "outdoor_camera", "floodlight"];

/** A switch has the value for off first. */
const toggle = (settingId: string, title: string, offValue: number | boolean, onValue: number | boolean) => ({
  type: "toggle",
  title,
  settingId,
  options: [
    { value: offValue, label: "deviceSettings.off" },
    { value: onValue, label: "deviceSettings.on" },
  ],
});

const level = {
  type: "slider",
  title: "deviceScenesSettings.setBrightnessTitle",
  settingId: "light.brightness",
  range: { min: 1, max: 100, step: 1, unit: "deviceSettings.percent" },
  default: 100,
};

const lamp = { ...toggle("light.stateOn", "deviceSettings.turnDevice", 0, 1), default: 1 };

/** What a scene can set on a product. Those with several outlets have no state that stands for all of them. */
export function sceneEntries(deviceType: DeviceKind, features: readonly FeatureFlag[]): Entry[] {
  if (deviceType === "plug" || deviceType === "switch")
    return [{ ...toggle("powerStateOn", "deviceSettings.turnDevice", 0, 1), default: 1 }];
  if (deviceType === "light") return [lamp];
  if (STYLED_LIGHTS.includes(deviceType)) {
    const style = (settingId: string, title: string) => ({ type: "setting", title, settingId });
    return [
      lamp,
      ...(features.includes("colorSupport")
        ? [{ ...style("light.color", "deviceSettings.selectColor"), default: "#FFEEB8" }]
        : []),
      { ...level, type: "setting" },
      style("light.colorTemp", "deviceSettings.setTemperature"),
      ...(features.includes("scenesSupport") ? [style("light.scene", "deviceSettings.selectScene")] : []),
    ];
  }
  if (!CAMERAS.includes(deviceType)) return [];
  return [
    ...(features.includes("privacyModeSupport")
      ? [{ ...toggle("privacyMode", "deviceStatesAndStatuses.privacyMode", false, true), default: false }]
      : []),
    ...(deviceType === "floodlight" ? [lamp, level] : []),
    ...(features.includes("sirenSupport")
      ? [{ ...toggle("siren.turnOn", "deviceScenesSettings.turnSiren", 0, 1), default: 0 }]
      : []),
  ];
}
