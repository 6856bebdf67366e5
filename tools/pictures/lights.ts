/*
 * Gives each product the layers of its light, in the coordinates of that product's drawing. An
 * entry is either a list of blue dots, each a faint disc of radius 12 under a solid one of radius
 * 5.5, or a yellow lamp whose solid glass lies over a wider, faint glow. In both forms the faint
 * layer comes first, because later layers cover earlier ones.
 */
import { box, disc, type Shape } from "@/content/icons/kit/shapes";
import { type Layer, paint, translucent } from "@/content/illustrations/drawing";
import type { products } from "@/content/images/products";

/** What flashes on each product while it can be paired, where it lies in the product's own drawing. */

const FLASH = "#01A4FF";
/**
 * Shared by glass and glow, so the two differ only in opacity and size.
 */
const LAMPLIGHT = "#FFD24A";

/** The small light that tells how a device is. */
const signal = (...places: [x: number, y: number][]): Layer[] =>
  places.flatMap(([x, y]) => [
    translucent(0.35, paint(FLASH, disc(x, y, 12))),
    paint(FLASH, disc(x, y, 5.5)),
  ]);

/** Lamps flash themselves. */
const lamp = (glass: Shape, glow: Shape): Layer[] => [
  translucent(0.4, paint(LAMPLIGHT, glow)),
  paint(LAMPLIGHT, glass),
];

/**
 * Keys are checked against the values of `products`, not against its property names, while
 * `satisfies` keeps the exact keys in the type. `signal` makes two layers for each place, so the
 * five places of `ledStrip` give ten.
 */
export const lights = {
  airPurifier: signal([125.3, 122]),
  bluetoothGateway: signal([125, 160.6]),
  camera: signal([120.1, 134]),
  catFlap: signal([125.5, 66]),
  chime: signal([125.5, 158]),
  diffuser: signal([120.1, 132]),
  doorbell: signal([125.3, 123.8]),
  dvrWired: signal([198, 121.4]),
  dvrWireless: signal([198, 121.4]),
  floodlight: signal([120, 109]),
  garageDoor: signal([120, 80]),
  humidifier: signal([125.4, 180.4]),
  leakSensor: signal([150, 153]),
  ledStrip: signal([90, 41], [118.6, 83], [173.8, 83], [90.6, 126], [145.8, 126]),
  lighting: lamp(disc(121, 143, 37), disc(121, 143, 48)),
  motionSensor: signal([91.1, 142.3]),
  openCloseSensor: signal([104.5, 57.8]),
  outdoorCamera: signal([88, 126]),
  outlet: signal([66.5, 115]),
  petCamera: signal([120.2, 106.2]),
  petFeeder: signal([119.6, 116.9]),
  petFountain: signal([119.7, 151.7]),
  powerStrip: signal([68, 108]),
  siren: signal([114, 165]),
  smartHealth: signal([151.4, 67.9]),
  smokeAlarm: signal([120, 146]),
  solarLight: lamp(box(94, 106.5, 146, 157.5, 8), box(84, 98, 156, 167, 16)),
  switchWithDimmer: signal([123.75, 66]),
  thermostat: signal([166.4, 146.1]),
  towerFan: signal([112.5, 54]),
  turningCamera: signal([114.5, 176]),
  wallSwitch: signal([112.5, 181]),
  windowCamera: signal([120, 140.8]),
  wirelessHub: signal([125, 160.6]),
} satisfies Record<(typeof products)[keyof typeof products], Layer[]>;
