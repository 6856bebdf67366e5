export { CameraAction } from "./CameraAction";
export { ConfigureScene } from "./ConfigureScene";
export { DeviceCondition } from "./DeviceCondition";
export { AutomationLightColor, AutomationLightSceneSelect } from "./lightPages";
