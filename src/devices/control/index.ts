export { DeepTileContext, default as DeepTileProvider } from "./DeepTileContext";
export {
  tellFailedMembers,
  useBaseGroupUIManager,
  useLightGroupDeviceUIManager,
} from "./managers/groupManagers";
export { useDispenseDeviceUIManager, usePetFountainDeviceUIManager } from "./managers/petManagers";
export { useGroupTimerUIManager, useTimerDeviceUIManager } from "./managers/timerManagers";
export { useBaseDeviceUIManager } from "./managers/useBaseDeviceUIManager";
export { ScreenModes, useCameraCommonActions } from "./managers/useCameraCommonActions";
export { useCameraDeviceUIManager } from "./managers/useCameraDeviceUIManager";
export { useLightDeviceUIManager } from "./managers/useLightDeviceUIManager";
export { useMusicDeviceUIManager } from "./managers/useMusicDeviceUIManager";
export { usePlugDeviceUIManager } from "./managers/usePlugDeviceUIManager";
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
  getMainTileActionTranslator,
  getTileActionTranslator,
  type TileActionTranslator,
  type TileProps,
} from "./translators/tileTranslators";
export { type TranslatorRef, useDeviceOrGroupActionTranslator } from "./useActionTranslator";
export { useAddButtonPress } from "./useAddButtonPress";
export { deviceWillTurnOn, groupWillTurnOn, useDeviceTimer } from "./useDeviceTimer";
export { useForcedUpdate } from "./useForcedUpdate";
export { useResumedSiren } from "./useResumedSiren";
