import { DeepTileTypes } from "@/core/enums";
import type { Device } from "../../Device";
import { Group } from "../../Group";
import { BatteryDeviceInterceptor } from "./batteryInterceptor";
import {
  BabyMonitorActionTranslator,
  CameraActionTranslator,
  FloodLightCameraActionTranslator,
  PetCameraActionTranslator,
} from "./cameraTranslators";
import { DeepTileActionTranslator, DeepTilePlugActionTranslator } from "./DeepTileActionTranslator";
import { BaseGroupActionTranslator, LightGroupActionTranslator } from "./groupTranslators";
import { LightActionTranslator, PetFountainActionTranslator } from "./lightTranslators";
import { PetFeederActionTranslator } from "./petAndMusicTranslators";

const DEVICE_TRANSLATORS = {
  [DeepTileTypes.PLUG]: DeepTilePlugActionTranslator,
  [DeepTileTypes.POWER_STRIP]: DeepTilePlugActionTranslator,
  [DeepTileTypes.LIGHT]: LightActionTranslator,
  [DeepTileTypes.BULB]: LightActionTranslator,
  [DeepTileTypes.LIGHT_STRIP]: LightActionTranslator,
  [DeepTileTypes.DEFAULT_CAMERA]: CameraActionTranslator,
  [DeepTileTypes.DOORBELL_CAMERA]: CameraActionTranslator,
  [DeepTileTypes.BABY_MONITOR]: BabyMonitorActionTranslator,
  [DeepTileTypes.PET_CAMERA]: PetCameraActionTranslator,
  [DeepTileTypes.FLOODLIGHT_CAMERA]: FloodLightCameraActionTranslator,
  [DeepTileTypes.PET_FEEDER]: PetFeederActionTranslator,
  [DeepTileTypes.PET_FOUNTAIN]: PetFountainActionTranslator,
} as const;

const GROUP_TRANSLATORS = {
  [DeepTileTypes.LIGHT_GROUP]: LightGroupActionTranslator,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: LightGroupActionTranslator,
} as const;

type Made<Table, Type, Otherwise> = Type extends keyof Table
  ? Table[Type] extends new (
      ...args: never[]
    ) => infer Translator
    ? Translator
    : never
  : Otherwise;

/** The translator of a device, by the type of its control page. */
export type DeviceTranslator<Type> = Made<typeof DEVICE_TRANSLATORS, Type, DeepTileActionTranslator>;
export type GroupTranslator<Type> = Made<typeof GROUP_TRANSLATORS, Type, BaseGroupActionTranslator>;

const isIn = <Table extends object>(table: Table, type: PropertyKey): type is keyof Table =>
  Object.hasOwn(table, type);

export function getDeepTileActionTranslator<Type extends string>(
  deepTileType: Type,
  device: Device,
): DeviceTranslator<Type>;
export function getDeepTileActionTranslator<Type extends string>(
  deepTileType: Type,
  group: Group,
): GroupTranslator<Type>;
export function getDeepTileActionTranslator(
  deepTileType: string,
  deviceOrGroup: Device | Group,
): DeepTileActionTranslator | BaseGroupActionTranslator;
export function getDeepTileActionTranslator(type: string, deviceOrGroup: Device | Group) {
  if (deviceOrGroup instanceof Group) {
    const Translator = isIn(GROUP_TRANSLATORS, type) ? GROUP_TRANSLATORS[type] : BaseGroupActionTranslator;
    return new Translator(deviceOrGroup);
  }
  const Translator = isIn(DEVICE_TRANSLATORS, type) ? DEVICE_TRANSLATORS[type] : DeepTileActionTranslator;
  const translator: DeepTileActionTranslator = new Translator(deviceOrGroup);
  return deviceOrGroup.isBatterySupported ? BatteryDeviceInterceptor.around(translator) : translator;
}
