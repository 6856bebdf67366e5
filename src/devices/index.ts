export { COUNT_TO_SHOW_DEVICES, DeviceLightSettingId, LINKING_URI_BY_BRAND } from "./constants";
export { useAddButtonPress, useForcedUpdate } from "./control";
export { getIllustrationForDeepTile } from "./controlPagePicture";
export { Device } from "./Device";
export { PHOTO_DURATION, RECORD_DURATION } from "./DeviceCamera";
export { AC_POWER_SOURCE, BATTERY_POWER_SOURCE, USB_POWER_SOURCE } from "./DeviceState";
export {
  DeviceProvider,
  DeviceSdkDataFieldType,
  DeviceStatus,
  DeviceType,
  LightWorkMode,
  PTZDirection,
  SceneMode,
  TimerStates,
} from "./enums";
export { Group } from "./Group";
export { MoveDeviceWebSocketService } from "./live/deviceWsService";
export { LiveViewControlsConfigModel } from "./models/controlConfig";
export { DeviceModelModel } from "./models/deviceModelDocument";
export { DeviceModel, SwitchesModel, TimersModel } from "./models/deviceRecord";
export { GroupModel, GroupModelModel, type GroupTile } from "./models/groups";
export { type DeviceTile, TileType } from "./models/tileConfig";
export { devicesStoreModel, setDevicesPluginRootStore } from "./plugin";
export { useTileNavigation } from "./useTileNavigation";
