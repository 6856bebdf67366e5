/*
 * Turns the device drawings into functions that give markup for a wanted size, filed by
 * illustration name. `drawings` pairs each name with a function for its layers, and `generatorOf`
 * adds the background and the clip. A drawing is composed at the first request and its writer is
 * kept, so later requests only hand over their size.
 */
import { named } from "../icons/kit/compile";
import { box } from "../icons/kit/shapes";
import * as cameras from "./cameras";
import { ground, type Layer, paint, writeDrawing } from "./drawing";
import { endOfTour } from "./endOfTour";
import * as homeCare from "./homeCare";
import * as lights from "./lights";
import { coolPalette, palette } from "./palette";
import * as power from "./power";
import * as sensors from "./sensors";

interface IllustrationSize {
  width?: number | string;
  height?: number | string;
}

/** Gives an illustration's markup. */
export type IllustrationGenerator = (size: IllustrationSize) => string;

/**
 * The device is a function and not a finished list, so its layers are built only when its
 * generator is first used.
 */
interface Illustration {
  device: () => Layer[];
  /** What the device stands on, where that is not the usual light grey. */
  disc?: string;
  /** Whether the square cuts the drawing off instead of the disc in it. */
  square?: true;
}

/**
 * Names, types and generators all follow from this table, so a new entry here is enough to offer a
 * new illustration.
 */
export const drawings = {
  outlet: { device: power.outlet, square: true },
  lighting: { device: lights.lighting, disc: coolPalette.disc },
  switchWithoutDimmer: { device: power.switchWithoutDimmer, square: true },
  switchWithDimmer: { device: power.switchWithDimmer },
  ledStrip: { device: lights.ledStrip },
  camera: { device: cameras.camera, square: true },
  humidifier: { device: homeCare.humidifier, square: true },
  diffuser: { device: homeCare.diffuser },
  airPurifier: { device: homeCare.airPurifier },
  generalSensor: { device: sensors.generalSensor },
  motionSensor: { device: sensors.motionSensor },
  openCloseSensor: { device: sensors.openCloseSensor },
  emergencySensor: { device: sensors.emergencySensor },
  doorbell: { device: cameras.doorbell, square: true },
  smartHealth: { device: sensors.smartHealth },
  bluetoothGateway: { device: sensors.bluetoothGateway },
  petCamera: { device: cameras.petCamera, square: true },
  petFeeder: { device: homeCare.petFeeder, square: true },
  petFountain: { device: homeCare.petFountain, square: true },
  floodlight: { device: lights.floodlight },
  thermostat: { device: sensors.thermostat },
  garageDoorOpener: { device: sensors.garageDoorOpener },
  powerStrip: { device: power.powerStrip },
  solarLight: { device: lights.solarLight },
  endOfTour: { device: endOfTour, disc: coolPalette.disc, square: true },
  dvrWired: { device: cameras.dvrWired },
  dvrWireless: { device: cameras.dvrWireless },
} satisfies Record<string, Illustration>;

/**
 * `satisfies` checks the entries but keeps their exact keys; with a plain `Record<string, ...>`
 * annotation this would be any string.
 */
export type IllustrationName = keyof typeof drawings;

function generatorOf(name: string, { device, disc, square }: Illustration): IllustrationGenerator {
  // One writer per entry, held by the closure below.
  let write: IllustrationGenerator | undefined;
  return named(name, (size) => {
    // `??=` runs its right side only while `write` is undefined. If composing throws, nothing is
    // kept and the next call tries again.
    write ??= writeDrawing(name, {
      grid: [240, 240],
      layers: [paint(disc ?? palette.disc, ground), ...device()],
      clip: square ? box(0, 0, 240, 240) : ground,
    });
    return write(size);
  });
}

// Without a prototype: a name from data must not find "toString".
export const illustrations: Readonly<Record<IllustrationName, IllustrationGenerator>> = Object.assign(
  Object.create(null),
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [name, generatorOf(name, drawing)])),
);
