/*
 * Draws an outlet, two wall switches and a power strip as lists of painted layers. Later layers
 * cover earlier ones, so the shadow of a body comes before its face, and lights and symbols
 * follow. The functions take nothing and build a new list on every call.
 */
import { arc, bar, box, frame, poly, stroke, together } from "../icons/kit/shapes";
import { type Layer, paint } from "./drawing";
import { palette } from "./palette";
import { light, socket, sun } from "./parts";

export const outlet = (): Layer[] => [
  paint(palette.shadowSide, box(59, 60, 183, 191, 35)),
  paint(palette.face, box(59, 58, 183, 182, 28)),
  light(66.5, 115, 3, palette.accent),
  light(66.5, 125, 3, palette.disc),
  paint(palette.accent, socket(121, 112)),
  paint(palette.disc, frame(74, 73, 168, 167, 3.5, 15)),
];

/**
 * The symbol's arc runs from -55 to 235 degrees with y growing downwards, which leaves 70 degrees
 * open at the top for the upright bar.
 */
export const switchWithoutDimmer = (): Layer[] => [
  paint(palette.shadowSide, box(82, 53.5, 162, 190.5, 12)),
  paint(palette.face, box(78, 48.5, 158, 185.5, 12)),
  light(112.5, 61, 3.3, palette.disc),
  light(123.5, 61, 3.3, palette.accent),
  paint(palette.disc, frame(83.5, 69.5, 152.5, 179.5, 4, 10)),
  paint(palette.darkGrey, arc(118, 127, 10, 7.7, -55, 235), bar(118, 117, 118, 125.9, 2.3)),
];

/**
 * The accent box covers the lower 47 of the track's 82 units; its square upper corners give the
 * level a flat edge.
 */
export const switchWithDimmer = (): Layer[] => [
  paint(palette.shadowSide, box(80.5, 57.5, 163.5, 200.5, 12.5)),
  paint(palette.face, box(76.5, 52.5, 159.5, 195.5, 12.5)),
  light(112.25, 66, 3.4, palette.disc),
  light(123.75, 66, 3.4, palette.accent),
  paint(palette.darkGrey, sun(118, 90)),
  paint(palette.disc, box(114.5, 100, 121.5, 182, 3.5)),
  paint(palette.accent, box(114.5, 135, 121.5, 182, [0, 0, 3.5, 3.5])),
  paint(palette.disc, frame(82, 75.5, 154, 189.5, 4, 10)),
];

/**
 * `socket` is 37 wide at full size, so this makes it about 17.5 wide and lets three fit into the
 * frame.
 */
const SMALL_SOCKET = 0.472;

/**
 * The cord is painted before the plug and the strip's face, so both cover its ends.
 */
export const powerStrip = (): Layer[] => [
  paint(palette.shadowSide, box(59, 89, 215, 148, 13)),
  paint(palette.darkGrey, stroke("M57 114H50A29.2 29.2 0 0 0 50 172.4H142", 3.6, "flat")),
  paint(palette.shadowSide, box(140, 169.4, 149, 175.4, [3, 0, 0, 3])),
  paint(palette.face, box(147, 160.4, 171, 184.4, [12, 0, 0, 12])),
  paint(palette.darkGrey, box(167, 160.4, 171, 184.4)),
  paint(
    palette.face,
    box(171, 164.9, 181, 167.9, [0, 1.5, 1.5, 0]),
    box(171, 176.9, 181, 179.9, [0, 1.5, 1.5, 0]),
  ),
  paint(
    palette.accent,
    poly([151, 173.8], [158.6, 169.2], [158.6, 173.8]),
    poly([164, 171], [156.4, 175.6], [156.4, 171]),
  ),
  paint(palette.shadowSide, box(53, 111, 61, 117, [3, 0, 0, 3])),
  paint(palette.face, box(59, 83, 215, 142, 13)),
  light(68, 108, 3, palette.accent),
  light(68, 118, 3, palette.disc),
  paint(palette.disc, frame(78, 89, 210, 136, 1.8, 7)),
  paint(palette.accent, together(...[102, 142, 183].map((x) => socket(x, 107.5, SMALL_SOCKET)))),
];
