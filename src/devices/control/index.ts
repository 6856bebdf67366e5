export { BatteryDeviceInterceptor } from "./translators/batteryInterceptor";
export type {
  BabyMonitorActionTranslator,
  CameraActionTranslator,
  FloodLightCameraActionTranslator,
  PetCameraActionTranslator,
} from "./translators/cameraTranslators";
export type {
  DeepTileActionTranslator,
  DeepTilePlugActionTranslator,
} from "./translators/DeepTileActionTranslator";
export { getDeepTileActionTranslator } from "./translators/deepTileFactory";
export { GroupDeviceStatus } from "./translators/GroupDeviceStatus";
export {
  BaseGroupActionTranslator,
  GroupError,
  type LightGroupActionTranslator,
} from "./translators/groupTranslators";
export type { LightActionTranslator, PetFountainActionTranslator } from "./translators/lightTranslators";
export type {
  DispenseActionTranslator,
  MusicActionTranslator,
  PetFeederActionTranslator,
} from "./translators/petAndMusicTranslators";
export {
  getTileActionTranslator,
  type TileActionTranslator,
  type TileProps,
} from "./translators/tileTranslators";
export { type TranslatorRef, useDeviceOrGroupActionTranslator } from "./useActionTranslator";
