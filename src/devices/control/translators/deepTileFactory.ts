/*
 * Picks the translator of a control page by the type of the page and by whether a device or a
 * group is given. Device types lead to functions built by make, which also wrap the translator of
 * a battery device, while group types lead straight to classes. A type that the table in question
 * lacks gets the plain device or group translator. The return types are derived from the same
 * tables, so a new entry there changes what callers see as well.
 */
import { DeepTileTypes } from "@/core/enums";
import type { Device } from "../../Device";
import { Group } from "../../Group";
import { BatteryDeviceInterceptor, type Wakeable } from "./batteryInterceptor";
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

/**
 * The class stays a type parameter so that each table entry keeps its own translator as return
 * type. Battery support is looked up once, when the translator is made.
 */
const make =
  <Translator extends DeepTileActionTranslator & Wakeable<Translator>>(
    DeviceTranslator: new (device: Device) => Translator,
  ) =>
  (device: Device): Translator => {
    const translator = new DeviceTranslator(device);
    return device.isBatterySupported ? BatteryDeviceInterceptor.around(translator) : translator;
  };

const makeOther = make(DeepTileActionTranslator);

const DEVICE_TRANSLATORS = {
  [DeepTileTypes.PLUG]: make(DeepTilePlugActionTranslator),
  [DeepTileTypes.POWER_STRIP]: make(DeepTilePlugActionTranslator),
  [DeepTileTypes.LIGHT]: make(LightActionTranslator),
  [DeepTileTypes.BULB]: make(LightActionTranslator),
  [DeepTileTypes.LIGHT_STRIP]: make(LightActionTranslator),
  [DeepTileTypes.DEFAULT_CAMERA]: make(CameraActionTranslator),
  [DeepTileTypes.DOORBELL_CAMERA]: make(CameraActionTranslator),
  [DeepTileTypes.BABY_MONITOR]: make(BabyMonitorActionTranslator),
  [DeepTileTypes.PET_CAMERA]: make(PetCameraActionTranslator),
  [DeepTileTypes.FLOODLIGHT_CAMERA]: make(FloodLightCameraActionTranslator),
  [DeepTileTypes.PET_FEEDER]: make(PetFeederActionTranslator),
  [DeepTileTypes.PET_FOUNTAIN]: make(PetFountainActionTranslator),
} as const;

const GROUP_TRANSLATORS = {
  [DeepTileTypes.LIGHT_GROUP]: LightGroupActionTranslator,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: LightGroupActionTranslator,
} as const;

/** The translator of a device, by the type of its control page. */
export type DeviceTranslator<Type> = Type extends keyof typeof DEVICE_TRANSLATORS
  ? ReturnType<(typeof DEVICE_TRANSLATORS)[Type]>
  : DeepTileActionTranslator;
export type GroupTranslator<Type> = Type extends keyof typeof GROUP_TRANSLATORS
  ? InstanceType<(typeof GROUP_TRANSLATORS)[Type]>
  : BaseGroupActionTranslator;

/**
 * Looks at own keys only: a type such as "toString" is not found on the prototype and takes the
 * fallback.
 */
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
/**
 * For an argument that may be either a device or a group, which neither signature above accepts.
 */
export function getDeepTileActionTranslator(
  deepTileType: string,
  deviceOrGroup: Device | Group,
): DeepTileActionTranslator | BaseGroupActionTranslator;
export function getDeepTileActionTranslator(type: string, deviceOrGroup: Device | Group) {
  // The kind of object decides before the type does: DeepTileTypes.LIGHT given with a group ends
  // at BaseGroupActionTranslator, because the device table is not asked.
  if (deviceOrGroup instanceof Group) {
    const Translator = isIn(GROUP_TRANSLATORS, type) ? GROUP_TRANSLATORS[type] : BaseGroupActionTranslator;
    return new Translator(deviceOrGroup);
  }
  return (isIn(DEVICE_TRANSLATORS, type) ? DEVICE_TRANSLATORS[type] : makeOther)(deviceOrGroup);
}
