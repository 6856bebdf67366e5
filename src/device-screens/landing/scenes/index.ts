export { DeviceScenesSettings } from "./DeviceScenesSettings";
export { DeviceLightColor, DeviceScenes } from "./LightPages";
